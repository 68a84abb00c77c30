// Lets PixiJS run where there is no `eval`; must come first.
import 'pixi.js/unsafe-eval';
// Of what PixiJS would fetch by itself when it starts, only this is needed.
import 'pixi.js/filters';
import {
  Container,
  DOMAdapter,
  getTestContext,
  Sprite,
  Texture,
  type WebGLOptions,
  WebGLRenderer,
} from 'pixi.js';
import { stage } from './2d/body2d';
import { graphicsCard } from './2d/spriteFrame';
import { Uploads } from './2d/uploads';
import { director } from './director';
import { NoWebGL2Error } from './errors';
import { host } from './host';
import { scenes } from './scenes';
import { screen } from './screen';
import { stage3D } from './stage3d';

/** Milliseconds. The graphics card gets back what has not been drawn for a while; it is sent again when needed. */
const keeping = { gcMaxUnusedTime: 30_000, gcFrequency: 5000 };

export interface DrawingOptions extends Partial<WebGLOptions> {
  /** "low" draws fewer pixels without smoothing, for machines that draw in software. */
  quality?: 'high' | 'low';
}

export interface Drawing {
  readonly renderer: WebGLRenderer;
  /** Fits the picture to the host's window as it is now. */
  resize(): void;
}

/** From now on every frame ends with three passes: backdrop, 3D picture, interface. */
export async function startDrawing({ quality, ...options }: DrawingOptions): Promise<Drawing> {
  const isLow = quality === 'low';
  const antialias = !isLow;
  const canvas = (options.canvas ?? DOMAdapter.get().createCanvas()) as HTMLCanvasElement;
  // Left to itself, PixiJS would make do with WebGL 1, in which three.js draws nothing.
  const context = canvas.getContext('webgl2', { antialias, alpha: false, stencil: true });
  if (!context) throw new NoWebGL2Error();
  graphicsCard.longest = context.getParameter(context.MAX_TEXTURE_SIZE);
  answerWith(context);

  const renderer = new WebGLRenderer();
  await renderer.init({
    antialias,
    background: '#14100c',
    skipExtensionImports: true,
    ...keeping,
    ...options,
    canvas,
    context,
  });
  // By itself PixiJS forgets only what the first 16 texture units held, and never fills the others again.
  canvas.addEventListener('webglcontextrestored', () => renderer.resetState());

  const backdropPass = new Container({ children: [stage.backdrop] });
  const drawBackdrop = () => renderer.render({ container: backdropPass, clear: true });
  const interfacePass = new Container({ children: [stage.scene, stage.persistent] });

  let pixelRatio = 0;
  const resize = () => {
    const { width, height } = host.windowSize;
    ({ pixelRatio } = host);
    screen.resize(width, height, host.notch, host.menu);
  };
  /** A new size clears the canvas, so it gets one only when it is drawn. */
  const fitCanvas = () => {
    const { width, height } = screen.window;
    renderer.resize(width, height, isLow ? 0.75 : Math.min(pixelRatio, 2));
  };
  screen.onResize(() => {
    for (const pass of [backdropPass, interfacePass]) {
      pass.position.set(screen.window.width / 2, screen.window.height / 2);
      pass.scale.set(screen.scale);
    }
  });
  resize();
  fitCanvas();
  // Out of sight: the shader for all pictures is compiled while the first of them are on their way.
  renderer.render(new Sprite({ texture: Texture.WHITE, x: -9 }));

  const uploads = new Uploads(renderer);
  director.afterFrame.push(() => {
    // The graphics card may take everything back, and gives it again a little later.
    if (renderer.context.isLost) return;
    // No host tells of a move to another display on which the window keeps its size.
    if (host.pixelRatio !== pixelRatio) resize();
    // Until new pictures are there, the last frame stays on the screen.
    if (!uploads.have(backdropPass, interfacePass) || stage3D?.getReady(renderer) === false) return;
    fitCanvas();
    if (stage3D) stage3D.render(renderer, drawBackdrop);
    else drawBackdrop();
    renderer.render({ container: interfacePass, clear: false });
    director.drawnFrame = director.frame;
  });
  sweepAfterScenes(renderer);
  return { renderer, resize };
}

/** PixiJS would make a second context, only to ask it how exactly the graphics card counts. */
function answerWith(context: WebGL2RenderingContext): void {
  const adapter = DOMAdapter.get();
  DOMAdapter.set({ ...adapter, createCanvas: () => ({ getContext: () => context }) as never });
  getTestContext();
  DOMAdapter.set(adapter);
}

/** What only the last scene showed need not wait out its time. */
export function sweepAfterScenes({ gc }: Pick<WebGLRenderer, 'gc'>): void {
  let scene = scenes.node;
  let changedAt = Infinity;
  director.afterFrame.push(() => {
    if (scene !== scenes.node) {
      scene = scenes.node;
      changedAt = gc.now;
    }
    // Only a frame that was drawn has marked as used all that the new scene shows.
    if (gc.now - changedAt < 2000 || director.drawnFrame < director.frame) return;
    gc.maxUnusedTime = gc.now - changedAt;
    gc.run();
    gc.maxUnusedTime = keeping.gcMaxUnusedTime;
    changedAt = Infinity;
  });
}
