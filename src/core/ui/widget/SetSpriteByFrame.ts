import { Component, type Sprite, type SpriteFrame } from '../../../engine';

/** Shows one of several pictures, chosen by its name. */
export class SetSpriteByFrame extends Component {
  tex!: Sprite;
  frames: SpriteFrame[] = [];

  bindData(key: string | number): void {
    this.tex.frame = this.frames.find(({ name }) => name === String(key)) ?? null;
  }
}
