import type { SpriteManager } from '../../core/assets/SpriteManager';
import { News } from '../../core/data/News';
import { DataEnum } from '../../core/enums/DataEnum';
import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';
import type { Label, Sprite } from '../../engine';
import type { GameCmd } from '../../net/messages';
import type { PropsToggle } from './PropsToggle';
import { propCards } from './propCards';
import type { RechargePropsItem } from './RechargePropsItem';

/** The props centre: packs of the four cards that help at the table. Whoever opens it has asked for them before. */
export class PropsDialog extends BaseUI {
  // Linked by the prefab.
  spriteManager!: SpriteManager;
  titleSprite!: Sprite;
  descriptionLabel!: Label;
  /** As `propCards`. */
  toggles: PropsToggle[] = [];
  rechargeItems: RechargePropsItem[] = [];

  data: GameCmd.GetPropStoreDataResult | null = null;
  curPropsCode: number = PropCodeEnum.CRIT_CARD;

  readonly #store = new News<GameCmd.GetPropStoreDataResult>(DataEnum.GET_PROP_STORE_DATA_RESULT);

  override onShow(code: number = PropCodeEnum.CRIT_CARD): void {
    appContext.statisticsMgr.sendEvent('道具中心_显示成功');
    this.curPropsCode = code;
  }

  override update(): void {
    if (!this.#store.arrived() || !this.#store.value) return;
    this.data = this.#store.value;
    for (const [i, toggle] of this.toggles.entries()) toggle.bindData(this.#entryOf(propCards[i]));
    this.clickMenu(null, this.curPropsCode);
  }

  /** What is no card of these means the first. */
  clickMenu(_event: unknown, code: string | number): void {
    const tab = Math.max(0, propCards.indexOf(Number(code)));
    this.toggles[tab].check();
    this.curPropsCode = propCards[tab];
    this.#showPacks(this.curPropsCode);
  }

  clickClose(): void {
    appContext.statisticsMgr.sendEvent('道具中心_点击关闭');
    appContext.uiMgr.hideUI(UIEnum.PROPS_DIALOG);
  }

  #showPacks(code: number): void {
    const packs = this.#entryOf(code)?.recharge;
    if (!packs) return;
    this.rechargeItems.forEach((row, i) => {
      row.node.active = i < packs.length;
      if (packs[i]) row.bindData(packs[i], this.spriteManager.getSpriteFrameByName(`${code}_${i + 1}`));
    });
    this.titleSprite.frame = this.spriteManager.getSpriteFrameByName(`title_${code}`);
    this.descriptionLabel.string = appContext.configHelper.getPropConfigData(code)?.description ?? '';
  }

  #entryOf(code: number): GameCmd.PropStoreData | undefined {
    return this.data?.propStoreData.find(({ propsType }) => propsType === code);
  }
}

declare global {
  interface Views {
    PropsDialog: PropsDialog;
  }
}
