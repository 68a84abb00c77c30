/*
 * Opens the notice dialog with a text for each tab. The config getter is replaced before opening,
 * because onShow reads it.
 */
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import type { Samples } from '../../gallery/samples';

export default {
  NoticeDialog() {
    appContext.configMgr.getRemoteNoticeConfigData = () => ({
      greenGame: '抵制不良游戏，拒绝盗版游戏。\n注意自我保护，谨防受骗上当。\n\n严禁利用本游戏进行赌博。',
      loseWinNotice: '每位玩家每天的输赢都有上限。',
      obeyRuleNotice: '与他人串通作弊会被封禁账号。',
    });
    open(UIEnum.NOTICE_DIALOG);
  },
} satisfies Samples;
