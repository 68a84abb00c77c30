import { OctahedronGeometry } from 'three';
import { Component, color, type Node } from '../../../engine';
import { type Form, Material, Mesh } from '../../../engine/3d';
import { LastCardArrow } from './LastCardArrow';

const drop: Form = { name: 'drop', geometry: new OctahedronGeometry(1).scale(1.15, 1.8, 1.15) };
const gold = new Material({ roughness: 0.25, mainColor: color('#ffc61a') });

/** Above the middle of the tile. */
const HEIGHT = 3.8;

class Hover extends Component {
  #time = 0;

  override update(dt: number): void {
    this.#time += dt;
    this.node.y = HEIGHT + 0.45 * Math.sin(this.#time * 5);
    this.node.eulerAngles = { y: (this.#time * 90) % 360 };
  }
}

/** A golden drop that hovers over the last discard. Shadows are drawn anew when they move, so it has none. */
export function lastCardMark(): Node {
  return (
    <LastCardArrow
      name="LastCard"
      ref={(arrow) => {
        arrow.reset();
      }}
    >
      <Mesh mesh={drop} material={gold} castShadow={false} use={[new Hover()]} />
    </LastCardArrow>
  );
}
