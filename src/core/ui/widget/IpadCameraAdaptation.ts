import { Component, screen } from '../../../engine';
// biome-ignore lint/style/noRestrictedImports: a type fetches nothing
import type { Camera } from '../../../engine/3d';

/** Design units that a tablet shows from top to bottom. */
const TABLET_HEIGHT = 1000;

/** Tablets are higher than the design: their cameras see more. Windows that are higher still show as much more. */
export class IpadCameraAdaptation extends Component {
  /** The camera of the player's own tiles. */
  camera2D: Camera | null = null;
  ipadOrthoHeight = 13;
  normalOrthoHeight = 10;

  camera3D: Camera | null = null;
  ipadFov = 40;
  normalFov = 30;

  #height = 0;

  override onLoad(): void {
    this.#fit();
  }

  /** Players may turn their device or drag the window. */
  override update(): void {
    if (screen.visible.height !== this.#height) this.#fit();
  }

  #fit(): void {
    const { height } = screen.visible;
    this.#height = height;
    const isIpad = appContext.deviceManager.isIpad();
    const more = Math.max(height / TABLET_HEIGHT, 1);
    if (this.camera2D)
      this.camera2D.orthoHeight = (isIpad ? this.ipadOrthoHeight : this.normalOrthoHeight) * more;
    if (this.camera3D) this.camera3D.fov = wider(isIpad ? this.ipadFov : this.normalFov, more);
  }
}

/** The angle, in degrees, that shows so much more than another. */
function wider(angle: number, more: number): number {
  if (more === 1) return angle;
  return (Math.atan(Math.tan((angle * Math.PI) / 360) * more) * 360) / Math.PI;
}
