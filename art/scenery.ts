/**
 * The tea house in the evening, the backdrop of the hall and of the start: 1700 × 1000 units around their middle.
 * A screen shows at least the inner 1334 × 750.
 */
import { type Drawings, drawing } from './sheet';
import { blur, circle, clip, ellipse, group, linear, linearAlong, path, place, radial, rect } from './svg';

/**
 * The inner 1334 × 750 spans x 183 to 1517 and y 125 to 875. The middle x of 850 is written out in
 * the moon, the floor and its light, so these do not follow a change here.
 */
const wide = 1700;
const high = 1000;

/** Numbers that look thrown and are the same in every run. */
function thrown(seed: number): () => number {
  // Each call of thrown keeps a state of its own, so drawing more numbers for one part of the
  // picture leaves the others as they are.
  let state = seed;
  return () => {
    // Math.imul keeps the exact low 32 bits, where a plain product could pass 2^53 and lose them.
    // The mask drops the sign, leaving 0 to 2147483647. Seed 7 gives 1282168116 first, which is
    // returned as about 0.597.
    state = (Math.imul(state, 1103515245) + 12345) & 0x7fffffff;
    return state / 0x7fffffff;
  };
}

/** A ridge of hills from left to right. */
function hills(
  seed: number,
  base: number,
  height: number,
  steps: number,
  fill: string,
  soft: number,
): string {
  // Every height lies between base - height and base. One number is drawn for the left edge and
  // one for each step, so changing the steps reshapes the ridge.
  const next = thrown(seed);
  const width = wide / steps;
  let d = `M-20 ${high} L-20 ${base}`;
  let y = base - next() * height;
  d += ` L0 ${y.toFixed(0)}`;
  for (let i = 0; i < steps; i++) {
    const x = i * width;
    const to = base - next() * height;
    // The first control point has the height of the start and the second that of the end, so the
    // curve is level at both and neighbouring pieces join without a kink. With 6 steps the first
    // piece runs from x 0 to 283, with control points at 113 and 156.
    d += ` C${(x + width * 0.4).toFixed(0)} ${y.toFixed(0)} ${(x + width * 0.55).toFixed(0)} ${to.toFixed(0)} ${(x + width).toFixed(0)} ${to.toFixed(0)}`;
    y = to;
  }
  // Closed along the bottom of the picture, so the ridge is a filled area. A soft of 0 means no
  // blur at all.
  return path(`${d} V${high}Z`, { fill, filter: soft ? blur(soft) : undefined });
}

/** A pagoda seen from afar, its foot at the origin. */
function pagoda(floors: number, dark: string): string {
  let drawn = '';
  for (let i = 0; i < floors; i++) {
    // Storeys narrow by 8 as they rise. An eighth would still have 6, but a ninth would come out
    // at -2, so floors must not exceed 8.
    const w = 62 - i * 8;
    // Up is negative. A roof peaks at y - 45 and the wall above it starts at y - 42, so the
    // storeys overlap by 3 and no sky shows between them.
    const y = -i * 44;
    // None below: they would stick out under the cards of the rooms.
    const lights = i > 1 ? [-0.36, 0, 0.36] : [];
    drawn +=
      rect(-w * 0.62, y - 28, w * 1.24, 30, 0, { fill: dark }) +
      lights.map((at) => rect(w * at - 4.5, y - 22, 9, 16, 2, { fill: '#ffce74' })).join('') +
      path(
        `M${-w - 8} ${y - 25} Q${-w * 0.55} ${y - 30} ${-w * 0.42} ${y - 45} H${w * 0.42} Q${w * 0.55} ${y - 30} ${w + 8} ${y - 25} Q${w * 0.5} ${y - 24} 0 ${y - 24} Q${-w * 0.5} ${y - 24} ${-w - 8} ${y - 25}Z`,
        { fill: dark },
      );
  }
  // For 4 floors this is -176. The spire starts 4 below that, inside the last roof, and ends at
  // -210.
  const top = -floors * 44;
  return (
    drawn +
    path(`M-3 ${top + 4} L0 ${top - 34} L3 ${top + 4}Z`, { fill: dark }) +
    circle(0, top - 18, 4, { fill: dark })
  );
}

