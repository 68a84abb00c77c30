import { Component, type SpriteFrame } from '../../engine';

/** Finds pictures by their name; the one on the root has those of the props. */
export class SpriteManager extends Component {
  propSpriteArray: SpriteFrame[] = [];

  getSpriteFrameByName(name: string): SpriteFrame | null {
    return this.propSpriteArray.find((frame) => frame.name === name) ?? null;
  }
}
