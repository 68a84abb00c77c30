/*
 * Puts a payment into words for its row: the kind with the winning patterns in brackets, and why
 * it was paid. Both functions look up the scoreType in one table, which holds the name first and
 * the reason second, so a new kind needs one entry there. A kind that is not listed gets an empty
 * name and reason instead of an error.
 */
import { RecordEnum } from '../../core/enums/RecordEnum';
import type { RoomCmd } from '../../net/messages';
import { fanOf, isShielded } from '../settlement/fanLine';

/** The name of each kind of payment, and what it is for. */
const kinds: Partial<Record<number, [name: string, reason: string]>> = {
  [RecordEnum.XIA_YU]: ['暗杠', '摸齐四张开杠，其余每家都付'],
  [RecordEnum.GUA_FENG]: ['碰后杠', '碰后摸到第四张，其余每家都付'],
  [RecordEnum.XIA_YU_MING_GANG]: ['明杠', '杠别人打出的牌，打牌的人付'],
  [RecordEnum.HUA_GANG]: ['花杠', '集齐一套花牌，其余每家都付'],
  [RecordEnum.ZHUI_DA_FA_FEN]: ['追打罚分', ''],
  [RecordEnum.LIAN_DA_FA_FEN]: ['连打罚分', ''],
  [RecordEnum.QIANG_GANG_HU]: ['抢杠胡', '胡别人要杠的牌，被抢的人付'],
  [RecordEnum.HU]: ['胡牌', '胡别人打出的牌，点炮的人付'],
  [RecordEnum.ZIMO]: ['自摸', '摸到要胡的牌，其余每家都付'],
  [RecordEnum.HU_JIAO_ZHUAN_YI]: ['呼叫转移', '杠后点炮，杠分转给胡牌的人'],
  [RecordEnum.TUI_SHUI]: ['退税', '终局没胡也没听牌，退还杠分'],
  [RecordEnum.CHA_HUA_ZHU]: ['查花猪', '终局手里还有三种花色的人付'],
  [RecordEnum.CHA_DA_JIAO]: ['查大叫', '终局没听牌的人，赔给听牌的人'],
};

const MOST_PATTERNS = 3;

/** "自摸(清一色、门清)" */
export function describeRecord({ scoreType, fan }: RoomCmd.EventRecord): string {
  const kind = kinds[scoreType]?.[0] ?? '';
  if (fan.length === 0) return kind;
  const names: string[] = [];
  // Patterns keep the order of the record, and a code that fanOf has no name for is left out.
  for (const [i, code] of fan.entries()) {
    const name = fanOf(code)?.name;
    if (!name) continue;
    names.push(name);
    if (i + 1 === MOST_PATTERNS) return `${kind}(${names.join('、')}...)`;
  }
  return `${kind}(${names.join('、')})`;
}

/**
 * One shielded party is enough to replace the reason of the whole payment, whatever its kind.
 */
export const reasonOf = ({ scoreType, settlementRecord }: RoomCmd.EventRecord): string =>
  settlementRecord.some(isShielded) ? '用了包赔卡的人，这次不用付' : (kinds[scoreType]?.[1] ?? '');
