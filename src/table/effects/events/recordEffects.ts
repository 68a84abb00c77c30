import { AudioNameEnum } from '../../../core/enums/AudioNameEnum';
import { RecordEnum } from '../../../core/enums/RecordEnum';
import { TableEffectTypeEnum as Effect } from '../../../core/enums/TableEffectTypeEnum';
import { HuTypeEnum } from '../../../rules/enums/HuTypeEnum';

/** An effect with the voice that calls it out; either may be missing. */
export type EffectWithVoice = [effect: Effect | null, voice: AudioNameEnum | null];

const silent: EffectWithVoice = [null, null];

const named = (name: keyof typeof Effect & keyof typeof AudioNameEnum): EffectWithVoice => [
  Effect[name],
  AudioNameEnum[name],
];

/** Kongs are missing: they are called out when they are laid down. */
const ofRecords = new Map<number, EffectWithVoice>([
  [RecordEnum.HU, named('HU')],
  [RecordEnum.ZIMO, named('ZI_MO')],
  [RecordEnum.QIANG_GANG_HU, named('QIANG_GANG_HU')],
  [RecordEnum.HUA_GANG, named('HUA_GANG')],
  [RecordEnum.HU_JIAO_ZHUAN_YI, named('HU_JIAO_ZHUAN_YI')],
  [RecordEnum.LIAN_DA_FA_FEN, named('LIAN_DA_FA_FEN')],
  [RecordEnum.ZHUI_DA_FA_FEN, named('ZHUI_DA_FA_FEN')],
  [RecordEnum.TUI_SHUI, named('TUI_SHUI')],
  [RecordEnum.CHA_HUA_ZHU, named('CHA_HUA_ZHU')],
  [RecordEnum.CHA_DA_JIAO, named('CHA_DA_JIAO')],
]);

/** A pattern has the effect of its own name. */
const ofPatterns = new Map<number, EffectWithVoice>([
  ...Object.entries(HuTypeEnum)
    .filter(([name]) => name in Effect)
    .map(([name, code]): [number, EffectWithVoice] => [
      code,
      [
        Effect[name as keyof typeof Effect],
        // A heavenly win is so rare that it is called out.
        code === HuTypeEnum.TIAN_HU ? AudioNameEnum.TIAN_HU : null,
      ],
    ]),
  [HuTypeEnum.XIAO_GANG_KAI_HUA, [Effect.GANG_SHANG_KAI_HUA, null]],
  [HuTypeEnum.DA_GANG_KAI_HUA, [Effect.GANG_SHANG_KAI_HUA, null]],
]);

export const effectOfRecord = (record: RecordEnum): EffectWithVoice => ofRecords.get(record) ?? silent;

export const effectOfPattern = (code: number): EffectWithVoice => ofPatterns.get(code) ?? silent;
