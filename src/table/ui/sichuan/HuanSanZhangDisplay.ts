import { GameModeEnum } from '../../../core/enums/GameModeEnum';
import type { RichText, Sprite, SpriteFrame } from '../../../engine';
import type { GameDataWrapper } from '../../data/GameDataWrapper';
import { SwapChoice } from './SwapChoice';

/** The choice of the tiles to swap, which says what kind of tiles the room wants. */
export class HuanSanZhangDisplay extends SwapChoice {
  // Linked by the prefab.
  selectHint!: RichText;
  buttonSprite!: Sprite;
  /** With three tiles raised, and with fewer. */
  buttonFrames: readonly (SpriteFrame | null)[] = [];

  override onLoad(): void {
    this.styleButton(gameContext.mineHandCards.selectCardLength !== 3);
  }

  updateSelf(round: GameDataWrapper): void {
    if (!this.isAsked(round)) {
      this.hide();
      return;
    }
    this.show();
    const kind = gameContext.gameDataHelper.getPlayMode() === GameModeEnum.WU_HONG_ZHONG ? '同花色' : '任意';
    this.selectHint.string = `<color=#ffffff>选择以下3张</color> <color=#e0ca2b>${kind}</color> <color=#ffffff>手牌</color>`;
  }

  override styleButton(lacksTiles: boolean): void {
    super.styleButton(lacksTiles);
    this.buttonSprite.frame = this.buttonFrames[Number(lacksTiles)];
  }
}
