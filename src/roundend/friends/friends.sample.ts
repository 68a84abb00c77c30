/*
 * Stages the friend settlement dialog for the gallery: a friend-room table whose round has ended,
 * with the own seat as a winner. `next` opens the dialog on top of it.
 */
import { RecordEnum } from '../../core/enums/RecordEnum';
import { RoomIdEnum } from '../../core/enums/RoomIdEnum';
import { SeatStateEnum } from '../../core/enums/SeatStateEnum';
import { ServerGameState } from '../../core/enums/ServerGameState';
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import type { Samples } from '../../gallery/samples';
import { HuTypeEnum } from '../../rules/enums/HuTypeEnum';
import { showTable } from '../../table/ui/panel/panel.sample';

/**
 * `totalFan` and the score of the one settlement entry are both 170; change them together to keep
 * the win consistent.
 */
const win = {
  scoreType: RecordEnum.HU,
  fan: [HuTypeEnum.HUN_YI_SE, HuTypeEnum.MEN_QING],
  totalFan: 170,
  settlementRecord: [{ score: 170, yingHuaCount: 4, ruanHuaCount: 1 }],
};

export default {
  FriendSettlementDialog: () =>
    showTable({
      room: RoomIdEnum.FRIEND_FIELD,
      round: { state: ServerGameState.ROUND_END, isBiXiaHu: true },
      own: { states: [SeatStateEnum.HU_PAI], eventRecord: [win] },
      next: () => open(UIEnum.FRIEND_SETTLEMENT_DIALOG),
    }),
} satisfies Samples;
