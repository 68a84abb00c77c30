import { BufferAttribute, BufferGeometry, PlaneGeometry } from 'three';

/** One line around a slab, from below to above. */
export interface Ring {
  y: number;
  /** How far the line lies inside the slab's outline. */
  inset: number;
  /** Which way the surface faces there: 0 outwards, 90 up, −90 down. */
  slope: number;
  /** Starts a surface of its own, with its own texture: nothing joins it to the ring before. */
  starts?: boolean;
}

interface SlabOptions {
  width: number;
  depth: number;
  /** Of the corners seen from above. */
  radius: number;
  /** Edges around each corner. */
  steps?: number;
  rings: Ring[];
  /** Texture coordinates of a point on the given ring. */
  uv?: (x: number, z: number, ring: number) => [number, number];
  /** Closes the slab with flat faces. */
  bottom?: boolean;
  top?: boolean;
}

/** Rings of a rounded edge of radius `r` whose outermost line lies at `y`: from below (`from` −90) or to above (90). */
export function roundEdge(y: number, r: number, from: number, to: number, steps = 2): Ring[] {
  return Array.from({ length: steps + 1 }, (_, i) => {
    const slope = from + ((to - from) * i) / steps;
    const angle = (slope * Math.PI) / 180;
    return { y: y + r * Math.sin(angle), inset: r - r * Math.cos(angle), slope };
  });
}

/** A body with a rounded rectangle for an outline, put together from lines around it: tiles, frames, discs. */
export function slab(options: SlabOptions): BufferGeometry {
  const { width, depth, radius, steps = 3, rings, uv = () => [0, 0], top, bottom } = options;
  const positions: number[] = [];
  const normals: number[] = [];
  const uvs: number[] = [];
  const index: number[] = [];
  const around = (steps + 1) * 4;

  rings.forEach(({ y, inset, slope }, ring) => {
    const out = Math.cos((slope * Math.PI) / 180);
    const up = Math.sin((slope * Math.PI) / 180);
    for (let i = 0; i < around; i++) {
      const corner = Math.floor(i / (steps + 1));
      const angle = ((corner + (i % (steps + 1)) / steps) * Math.PI) / 2;
      const [dx, dz] = [Math.cos(angle), Math.sin(angle)];
      const sideX = corner === 0 || corner === 3 ? 1 : -1;
      const sideZ = corner < 2 ? 1 : -1;
      const r = Math.max(radius - inset, 0);
      const extra = Math.max(inset - radius, 0);
      const x = sideX * (width / 2 - radius - extra) + dx * r;
      const z = sideZ * (depth / 2 - radius - extra) + dz * r;
      positions.push(x, y, z);
      normals.push(dx * out, up, dz * out);
      uvs.push(...uv(x, z, ring));
    }
    if (ring === 0 || rings[ring].starts) return;
    const here = ring * around;
    const below = here - around;
    for (let i = 0; i < around; i++) {
      const next = (i + 1) % around;
      index.push(below + i, here + i, below + next, below + next, here + i, here + next);
    }
  });

  const last = (rings.length - 1) * around;
  for (let i = 1; i < around - 1; i++) {
    if (top) index.push(last, last + i + 1, last + i);
    if (bottom) index.push(0, i, i + 1);
  }

  const geometry = new BufferGeometry();
  geometry.setAttribute('position', new BufferAttribute(new Float32Array(positions), 3));
  geometry.setAttribute('normal', new BufferAttribute(new Float32Array(normals), 3));
  geometry.setAttribute('uv', new BufferAttribute(new Float32Array(uvs), 2));
  geometry.setIndex(index);
  return geometry;
}

/** A surface that lies flat, its texture upright for the player. */
export function flat(width: number, depth: number): BufferGeometry {
  const geometry = new PlaneGeometry(width, depth).rotateX(-Math.PI / 2);
  const { uv } = geometry.attributes;
  // Texture coordinates count from the top.
  for (let i = 0; i < uv.count; i++) uv.setY(i, 1 - uv.getY(i));
  return geometry;
}
