import { UIEnum } from '../core/enums/UIEnum';
import { LoadStatics } from '../core/LoadStatics';
import { open } from '../core/ui/views';
import { scenes } from '../engine';
import type { Samples } from '../gallery/samples';
import { LSGameStateCodeEnum } from '../localserver/LSGameStateCodeEnum';

/** The offline table, where the server hurries through a round until the condition holds, and then stands still. */
async function playUntil(isThere: (state: number | undefined, wall: number) => boolean): Promise<void> {
  const { default: greenRoom, fetchAssets } = await import('../scene/green_room');
  await fetchAssets();
  LoadStatics.isGreenVersion = true;
  scenes.node?.find('TeaHouse')?.destroy();
  for (const node of greenRoom()) scenes.node?.addChild(node);
  open(UIEnum.GREEN_GAME_PAENEL);

  await new Promise<void>((started) => localServer.scheduleOnce(started, 0.1));
  const { stateMachine, stateData } = localServer;
  while (!isThere(stateMachine.currentState?.code, stateData.round.cards.length)) {
    // For the states that go by the clock, the time is long up.
    Object.defineProperty(stateMachine.currentState, 'startTime', { value: Number.NEGATIVE_INFINITY });
    // The gallery has no portraits to fetch.
    for (const { user } of stateData.round.seats) user.headIcon = '';
    stateMachine.update(3);
  }
}

const showState = (code: LSGameStateCodeEnum) => () => playUntil((state) => state === code);

export default {
  GreenGamePanel: () =>
    playUntil((state, wall) => state === LSGameStateCodeEnum.END || (wall > 0 && wall < 25)),
  'GreenGamePanel-matching': showState(LSGameStateCodeEnum.MATCHING),
  'GreenGamePanel-swap': showState(LSGameStateCodeEnum.HUAN_SAN_ZHANG),
  'GreenGamePanel-exchange': showState(LSGameStateCodeEnum.JIAO_HUAN_PAI),
  'GreenGamePanel-void': showState(LSGameStateCodeEnum.DING_QUE_STATE),
  GreenSettlementDialog: async () => {
    await showState(LSGameStateCodeEnum.END)();
    // The table opens it, after a look at the hands.
    await new Promise<void>((opened) => localServer.scheduleOnce(opened, 2));
  },
} satisfies Samples;
