import { type Clip, clamp, easings, Node, opacityOf } from '../../engine';

const SECONDS = 0.5;

/** Where a part comes from, as seen from its place, and how many seconds after the first it sets out. */
interface Way {
  x?: number;
  y?: number;
  scale?: number;
  after?: number;
}

/**
 * The way in and out of a panel: each part comes from aside and fades in; leaving, all go back at once.
 *
 *     const entrance = new Entrance();
 *     <Animation clips={{ HallIn: entrance.in, HallOut: entrance.out }}>
 *       {entrance.part({ y: 120 }, header())}
 */
export class Entrance {
  readonly #parts: Array<{ node: Node; way: Way }> = [];

  /** Wraps a part, so that whatever places it need not know of the way. */
  part(way: Way, ...children: Array<Node | null>): Node {
    const node = new Node('Arriving');
    for (const child of children) if (child) node.addChild(child);
    this.#parts.push({ node, way });
    return node;
  }

  get in(): Clip {
    return {
      seconds: SECONDS,
      pose: (time) => {
        for (const { node, way } of this.#parts) {
          const start = way.after ?? 0;
          place(node, way, clamp((time - start) / (SECONDS - start), 0, 1), easings.backOut);
        }
      },
    };
  }

  get out(): Clip {
    return {
      seconds: SECONDS,
      pose: (time) => {
        for (const { node, way } of this.#parts) place(node, way, 1 - time / SECONDS, easings.cubicOut);
      },
    };
  }
}

/** `share` is 0 far away and 1 at home. */
function place(
  node: Node,
  { x = 0, y = 0, scale = 1 }: Way,
  share: number,
  ease: (t: number) => number,
): void {
  const left = 1 - ease(share);
  node.setPosition(x * left, y * left);
  node.scale = 1 + (scale - 1) * left;
  opacityOf(node).value = 255 * clamp(share * 2, 0, 1);
}
