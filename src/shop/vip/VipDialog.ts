/*
 * Drives the VIP dialog from a single server record. `bindData` stores what can still be claimed,
 * then binds the tabs and the progress band; the tab that is chosen calls back into
 * `refreshConfigList`, which fills the gifts and the privileges of its level. Claims, with or
 * without a video, go through one path that shows the reward, asks for a fresh record and binds it
 * again. The level being looked at is remembered, so that this second binding does not throw the
 * player back to their own level.
 */
import { DataEnum } from '../../core/enums/DataEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { BaseUI } from '../../core/ui/BaseUI';
import { open } from '../../core/ui/views';
import { isValid, type Label, Layout, type Node, type ScrollView, sizeOf } from '../../engine';
import { ask } from '../../net/ask';
import type { BonusCmd, Cmd, GameCmd } from '../../net/messages';
import { ShopTypeEnum } from '../store/ShopTypeEnum';
import type { VipAwardList } from './VipAwardList';
import type { VipGiftShow } from './VipGiftShow';
import { NO_LEVEL, type VipToggle } from './VipToggle';
import type { VipTopLogic } from './VipTopLogic';

type Info = GameCmd.GetVipInfoResult;

const report = (what: string, detail?: { vipLevel: number }): void =>
  appContext.statisticsMgr.sendEvent(`vip界面_${what}`, detail);

/** The player's VIP level, the way to the next, and what each level brings. */
export class VipDialog extends BaseUI {
  // Linked by the prefab.
  curLevelLabel!: Label;
  toggleList: VipToggle[] = [];
  scrollView!: ScrollView;
  giftShow!: VipGiftShow;
  awardList!: VipAwardList;
  vipZeroNode!: Node;
  noPrivilegeNode!: Node;
  topWithVideo!: VipTopLogic;
  topWithoutVideo!: VipTopLogic;

  /**
   * The level whose tab is chosen, not the player's own. It is what a claim asks for and what the
   * reports carry.
   */
  curShowLevel = 0;
  /** The level to stay with when the record is bound again. */
  lastkeepLevel = NO_LEVEL;
  canAcqLevel: number[] | null = null;
  /** Today's gift can still be taken. */
  isAcqDaily = false;
  bonusInfo: BonusCmd.BonusInfo | null = null;

  get vipDetail(): { vipLevel: number } {
    return { vipLevel: this.curShowLevel };
  }

  override onShow(): void {
    report('显示成功');
  }

  /**
   * Runs again after a claim. The claimable levels and the daily flag must be stored before the
   * tabs are bound, because the chosen tab calls `refreshConfigList` at once, and that passes both
   * on to the gifts.
   */
  bindData(info: Info | null | undefined): void {
    if (!info) {
      LogUtil.error('[VipDialog] getVipInfoResult of null');
      return;
    }
    this.bonusInfo = info.bonusInfo ?? null;
    this.isAcqDaily = info.isAcqDaily;
    this.canAcqLevel = [...info.canAcqLevels];
    this.#bindTabs(info.vipConfigList);
    this.displayProgress(info);
  }

  displayProgress(info: Info): void {
    if (!info.vipConfigList?.length) {
      LogUtil.error('[displayProgress vipconfigList of null]');
      return;
    }
    const level = appContext.userHelper.getCurVipLevel();
    this.curLevelLabel.string = String(level);
    const own = info.vipConfigList.find((config) => config.level === level);
    // Without a config for the player's level only the number on the crest changes, and both
    // variants of the band stay as they were.
    if (!own) return;
    // The variants lie in the same place, so one is switched on as the other goes off, and just
    // the visible one is filled.
    const hasVideo = info.videoExp > 0;
    this.topWithVideo.node.active = hasVideo;
    this.topWithoutVideo.node.active = !hasVideo;
    (hasVideo ? this.topWithVideo : this.topWithoutVideo).bindData(info, own);
  }

