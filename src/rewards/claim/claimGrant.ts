import { DataEnum } from '../../core/enums/DataEnum';
import { GameListenerEnum } from '../../core/enums/GameListenerEnum';
import type { UnreceivedCmd } from '../../net/messages';
import { NetTaskHelper } from '../../net/NetTaskHelper';
import { isOk } from '../../net/ResultCode';

/**
 * Takes what the server has granted to the player. Calls back in any case: what could not be taken stays with the
 * server, which offers it again at the next entry to the hall.
 */
export function claimGrant(grant: UnreceivedCmd.UnreceivedProps, onDone: () => void): void {
  appContext.networkManager.send(appContext.cmdBuilder.createAcqUnreceivedProps(grant.id));
  NetTaskHelper.executeNetTask(DataEnum.ACQ_UNRECEIVED_PROPS_RESULT, null, (reply) => {
    if (isOk(reply)) appContext.listenerMgr.trigger(GameListenerEnum.RECEIVE_AWARD_EVENT, grant);
    onDone();
  });
}
