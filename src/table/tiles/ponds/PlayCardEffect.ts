import { Component, type Sprite } from '../../../engine';

/** The face of a discarded tile in the interface, where the table shows it enlarged. */
export class PlayCardEffect extends Component {
  cardSprite: Sprite | null = null;
  value = 0;

  bindData(code: number): void {
    if (code !== this.value) this.setTexture(code);
    this.value = code;
  }

  setTexture(code: number): void {
    if (this.cardSprite) this.cardSprite.frame = gameContext.cardModelManager.get2DPlayCardSpriteFrame(code);
  }
}
