import { ImageSource, Rectangle, Texture } from 'pixi.js';
import { loadImage, SpriteFrame } from './2d/spriteFrame';
import { JsonAsset } from './assets';
import { settle } from './errors';
import { host } from './host';

/** The content of a text file. */
export class TextAsset {
  constructor(readonly text: string) {}
}

type Kind = 'json' | 'text' | 'picture';

/** Pixels, or without a screen only their size. */
export type RemotePicture = HTMLImageElement | { width: number; height: number };

const LIMIT = 10_000;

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
  fetch: (url: string, kind: Kind) => Promise<string | RemotePicture> = fetchFromWeb;

  /**
   * JSON gives a `JsonAsset`, text a `TextAsset`, a picture a `SpriteFrame`. Without `ext`, the path says which;
   * a path without an ending is a picture, as those of avatars are.
   */
  load<T extends JsonAsset | TextAsset | SpriteFrame>(
    url: string,
    { ext }: { ext?: string },
    done: (error: unknown, asset: T | null) => void,
  ): void {
    settle(url, this.#load(url, ext) as Promise<T>, done);
  }

  /** Empties the browser's own store of downloaded files. */
  clearDownloads(): void {
    globalThis.caches?.keys().then((names) => names.forEach((name) => void caches.delete(name)));
  }

  async #load(url: string, ext?: string): Promise<JsonAsset | TextAsset | SpriteFrame> {
    const ending = ext ?? /\.(\w+)(?:[?#]|$)/.exec(url.replace(/[?#].*/, ''))?.[0] ?? '';
    const kind = kinds[ending.replace('.', '').toLowerCase()] ?? 'picture';
    if (kind === 'picture' && !/^https?:/i.test(url)) throw new Error(`"${url}" is no web address`);
    const answer = await withinLimit(url, this.fetch(url, kind));
    if (kind === 'picture') return toFrame(url, answer as RemotePicture);
    const text = answer as string;
    if (kind === 'text') return new TextAsset(text);
    return new JsonAsset(text.trim() === '' ? undefined : JSON.parse(text));
  }
}

export const remote = new Remote();

async function fetchFromWeb(url: string, kind: Kind): Promise<string | RemotePicture> {
  if (kind === 'picture') return (await loadImage(url)) ?? { width: 1, height: 1 };
  const answer = await fetch(url, { cache: 'no-store' });
  if (!answer.ok) throw new Error(`${url}: ${answer.status} ${answer.statusText}`);
  return answer.text();
}

function withinLimit<T>(url: string, work: Promise<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    const timer = host.setTimer(() => reject(new Error(`${url}: no answer in ${LIMIT / 1000} s`)), LIMIT);
    work.then(resolve, reject).finally(() => host.clearTimer(timer));
  });
}

function toFrame(url: string, picture: RemotePicture): SpriteFrame {
  const source =
    typeof HTMLImageElement !== 'undefined' && picture instanceof HTMLImageElement
      ? new ImageSource({ resource: picture, autoGenerateMipmaps: true })
      : Texture.EMPTY.source;
  const { width, height } = picture;
  return new SpriteFrame(url, new Texture({ source, frame: new Rectangle(0, 0, width, height) }));
}
