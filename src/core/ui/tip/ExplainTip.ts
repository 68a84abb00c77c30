import { clamp, type Label, type Node, sizeOf, touchAreaOf, type Vec2 } from '../../../engine';
import { UIEnum } from '../../enums/UIEnum';
import { BaseUI } from '../BaseUI';

/** Between the touched point and the bubble. */
const DISTANCE = 10;
/** Around the texts, above and below. */
const PADDING = 25;

/** A bubble that explains the touched thing. Any touch closes it and still reaches what lies below. */
export class ExplainTip extends BaseUI {
  /** The bubble; its origin is the middle of its upper edge. */
  background!: Node;
  nameLabel!: Label;
  desLabel!: Label;

  nameStr = '';
  descriptionStr = '';
  /** Design units from the bottom left of the screen. */
  touchPos: Vec2 = { x: 0, y: 0 };
  fitBackground = false;

  bindData(touchPos: Vec2, name: string, description: string): void {
    this.touchPos = touchPos;
    this.nameStr = name;
    this.descriptionStr = description;
  }

  override onEnable(): void {
    const area = touchAreaOf(this.node);
    area.passThrough = true;
    area.listeners.on('start', this.close, this);
  }

  override onDisable(): void {
    touchAreaOf(this.node).listeners.off('start', this.close, this);
  }

  close(): void {
    appContext.uiMgr.hideUI(UIEnum.EXPLAIN_TIP, this);
  }

  /** The bubble is placed in the frame after its texts, and again when late letters change their height. */
  override update(): void {
    const hasGrown = this.background.active && sizeOf(this.background).height !== this.#height;
    if (this.fitBackground || hasGrown) this.#placeBackground();
    this.#writeTexts();
  }

  get #height(): number {
    return sizeOf(this.nameLabel.node).height + sizeOf(this.desLabel.node).height + PADDING;
  }

  #writeTexts(): void {
    const { nameLabel, desLabel, nameStr, descriptionStr } = this;
    if (nameLabel.string === nameStr && desLabel.string === descriptionStr) return;
    nameLabel.string = nameStr;
    desLabel.string = descriptionStr;
    this.fitBackground = true;
  }

  #placeBackground(): void {
    this.fitBackground = false;
    this.background.active = true;
    const tip = sizeOf(this.node);
    const bubble = sizeOf(this.background);
    bubble.height = this.#height;
    const x = this.touchPos.x + DISTANCE + bubble.width / 2 - tip.width / 2;
    const y = this.touchPos.y + DISTANCE + bubble.height - tip.height / 2;
    // To the upper right of the touch, unless the screen ends there.
    this.background.setPosition(
      clamp(x, (bubble.width - tip.width) / 2, (tip.width - bubble.width) / 2),
      clamp(y, bubble.height - tip.height / 2, tip.height / 2),
    );
  }
}

declare global {
  interface Views {
    ExplainTip: ExplainTip;
  }
}
