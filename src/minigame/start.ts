/*
 * Registers the WeChat adapter before launch; the host import stays first so that later modules
 * find it.
 */
import './installHost';
import { startMiniGame } from '../engine/minigame';
import { launch } from '../launch';
import { adapters } from '../platform/chooseSdk';
import { WxSdk } from '../platform/wechat/WxSdk';

adapters.wechat = () => new WxSdk();
void launch(startMiniGame);
