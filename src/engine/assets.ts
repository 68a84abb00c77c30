import { settle } from './errors';
import { deliver, type IsWanted } from './retry';

/**
 * An asset as a bundle names it: the thing itself, or a function that fetches it when first asked for.
 * Functions get the path, so that one drawing function can answer for a whole family of paths.
 */
export type AssetSource = object | ((path: string) => unknown);

/** What a bundle module exports: assets by path without extension. */
export interface BundleContents {
  assets: Record<string, AssetSource>;
  /** Answers for paths that are not listed; undefined when it does not know them either. */
  find?: (path: string) => AssetSource | undefined;
}

export type AssetType<T> = abstract new (...args: never[]) => T;
type Progress = (finished: number, total: number) => void;
type Done<T> = (error: unknown, asset: T | null) => void;

/** A family of assets that loads and leaves together. Every callback comes later, never within the call. */
export class Bundle {
  readonly #loaded = new Map<string, unknown>();

  constructor(
    readonly name: string,
    private readonly contents: BundleContents,
  ) {}

  /** Whether the path can be loaded at all. */
  has(path: string): boolean {
    return (this.contents.assets[path] ?? this.contents.find?.(path)) !== undefined;
  }

  /**
   * `type` guards against a wrong kind of asset under the path; null takes any. With `isWanted`, an asset that has
   * failed is asked for again, and `done` is called a second time when it comes.
   */
  load<T>(
    path: string,
    type: AssetType<T> | null,
    progress: Progress | null,
    done: Done<T>,
    isWanted?: IsWanted,
  ): void {
    const end: Done<T> = (error, asset) => {
      if (!error) progress?.(1, 1);
      done(error, asset);
    };
    deliver(path, () => this.#get(path, type), end, this.has(path) ? isWanted : undefined);
  }

  /** Loads all or nothing, in the given order. */
  loadMany<T>(
    paths: readonly string[],
    type: AssetType<T> | null,
    progress: Progress | null,
    done: (error: unknown, assets: T[]) => void,
  ): void {
    let finished = 0;
    const each = paths.map(async (path) => {
      const asset = await this.#get(path, type);
      progress?.(++finished, paths.length);
      return asset;
    });
    settle(paths.join(), Promise.all(each), (error, assets) => done(error, assets ?? []));
  }

  releaseAll(): void {
    this.#loaded.clear();
  }

  async #get<T>(path: string, type: AssetType<T> | null): Promise<T> {
    let asset = this.#loaded.get(path);
    if (asset === undefined) {
      const source = this.contents.assets[path] ?? this.contents.find?.(path);
      if (source === undefined) throw new Error(`bundle "${this.name}" has no "${path}"`);
      asset = typeof source === 'function' ? await source(path) : source;
      this.#loaded.set(path, asset);
    }
    if (type && !(asset instanceof type)) throw new Error(`"${path}" is no ${type.name}`);
    return asset as T;
  }
}

type BundleLoader = () => Promise<{ default: BundleContents }>;

/** Bundles are fetched when first asked for and stay. */
class Bundles {
  readonly #loaders = new Map<string, BundleLoader>();
  readonly #loaded = new Map<string, Bundle>();

  register(name: string, loader: BundleLoader): void {
    this.#loaders.set(name, loader);
  }

  has(name: string): boolean {
    return this.#loaders.has(name);
  }

  /** The bundle, if it has been loaded. */
  get(name: string): Bundle | null {
    return this.#loaded.get(name) ?? null;
  }

  load(name: string, done: Done<Bundle>): void {
    settle(`bundle ${name}`, this.#fetch(name), done);
  }

  remove(name: string): void {
    this.#loaded.delete(name);
  }

  async #fetch(name: string): Promise<Bundle> {
    const loaded = this.#loaded.get(name);
    if (loaded) return loaded;
    const loader = this.#loaders.get(name);
    if (!loader) throw new Error(`there is no bundle "${name}"`);
    const contents = (await loader()).default;
    const bundle = this.#loaded.get(name) ?? new Bundle(name, contents);
    this.#loaded.set(name, bundle);
    return bundle;
  }
}

export const bundles = new Bundles();

/** The bundle that is always there. The game fills it before anything is loaded. */
export let resources = new Bundle('resources', { assets: {} });

export function setResources(contents: BundleContents): void {
  resources = new Bundle('resources', contents);
}

/** Text of a configuration file. `json` is absent when the file held none. */
export class JsonAsset {
  constructor(readonly json?: unknown) {}
}
