import { Component } from '../../../engine';
import type { Camera } from '../../../engine/3d';

/** Tablets are higher than the design: their cameras see more. */
export class IpadCameraAdaptation extends Component {
  /** The camera of the player's own tiles. */
  camera2D: Camera | null = null;
  ipadOrthoHeight = 13;
  normalOrthoHeight = 10;

  camera3D: Camera | null = null;
  ipadFov = 40;
  normalFov = 30;

  override onLoad(): void {
    const isIpad = appContext.deviceManager.isIpad();
    if (this.camera2D) this.camera2D.orthoHeight = isIpad ? this.ipadOrthoHeight : this.normalOrthoHeight;
    if (this.camera3D) this.camera3D.fov = isIpad ? this.ipadFov : this.normalFov;
  }
}
