/*
 * Runs the shop panel: it switches tabs, reports what the player does and leads on to the backpack
 * and to paid goods not yet received. Opening the panel, pressing a tab and refreshing after a
 * recharge all meet in `bindData`, which shows the shelf and then checks the matching toggle. The
 * current tab is remembered in `curStoreType`, so that a refresh can repeat it. On loading, the
 * panel also shares its picture holders through `shopModule`.
 */
import { QuibEventEnum, QuibGiftTypeEnum } from '../../core/analytics/QuibEventEnum';
import { DataEnum } from '../../core/enums/DataEnum';
import { InputListenerEnum } from '../../core/enums/InputListenerEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import type { Toggle, ToggleGroup } from '../../engine';
import { ask } from '../../net/ask';
import type { UnreceivedCmd } from '../../net/messages';
import { BackpackTypeEnum } from '../backpack/BackpackTypeEnum';
import { CabinetPanel } from '../cabinet/CabinetPanel';
import type { ShopContent } from './ShopContent';
import { ShopStatisticsEnum } from './ShopStatisticsEnum';
import { ShopTypeEnum } from './ShopTypeEnum';
import type { SpriteFramesContainer } from './SpriteFramesContainer';

/** By the text of their toggles. */
const tabs: Partial<Record<string, [tab: ShopTypeEnum, event: ShopStatisticsEnum]>> = {
  diamond: [ShopTypeEnum.DIAMOND, ShopStatisticsEnum.SHOP_PANEL_DIAMOND],
  jin_dou: [ShopTypeEnum.JIN_DOU, ShopStatisticsEnum.SHOP_PANEL_GOLD_EGG],
  decoration: [ShopTypeEnum.DECORATION, ShopStatisticsEnum.SHOP_PANEL_DECORATION],
  table_cloth: [ShopTypeEnum.TABLE_CLOTH, ShopStatisticsEnum.SHOP_PANEL_TABLE_CLOTH],
  avatar_frame: [ShopTypeEnum.AVATAR_FRAME, ShopStatisticsEnum.SHOP_PANEL_AVATAR_FRAME],
};

/**
 * Adds the panel's prefix, so `show` is reported as `shop_panel_show`.
 */
const count = (what: string): void =>
  appContext.statisticsMgr.addQuibIndividualBehavior(`shop_panel_${what}`);

/** The shop: diamonds for money; beans and decorations for diamonds. */
export class ShopPanel extends CabinetPanel {
  // Linked by the prefab.
  storeContent!: ShopContent;
  toggleContainer!: ToggleGroup;
  goldEggSpriteFramesContainer!: SpriteFramesContainer;
  yinPiaoSpriteFramesContianer!: SpriteFramesContainer;
  firstRechargeTagSpriteFramesContainer!: SpriteFramesContainer;

  /**
   * 0 means that no tab has been shown yet, and `refreshContent` then does nothing.
   */
  curStoreType: ShopTypeEnum | 0 = 0;

  override onLoad(): void {
    shopModule.goldEggSpriteFramesContainer = this.goldEggSpriteFramesContainer;
    shopModule.yinPiaoSpriteFramesContianer = this.yinPiaoSpriteFramesContianer;
    shopModule.firstRechargeTagSpriteFramesContainer = this.firstRechargeTagSpriteFramesContainer;
  }

  override onEnable(): void {
    // `RechargeItem` triggers this event once paid goods have come, and the open tab is then bound
    // again.
    appContext.listenerMgr.add(InputListenerEnum.SHOP_RECHARGE_SUCCESS, this, this.refreshContent);
    super.onEnable();
  }

  override onDisable(): void {
    appContext.listenerMgr.removeAll(this);
  }

  override onShow(): void {
    count('show');
    appContext.statisticsMgr.newUserEvent(ShopStatisticsEnum.SHOP_PANEL_SHOW);
  }

  bindData(tab: ShopTypeEnum = ShopTypeEnum.JIN_DOU): void {
    this.showStoreType(tab);
    // Tab values count from 1 and toggles from 0, so tab 2 checks the second toggle. A tab without
    // a toggle still gets its shelf.
    const toggle = this.toggleContainer.items[tab - 1];
    if (toggle) toggle.isChecked = true;
  }

  showStoreType(tab: ShopTypeEnum): void {
    this.curStoreType = tab;
    this.storeContent.bindData(tab);
    // The display is reported for the diamond tab alone, the one where money is spent. A refresh
    // passes here as well and reports it again.
    if (tab !== ShopTypeEnum.DIAMOND) return;
    appContext.statisticsMgr.addQuibEvent(`${QuibGiftTypeEnum.SHOP}_${QuibEventEnum.RECHARGE_DISPLAY}`);
  }

  refreshContent(): void {
    if (this.curStoreType) this.bindData(this.curStoreType);
  }

  clickMainMenu(toggle: Toggle, text: string): void {
    // A toggle that has just been switched off is ignored, so the tab being left is neither shown
    // nor counted.
    if (!toggle.isChecked) return;
    // `diamond` gives its tab and its event. A text without an entry gives neither, so no event is
    // sent and `bindData` falls back to its default, the beans.
    const [tab, event] = tabs[text] ?? [];
    if (event) appContext.statisticsMgr.newUserEvent(event);
    this.bindData(tab);
    count(`click_menu_${text}`);
  }

  /** For goods that were paid and have not been seen. */
  clickGetUnreceiveProps(): void {
    count('click_get_unreceive_props');
    const { cmdBuilder, queueDialogHelper, uiMgr } = appContext;
    ask<UnreceivedCmd.GetUnreceivedPropsResult>(
      cmdBuilder.createGetUnreceiveProps(),
      DataEnum.GET_UNRECEIVE_PROPS_RESULT,
      ({ unreceivedProps }) => {
        // A missing list compares as false, like an empty one, so both end in the toast.
        if (unreceivedProps?.length > 0) queueDialogHelper.showAcqUnreceivedDialogByList(unreceivedProps);
        else uiMgr.showToast('暂未查询到正在进行中的订单~');
      },
    );
  }

  clickBackpack(): void {
    count('click_backpack');
    // The tab is bound in the callback, because the backpack view is first available there.
    appContext.uiMgr.showUI(UIEnum.BACKPACK_PANEL, (backpack) => {
      backpack.bindData(BackpackTypeEnum.SHI_PIN);
      appContext.statisticsMgr.sendEvent('背包_点击_商城');
    });
  }

  clickReturn(): void {
    count('close');
    appContext.statisticsMgr.newUserEvent(ShopStatisticsEnum.SHOP_PANEL_CLICK_CLOSE);
    appContext.uiMgr.hideUI(UIEnum.SHOP_PANEL);
  }
}

/**
 * Merges the panel into the global `Views` interface, which ties the name `ShopPanel` to this
 * class.
 */
declare global {
  interface Views {
    ShopPanel: ShopPanel;
  }
}
