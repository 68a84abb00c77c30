import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import { Component, type Vec3, vec3 } from '../../../engine';
import { Node3D } from '../../../engine/3d';

/** Out of everybody's sight. */
const PARKED = vec3(-1630, -750, 0);

/** Marks the tile that was discarded last. */
export class LastCardArrow extends Component {
  static override readonly nodeType = Node3D;

  override onEnable(): void {
    appContext.listenerMgr.add(GameListenerEnum.UPDATE_LAST_CARD_ARROW, this, this.refresh);
  }

  override onDisable(): void {
    appContext.listenerMgr.removeAll(this);
  }

  /** Goes to a place in the world, or away. */
  refresh(place?: Vec3): void {
    if (place) this.node.worldPosition = place;
    else this.reset();
  }

  reset(): void {
    this.node.position = PARKED;
  }
}