function sky(): string {
  const next = thrown(7);
  const stars = Array.from({ length: 70 }, () => {
    // Each star takes four numbers in a fixed order: radius, x, y, opacity. Another draw in
    // between would move all the stars after it. The first star gets 0.7 + 0.597 × 1.3, rounded to
    // 1.5.
    const r = 0.7 + next() * 1.3;
    return circle(Math.round(next() * wide), Math.round(next() * 420), Number(r.toFixed(1)), {
      fill: '#fff3d6',
      opacity: (0.25 + next() * 0.6).toFixed(2),
    });
  }).join('');
  // Painted from far to near. The stars come before the moon, so that its opaque disc hides those
  // which fall behind it; the clouds come last and may cross it.
  return (
    rect(0, 0, wide, high, 0, {
      fill: linear(
        ['#0b1a2c', 0],
        ['#153246', 0.24],
        ['#3a5560', 0.42],
        ['#a87c5c', 0.58],
        ['#f0b166', 0.68],
        ['#8a5a3c', 0.8],
      ),
    }) +
    stars +
    // The moon with its halo.
    circle(850, 372, 330, {
      fill: radial([0.5, 0.5, 0.5], ['#ffe9b0', 0, 0.55], ['#ffdc95', 0.4, 0.2], ['#ffdc95', 1, 0]),
    }) +
    circle(850, 372, 152, { fill: radial([0.42, 0.36, 0.75], '#fffbe6', ['#ffeeb8', 0.55], '#f7cf80') }) +
    [
      [796, 336, 34],
      [886, 404, 40],
      [868, 300, 20],
      [806, 410, 18],
    ]
      .map(([x, y, r]) => ellipse(x, y, r * 1.3, r, { fill: '#e0ad5c', opacity: 0.3, filter: blur(7) }))
      .join('') +
    // Long thin clouds.
    [
      [560, 452, 250, 13],
      [1130, 300, 220, 11],
      [980, 470, 300, 12],
      [380, 300, 190, 9],
    ]
      .map(([x, y, rx, ry]) => ellipse(x, y, rx, ry, { fill: '#fbd9a2', opacity: 0.35, filter: blur(7) }))
      .join('')
  );
}

function land(): string {
  // Transparent at the top and the bottom and densest halfway, so the band has no visible edge.
  // The one at 540 with a height of 130 is densest at 605.
  const mist = (y: number, h: number, opacity: number) =>
    rect(0, y, wide, h, 0, { fill: linear(['#f7c98c', 0, 0], ['#f7c98c', 0.5, opacity], ['#f7c98c', 1, 0]) });
  // From the farthest ridge to the nearest, with less blur each time: 2, 1.5, 0. The pagodas stand
  // between the first two ridges, so the second covers their feet wherever it rises above them.
  return (
    hills(21, 600, 150, 7, linear('#5f7478', '#c99a6a'), 2) +
    mist(540, 130, 0.4) +
    place(pagoda(4, '#3c5552'), 1094, 637, 0.8) +
    place(pagoda(4, '#1c3b39'), 480, 642, 0.85) +
    hills(5, 660, 130, 6, linear('#3f5a58', '#8a7355'), 1.5) +
    mist(600, 120, 0.42) +
    hills(34, 716, 76, 8, linear('#17403c', '#0f2b29'), 0)
  );
}

/** Lattice of a window frieze: meanders between two bars. */
function frieze(x: number, y: number, width: number, height: number): string {
  const cell = 84;
  // The cell width is a wish: it is adjusted so that whole cells fill the frieze. For 1700 the
  // quotient 20.2 becomes 20 cells of 85. A width below 42 rounds to no cells.
  const count = Math.round(width / cell);
  const w = width / count;
  const h = height;
  let d = '';
  for (let i = 0; i < count; i++) {
    const l = x + i * w;
    // The upright on the left of the cell and two nested boxes, in fractions of the cell. With w =
    // 85 the outer box spans 13.6 to 71.4.
    d += `M${l} ${y} V${y + h} M${l + w * 0.16} ${y + h * 0.2} H${l + w * 0.84} V${y + h * 0.8} H${l + w * 0.16}Z M${l + w * 0.34} ${y + h * 0.4} H${l + w * 0.66} V${y + h * 0.6} H${l + w * 0.34}Z `;
    // Short links tie the outer box to the top, the bottom and both uprights, so that nothing
    // floats. The space at the end separates this cell from the next.
    d += `M${l + w * 0.5} ${y} V${y + h * 0.2} M${l + w * 0.5} ${y + h * 0.8} V${y + h} M${l} ${y + h * 0.5} H${l + w * 0.16} M${l + w * 0.84} ${y + h * 0.5} H${l + w} `;
  }
  // Each cell draws just its left upright, so the last one needs its right side closed here.
  d += `M${x + width} ${y} V${y + h} M${x} ${y + h} H${x + width}`;
  // One path stroked three times: the brown of 5.5 over the dark of 9 leaves a rim of 1.75 on each
  // side, and the thin light line, moved up by 2, gives the wood an edge.
  return (
    path(d, { fill: 'none', stroke: '#1a0b06', strokeWidth: 9 }) +
    path(d, { fill: 'none', stroke: '#6b3a20', strokeWidth: 5.5 }) +
    path(d, { fill: 'none', stroke: '#d99a52', strokeWidth: 1, opacity: 0.5, transform: 'translate(0 -2)' })
  );
}

