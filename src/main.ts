import './installHost';
import { PlatformUtil } from './core/util/PlatformUtil';
import { director } from './engine';
import { startBrowser } from './engine/browser';
import { launch } from './launch';
import { loadShellAdapter } from './platform/chooseSdk';

const parameters = new URLSearchParams(location.search);
/** `?quality=low` is for machines that draw in software, as those that run the tests do. */
const quality = parameters.get('quality') === 'low' ? 'low' : 'high';

/** The page of a host names the player in the game's address, and takes the payments. */
PlatformUtil.isQQH5 = parameters.has('gameopenkey');

const page = document.querySelector('#game') as HTMLElement;
const view = parameters.get('view');
const showGallery = view === null ? undefined : async () => (await import('./gallery')).openGallery(view);

const start = () => Promise.all([startBrowser(page, { quality }), loadShellAdapter()]);

void launch(start, showGallery).then((isStarted) => {
  // The canvas is black until the game draws, and it leaves out some frames of a fast display.
  const { frame } = director;
  const show = () => {
    if (director.drawnFrame > frame) page.classList.add('is-drawn');
    else requestAnimationFrame(show);
  };
  if (isStarted) show();
});
