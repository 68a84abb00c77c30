// The page becomes the host before any module of the game loads, so each may ask for the time or the storage at once.
import { installBrowserHost } from './engine/browser/host';
import { host, setHost } from './engine/host';
import { galleryHost } from './gallery/galleryHost';
import { embeddedPage } from './platform/embeddedPage';
import { readLaunchArguments } from './platform/launchArguments';

installBrowserHost();
const parameters = new URLSearchParams(location.search);
if (parameters.has('view')) setHost(galleryHost(host));
else if (parameters.has('gameopenkey')) {
  setHost(embeddedPage(host, readLaunchArguments(location.search).get('gameopenid')));
}
