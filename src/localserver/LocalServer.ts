import { SceneEnum } from '../core/enums/SceneEnum';
import { LoadStatics } from '../core/LoadStatics';
import { LogUtil } from '../core/log/LogUtil';
import { StateMachine } from '../core/task/StateMachine';
import { Component, scenes } from '../engine';
import { AIManager } from './bots/AIManager';
import type { ILocalDispatcher } from './dispatchers/ILocalDispatcher';
import { localDispatchers } from './dispatchers/localDispatchers';
import { LSGameStateCodeEnum } from './LSGameStateCodeEnum';
import { LSGameStateData } from './LSGameStateData';
import { offlineStates } from './states/offlineStates';

/**
 * The room server of the offline edition, on the device. Its states play the round and write it into the containers
 * that a room server's replies fill online; its dispatchers take the requests that would have gone to a socket.
 * States, bots and dispatchers reach it as the global `localServer`.
 */
export class LocalServer extends Component {
  readonly stateMachine = new StateMachine<LSGameStateData>();
  readonly stateData = new LSGameStateData();
  readonly aiManager = new AIManager();

  readonly #dispatchers = new Map<number, ILocalDispatcher>();

  override onLoad(): void {
    if (!LoadStatics.isGreenVersion) {
      this.node.active = false;
      return;
    }
    globalThis.localServer = this;
    for (const [cmdType, dispatcher] of localDispatchers()) this.addDispatcher(cmdType, dispatcher);
  }

  override start(): void {
    this.stateMachine.setStates(offlineStates(), this.stateData);
    this.stateMachine.start(LSGameStateCodeEnum.MATCHING);
  }

  /** A state sees what a request has done in its next update. */
  override update(dt: number): void {
    if (scenes.current === SceneEnum.GREEN_ROOM) this.stateMachine.update(dt);
    this.updateDispatcher();
  }

  /** Serves the oldest request. */
  updateDispatcher(): void {
    const { packet, arg } = appContext.cmdRouter.popWriteCmd() ?? {};
    if (packet?.type) this.getDisptcher(packet.type)?.dispatch(packet, this.stateData.lsGameData, arg);
  }

  addDispatcher(cmdType: number | null | undefined, dispatcher: ILocalDispatcher | null | undefined): void {
    if (cmdType === null || cmdType === undefined) LogUtil.error('addDispatcher error cmdType:', cmdType);
    else if (!dispatcher) LogUtil.error('addDispatcher error dispatcher:', dispatcher);
    else this.#dispatchers.set(cmdType, dispatcher);
  }

  getDisptcher(cmdType: number): ILocalDispatcher | undefined {
    const dispatcher = this.#dispatchers.get(cmdType);
    if (!dispatcher) LogUtil.error('getDisptcher no dispatcher found for cmdType:', cmdType);
    return dispatcher;
  }
}

declare global {
  /** Only in the offline edition. */
  var localServer: LocalServer;
}
