import { DOMAdapter } from 'pixi.js';
import { startDrawing } from '../drawing';
import { runFrames } from '../frameLoop';
import { createCanvas } from './media';
import { runtime } from './runtime';
import { listenToTouches } from './touches';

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
  const { resize } = await startDrawing({ canvas });
  runtime().onWindowResize(resize);
  listenToTouches();
  // In the background the runtime itself gives no frames.
  runFrames({
    requestFrame: (run) => requestAnimationFrame(() => run(performance.now())),
    isHidden: () => false,
  });
}