function column(x: number, width: number): string {
  // x is the middle of the shaft. The gradient runs across from left to right, dark at both sides
  // and light near the middle, which makes the flat rectangle look round.
  return (
    rect(x - width / 2, 110, width, 780, 4, {
      fill: linearAlong(
        [0, 0, 1, 0],
        ['#180a05', 0],
        ['#6e3a20', 0.32],
        ['#a5633a', 0.46],
        ['#54290f', 0.7],
        ['#140804', 1],
      ),
    }) +
    rect(x - width / 2 - 10, 838, width + 20, 52, 8, { fill: linear('#8b8377', '#3d3833') }) +
    [190, 800]
      .map((y) => rect(x - width / 2 - 3, y, width + 6, 12, 3, { fill: linear('#f3c455', '#8a5a16') }))
      .join('')
  );
}

/** A paper lantern that hangs from the origin. */
export function lantern(scale: number, x: number, y: number): string {
  // Each rib is a pair of curves. A curve bulges to three quarters of its control points, so 0.9 ×
  // 74 = 66.6 reaches about 50 and stays within the paper's half width of 62.
  const ribs = [0.28, 0.62, 0.9]
    .map((at) => `M0 26 C${at * 74} 42 ${at * 74} 122 0 138 M0 26 C${-at * 74} 42 ${-at * 74} 122 0 138`)
    .join(' ');
  // The glow comes before the paper body, so it shows around it. The cord rises 120 above the
  // origin and is scaled with the rest: at y 190 and scale 1 it starts at y 70, in front of the
  // dark roof.
  return place(
    path('M0 -120 V18', { stroke: '#2a130c', strokeWidth: 3.5 }) +
      circle(0, 82, 190, {
        fill: radial([0.5, 0.5, 0.5], ['#ffc263', 0, 0.6], ['#ff9e3d', 0.45, 0.18], ['#ff9e3d', 1, 0]),
      }) +
      ellipse(0, 82, 62, 58, {
        fill: radial([0.5, 0.55, 0.62], '#fff6cf', ['#ffd67c', 0.45], ['#f2973a', 0.85], '#c9651b'),
      }) +
      path(ribs, { fill: 'none', stroke: '#b65a17', strokeWidth: 1.6, opacity: 0.55 }) +
      [
        [18, 30],
        [132, 30],
      ]
        .map(([at, w]) => rect(-w, at, w * 2, 13, 4, { fill: linear('#f3c455', '#7c4a12') }))
        .join('') +
      rect(-18, 10, 36, 9, 3, { fill: '#3b1c10' }) +
      rect(-3, 144, 6, 12, 2, { fill: '#f3c455' }) +
      path('M-8 156 H8 L11 204 H-11Z', { fill: linear('#2fa07a', '#0f5a45') }) +
      path('M-4 160 L-5 202 M0 160 V203 M4 160 L5 202', { stroke: '#0a4635', strokeWidth: 1.2 }),
    x,
    y,
    scale,
  );
}

