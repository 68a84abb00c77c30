/*
 * Gallery samples of the daily welfare dialog, as it is elsewhere and as it is in WeChat.
 */
import { UIEnum } from '../../core/enums/UIEnum';
import { LoadStatics } from '../../core/LoadStatics';
import { open } from '../../core/ui/views';
import type { Samples } from '../../gallery/samples';

export default {
  DailyWelfareDialog: () => open(UIEnum.DAILY_WELFARE_DIALOG),
  'DailyWelfareDialog-wechat'() {
    // Has to come before `open`: the layout reads `isWechat` while it makes the cards.
    Object.defineProperty(LoadStatics, 'isWechat', { value: true, configurable: true });
    appContext.sdk.sendEvent = () => {};
    open(UIEnum.DAILY_WELFARE_DIALOG);
  },
} satisfies Samples;
