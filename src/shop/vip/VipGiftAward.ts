/*
 * Draws one cell of a VIP gift and marks it when it has been received. The level gift and the
 * daily gift share the drawing and differ only in how that mark is worked out. `VipGiftShow`
 * decides through `isProp` and `isMany` what the cell stands for. Cells are bound again for every
 * level looked at, so each drawing path first resets what the previous one left.
 */
import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import { StringExtension } from '../../core/util/StringExtension';
import { Component, type Label, type Node, type Sprite, type SpriteFrame } from '../../engine';
import type { UserCmd } from '../../net/messages';
import { showPropPicture } from '../../rewards/claim/showPropPicture';
import { propConfigOf } from '../decorations/showDecoration';

type Prop = Pick<UserCmd.Props, 'code' | 'count'>;

/** A part of a VIP gift: its beans, its one other prop, or a parcel for many of them. */
export class VipGiftAward extends Component {
  /** Beans and parcel. */
  awardSprite!: Sprite;
  /** A prop's own picture may come late, so it has a sprite of its own. */
  propSprite!: Sprite;
  awardLabel!: Label;
  receivedNode!: Node;
  jinDouSpriteFrame: SpriteFrame | null = null;
  propsGiftSpriteFrame: SpriteFrame | null = null;

  bindDataPrivilegeGift(
    prop: Prop,
    level: number,
    claimable: readonly number[] | null,
    isProp: boolean,
    isMany: boolean,
  ): void {
    this.#show(prop, isProp, isMany);
    // Reached and no longer claimable means received. At level 5 with [4] still claimable, the
    // gift of level 3 is marked, while those of levels 4 and 6 are not.
    this.receivedNode.active = appContext.userHelper.getCurVipLevel() >= level && !claimable?.includes(level);
  }

  bindDataDailyGift(prop: Prop, level: number, isAcqDaily: boolean, isProp: boolean, isMany: boolean): void {
    this.#show(prop, isProp, isMany);
    // Only the player's own level has a daily gift to take, so lower levels are not marked either.
    this.receivedNode.active = appContext.userHelper.getCurVipLevel() === level && !isAcqDaily;
  }

  #show({ code, count }: Prop, isProp: boolean, isMany: boolean): void {
    if (!isProp) this.#showOwn(this.jinDouSpriteFrame, 1, StringExtension.getCnSimpleNumber(count));
    else if (isMany) this.#showOwn(this.propsGiftSpriteFrame, 0.8, '道具礼包');
    else if (code !== PropCodeEnum.GOLDEN_EGG) this.#showProp(code);
  }

  #showOwn(picture: SpriteFrame | null, scale: number, text: string): void {
    this.propSprite.node.active = false;
    this.awardSprite.frame = picture;
    this.awardSprite.node.scale = scale;
    this.awardLabel.string = text;
  }

  #showProp(code: number): void {
    const config = propConfigOf(code);
    // Empties the cell first, so that a code without a config does not keep the picture of the
    // level shown before.
    this.#showOwn(null, 1, config?.name ?? '');
    if (!config) return;
    this.propSprite.node.active = true;
    showPropPicture(this.propSprite, config);
  }
}
