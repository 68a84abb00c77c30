import { type AssetType, contain, resources, scenes } from '../../engine';
import { LogUtil } from '../log/LogUtil';
import { hasUIManager, reportProgress, startToLoad, tryToLoad } from './tryToLoad';

type Progress = (finished: number, total: number) => void;

/** On its way to the screen. */
interface SceneChange {
  name: string;
  launched: Promise<void>;
  drop(): void;
}

/**
 * Switches scenes and loads what is always part of the client. A failure with `retry` asks the player and goes on;
 * without it the promise is rejected.
 *
 *     await appContext.loaderMgr.loadScene(SceneEnum.HALL);
 */
export class LoaderManager {
  readonly _resMap = new Map<string, unknown>();
  #change: SceneChange | null = null;

  preloadScene(name: string, retry = true, showMask = true, onProgress?: Progress): Promise<void> {
    if (!hasUIManager('没有UI管理')) return Promise.reject();
    return tryToLoad<void>({
      work: (done) => scenes.preload(name, onProgress, done),
      onFailure: (error) => logFailure('预加载场景', name, error),
      retryText: retry ? '预加载场景失败,点击确认重试' : null,
      showMask,
    });
  }

  /**
   * Closes all panels and dialogs of the old scene; what the caller opens afterwards stays. The last place asked for
   * counts, be it the present one: a change to another that is still on its way is dropped. Its `onLaunched` does not
   * run, and its promise is rejected.
   */
  loadScene(name: string, showMask = true, onLaunched?: () => void): Promise<void> {
    const launched = this.#launch(name, showMask, onLaunched);
    // Whoever leaves the rest to `onLaunched` need not hear that the player has gone elsewhere.
    launched.catch(() => {});
    return launched;
  }

  async #launch(name: string, showMask: boolean, onLaunched?: () => void): Promise<void> {
    if (!hasUIManager('没有UI管理')) return Promise.reject();
    if (this.#change?.name !== name) {
      this.#change?.drop();
      this.#change = null;
    }
    if (scenes.current !== name) {
      // On a slow line a second login may ask for a scene that is still on its way.
      this.#change ??= changeTo(name, showMask);
      const change = this.#change;
      await change.launched;
      if (this.#change === change) this.#change = null;
    }
    if (onLaunched) contain(`after loading scene ${name}`, onLaunched);
  }

  async loadRes<T>(path: string, type: AssetType<T>, retry = false, showMask = false): Promise<T> {
    if (!hasUIManager('没有UI管理')) return Promise.reject();
    const known = this._resMap.get(path);
    if (known) return known as T;
    const asset = await tryToLoad<T>({
      work: (done) => resources.load(path, type, showMask ? reportProgress : null, done),
      onFailure: (error) => logFailure('加载资源', path, error),
      retryText: retry && resources.has(path) ? '加载资源失败,点击确认重试' : null,
      showMask,
    });
    this._resMap.set(path, asset);
    return asset;
  }

  loadResArray<T>(paths: readonly string[], type: AssetType<T>, retry = true, showMask = true): Promise<T[]> {
    if (!hasUIManager('没有UI管理')) return Promise.reject();
    return tryToLoad<T[]>({
      work: (done) => resources.loadMany(paths, type, null, done),
      onFailure: (error) => logFailure('加载资源', paths, error),
      retryText: retry ? '加载资源失败,点击确认重试' : null,
      showMask,
    });
  }
}

function changeTo(name: string, showMask: boolean): SceneChange {
  let isWanted = true;
  const { loaded, drop } = startToLoad<void>({
    work: switchOnce(name, () => isWanted),
    onFailure: (error) => logFailure('加载场景', name, error),
    retryText: '加载场景失败,点击确认重试',
    showMask,
  });
  return {
    name,
    launched: loaded.then(() => {
      appContext.uiMgr.clearPanel();
      appContext.uiMgr.clearDialog();
    }),
    drop() {
      isWanted = false;
      drop();
    },
  };
}

/**
 * The work of all attempts to switch to a scene. Two of them may fetch it at the same time; only the first that
 * has it puts it on the screen, or the table would be built anew in the middle of a round.
 */
function switchOnce(name: string, isWanted: () => boolean) {
  let isSwitching = false;
  return (done: (error: unknown) => void): void => {
    scenes.preload(name, undefined, (error) => {
      if (error) return done(error);
      if (isSwitching) return;
      isSwitching = true;
      const end = (failure: unknown) => {
        isSwitching = !failure;
        done(failure);
      };
      scenes.load(name, end, isWanted);
    });
  };
}

function logFailure(work: string, what: string | readonly string[], error: unknown): void {
  LogUtil.error(work, what, '失败', 1, '次', error);
}
