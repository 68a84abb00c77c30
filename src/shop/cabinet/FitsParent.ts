import { Component, sizeOf } from '../../engine';

/** Makes its node as large as there is room in its parent, up to a limit. */
export class FitsParent extends Component {
  most = 1;

  override lateUpdate(): void {
    const { parent } = this.node;
    if (!parent) return;
    const room = sizeOf(parent);
    const own = sizeOf(this.node);
    this.node.scale = Math.min(this.most, room.width / own.width, room.height / own.height);
  }
}
