import { Component, color, type Node, type Sprite } from '../../engine';

const plain = color('#ffffff');
const gray = color('#828282');

/** A picture of a tile on the 2D panels. */
export class Card2D extends Component {
  cardSprite: Sprite | null = null;
  /** The mark of a won tile. */
  huSign: Node | null = null;
  /** Darkened for a tile that cannot come any more. */
  cardSprite2D: Sprite | null = null;

  #code = 0;

  get value(): number {
    return this.#code;
  }

  /** The mark, once shown, stays: a won tile is not taken back. */
  bindData(code: number, showHu = false, isGray = false): void {
    this.setTexture(code);
    if (showHu && this.huSign) this.huSign.active = true;
    if (this.cardSprite2D) this.cardSprite2D.color = isGray ? gray : plain;
    this.#code = code;
  }

  setTexture(code: number): void {
    if (code === this.#code || !this.cardSprite) return;
    this.cardSprite.frame = gameContext.cardModelManager.get2DCardSpriteFrame(code);
  }
}
