import type { Sprite, SpriteFrame } from '../../../engine';
import { TableCloth } from './TableCloth';

/** The cloth as part of a picture of the whole table. */
export class Mj2DTbaleCloth extends TableCloth<SpriteFrame> {
  // Linked by the scene.
  cloth!: Sprite;

  protected show(picture: SpriteFrame): void {
    this.cloth.frame = picture;
  }
}
