/*
 * Fills a prop card in a single `bindData`, which also passes the prop's code to the touchpad, if
 * one is set.
 */
import { Component, type Label, type Sprite, type SpriteFrame } from '../../../engine';
import type { ExplainTouchpad } from '../tip/ExplainTouchpad';

/** A prop card of an offer: picture, name and count. */
export class PropsCardItem extends Component {
  propsIcon!: Sprite;
  countLabel!: Label;
  explain: ExplainTouchpad | null = null;

  bindData(frame: SpriteFrame | null, prop: { code: number; count: number } | null): void {
    // Without a picture or a prop, the card keeps what it showed before.
    if (!frame || !prop) return;
    const name = appContext.configHelper.getPropConfigData(prop.code)?.name ?? '道具卡';
    this.propsIcon.frame = frame;
    this.countLabel.string = `${name}x${prop.count}`;
    this.explain?.bindData(prop.code);
  }
}
