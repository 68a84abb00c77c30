// Of what PixiJS would fetch by itself in a browser, only this is needed.
import 'pixi.js/filters';
import { DOMAdapter } from 'pixi.js';
import { input } from '../2d/input';
import { startDrawing } from '../drawing';
import { runFrames } from '../frameLoop';
import { host } from '../host';
import { createCanvas } from './media';
import { runtime, type Touches } from './runtime';

/** Draws on the runtime's screen and starts the frame loop. Nothing may have made a canvas before. */
export async function startMiniGame(): Promise<void> {
  const canvas = createCanvas();
  const context2D = { prototype: Object.getPrototypeOf(createCanvas().getContext('2d')) };
  DOMAdapter.set({
    ...DOMAdapter.get(),
    createCanvas,
    getCanvasRenderingContext2D: () => context2D,
    // It asks whether its context is of this class, the old kind.
    getWebGLRenderingContext: () => class {} as never,
    getFontFaceSet: () => null,
  });
  const { resize } = await startDrawing({ canvas, skipExtensionImports: true });
  runtime().onWindowResize(resize);
  listenToTouches();
  // In the background the runtime itself gives no frames.
  runFrames({
    requestFrame: (run) => requestAnimationFrame(() => run(performance.now())),
    isHidden: () => false,
  });
}

/** The first finger plays. */
function listenToTouches(): void {
  const wx = runtime();
  let finger: number | null = null;
  const follow =
    (run: (x: number, y: number) => void, isLifted = false) =>
    (event: Touches) => {
      const touch = event.changedTouches.find(({ identifier }) => identifier === finger);
      if (!touch) return;
      if (isLifted) finger = null;
      run(touch.clientX, host.windowSize.height - touch.clientY);
    };
  const start = follow((x, y) => input.touchStart(x, y));
  wx.onTouchStart((event) => {
    finger ??= event.changedTouches[0].identifier;
    start(event);
  });
  wx.onTouchMove(follow((x, y) => input.touchMove(x, y)));
  wx.onTouchEnd(follow((x, y) => input.touchEnd(x, y), true));
  wx.onTouchCancel(follow(() => input.touchCancel(), true));
}
