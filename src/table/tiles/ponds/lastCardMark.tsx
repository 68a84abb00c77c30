import { LatheGeometry, Vector2 } from 'three';
import { Component, type Node } from '../../../engine';
import { type Form, Material, Mesh, Texture } from '../../../engine/3d';
import { LastCardArrow } from './LastCardArrow';

const outline = [new Vector2(0, -2.2), new Vector2(1.3, 0.9), new Vector2(0, 1.7)];
const drop: Form = { name: 'drop', geometry: new LatheGeometry(outline, 4) };

/** It shines by itself: a stripe for each facet, and paler on top. */
function drawFacets(context: CanvasRenderingContext2D): void {
  ['#ffc21a', '#f2620a', '#ffa012', '#d84406'].forEach((shade, i) => {
    context.fillStyle = shade;
    context.fillRect(i * 16, 0, 16, 32);
  });
  context.fillStyle = '#ffe66a66';
  context.fillRect(0, 16, 64, 16);
}

const gold = new Material({
  unlit: true,
  mainTexture: new Texture('facets', { width: 64, height: 32, draw: drawFacets }),
});

/** Above the middle of the tile. */
const HEIGHT = 4.1;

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
