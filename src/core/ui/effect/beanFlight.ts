import { Node, Sprite, type SpriteFrame, tween, type Vec3, vec3 } from '../../../engine';
import { DirectionEnum } from '../../enums/DirectionEnum';

/** Beans spread over a circle around their start first. */
const RADIUS = 50;

/** The circle lies a little towards the middle of the table. */
const shifts: Partial<Record<DirectionEnum, Vec3>> = {
  [DirectionEnum.BOTTOM]: vec3(5, 0),
  [DirectionEnum.TOP]: vec3(0, -5),
  [DirectionEnum.LEFT]: vec3(5, 0),
  [DirectionEnum.RIGHT]: vec3(-5, 0),
};

/** Golden beans that burst out of points and fly to others. Positions count from the node that they fly below. */
export interface BeanFlight {
  frame: SpriteFrame | null;
  /** For each start. */
  count: number;
  directions: readonly DirectionEnum[];
  starts: readonly Vec3[];
  ends: readonly Vec3[];
  /** Called as beans arrive: with the first, the fourth and so on of each start. */
  onArrival?: (() => void) | null;
}

interface Bean {
  node: Node;
  distance: number;
  startPos: Vec3;
  endPos: Vec3;
}

/** The nearest beans fly first. */
export function spawnCircleJinDou(parent: Node, flight: BeanFlight): void {
  flight.starts.forEach((start, i) => {
    let arrived = 0;
    const arrive = () => {
      arrived++;
      if (arrived % 3 === 1) flight.onArrival?.();
    };
    const shift = shifts[flight.directions[i]] ?? vec3();
    const centre = vec3(start.x + shift.x, start.y + shift.y);
    const beans = getCirclePoints(RADIUS, centre, flight.count).map((point, j) =>
      makeBean(parent, flight, start, point, j),
    );
    beans.sort((a, b) => a.distance - b.distance);
    beans.forEach(({ node, startPos, endPos }, order) => {
      tween(node)
        .to(0.1, { position: startPos })
        .delay(0.3 + 0.03 * order)
        .to(0.3, { position: endPos, scale: vec3(0.5, 0.5, 1) }, { easing: 'sineOut' })
        .call(arrive)
        .destroy()
        .start();
    });
  });
}

/** Each point lies up to `scatter` off its place on the circle, to the right and up. */
export function getCirclePoints(radius: number, centre: Vec3, count: number, scatter = 60): Vec3[] {
  const step = (Math.round(360 / count) * Math.PI) / 180;
  return Array.from({ length: count }, (_, k) =>
    vec3(
      centre.x + radius * Math.sin(k * step) + scatter * Math.random(),
      centre.y + radius * Math.cos(k * step) + scatter * Math.random(),
    ),
  ).reverse();
}

function makeBean(parent: Node, { frame, ends }: BeanFlight, start: Vec3, startPos: Vec3, i: number): Bean {
  const node = new Node('img_jd');
  node.addComponent(Sprite).frame = frame;
  node.position = start;
  parent.addChild(node);
  const endPos = ends[Math.min(Math.floor(i / ends.length), ends.length - 1)];
  return { node, startPos, endPos, distance: Math.hypot(endPos.x - startPos.x, endPos.y - startPos.y) };
}
