import { BufferAttribute, BufferGeometry } from 'three';

export type Point = readonly [x: number, y: number, z: number];

/** A limb between two points, as thick as given at each. */
export interface Limb {
  from: Point;
  to: Point;
  fromRadius: number;
  toRadius: number;
}

/** Tells the distance from a point to the surface of a limb, negative inside. */
function measure({ from, to, fromRadius, toRadius }: Limb): (x: number, y: number, z: number) => number {
  const [fx, fy, fz] = from;
  const [ax, ay, az] = [to[0] - fx, to[1] - fy, to[2] - fz];
  const square = ax * ax + ay * ay + az * az || 1;
  return (x, y, z) => {
    const px = x - fx;
    const py = y - fy;
    const pz = z - fz;
    const t = Math.min(Math.max((px * ax + py * ay + pz * az) / square, 0), 1);
    const dx = px - ax * t;
    const dy = py - ay * t;
    const dz = pz - az * t;
    return Math.sqrt(dx * dx + dy * dy + dz * dz) - fromRadius - (toRadius - fromRadius) * t;
  };
}

/**
 * A body grown from limbs that flow into each other, as flesh does. `blend` is how far the joints are filled,
 * `grain` the size of the triangles.
 */
export function softBody(limbs: readonly Limb[], blend: number, grain: number): BufferGeometry {
  const [first, ...others] = limbs.map(measure);
  const distance = (x: number, y: number, z: number) => {
    let sum = first(x, y, z);
    for (const toLimb of others) {
      const next = toLimb(x, y, z);
      const overlap = Math.max(blend - Math.abs(sum - next), 0) / blend;
      sum = Math.min(sum, next) - (overlap * overlap * blend) / 4;
    }
    return sum;
  };

  // The box of cells around the body.
  const low = [0, 1, 2].map((axis) => {
    const ends = limbs.flatMap((limb) => [limb.from[axis] - limb.fromRadius, limb.to[axis] - limb.toRadius]);
    return Math.min(...ends) - blend - grain;
  });
  const cells = [0, 1, 2].map((axis) => {
    const ends = limbs.flatMap((limb) => [limb.from[axis] + limb.fromRadius, limb.to[axis] + limb.toRadius]);
    return Math.ceil((Math.max(...ends) + blend + grain - low[axis]) / grain);
  });
  const [nx, ny, nz] = cells.map((count) => count + 1);
  const values = new Float32Array(nx * ny * nz);
  const corner = (i: number, j: number, k: number) => i + nx * (j + ny * k);
  for (let k = 0; k < nz; k++) {
    for (let j = 0; j < ny; j++) {
      for (let i = 0; i < nx; ) {
        const value = distance(low[0] + i * grain, low[1] + j * grain, low[2] + k * grain);
        // On the way to a surface that is so many cells away, nothing need be measured.
        const next = i + Math.max(Math.floor(Math.abs(value) / grain / 1.2 - 2), 1);
        while (i < nx && i < next) values[corner(i++, j, k)] = value;
      }
    }
  }

  // One point in each cell that the surface crosses, in the middle of where it crosses the cell's edges.
  const positions: number[] = [];
  const normals: number[] = [];
  const points = new Int32Array(values.length).fill(-1);
  const steps = [0, 1, 2, 3, 4, 5, 6, 7].map((bits) => [bits & 1, (bits >> 1) & 1, (bits >> 2) & 1]);
  for (let k = 0; k < nz - 1; k++) {
    for (let j = 0; j < ny - 1; j++) {
      for (let i = 0; i < nx - 1; i++) {
        // Most cells are far from the surface.
        if (Math.abs(values[corner(i, j, k)]) > grain * 2) continue;
        const sum = [0, 0, 0];
        let crossings = 0;
        for (let a = 0; a < 8; a++) {
          for (const bit of [1, 2, 4]) {
            if (a & bit) continue;
            const [from, to] = [steps[a], steps[a | bit]];
            const start = values[corner(i + from[0], j + from[1], k + from[2])];
            const end = values[corner(i + to[0], j + to[1], k + to[2])];
            if (start < 0 === end < 0) continue;
            const t = start / (start - end);
            for (let axis = 0; axis < 3; axis++) sum[axis] += from[axis] + (to[axis] - from[axis]) * t;
            crossings++;
          }
        }
        if (crossings === 0) continue;
        const [x, y, z] = [i, j, k].map((cell, axis) => low[axis] + (cell + sum[axis] / crossings) * grain);
        points[corner(i, j, k)] = positions.length / 3;
        positions.push(x, y, z);
        const e = grain * 0.5;
        const slope = [
          distance(x + e, y, z) - distance(x - e, y, z),
          distance(x, y + e, z) - distance(x, y - e, z),
          distance(x, y, z + e) - distance(x, y, z - e),
        ];
        const length = Math.hypot(...slope) || 1;
        normals.push(slope[0] / length, slope[1] / length, slope[2] / length);
      }
    }
  }

  // A square across each crossed edge joins the four cells around it.
  const index: number[] = [];
  const square = (isOut: boolean, a: number, b: number, c: number, d: number) => {
    if (isOut) index.push(a, b, c, a, c, d);
    else index.push(a, c, b, a, d, c);
  };
  for (let k = 1; k < nz - 1; k++) {
    for (let j = 1; j < ny - 1; j++) {
      for (let i = 1; i < nx - 1; i++) {
        const here = values[corner(i, j, k)] < 0;
        const at = (di: number, dj: number, dk: number) => points[corner(i - di, j - dj, k - dk)];
        if (here !== values[corner(i + 1, j, k)] < 0) {
          square(here, at(0, 1, 1), at(0, 0, 1), at(0, 0, 0), at(0, 1, 0));
        }
        if (here !== values[corner(i, j + 1, k)] < 0) {
          square(here, at(1, 0, 1), at(1, 0, 0), at(0, 0, 0), at(0, 0, 1));
        }
        if (here !== values[corner(i, j, k + 1)] < 0) {
          square(here, at(1, 1, 0), at(0, 1, 0), at(0, 0, 0), at(1, 0, 0));
        }
      }
    }
  }

  const geometry = new BufferGeometry();
  geometry.setAttribute('position', new BufferAttribute(new Float32Array(positions), 3));
  geometry.setAttribute('normal', new BufferAttribute(new Float32Array(normals), 3));
  geometry.setIndex(index);
  return geometry;
}
