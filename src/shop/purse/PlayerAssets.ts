/*
 * Keeps the sums of beans and diamonds on the bar in step with the user's data, and opens the shop
 * at the matching tab when one of them is pressed. `update` compares timestamps in every frame and
 * writes the labels only after a change. While enabled, the bar also answers the bean event by
 * starting a flight from near the middle of the screen to its own bean icon.
 */
import { HallStatisticEnum } from '../../core/analytics/HallStatisticEnum';
import type { IDataContainer } from '../../core/data/IDataContainer';
import { DataEnum } from '../../core/enums/DataEnum';
import { DirectionEnum } from '../../core/enums/DirectionEnum';
import { ListenerEnum } from '../../core/enums/ListenerEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { EffectTypeEnum } from '../../core/ui/effect/EffectManager';
import { StringExtension } from '../../core/util/StringExtension';
import { Component, type Label, type Node, vec3 } from '../../engine';
import type { UserCmd } from '../../net/messages';
import { ShopTypeEnum } from '../store/ShopTypeEnum';

/** Beans in one flight, and where they burst out, from the middle of the screen. */
const BEANS = 6;
const SOURCE = vec3(0, 34);

/** The player's beans and diamonds. Beans that are won fly here. */
export class PlayerAssets extends Component {
  playerMoney!: Label;
  playerSecondMoney!: Label;
  /** Where the beans fly. */
  goldenEggNode!: Node;

  userContainer: IDataContainer<UserCmd.User> | null = null;
  /** The time of the sums that show. */
  updateTime = 0;

  override onLoad(): void {
    this.userContainer = appContext.dataRep.getContainer<UserCmd.User>(DataEnum.USER);
    // The first text is the plain number. Since `updateTime` starts at 0, the first `update` that
    // sees a timestamp above 0 replaces it with the short form.
    this.#show(String);
  }

  override onEnable(): void {
    // Listens only while enabled, so a hidden bar starts no flight.
    appContext.listenerMgr.add(ListenerEnum.GOLDEN_EGG_FLY, this, this.playAnim);
  }

  override onDisable(): void {
    appContext.listenerMgr.removeAll(this);
  }

  override update(): void {
    const { timestamp } = this.userContainer ?? { timestamp: 0 };
    // With sums of time 500 on show, a timestamp of 500 changes nothing and 501 rewrites both
    // labels. A missing container counts as time 0 and so writes nothing.
    if (timestamp <= this.updateTime) return;
    this.updateTime = timestamp;
    this.#show(StringExtension.getCnSimpleNumber);
  }

  /** Effects count from the middle of the screen, as the world does. */
  playAnim(): void {
    // The target is read at the moment of the flight, so the beans find the icon wherever the bar
    // stands on the current screen.
    appContext.listenerMgr.trigger(
      ListenerEnum.PLAY_2D_EFFECT,
      EffectTypeEnum.JIN_DOU_FEI,
      vec3(),
      BEANS,
      [DirectionEnum.NONE],
      [SOURCE],
      [this.goldenEggNode.worldPosition],
    );
  }

  onClickGoldenEggButton(): void {
    this.#openShop(HallStatisticEnum.HALL_PLAYER_ASSET_JIN_DOU_CLICK, ShopTypeEnum.JIN_DOU);
  }

  onClickSilverTicket(): void {
    this.#openShop(HallStatisticEnum.HALL_PLAYER_ASSET_ZUAN_SHI_CLICK, ShopTypeEnum.DIAMOND);
  }

  #show(write: (amount: number) => string): void {
    const user = this.userContainer?.read();
    // Until the user's data has come, the labels keep the text they have.
    if (user?.money === undefined) return;
    this.playerMoney.string = write(user.money);
    this.playerSecondMoney.string = write(user.secondMoney);
  }

  #openShop(event: HallStatisticEnum, tab: ShopTypeEnum): void {
    // When this check holds, the press is neither reported nor followed by the shop.
    if (appContext.configHelper.getGiftCheck()) return;
    appContext.statisticsMgr.newUserEvent(event);
    appContext.uiMgr.showUI(UIEnum.SHOP_PANEL, (shop) => shop.bindData(tab));
  }
}
