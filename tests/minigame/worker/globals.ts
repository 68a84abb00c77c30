/** What the stand-in keeps for itself of the worker in which it runs. */
const scope = globalThis as typeof globalThis & { importScripts(url: string): void; fonts: FontFaceSet };

/**
 * Taken while the module loads, because deleteBrowserGlobals later removes most of these names.
 * Functions are bound since they need their worker scope or performance object as `this`.
 */
export const browser = {
  origin: location.origin,
  fonts: scope.fonts,
  importScripts: scope.importScripts.bind(scope),
  fetch: fetch.bind(scope),
  createImageBitmap: createImageBitmap.bind(scope),
  post: postMessage.bind(scope) as (message: unknown) => void,
  listen: addEventListener.bind(scope),
  now: performance.now.bind(performance),
  ...{ Blob, FontFace, OffscreenCanvas, TextDecoder, URL, WebSocket, XMLHttpRequest },
  contexts: [WebGL2RenderingContext, OffscreenCanvasRenderingContext2D],
};

/** The language itself, and the little that the runtime adds to it. */
const kept = new RegExp(
  `^(${[
    'globalThis|undefined|NaN|Infinity|eval|Object|Function|Boolean|Number|BigInt|String|Symbol|Date|RegExp|Math|JSON',
    'Promise|Proxy|Reflect|(Weak)?(Map|Set)|(|Eval|Range|Reference|Syntax|Type|URI)Error|Array|ArrayBuffer|DataView',
    '(Big)?(Int|Uint|Float)\\d+(Clamped)?Array|is(NaN|Finite)|parse(Int|Float)|(en|de)codeURI(Component)?',
    'console|(set|clear)(Timeout|Interval)|(request|cancel)AnimationFrame|constructor',
  ].join('|')})$`,
);

/**
 * Climbs the prototype chain too, as addEventListener, for one, is inherited from EventTarget. The
 * pattern must match a whole name: "Int8Array" stays, "fetch" goes. Reflect.deleteProperty returns
 * false for a property that can't be deleted, where `delete` would throw in a module.
 */
export function deleteBrowserGlobals(): void {
  for (let holder = scope; holder !== Object.prototype; holder = Object.getPrototypeOf(holder)) {
    for (const name of Object.getOwnPropertyNames(holder))
      if (!kept.test(name)) Reflect.deleteProperty(holder, name);
  }
}
