/*
 * Fills the large view from one owned item and sends the request to put it on or take it off.
 * `bindData` has to run before a press, because it stores the type, code, order and operation that
 * `clickUseOrTakeOff` sends. Once the answer is there, the backpack panel is opened again with the
 * same kind.
 */
import { BagPropStatus, OpreateType } from '../../core/enums/bagEnums';
import { DataEnum } from '../../core/enums/DataEnum';
import { GoodsEnum } from '../../core/enums/GoodsEnum';
import { PropPathEnum } from '../../core/enums/PropPathEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import { Component, type Label, type Node, type Sprite, type SpriteFrame } from '../../engine';
import type { HallCmd } from '../../net/messages';
import { NetTaskHelper } from '../../net/NetTaskHelper';
import { store } from '../../net/store';
import { standsInLight } from '../decorations/DecorationShelf';
import { propConfigOf, showDecoration } from '../decorations/showDecoration';
import { BackpackDataKey } from './BackpackDataKey';

/** The chosen thing of the backpack, large, with the button that puts it on or takes it off. */
export class PropDetail extends Component {
  propSp!: Sprite;
  propName!: Label;
  propDes!: Label;
  /** The light behind the picture. */
  backSp!: Node;
  buttonNode!: Node;
  /** The word on the button. */
  buttonSp!: Sprite;
  /** For putting on, and for taking off. */
  buttonSpFs: Array<SpriteFrame | null> = [];

  type: GoodsEnum = GoodsEnum.GLOVES;
  code = 0;
  order = 0;
  opreate_type: OpreateType = OpreateType.USE;

  bindData(item: HallCmd.BagItemInfo, type: GoodsEnum): void {
    this.propDes.string = item.description;
    showDecoration(propConfigOf(item.code), this.propName, this.propSp, PropPathEnum.BIG_TEX);
    this.type = type;
    this.code = item.code;
    this.order = item.order;
    const isWorn = item.status === BagPropStatus.USING;
    // The button offers the opposite of the present state: a worn thing gives TAKE_OFF and picture
    // 1, any other status USE and picture 0, so `buttonSpFs` has to keep the picture for putting
    // on first.
    this.opreate_type = isWorn ? OpreateType.TAKE_OFF : OpreateType.USE;
    this.buttonSp.frame = this.buttonSpFs[Number(isWorn)];
    // A default item gets no button, so it can be neither put on nor taken off here.
    this.buttonNode.active = !item.isDefault;
    this.backSp.active = standsInLight(type);
  }

  clickUseOrTakeOff(): void {
    // Copied at the press, so the answer reopens the kind that was acted on, even if `bindData`
    // has stored another item since.
    const { type, code, opreate_type: operation, order } = this;
    const verb = operation === OpreateType.USE ? 'use' : 'take_off';
    appContext.statisticsMgr.addQuibIndividualBehavior(`backpack_click_${verb}_${code}`);
    appContext.networkManager.send(
      backpackModule.cmdBuilder.createOpreateBagItem(type, code, operation, order),
    );
    NetTaskHelper.executeNetTaskWithoutLoading<HallCmd.OperateBagItemResult>(
      BackpackDataKey.OPREATE_BAG_ITEM_RESULT,
      5,
      ({ user }) => {
        // An answer without a user leaves the stored one as it was; the panel is opened either
        // way.
        if (user) store(DataEnum.USER, user);
        open(UIEnum.BACKPACK_PANEL, [type]);
      },
    );
  }
}
