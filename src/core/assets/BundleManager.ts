import { type AssetType, type Bundle, bundles } from '../../engine';
import { LogUtil } from '../log/LogUtil';
import { hasUIManager, reportProgress, tryToLoad } from './tryToLoad';

/**
 * Loads asset bundles and what is in them.
 *
 *     const prefab = await appContext.bundleMgr.loadBundleRes('mail', 'prefab/MailDialog', Prefab);
 */
export class BundleManager {
  /** A failure with `retry` asks the player and goes on; without it the promise is rejected. */
  loadBundle(name: string, retry = true): Promise<Bundle> {
    if (!hasUIManager('缺少UI管理类！')) return Promise.reject();
    return tryToLoad<Bundle>({
      work: (done) => bundles.load(name, done),
      onFailure: (error) => LogUtil.error(`加载Bundle失败 ${name}`, error),
      // What was never built does not come with another attempt.
      retryText: retry && bundles.has(name) ? '加载Bundle失败,请点击确认重试！' : null,
    });
  }

  /**
   * `retry` counts for the asset; the bundle itself is worth another attempt even without it. But a load with neither
   * `retry` nor progress fetches ahead what the player has not asked for, and so asks them nothing.
   */
  async loadBundleRes<T>(
    bundleName: string,
    path: string,
    type: AssetType<T>,
    retry = true,
    showProgress = true,
  ): Promise<T> {
    const bundle = await this.loadBundle(bundleName, retry || showProgress);
    return tryToLoad<T>({
      work: (done) => bundle.load(path, type, showProgress ? reportProgress : null, done),
      onFailure: (error) => LogUtil.error(`加载Bundle资源失败 ${bundleName} ${path}`, error),
      retryText: retry && bundle.has(path) ? '加载Bundle资源失败,请点击确认重试！' : null,
    });
  }

  deleteBundle(name: string, releaseAssets = true): void {
    const bundle = bundles.get(name);
    if (!bundle) return;
    if (releaseAssets) bundle.releaseAll();
    bundles.remove(name);
  }
}
