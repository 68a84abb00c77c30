import { Component, type Node, type NodeProps } from '../../engine';
import { Camera } from '../../engine/3d';

type CameraProps = NodeProps & { fov?: number; orthoHeight?: number; ref?: (camera: Camera) => void };

/** Sees the table as the player does who leans over it: from the own flowers to the hand opposite, and no more. */
export function TableCamera(props: CameraProps): Node {
  return (
    <Camera
      name="camera"
      fov={30}
      near={20}
      far={400}
      layers={['default', 'PlayerHand']}
      position={{ y: 71, z: 81.7 }}
      eulerAngles={{ x: -45 }}
      {...props}
    />
  );
}

/** Half the height that the camera of the own tiles sees on a screen of the design's shape. */
const HALF_HEIGHT = 10;

/** What a higher screen shows more lies above the own tiles: they stay at the lower edge, under the thumb. */
class KeepLowerEdge extends Component {
  override lateUpdate(): void {
    const y = (this.node.getComponent(Camera)?.orthoHeight ?? HALF_HEIGHT) - HALF_HEIGHT;
    if (y !== this.node.y) this.node.y = y;
  }
}

/** Sees the own tiles from straight ahead, before everything else. */
export function OwnHandCamera(props: CameraProps): Node {
  return (
    <Camera
      name="own hand camera"
      orthoHeight={HALF_HEIGHT}
      far={200}
      layers={['MineHandCard']}
      order={1}
      z={60}
      use={[new KeepLowerEdge()]}
      {...props}
    />
  );
}
