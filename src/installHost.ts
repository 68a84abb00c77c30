// The page becomes the host before any module of the game loads, so each may ask for the time or the storage at once.
import { installBrowserHost } from './engine/browser/host';
import { host, setHost } from './engine/host';
import { galleryHost } from './gallery/galleryHost';

installBrowserHost();
if (new URLSearchParams(location.search).has('view')) setHost(galleryHost(host));
