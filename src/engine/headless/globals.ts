// Lets the drawing library load in Node, and gives the game a host. Must be imported before anything that imports it.
import { createCanvas, Image } from '@napi-rs/canvas';
import { setHost } from '../host';
import { HeadlessHost } from './host';

setHost(new HeadlessHost());

Object.defineProperty(globalThis, 'navigator', {
  configurable: true,
  value: globalThis.navigator ?? { userAgent: 'node' },
});

/** Few machines without a screen have a Chinese font; all such fonts are as wide as they are high. */
const chinese = /[\u2e80-\u9fff\uf900-\ufaff\uff00-\uffef]/g;

type Context = ReturnType<ReturnType<typeof createCanvas>['getContext']>;
const contextType = createCanvas(1, 1).getContext('2d').constructor as { prototype: Context };
const measureText = contextType.prototype.measureText;
contextType.prototype.measureText = function (this: Context, text: string) {
  const others = text.replace(chinese, '');
  const metrics = measureText.call(this, others);
  const width = (text.length - others.length) * Number(/([\d.]+)px/.exec(this.font)?.[1]);
  const { actualBoundingBoxAscent, actualBoundingBoxDescent, actualBoundingBoxLeft } = metrics;
  return {
    width: metrics.width + width,
    actualBoundingBoxLeft,
    actualBoundingBoxRight: metrics.actualBoundingBoxRight + width,
    actualBoundingBoxAscent,
    actualBoundingBoxDescent,
  } as ReturnType<typeof measureText>;
};

const { DOMAdapter } = await import('pixi.js');

DOMAdapter.set({
  createCanvas: (width = 1, height = 1) => createCanvas(width, height) as never,
  createImage: () => new Image() as never,
  getCanvasRenderingContext2D: () => contextType as never,
  getWebGLRenderingContext: () => class {} as never,
  getNavigator: () => ({ userAgent: 'node', gpu: null }),
  getBaseUrl: () => 'http://localhost/',
  getFontFaceSet: () => null,
  fetch: () => Promise.reject(new Error('no network without a screen')),
  parseXML: () => {
    throw new Error('no XML without a screen');
  },
} as never);
