/** Runs the package in a worker that has lost its browser's globals, with the stand-in as `wx`. */
import { type Display, menuOf } from '../displays';
import { StandIn } from '../StandIn';
import { demand, demandAddress, Listeners, refusals, refuse } from '../strictly';
import { fileCalls, loadedParts, requireFile } from './files';
import { browser, deleteBrowserGlobals } from './globals';
import { pictureCalls } from './pictures';
import { interruption, soundCalls, sounded } from './sound';

declare global {
  /** For the test, which looks into the worker. */
  var runtime: {
    standIn: StandIn;
    loadedParts: Set<string>;
    sounded: typeof sounded;
    interruption: typeof interruption;
    refusals: string[];
  };
}

function connectSocket(options: { url: string }) {
  demand('connectSocket', options, { url: 'string' });
  demandAddress('connectSocket', options.url, 'ws');
  const socket = Object.assign(new browser.WebSocket(options.url), { binaryType: 'arraybuffer' });
  // Sets the socket's single handler, so a second listener for the same event replaces the first.
  // The game sees only `data`, which is undefined for events that carry none, such as open.
  const on = (name: string) => (run: (event: object) => void) =>
    Object.assign(socket, { [`on${name}`]: ({ data }: MessageEvent) => run({ data }) });
  return {
    ...{ onOpen: on('open'), onMessage: on('message'), onClose: on('close'), onError: on('error') },
    send({ data }: { data: unknown }) {
      // A browser's socket would take a string as well; here that counts as a refusal.
      if (!(data instanceof ArrayBuffer)) refuse('a socket takes an ArrayBuffer');
      socket.send(data);
    },
    close: () => socket.close(),
  };
}

const touches = {
  pointerdown: new Listeners<object>(),
  pointermove: new Listeners<object>(),
  pointerup: new Listeners<object>(),
};

/**
 * Builds `wx`, strips the globals and runs the game, in that order. The worker runs it when the
 * page's first message brings the screen.
 */
function start(screen: OffscreenCanvas, display: Display, pixelRatio: number): void {
  const standIn = new StandIn({ later: (run) => void setTimeout(run), fetch: browser.fetch });
  standIn.display = display;
  standIn.device.pixelRatio = pixelRatio;
  browser.post({ menu: menuOf(display) });
  const wx = Object.assign(standIn.wx, fileCalls, pictureCalls(screen), soundCalls, {
    connectSocket,
    // Turns milliseconds into microseconds: 1.5 becomes 1500.
    getPerformance: () => ({ now: () => browser.now() * 1000 }),
    onTouchStart: touches.pointerdown.add,
    onTouchMove: touches.pointermove.add,
    onTouchEnd: touches.pointerup.add,
    onTouchCancel: new Listeners().add,
    onWindowResize: new Listeners().add,
  });
  // Must come before `wx` and `runtime` are set, because neither name is on the list of kept ones
  // and both would be deleted. game.js follows last and finds only what is left.
  deleteBrowserGlobals();
  Object.assign(globalThis, { wx, runtime: { standIn, loadedParts, sounded, interruption, refusals } });
  requireFile('game.js');
}

// Messages with decoded samples match neither branch; the sound module has its own listener for
// them.
browser.listen('message', ({ data }: MessageEvent) => {
  if (data.screen) start(data.screen, data.display, data.pixelRatio);
  else if (data.event) touches[data.type as keyof typeof touches].tell(data.event);
});
browser.listen('unhandledrejection', ({ reason }: PromiseRejectionEvent) =>
  console.error(reason?.stack ?? reason),
);
