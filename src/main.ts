import './installHost';
import { reportLaunchFailure } from './core/config/launchFailure';
import { SceneEnum } from './core/enums/SceneEnum';
import { LogUtil } from './core/log/LogUtil';
import { loadFonts } from './core/ui/kit/fonts';
import { loadSheets } from './core/ui/kit/sheets';
import { PlatformUtil } from './core/util/PlatformUtil';
import { onContainedError, scenes, setResources } from './engine';
import { startBrowser } from './engine/browser';
import { publishGlobals } from './globals';
import { resources } from './resources';
import { registerBundles } from './resources/bundles';
import { registerScenes } from './scene';

const parameters = new URLSearchParams(location.search);
/** `?quality=low` is for machines that draw in software, as those that run the tests do. */
const quality = parameters.get('quality') === 'low' ? 'low' : 'high';

/** The page of a host names the player in the game's address, and takes the payments. */
PlatformUtil.isQQH5 = parameters.has('gameopenkey');

async function start(page: HTMLElement): Promise<void> {
  onContainedError(({ where, error }) => LogUtil.error(where, error));
  publishGlobals();
  setResources(resources);
  registerBundles();
  registerScenes();

  await Promise.all([
    startBrowser(page, { quality }),
    loadSheets('scenery', 'start', 'kit', 'icons'),
    loadFonts(),
  ]);
  const view = parameters.get('view');
  if (view !== null) {
    await (await import('./gallery')).openGallery(view);
    page.classList.add('is-drawn');
    return;
  }
  scenes.load(SceneEnum.START, (error) => {
    if (error) fail(error);
    else page.classList.add('is-drawn');
  });
}

function fail(error: unknown): void {
  LogUtil.error('the game cannot start', error);
  reportLaunchFailure();
}

start(document.querySelector('#game') as HTMLElement).catch(fail);
