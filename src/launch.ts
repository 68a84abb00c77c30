import { reportLaunchFailure } from './core/config/launchFailure';
import { SceneEnum } from './core/enums/SceneEnum';
import { LogUtil } from './core/log/LogUtil';
import { loadFonts } from './core/ui/kit/fonts';
import { loadSheets } from './core/ui/kit/sheets';
import { forAWhile, keepTrying, onContainedError, scenes, setResources } from './engine';
import { firstSheets } from './firstSheets';
import { publishGlobals } from './globals';
import { resources } from './resources';
import { registerBundles } from './resources/bundles';
import { registerScenes } from './scene';

/**
 * The start of the game on every host. `startScreen` begins to draw, and `showFirst` puts something there once the
 * first pictures and letters have come. Tells whether all went well; if not, the player has been told.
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
    await Promise.all([startScreen(), keepTrying(loadFirstLook, forAWhile)]);
    await showFirst();
    return true;
  } catch (error) {
    LogUtil.error('the game cannot start', error);
    reportLaunchFailure(error);
    return false;
  }
}

const loadFirstLook = () => Promise.all([loadSheets(...firstSheets), loadFonts()]);

function showStartScene(): Promise<void> {
  return new Promise((resolve, reject) => {
    scenes.load(SceneEnum.START, (error) => (error ? reject(error) : resolve()));
  });
}
