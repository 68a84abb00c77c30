/*
 * Shows the recommendation dialog without a real config or picture, by replacing what the icon
 * asks for.
 */
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import { frame, host, remote } from '../../engine';
import type { Samples } from '../../gallery/samples';

const back_hall = { jumpSwitch: true, gameList: [{ name: '骰子', jumpAppId: 'sample', jumpImageUrl: '' }] };

export default {
  /** The page passes for WeChat until the icon has asked for its picture. */
  BackHallNavigateDialog() {
    Object.assign(host, { isWechat: true });
    // `hall` may be empty but has to exist, or no icon is built.
    appContext.configHelper.getNavigateData = () => ({ hall: {}, back_hall });
    appContext.sdk.sendEvent = () => {};
    // Undoes itself on its first call, then hands over a local picture.
    remote.load = (_url, _kind, done) => {
      Object.assign(host, { isWechat: false });
      Reflect.deleteProperty(remote, 'load');
      done(null, frame('hall/more-games') as never);
    };
    open(UIEnum.BACK_HALL_NAVIGATE_DIALOG);
  },
} satisfies Samples;
