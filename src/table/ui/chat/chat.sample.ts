/*
 * Feeds the gallery with three scenes of a running table: the phrase dialog open, all four seats
 * talking and throwing, and another player's dialog opened by a simulated click.
 */
import { InterActionEnum } from '../../../core/enums/InterActionEnum';
import { RoomIdEnum } from '../../../core/enums/RoomIdEnum';
import { ServerGameState } from '../../../core/enums/ServerGameState';
import { UIEnum } from '../../../core/enums/UIEnum';
import { open } from '../../../core/ui/views';
import type { Samples } from '../../../gallery/samples';
import type { GamePanel } from '../panel/GamePanel';
import { showTable } from '../panel/panel.sample';
import { ready } from '../sampleRound';

const playing = { round: { state: ServerGameState.CHU_PAI, curSeat: 3 }, own: ready };

/** Everybody talks and throws, again and again. */
function quarrel(panel: GamePanel, turn = 0): void {
  const props = Object.values(InterActionEnum);
  [101, 103, 109, 107].forEach((textCode, i) => {
    panel.playerInfos?.refreshMsg({ fromSeatNum: i + 1, textCode });
    // The remainder makes each seat throw at the next: 1 at 2, 2 at 3, 3 at 4 and 4 at 1. The turn
    // shifts the prop, so seat 1 begins with props[0] and goes on with props[1].
    appContext.chatMgr?.sendInteractionPropMsg(i + 1, ((i + 1) % 4) + 1, props[(i + turn) % props.length]);
  });
  panel.scheduleOnce(() => quarrel(panel, turn + 1), 1.5);
}

export default {
  ChatDialog: () => showTable({ ...playing, next: () => open(UIEnum.CHAT_DIALOG) }),
  'ChatDialog-said': () => showTable({ ...playing, next: quarrel }),
  OtherUserInfoDialog: () =>
    showTable({
      room: RoomIdEnum.FRIEND_FIELD,
      next: (panel) => panel.playerInfos?.playerInfoList[1].clickPlayer(),
    }),
} satisfies Samples;
