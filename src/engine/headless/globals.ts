// Lets the drawing library load in Node. Must be imported before anything that imports it.
import { createCanvas, Image } from '@napi-rs/canvas';

Object.defineProperty(globalThis, 'navigator', {
  configurable: true,
  value: globalThis.navigator ?? { userAgent: 'node' },
});

const { CanvasRenderingContext2D } = await import('@napi-rs/canvas').then((canvas) => ({
  CanvasRenderingContext2D: (canvas as unknown as { CanvasRenderingContext2D?: unknown })
    .CanvasRenderingContext2D,
}));

const { DOMAdapter } = await import('pixi.js');

DOMAdapter.set({
  createCanvas: (width = 1, height = 1) => createCanvas(width, height) as never,
  createImage: () => new Image() as never,
  getCanvasRenderingContext2D: () => (CanvasRenderingContext2D ?? class {}) as never,
  getWebGLRenderingContext: () => class {} as never,
  getNavigator: () => ({ userAgent: 'node', gpu: null }),
  getBaseUrl: () => 'http://localhost/',
  getFontFaceSet: () => null,
  fetch: () => Promise.reject(new Error('no network without a screen')),
  parseXML: () => {
    throw new Error('no XML without a screen');
  },
} as never);
