import { Component } from '../../engine';
import { type Camera, Node3D } from '../../engine/3d';

/** Lets the player touch the tiles of the own hand. */
export class MineCardRaycast extends Component {
  static override readonly nodeType = Node3D;
  cam: Camera | null = null;
}