function house(): string {
  const rail = [];
  // One piece of railing every 66 units, the last at x 1670. The bars end at y 742 and 800, under
  // the two rails that are drawn over them later.
  for (let x = 20; x < wide; x += 66) {
    rail.push(
      `M${x} 742 V800 M${x + 14} 754 H${x + 52} V788 H${x + 14}Z M${x + 33} 742 V754 M${x + 33} 788 V800`,
    );
  }
  const bars = rail.join(' ');
  // From back to front, with the columns last so that they stand before frieze and railing. The
  // seams of the floor spread towards the viewer: the outermost left one runs from x 24 at y 810
  // to x -396 at y 1000, and the clip of the whole scene cuts it off.
  return (
    // The roof above, dark.
    rect(0, 0, wide, 128, 0, { fill: linear('#0c0503', '#2c140b') }) +
    Array.from({ length: 18 }, (_, i) =>
      rect(i * 100 - 12, 0, 26, 122, 0, { fill: linear('#120704', '#4b2616') }),
    ).join('') +
    rect(0, 116, wide, 46, 0, { fill: linear(['#8f5330', 0], ['#5a2f1c', 0.3], ['#2a130c', 1]) }) +
    rect(0, 120, wide, 2.5, 0, { fill: '#e9b84f', opacity: 0.7 }) +
    rect(0, 155, wide, 2, 0, { fill: '#e9b84f', opacity: 0.45 }) +
    frieze(0, 162, wide, 50) +
    // The railing and the floor.
    path(bars, { fill: 'none', stroke: '#140804', strokeWidth: 9 }) +
    path(bars, { fill: 'none', stroke: '#6b3a20', strokeWidth: 5.5 }) +
    rect(0, 726, wide, 20, 4, { fill: linear('#b06a3e', '#5a2f1c', '#2a130c') }) +
    rect(0, 797, wide, 14, 0, { fill: linear('#7a4526', '#2a130c') }) +
    rect(0, 810, wide, 190, 0, { fill: linear(['#5a2f1c', 0], ['#2f160d', 0.5], ['#150805', 1]) }) +
    group(
      Array.from({ length: 15 }, (_, i) =>
        path(`M${850 + (i - 7) * 118} 810 L${850 + (i - 7) * 178} 1000`, {
          stroke: '#150805',
          strokeWidth: 2.5,
          opacity: 0.7,
        }),
      ).join(''),
      {},
    ) +
    // The moon shines on the boards.
    ellipse(850, 846, 520, 34, { fill: '#ffca7a', opacity: 0.22, filter: blur(16) }) +
    column(36, 64) +
    column(216, 54) +
    column(1484, 54) +
    column(1664, 64)
  );
}

/** A branch with plum blossoms that reaches in from the corner. */
function plum(): string {
  const next = thrown(91);
  // A petal reaches from 0.08 r to 1.08 r, and the yellow heart covers the inner ends. Petals
  // stand 72 degrees apart, so a turn of up to 70 is enough for variety. The turns are drawn in
  // the order of the spots, so a spot inserted early turns the later blossoms.
  const blossom = (x: number, y: number, r: number) =>
    place(
      Array.from(
        { length: 5 },
        (_, i) =>
          `<g transform="rotate(${i * 72})">${ellipse(0, -r * 0.58, r * 0.43, r * 0.5, { fill: linear('#ffe3e2', '#ef9aa6') })}</g>`,
      ).join('') + circle(0, 0, r * 0.2, { fill: '#ffd76a' }),
      x,
      y,
      1,
      next() * 70,
    );
  const spots = [
    [40, 262, 15], [92, 246, 19], [140, 276, 14], [182, 300, 17], [226, 286, 12], [262, 322, 16], [300, 344, 12], [118, 318, 12], [160, 352, 15], [196, 372, 10], [64, 300, 11],
  ]; // biome-ignore format: points
  return (
    path(
      'M-20 230 C40 236 90 262 150 290 C210 312 260 322 318 352 M92 262 C120 296 150 330 200 378 M180 302 C208 296 226 288 246 272',
      {
        fill: 'none',
        stroke: '#1c0d08',
        strokeWidth: 8,
        strokeLinecap: 'round',
      },
    ) + spots.map(([x, y, r]) => blossom(x, y, r)).join('')
  );
}

/**
 * The lanterns hang in pairs around x 850: 330 and 1370, 452 and 1248. The darkening towards the
 * edges lies over everything, so it must stay last.
 */
function backdrop(): string {
  return (
    sky() +
    land() +
    house() +
    lantern(1, 330, 190) +
    lantern(0.74, 452, 178) +
    lantern(1, 1370, 190) +
    lantern(0.74, 1248, 178) +
    plum() +
    rect(0, 0, wide, high, 0, {
      fill: radial([0.5, 0.47, 0.68], ['#0a0504', 0.35, 0], ['#0a0504', 0.75, 0.3], ['#0a0504', 1, 0.7]),
    })
  );
}

/**
 * The clip removes what juts out, such as the hills and the branch that start at x -20.
 */
export const scenery: Drawings = {
  'scenery/tea-house': drawing(
    wide,
    high,
    group(backdrop(), { clipPath: clip(rect(0, 0, wide, high, 0, {})) }),
  ),
};
