import { Component, type SpriteFrame } from '../../engine';

/** Pictures that the cells of the shop pick by name. */
export class SpriteFramesContainer extends Component {
  spriteFrames: Array<SpriteFrame | null> = [];

  getSpriteFrameByName(name: string | null | undefined): SpriteFrame | null {
    return (name && this.spriteFrames.find((frame) => frame?.name === name)) || null;
  }
}
