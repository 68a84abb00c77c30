import { PlaneGeometry } from 'three';
import { attach, Component, type Node, type Vec3 } from '../../../engine';
import { type Form, Material, Mesh, Texture } from '../../../engine/3d';
import { tileSize } from '../../models/tile';
import { DISCARD_SCALE } from '../seats';
import { LastCardArrow } from './LastCardArrow';

/** Pixels: the face of a tile, and the room for the glow around it. */
const face = { width: 66, height: 86 };
const MARGIN = 14;
const picture = { width: face.width + 2 * MARGIN, height: face.height + 2 * MARGIN };

function drawFrame(context: CanvasRenderingContext2D): void {
  context.lineJoin = 'round';
  for (const [width, shade] of [
    [22, '#ff7a0030'],
    [16, '#ff7a0060'],
    [10, '#e23c00'],
    [4, '#ffd83a'],
  ] as const) {
    context.lineWidth = width;
    context.strokeStyle = shade;
    context.strokeRect(MARGIN, MARGIN, face.width, face.height);
  }
  // The glow goes outwards only.
  context.clearRect(MARGIN + 5, MARGIN + 5, face.width - 10, face.height - 10);
}

const unit = (DISCARD_SCALE * tileSize.width) / face.width;
const frame: Form = {
  name: 'frame',
  geometry: new PlaneGeometry(picture.width * unit, picture.height * unit).rotateX(-Math.PI / 2),
};

const fire = new Material({
  unlit: true,
  transparent: true,
  mainTexture: new Texture('last discard', { ...picture, draw: drawFrame }),
});

/** Just above the tile's face. */
const HEIGHT = (DISCARD_SCALE * tileSize.thickness) / 2 + 0.05;

class Hover extends Component {
  /** Where the own pond begins. */
  pond!: Vec3;

  #time = 0;

  override lateUpdate(dt: number): void {
    this.#time += dt;
    this.node.scale = 1.04 + 0.04 * Math.sin(this.#time * 6);
    const { x, z } = this.node.worldPosition;
    // The pond opposite is the own one turned by half; in the other two, tiles lie across.
    const isAcross = Math.abs(z) < this.pond.z || x * Math.sign(z) < this.pond.x;
    this.node.eulerAngles = { y: isAcross ? 90 : 0 };
  }
}

/** A glowing frame that hovers on the last discard: anything higher would hide the tile behind. It throws no shadow. */
export function lastCardMark(pond: Vec3): Node {
  return (
    <LastCardArrow
      name="LastCard"
      ref={(arrow) => {
        arrow.reset();
      }}
    >
      <Mesh y={HEIGHT} mesh={frame} material={fire} castShadow={false} use={[attach(Hover, { pond })]} />
    </LastCardArrow>
  );
}
