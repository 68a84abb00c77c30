import { Node } from '../node';
import { Body3D } from './body3d';

/**
 * A node in the 3D space: `<Node3D name="wall" position={{ z: 23 }}>…</Node3D>`.
 * Below a node of the interface it starts a space of its own.
 */
export class Node3D extends Node {
  declare readonly body: Body3D;

  constructor(name = '') {
    super(name, new Body3D());
  }
}
