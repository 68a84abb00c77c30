import { reportLaunchFailure } from './core/config/launchFailure';
import { SceneEnum } from './core/enums/SceneEnum';
import { LogUtil } from './core/log/LogUtil';
import { loadFirstLook, loadPanelLook } from './core/ui/kit/firstLook';
import { onContainedError, scenes, setResources } from './engine';
import { publishGlobals } from './globals';
import { fetchServerList } from './login/PipLogic';
import { resources } from './resources';
import { registerBundles } from './resources/bundles';
import { registerScenes } from './scene';

/**
 * The start of the game on every host. `startScreen` begins to draw, and `showFirst` puts something there once the
 * pictures and letters of the loading panel have come. Tells whether all went well; if not, the player has been told.
 */
export async function launch(
  startScreen: () => Promise<unknown>,
  showFirst = showStartScene,
): Promise<boolean> {
  try {
    onContainedError(({ where, error }) => LogUtil.error(where, error));
    publishGlobals();
    setResources(resources);
    registerBundles();
    registerScenes();
    if (showFirst === showStartScene) fetchServerList();
    // In this order: the files come while the graphics card gets ready.
    await Promise.all([loadPanelLook(), startScreen()]);
    void loadFirstLook();
    await showFirst();
    return true;
  } catch (error) {
    LogUtil.error('the game cannot start', error);
    reportLaunchFailure(error);
    return false;
  }
}

function showStartScene(): Promise<void> {
  return new Promise((resolve, reject) => {
    scenes.load(SceneEnum.START, (error) => (error ? reject(error) : resolve()));
  });
}
