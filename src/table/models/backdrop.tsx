import {
  Component,
  lazyFrame,
  type Node,
  type NodeProps,
  Sprite,
  type SpriteFrame,
  screen,
} from '../../engine';
import { BACKDROP_LAYER } from '../../engine/2d/body2d';
import { type Camera, type Form, Material, Mesh } from '../../engine/3d';
import { tableUrls } from './clothUrls';
import { pictureShape } from './pictureShape';
import { felt, surface } from './table';

// The empty table never changes, so it lies below the 3D picture as a picture of its own. `tools/table-pictures.ts`
// takes it from the models with the table's camera, wider and higher than any usual screen.

const { width, height, rim, rimScale, pixels } = pictureShape;

/** How many units before the eye the picture has its true size, for a view `height` units high. */
const focalLength = (height: number, fov: number) => height / 2 / Math.tan((fov * Math.PI) / 360);
/** As the table's camera sees the design height. */
const focal = focalLength(750, 30);
export const pictureFov = (Math.atan(height / 2 / focal) * 360) / Math.PI;

/** A stretched picture keeps the size of its borders. This one is drawn smaller than it is, so its middle is the finer. */
const coarse = { width: pixels.width / rimScale, height: pixels.height / rimScale };

/** Pictures of the table by the code of its cloth minus 4101. Each takes 13 MB, so only one that is shown is fetched. */
export const tablePictures = tableUrls.map((url, i) =>
  lazyFrame(`table/${4101 + i}`, url, coarse, [rim.x, rim.y, rim.x, rim.y]),
);

/** Keeps the picture in line with what a camera sees, on every screen. */
class FollowCamera extends Component {
  camera!: Camera;

  override update(): void {
    this.node.scale = focalLength(screen.visible.height, this.camera.fov) / focal;
  }
}

interface Props extends NodeProps {
  camera: Camera;
  frame: SpriteFrame;
  ref?: (sprite: Sprite) => void;
}

/** The table as a picture, below everything. */
export function TablePicture({ camera, ...props }: Props): Node {
  const follow = new FollowCamera();
  follow.camera = camera;
  return <Sprite layer={BACKDROP_LAYER} width={width} height={height} use={[follow]} {...props} />;
}

const shade = new Material({ onlyShadows: true, mainColor: { r: 6, g: 18, b: 14, a: 110 } });
const ground: Form = { name: 'ground', geometry: felt.geometry };

/** Catches the shadows that fall on the picture's cloth. */
export function TableShadows(): Node {
  return <Mesh mesh={ground} material={shade} castShadow={false} y={surface} />;
}
