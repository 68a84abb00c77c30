/*
 * Connects to the gate, the hall or a room by one shared procedure. A subclass names its server
 * and the states that follow success and failure, and its attempt finds the address and hands it
 * to open. The step is done when isDone sees the link up, when open gets no valid address, or when
 * the time runs out. Both finish and finishTimeout report the outcome with the elapsed time before
 * they return the next state.
 */
import { WxdataPerfMonitorEnum } from '../../core/analytics/QuibEventEnum';
import { LoginDataKey } from '../../core/enums/LoginDataKey';
import { LogUtil } from '../../core/log/LogUtil';
import { StringExtension } from '../../core/util/StringExtension';
import { ServerType } from '../../net/ServerType';
import { stored } from '../../net/store';
import { LoginStateCode } from '../LoginStateCode';
import type { LoginStateData } from '../LoginStateData';
import { AttemptState } from './AttemptState';

const CONNECTED = 100;
const NO_ADDRESS = -100;
const TIMED_OUT = 200;

/** The log line and the reported message, which differ between gate, hall and room. */
interface Wording {
  finish: string;
  noAddress: string | null;
}

/** Opens the link to one of the servers. */
abstract class ConnectState extends AttemptState {
  /**
   * Subclass fields get their values only after this class's constructor has run, so none of these
   * four can be read in it.
   */
  protected abstract readonly server: ServerType;
  protected abstract readonly stage: WxdataPerfMonitorEnum;
  protected abstract readonly next: LoginStateCode;
  protected abstract readonly failed: LoginStateCode;

  constructor(
    private readonly serverName: 'gate' | 'hall' | 'room',
    private readonly wording: Wording,
  ) {
    super();
  }

  override initialize(data: LoginStateData): void {
    LogUtil.log(`[login] connect ${this.serverName} state enter.`);
    super.initialize(data);
  }

  protected open(address: string | null | undefined, data: LoginStateData): void {
    if (StringExtension.validString(address)) {
      // Nothing is concluded from this call; success is read later, when isDone finds the server
      // connected.
      this.network.connect(this.server, address);
      return;
    }
    // With no address there is no link to wait for, so the step ends here. NO_ADDRESS then reaches
    // finish, which passes it to afterFailure.
    data.result = NO_ADDRESS;
    data.errMsg = this.wording.noAddress;
    data.finish = true;
  }

  protected override isDone(data: LoginStateData): boolean {
    if (!this.network.connected(this.server)) return false;
    data.result = CONNECTED;
    return true;
  }

  finish({ result, errMsg }: LoginStateData): LoginStateCode {
    LogUtil.log(this.wording.finish);
    this.#report(result, errMsg ?? '');
    if (result === CONNECTED) return this.next;
    return this.afterFailure(result);
  }

  override finishTimeout(): LoginStateCode {
    LogUtil.warn(`[login] connect ${this.serverName} timeout!!!`);
    this.#report(TIMED_OUT, `connect ${this.serverName} timeout`);
    // A timeout doesn't go through afterFailure, so a room that times out leads to LOGIN_ROOM_FAIL
    // and not back to the gate.
    return this.failed;
  }

  protected afterFailure(_result: number): LoginStateCode {
    return this.failed;
  }

  #report(result: number, message: string): void {
    const { statisticsMgr } = appContext;
    statisticsMgr.reportWxdataPerfMonito(this.stage, 0, this.elapsed, result, message);
    // The gate is reported as door_server_connect, the others as hall_server_connect and
    // room_server_connect. Only 100 counts as success; -100 and 200 are failures.
    statisticsMgr.addQuibLoginTransformDataEvent(
      result === CONNECTED ? 'success' : 'fail',
      `${this.serverName === 'gate' ? 'door' : this.serverName}_server_connect`,
    );
  }
}

/** The gate knows where the player belongs, so all other links end first. */
export class ConnectGateState extends ConnectState {
  readonly code = LoginStateCode.CONNECT_GATE;
  protected readonly server = ServerType.Gate;
  protected readonly stage = WxdataPerfMonitorEnum.CONNECT_GATE;
  protected readonly next = LoginStateCode.LOGIN_GATE;
  protected readonly failed = LoginStateCode.LOGIN_GATE_FAIL;

  constructor() {
    super('gate', { finish: '[login] connect gate enter state finish.', noAddress: null });
  }

  override initialize(data: LoginStateData): void {
    this.network.closeHall();
    this.network.closeRoom();
    // LoginRoomOkState sets this flag when its link ends; a new pass through the gate clears it.
    appContext.loginManager.isReconnectRoom = false;
    super.initialize(data);
  }

  protected attempt(data: LoginStateData): void {
    const { pipData } = appContext.configHelper.getGameConfigData();
    if (!pipData) return;
    LogUtil.log('[login] start connect gate url: ', pipData.pserver);
    this.open(pipData.pserver, data);
  }
}

/**
 * LoginHallOkState comes back to this step after a lost link, without passing the gate, so the
 * stored address must still be there then.
 */
export class ConnectHallState extends ConnectState {
  readonly code = LoginStateCode.CONNECT_HALL;
  protected readonly server = ServerType.Hall;
  protected readonly stage = WxdataPerfMonitorEnum.CONNECT_HALL;
  protected readonly next = LoginStateCode.LOGIN_HALL;
  protected readonly failed = LoginStateCode.LOGIN_HALL_FAIL;

  constructor() {
    super('hall', {
      finish: '[login] connect hall state finish.',
      noAddress: 'connect hall server state, hall server address is null',
    });
  }

  protected attempt(data: LoginStateData): void {
    const address = stored<string>(LoginDataKey.HALL_WEB_SOCKET_URL);
    LogUtil.log('[login] start connect hall url: ', address);
    this.open(address, data);
  }
}

/**
 * Also entered again from LoginRoomOkState with the stored address. Without one, the step goes
 * back to the gate; other failures go to LOGIN_ROOM_FAIL.
 */
export class ConnectRoomState extends ConnectState {
  readonly code = LoginStateCode.CONNECT_ROOM;
  protected readonly server = ServerType.Room;
  protected readonly stage = WxdataPerfMonitorEnum.CONNECT_ROOM;
  protected readonly next = LoginStateCode.LOGIN_ROOM;
  protected readonly failed = LoginStateCode.LOGIN_ROOM_FAIL;

  constructor() {
    super('room', {
      finish: '[login] connect room state finish.',
      noAddress: 'connect room server state: room server address is null',
    });
  }

  protected attempt(data: LoginStateData): void {
    const address = stored<string>(LoginDataKey.ROOM_WEB_SOCKET_URL);
    LogUtil.log('[login] connect room state initialize：', address);
    this.open(address, data);
  }

  /** The gate names the address again. */
  protected override afterFailure(result: number): LoginStateCode {
    return result === NO_ADDRESS ? LoginStateCode.CONNECT_GATE : this.failed;
  }
}
