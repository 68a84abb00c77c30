/*
 * Shows what the player owns by asking the server for one kind of goods at a time and handing the
 * answer to `backpackContent`. Tabs come in through `checkToggle`, and `bindData` turns a group or
 * a kind into a call of `showBackpackContent`, which remembers the kind so that `onResume` can ask
 * for it again. `getBackpackByType` sends the requests one by one; a choice made while one is
 * pending waits in `#nextWish`, where a newer choice replaces it.
 */
import { GoodsEnum } from '../../core/enums/GoodsEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { LoadStatics } from '../../core/LoadStatics';
import { LogUtil } from '../../core/log/LogUtil';
import { open } from '../../core/ui/views';
import { isValid, type Toggle, type ToggleGroup } from '../../engine';
import type { HallCmd } from '../../net/messages';
import { NetTaskHelper } from '../../net/NetTaskHelper';
import { isOk } from '../../net/ResultCode';
import { CabinetPanel } from '../cabinet/CabinetPanel';
import { ShopTypeEnum } from '../store/ShopTypeEnum';
import type { BackpackContent } from './BackpackContent';
import { BackpackDataKey } from './BackpackDataKey';
import { BackpackTypeEnum } from './BackpackTypeEnum';

type Bag = HallCmd.GetUserBagItemsInfoResult;
type Wish = [kind: GoodsEnum, onItems: (bag: Bag) => void];

/** The decorations that the player owns, one kind at a time. */
export class BackpackPanel extends CabinetPanel {
  // Linked by the prefab.
  backpackContent!: BackpackContent;
  backPackToggleContainer!: ToggleGroup;
  shiPinToggleContainer!: ToggleGroup;
  paiZhuoToggleContainer!: ToggleGroup;

  #kind: GoodsEnum | null = null;
  #isAsking = false;
  /** The kind that was chosen last while the server was being asked for another. */
  #nextWish: Wish | null = null;

  override onShow(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior('backpack_show');
    appContext.statisticsMgr.sendEvent('背包_显示成功');
  }

  /** Something may have been bought in the shop above. */
  override onResume(): void {
    if (this.#kind) this.showBackpackContent(this.#kind);
  }

  /** A group opens with its first kind. */
  bindData(shown: BackpackTypeEnum | GoodsEnum): void {
    // Groups and kinds share one range of numbers: the tab text "10000" arrives here as SHI_PIN
    // and opens the gloves, while the number of a kind goes past both groups and leaves the
    // toggles as they are.
    if (shown === BackpackTypeEnum.SHI_PIN) this.#showGroup(0, this.shiPinToggleContainer, GoodsEnum.GLOVES);
    else if (shown === BackpackTypeEnum.PAI_ZHUO) {
      this.#showGroup(1, this.paiZhuoToggleContainer, GoodsEnum.TABLE_CLOTH);
    } else if (this.backpackContent.listOf(shown)) this.showBackpackContent(shown);
    else LogUtil.error('[backpack panel type]', shown);
    const [ornaments, table] = this.backPackToggleContainer.items;
    this.shiPinToggleContainer.node.active = ornaments.isChecked;
    this.paiZhuoToggleContainer.node.active = table.isChecked;
  }

  checkToggle(toggle: Toggle, text: string): void {
    if (toggle.isChecked) this.bindData(Number(text) as BackpackTypeEnum | GoodsEnum);
  }

  showBackpackContent(kind: GoodsEnum): void {
    this.#kind = kind;
    // `kind` is captured here, not read from `#kind` later, since `#kind` may have moved on by the
    // time the answer comes.
    this.getBackpackByType(kind, (bag) => this.backpackContent.bindData(kind, bag));
  }

  /** An answer does not say which kind it holds, so only one request is under way at a time. */
  getBackpackByType(...wish: Wish): void {
    if (this.#isAsking) {
      this.#nextWish = wish;
      return;
    }
    const [kind, onItems] = wish;
    this.#isAsking = true;
    appContext.networkManager.send(backpackModule.cmdBuilder.createGetBagInfo(kind));
    NetTaskHelper.executeNetTaskWithoutLoading<Bag>(
      BackpackDataKey.GET_BAG_ITEMS_INFO_RESULT,
      5,
      null,
      (bag) => {
        // Both fields are reset before the next call, or that call would find `#isAsking` still
        // set and only park itself again. With gloves under way and rings, then cloths chosen, the
        // answer for gloves is dropped, rings are never requested and cloths are asked for next.
        const next = this.#nextWish;
        this.#isAsking = false;
        this.#nextWish = null;
        if (!isValid(this)) return;
        if (next) this.getBackpackByType(...next);
        else if (bag && isOk(bag)) onItems(bag);
      },
    );
  }

  clickReturn(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior('backpack_click_return');
    appContext.statisticsMgr.sendEvent('背包_点击返回');
    appContext.uiMgr.hideUI(UIEnum.BACKPACK_PANEL);
  }

  clickShop(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior('backpack_click_shop');
    if (LoadStatics.isGreenVersion) appContext.uiMgr.showToast('敬请期待~');
    else open(UIEnum.SHOP_PANEL, [ShopTypeEnum.DIAMOND]);
  }

  /**
   * `place` counts the groups in the order in which `bindData` unpacks them: 0 for ornaments, 1
   * for the table. The first tab in `kinds` has to stand for `first`, or the checked tab and the
   * goods shown would differ.
   */
  #showGroup(place: number, kinds: ToggleGroup, first: GoodsEnum): void {
    this.backPackToggleContainer.items[place].isChecked = true;
    kinds.items[0].isChecked = true;
    this.showBackpackContent(first);
  }
}

declare global {
  interface Views {
    BackpackPanel: BackpackPanel;
  }
}
