/*
 * Builds a network layer that a test can drive by hand: sockets are fakes, time moves when the
 * test says so, and neighbouring managers are mocks. A test can feed bytes through a fake socket,
 * or skip the transport and queue packet groups on the router with `receive`. Either way nothing
 * is dispatched until `step` runs a frame.
 */
import { vi } from 'vitest';
import { DataRepositoryManager } from '../core/data/DataRepositoryManager';
import { LoadStatics } from '../core/LoadStatics';
import { TaskManager } from '../core/task/TaskManager';
import { startCore } from '../core/testing';
import type { Socket } from '../engine';
import { LoadPanel } from '../login/LoadPanel';
import { PlatformTempData } from '../platform/PlatformTempData';
import { CmdBuilder } from './CmdBuilder';
import { CmdHandlerManager } from './CmdHandlerManager';
import { CmdRouter } from './CmdRouter';
import { LoginCmdBuilder } from './LoginCmdBuilder';
import { Cmd } from './messages';
import { NetworkDataFactory } from './NetworkDataFactory';
import { NetworkManager } from './NetworkManager';

/** A socket whose server is the test. */
export class FakeSocket {
  binaryType = '';
  readyState = 0;
  protocol = '';
  onopen: (() => void) | null = null;
  onmessage: ((event: { data: unknown }) => void) | null = null;
  onclose: (() => void) | null = null;
  onerror: ((event: unknown) => void) | null = null;
  readonly sent: Uint8Array[] = [];

  constructor(readonly url: string) {}

  open(): void {
    // The state changes before the callback runs, so a handler that sends at once already finds
    // the socket open. The numbers are those of WebSocket: 0 connecting, 1 open, 3 closed.
    this.readyState = 1;
    this.onopen?.();
  }

  receive(data: unknown): void {
    this.onmessage?.({ data });
  }

  send(frame: Uint8Array): void {
    this.sent.push(frame);
  }

  close(): void {
    this.readyState = 3;
    this.onclose?.();
  }
}

/** Stands in for a manager: every method exists, does nothing and remembers its calls. */
function recorder<T extends object>(members: Partial<T> = {}): T {
  return new Proxy(members as Record<string | symbol, unknown>, {
    get(target, name) {
      // The mock is made on first access and kept, so a test that reads the same name later gets
      // the mock that holds the calls. Members passed in are left as they are.
      target[name] ??= vi.fn();
      return target[name];
    },
  }) as T;
}

/** The real network layer on stepped time; what it calls in other parts of the client is recorded. */
export function startNetwork() {
  const core = startCore();
  const sockets: FakeSocket[] = [];
  const networkManager = new NetworkManager();
  // Replaced before anything connects, so `sockets` lists the fakes in the order in which they
  // were asked for.
  networkManager.openSocket = (url) => {
    const socket = new FakeSocket(url);
    sockets.push(socket);
    return socket as unknown as Socket;
  };
  // Extends the object from `startCore` in place, so whoever already holds it sees these managers
  // too.
  const app = Object.assign(core.app, {
    dataRep: new DataRepositoryManager(),
    cmdRouter: new CmdRouter(),
    cmdHandlerManager: new CmdHandlerManager(),
    taskManager: new TaskManager(),
    cmdBuilder: new CmdBuilder(),
    loginCmdBuilder: new LoginCmdBuilder(),
    networkManager,
    isTestModel: false,
    uiMgr: recorder(),
    loaderMgr: recorder(),
    bundleMgr: recorder(),
    statisticsMgr: recorder(),
    subscribeMgr: recorder(),
    bonusInfoHelper: recorder(),
    loginManager: recorder(),
    configHelper: recorder(),
    configMgr: recorder(),
  });
  const launch = new PlatformTempData();
  vi.spyOn(launch, 'clearInviteCode');
  Object.assign(app.sdk, { getPlatformTempData: () => launch });
  LoadStatics.init();
  LoadPanel.isLoading = false;
  new NetworkDataFactory().init();
  app.userHelper.init();

  return {
    ...core,
    app,
    sockets,
    launch,
    /** One frame: waits first, then what has arrived. */
    step(dt = 1 / 30) {
      // The host counts milliseconds and the managers seconds: the default frame is about 33.3 ms
      // here and 1/30 below. Time has to move first, so that what the frame writes is stamped with
      // the time a test reads afterwards.
      core.host.pass(dt * 1000);
      app.taskManager.update(dt);
      app.cmdRouter.lateUpdate();
      app.cmdHandlerManager.update(dt);
    },
    /** Packets that arrived together. */
    receive(...packet: Cmd.Packet[]) {
      // One call makes one group, and the router takes up one group in a frame. Packets that
      // should arrive in separate frames need separate calls.
      app.cmdRouter.offerReadCmd(Cmd.PacketGroup.create({ packet }));
    },
  };
}
