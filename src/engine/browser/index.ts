import { renewGlyphs } from '../2d/textMetrics';
import { type DrawingOptions, startDrawing } from '../drawing';
import { runFrames } from '../frameLoop';
import { listenToPointer } from './pointer';

/** Fills the page with the game's canvas and starts the frame loop. */
export async function startBrowser(parent: HTMLElement, options: DrawingOptions = {}): Promise<void> {
  // Without it the stage has no size.
  if (getComputedStyle(document.body).position !== 'fixed') throw new Error('the style sheet has not come');
  document.fonts.addEventListener('loadingdone', renewGlyphs);
  const { renderer, resize } = await startDrawing(options);
  parent.append(renderer.canvas);
  window.addEventListener('resize', resize);
  // A phone that has been turned tells the window's size before the page has got its own.
  new ResizeObserver(resize).observe(parent);
  listenToPointer(renderer.canvas);
  runFrames({ requestFrame: (run) => requestAnimationFrame(run), isHidden: () => document.hidden });
}