  /**
   * Exactly one of the three nodes in the middle is active afterwards: the crown for level 0, the
   * list for a higher level with a config, the notice for a higher level without one. With null
   * the shown level and the gifts stay as they are.
   */
  refreshConfigList(config: GameCmd.VipConfigData | null): void {
    if (config) {
      this.curShowLevel = config.level;
      this.lastkeepLevel = config.level;
      this.giftShow.bindData(config, this.canAcqLevel, this.isAcqDaily);
    }
    const isVip = this.curShowLevel !== 0;
    this.vipZeroNode.active = !isVip;
    this.awardList.node.active = isVip && Boolean(config);
    this.noPrivilegeNode.active = isVip && !config;
    if (isVip) this.awardList.bindData(config);
  }

  /** Takes all that the shown level has for the player now. */
  clickReceived(): void {
    report('一键领取', this.vipDetail);
    this.#claim(
      appContext.cmdBuilder.createAcqVipAward(this.curShowLevel),
      DataEnum.ACQ_VIP_AWARD_RESULT,
      () => report('一键领取_获得奖励', this.vipDetail),
    );
  }

  clickViewVideo(): void {
    // Without bonus info the press is dropped before anything is reported.
    if (!this.bonusInfo) return;
    report('点击观看视频');
    appContext.shareAdHelper.acquire(this.bonusInfo, () => {
      this.#claim(appContext.cmdBuilder.createAcqVipVideoAward(), DataEnum.ACQ_VIP_VIDEO_AWARD_RESULT);
      report('观看视频完成');
    });
  }

  clickLevel(): void {
    report('点击立即升级');
    open(UIEnum.SHOP_PANEL, [ShopTypeEnum.DIAMOND]);
  }

  clickRule(): void {
    report('点击规则');
    open(UIEnum.VIP_RULE_DIALOG);
  }

  clickClose(): void {
    report('点击关闭');
    this.runCloseCallback();
    appContext.uiMgr.hideUI(UIEnum.VIP_DIALOG);
  }

  #bindTabs(configs: GameCmd.VipConfigData[] | undefined): void {
    if (!configs) {
      LogUtil.error('[VipDialog] vipConfig of null');
      return;
    }
    for (const [i, config] of configs.entries()) {
      // `lastkeepLevel` is read anew for each tab. If the player is at level 3 on the first
      // binding, that tab sets it to 3 through `refreshConfigList`, so the tabs after it already
      // get 3 instead of `NO_LEVEL` and, being of other levels, stay unchosen.
      this.toggleList[i]?.bindData(
        config,
        (chosen) => this.refreshConfigList(chosen),
        (tab) => this.#scrollTo(tab),
        this.lastkeepLevel,
      );
    }
  }

  #scrollTo(tab: Node): void {
    // The column has not been drawn yet, and so not laid out.
    this.scrollView.content.getComponent(Layout)?.refresh();
    // Half the height is taken off to aim at the tab's upper edge instead of its middle: a tab 80
    // high at y -124 gives 124 - 40 = 84.
    this.scrollView.scrollTo({ x: tab.x, y: -tab.y - sizeOf(tab).height / 2 });
  }

  /** Once the player has the reward, the fresh record goes to this dialog and to the hall's red dot. */
  #claim(request: Cmd.Packet, dataKey: string, onTaken?: () => void): void {
    appContext.rewardCmdHelper.claim<GameCmd.AcqVipAwardResult>(request, dataKey, ({ unreceivedProps }) => {
      // An answer without props ends here: no dialog, no new record and no `onTaken`.
      if (!unreceivedProps) return;
      appContext.queueDialogHelper.showAcqUnreceivedDialog(unreceivedProps, () => {
        ask<Info>(appContext.cmdBuilder.createGetVipInfo(), DataEnum.GET_VIP_INFO_RESULT, (info) => {
          // The player may have closed the dialog before the answer comes.
          if (isValid(this)) this.bindData(info);
        });
        onTaken?.();
      });
    });
  }
}

declare global {
  interface Views {
    VipDialog: VipDialog;
  }
}
