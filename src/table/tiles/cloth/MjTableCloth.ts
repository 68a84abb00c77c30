import type { Material, Texture } from '../../../engine/3d';
import { TableCloth } from './TableCloth';

/** The cloth of the modelled table. */
export class MjTableCloth extends TableCloth<Texture> {
  // Linked by the scene.
  cloth!: Material;

  protected show(picture: Texture): void {
    this.cloth.mainTexture = picture;
  }
}
