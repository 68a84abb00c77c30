/*
 * Pays beans and experience for a bow, with a rest between bows and a daily limit. The bows of an
 * account add up across days and set the level, while the day count only limits. Both requests
 * answer with infoOf, which after a bow runs last and so shows the new level, rest and count.
 */
import { BonusCode } from '../../src/core/enums/BonusCode';
import { BonusGetTypeEnum } from '../../src/core/enums/BonusGetTypeEnum';
import { CmdType } from '../../src/net/CmdType';
import { HallCmd } from '../../src/net/messages';
import { accountState } from '../accountState';
import type { Feature } from '../feature';
import { answered, Refusal, type Who } from '../requests';
import { beans, type Goods, vipExp } from '../rewards/goods';

const PURPOSE = 'wealth god';
const PER_DAY = 5;
const BOWS_PER_LEVEL = 10;
const BEANS_PER_LEVEL = 20_000;
/** After a video. */
const MULTIPLE = 2;
/** Milliseconds. */
const COOL_DOWN = 300_000;

const faithOf = accountState('wealthGod', () => ({ bows: 0, restsUntil: 0 }));

/**
 * 25 bows make level 3 with a progress of 5 out of 10.
 */
const levelOf = ({ account }: Who) => 1 + Math.floor(faithOf(account).bows / BOWS_PER_LEVEL);
const leftCountOf = ({ server, account }: Who) => PER_DAY - server.dayCounts.get(account, PURPOSE);
/**
 * 0 once the rest is over, and also for an account that has never bowed.
 */
const coolDownOf = ({ server, account }: Who) =>
  Math.max(0, faithOf(account).restsUntil - server.clock.now());
/**
 * Level 3 doubled gives 120,000 beans. The experience stays at 5 whatever the multiple.
 */
const awardAt = (level: number, multiple = 1) => [beans(BEANS_PER_LEVEL * level * multiple), vipExp(5)];

function infoOf(who: Who) {
  const { server, account } = who;
  const level = levelOf(who);
  const leftCount = leftCountOf(who);
  const point = { code: BonusCode.BAI_CAI_SHEN, type: BonusGetTypeEnum.VEDIO_AD, totalCount: PER_DAY };
  return {
    level,
    progress: faithOf(account).bows % BOWS_PER_LEVEL,
    totalProgress: BOWS_PER_LEVEL,
    // A countdown after the day's last bow would promise another.
    coolDown: leftCount > 0 ? coolDownOf(who) : 0,
    wealthMultiple: MULTIPLE,
    curBonusInfo: {
      ...point,
      leftCount,
      award: awardAt(level),
      nonceCode: server.nonces.present(account, PURPOSE),
    },
    nextBonusInfo: { ...point, award: awardAt(level + 1) },
  };
}

function bow(who: Who, multiple: number): Goods[] {
  const { server, account } = who;
  if (leftCountOf(who) <= 0) throw new Refusal('已达今天领取次数上限~');
  if (coolDownOf(who) > 0) throw new Refusal('时间还未到噢~');
  // Worked out before the bow is counted: the tenth bow is still paid at level 1, the eleventh at
  // level 2.
  const award = awardAt(levelOf(who), multiple);
  const faith = faithOf(account);
  faith.bows++;
  faith.restsUntil = server.clock.now() + COOL_DOWN;
  server.dayCounts.add(account, PURPOSE);
  return award;
}

/** Beans for a bow, and more of them for those who have bowed often. */
export const wealthGod: Feature = {
  requests: {
    [CmdType.GET_BAI_CAI_SHEN_INFO]: answered(
      CmdType.GET_BAI_CAI_SHEN_INFO,
      HallCmd.GetBaiCaiShenInfo,
      HallCmd.GetBaiCaiShenInfoResult,
      (who) => ({ info: infoOf(who) }),
    ),
    [CmdType.BAI_CAI_SHEN]: answered(
      CmdType.BAI_CAI_SHEN,
      HallCmd.BaiCaiShen,
      HallCmd.BaiCaiShenResult,
      (who, { nonceCode }) => {
        // Both ways run bow inside the claim, but the callback for claimWithNonce gives the goods
        // itself, while the one for claim just returns them.
        const { server, account } = who;
        const { grants } = server;
        // A plain bow has no nonce.
        const unreceivedProps = nonceCode
          ? grants.claimWithNonce(account, PURPOSE, nonceCode, () => grants.give(account, bow(who, MULTIPLE)))
          : grants.claim(account, PURPOSE, () => bow(who, 1));
        return { unreceivedProps, info: infoOf(who) };
      },
    ),
  },
};
