/*
 * Opens the round record of seat 1 over a sample table, under both of its names. The first sample
 * gives the player's own seat six payments; the second passes none.
 */
import { RecordEnum } from '../../core/enums/RecordEnum';
import { ServerGameState } from '../../core/enums/ServerGameState';
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import type { Samples } from '../../gallery/samples';
import { HuTypeEnum } from '../../rules/enums/HuTypeEnum';
import { showTable } from '../../table/ui/panel/panel.sample';

/**
 * Totals grow with the number of other parties: 122 hua from three of them make a totalFan of 366
 * and, at 50 for each hua, a winPlayerScore of 18300.
 */
const paid = (scoreType: RecordEnum, hua: number, others: number[], huCard = 0, fan: number[] = []) => ({
  scoreType,
  huCard,
  fan,
  totalFan: hua * others.length,
  winPlayerScore: hua * 50 * others.length,
  settlementRecord: others.map((number) => ({ number, score: hua * 50 })),
});

const { HUN_YI_SE, MEN_QING, DUI_DUI_HU, PING_HU } = HuTypeEnum;
/**
 * Listed oldest first. The dialog reverses them, so TUI_SHUI stands at the top and
 * XIA_YU_MING_GANG at the bottom.
 */
const eventRecord = [
  paid(RecordEnum.XIA_YU_MING_GANG, -10, [2]),
  paid(RecordEnum.HUA_GANG, 10, [2, 3, 4]),
  paid(RecordEnum.HU, -25, [3], 38, [PING_HU]),
  paid(RecordEnum.XIA_YU, -10, [4]),
  paid(RecordEnum.ZIMO, 122, [2, 3, 4], 41, [HUN_YI_SE, DUI_DUI_HU, MEN_QING]),
  paid(RecordEnum.TUI_SHUI, 10, [4]),
];

const round = { state: ServerGameState.CHU_PAI, curSeat: 3 };

export default {
  RoundRecordDialog: () =>
    showTable({ round, own: { eventRecord }, next: () => open(UIEnum.ROUND_RECORD_DIALOG, [1]) }),
  RoundRecordInSettleDialog: () =>
    showTable({ round, next: () => open(UIEnum.ROUND_RECORD_SETTLEMENT_DIALOG, [1]) }),
} satisfies Samples;
