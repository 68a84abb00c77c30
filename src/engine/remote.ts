import { ImageSource, Rectangle, Texture } from 'pixi.js';
import { SpriteFrame } from './2d/spriteFrame';
import { JsonAsset } from './assets';
import { host, type Size } from './host';
import type { Pixels } from './hostMedia';
import { deliver, type IsWanted } from './retry';

/** The content of a text file. */
export class TextAsset {
  constructor(readonly text: string) {}
}

type Kind = 'json' | 'text' | 'picture';

/** Tests give only a size. */
export type RemotePicture = Pixels | Size;

const LIMIT = 10_000;

/** Players name their own pictures: only the web and the page's own server will do. */
const WEB_ADDRESS = /^(https?:|\/\w)/i;

const kinds: Record<string, Kind> = {
  json: 'json',
  txt: 'text',
  png: 'picture',
  jpg: 'picture',
  jpeg: 'picture',
};

/** Loads what lies on other servers. Nothing is kept: each call asks again. */
class Remote {
  /** Gives a file's text, or a picture. Tests put their own answers here, by address. */
  fetch: (url: string, kind: Kind, longest?: number) => Promise<string | RemotePicture> = fetchFromWeb;

  /**
   * JSON gives a `JsonAsset`, text a `TextAsset`, a picture a `SpriteFrame`. Without `ext`, the path says which;
   * a path without an ending is a picture, as those of avatars are. With `isWanted`, what has failed is asked for
   * again, and `done` is called a second time when it comes. What players choose needs `longest`, the most pixels of
   * a side that are ever seen: a file of a few kilobytes may hold a picture that fills the memory.
   */
  load<T extends JsonAsset | TextAsset | SpriteFrame>(
    url: string,
    { ext, isWanted, longest }: { ext?: string; isWanted?: IsWanted; longest?: number },
    done: (error: unknown, asset: T | null) => void,
  ): void {
    deliver(url, () => this.#load(url, ext, longest) as Promise<T>, done, isWanted);
  }

  async #load(url: string, ext?: string, longest?: number): Promise<JsonAsset | TextAsset | SpriteFrame> {
    const ending = ext ?? /\.(\w+)(?:[?#]|$)/.exec(url.replace(/[?#].*/, ''))?.[0] ?? '';
    const kind = kinds[ending.replace('.', '').toLowerCase()] ?? 'picture';
    if (kind === 'picture' && !WEB_ADDRESS.test(url)) throw new Error(`"${url}" is no web address`);
    const answer = await withinLimit(url, this.fetch(url, kind, longest));
    if (kind === 'picture') return toFrame(url, answer as RemotePicture);
    const text = answer as string;
    if (kind === 'text') return new TextAsset(text);
    return new JsonAsset(text.trim() === '' ? undefined : JSON.parse(text));
  }
}

export const remote = new Remote();

async function fetchFromWeb(url: string, kind: Kind, longest?: number): Promise<string | RemotePicture> {
  if (kind === 'picture') return host.loadImage(url, longest);
  const { ok, status, text } = await host.request({ url }).reply;
  if (!ok) throw new Error(`${url} answers ${status}`);
  return text;
}

function withinLimit<T>(url: string, work: Promise<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    const timer = host.setTimer(() => reject(new Error(`${url}: no answer in ${LIMIT / 1000} s`)), LIMIT);
    work.then(resolve, reject).finally(() => host.clearTimer(timer));
  });
}

function toFrame(url: string, picture: RemotePicture): SpriteFrame {
  const source = new ImageSource({ resource: picture as Pixels, autoGenerateMipmaps: true });
  const { width, height } = picture;
  return new SpriteFrame(url, new Texture({ source, frame: new Rectangle(0, 0, width, height) }));
}
