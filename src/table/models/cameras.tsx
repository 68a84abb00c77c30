import type { Node, NodeProps } from '../../engine';
import { Camera } from '../../engine/3d';

type CameraProps = NodeProps & { fov?: number; orthoHeight?: number; ref?: (camera: Camera) => void };

/** Sees the whole table as the player does who sits at it. */
export function TableCamera(props: CameraProps): Node {
  return (
    <Camera
      name="camera"
      fov={30}
      near={20}
      far={400}
      layers={['default', 'PlayerHand']}
      position={{ y: 93, z: 96 }}
      eulerAngles={{ x: -48 }}
      {...props}
    />
  );
}

/** Sees the own tiles from straight ahead, before everything else. */
export function OwnHandCamera(props: CameraProps): Node {
  return (
    <Camera
      name="own hand camera"
      orthoHeight={10}
      far={200}
      layers={['MineHandCard']}
      order={1}
      z={60}
      {...props}
    />
  );
}
