// Modules of the game read the clock and the storage while they load, so the page becomes the host before them.
import { installBrowserHost } from './engine/browser';

installBrowserHost();
