/** Things of the tea house that stand for rooms and for the hall's entries, each about 120 units around its middle. */
import { gold } from './metal';
import {
  type Attributes,
  around,
  circle,
  clip,
  ellipse,
  group,
  linear,
  linearAlong,
  mirrored,
  path,
  place,
  radial,
  rect,
  word,
} from './svg';
import { tileMarks } from './tiles';
import { bean, coin, ingot, sparkle } from './treasure';

/**
 * The stroke is centred on the outline, so half of its width lies outside the shape: a rect 40
 * wide with the default stroke of 2 takes up 42.
 */
export const edged = (fill: string, stroke: string, strokeWidth = 2): Attributes => ({
  fill,
  stroke,
  strokeWidth,
  strokeLinejoin: 'round',
});
/**
 * Without `fill: 'none'` SVG would fill an open path with black. The round caps reach half the
 * stroke width beyond each end, which matters where an end has to hide behind another shape.
 */
export const line = (d: string, stroke: string, strokeWidth = 3) =>
  path(d, { fill: 'none', stroke, strokeWidth, strokeLinecap: 'round', strokeLinejoin: 'round' });

/**
 * A flat colour for thin strokes, while `gold` from `./metal` serves here as the fill of whole
 * shapes.
 */
const GOLD = '#f3c455';
/**
 * These attribute sets are shared objects, handed to many shapes, so changing one in place would
 * recolour them all. They must stay above the emblems, which are strings put together while the
 * module loads and would throw on a constant not yet set.
 */
export const gilt = edged(gold, '#8a4f0c');
export const red = edged(linear('#f0604a', '#a81c12'), '#5c0c0c');
export const jade = edged(linear('#8fe8c4', '#1c8262'), '#0a4a38');
export const paper = edged(linear('#fffaec', '#ecd9b0'), '#a88452');
export const timber = edged(linear('#a8683c', '#5a2f1c'), '#2a130c');
const porcelain = edged(linearAlong([0, 0, 1, 0.6], '#ffffff', '#eef4fa', '#b9cbe0'), '#2c4f86');

export const brushed = (sign: string, x: number, y: number, size: number, fill: string) =>
  word(sign, x, y, size, 'brush', { fill });
/**
 * The origin is the upper end of the cord, so (x, y) is the point it hangs from, and it reaches 32
 * units down times the scale: the lantern's, at y 34 and scale 0.85, ends near 61. The knob comes
 * last because it covers the gap between the cord's end at 9 and the skirt's start at 12.
 */
export const tassel = (x: number, y: number, scale = 1) =>
  place(
    line('M0 0 V9', '#d63a2b', 2) + path('M-3 12 L-6 32 H6 L3 12Z', red) + circle(0, 10, 4, gilt),
    x,
    y,
    scale,
  );
/**
 * The stem sits at the origin and the tip 42 units to the right, so turning and scaling leave the
 * stem where it is. At -50 degrees the leaf points up to the right, at 146 down to the left.
 */
const leaf = (x: number, y: number, degrees: number, scale = 1) =>
  place(
    path('M0 0 Q16 -10 42 0 Q16 8 0 0Z', edged(linear('#c9f29a', '#3f9a4a'), '#1f5a33', 1.4)),
    x,
    y,
    scale,
    degrees,
  );
/**
 * The flat base lies 8 units below the origin, before scaling: at y 48 and scale 0.9 it comes to
 * rest at 55.2.
 */
export const cloud = (x: number, y: number, scale: number) =>
  place(
    path(
      'M-30 8 C-42 8 -40 -8 -28 -6 C-28 -20 -8 -22 -4 -10 C4 -20 20 -14 18 -3 C28 -4 34 2 42 8Z',
      edged(linear('#fffdf4', '#f3d9a0'), '#b97a1e', 1.6),
    ) + line('M-20 0 C-20 -10 -8 -10 -9 -2 C-10 1 -14 0 -14 -2', '#d9a548', 1.6),
    x,
    y,
    scale,
  );

/** Young bamboo. */
export const bamboo =
  [
    [-24, -22, -9],
    [22, -34, 8],
    [0, -56, 0],
  ]
    .map(([x, top, degrees]) => {
      // A stem runs from the ground at 56 up to `top` in three equal joints: a top of -22 gives
      // joints of 26, one of -56 gives joints of about 37.3.
      const length = (56 - top) / 3;
      // Joints are stacked upwards from the foot at y 0. Each stops one unit short of its length,
      // and a ring 4 high covers the seam: with a length of 26 the first joint ends at -25 and its
      // ring spans -27 to -23. The sides bend inwards by 1.5 at most.
      const joint = (i: number) =>
        path(
          `M-9 ${-i * length} q3 ${-length / 2} 0 ${1 - length} h18 q-3 ${length / 2} 0 ${length - 1}Z`,
          edged(linearAlong([0, 0, 1, 0], '#dcf7a8', '#6fbf55', '#2f7d3a'), '#1f5a33', 1.6),
        ) + rect(-10.5, -(i + 1) * length - 1, 21, 4, 2, edged('#f0f7c0', '#1f5a33', 1.2));
      // The stem turns about its foot, since it was drawn from the origin upwards. The factor 0.8
      // draws the feet together while the lean spreads the tops. The upright stem is last in the
      // list and so stands in front.
      return place([0, 1, 2].map(joint).join(''), x * 0.8, 56, 1, degrees);
    })
    .join('') +
  leaf(6, -20, -50) +
  leaf(24, -2, -18, 0.85) +
  leaf(26, 0, 24, 0.75) +
  leaf(-6, -20, -142) +
  leaf(-26, 6, -172, 0.8) +
  leaf(-26, 8, 146, 0.7);

/** Blue and white, with its cup. */
export const teapot =
  line('M-51 -24 Q-57 -33 -50 -41 Q-45 -48 -50 -55', '#ffffffb0', 3.4) +
  line('M32 -8 C64 -18 64 30 32 30', '#2c4f86', 10) +
  line('M32 -8 C64 -18 64 30 32 30', '#e6eef8', 6) +
  path('M-30 32 C-52 28 -46 2 -59 -12 L-50 -17 C-40 -8 -42 4 -30 4Z', porcelain) +
  rect(-22, 42, 44, 9, 3, porcelain) +
  ellipse(0, 12, 40, 34, porcelain) +
  path('M-24 -16 C-20 -34 20 -34 24 -16 Q0 -10 -24 -16Z', edged(linear('#5f93d8', '#24498f'), '#1c3566')) +
  circle(0, -34, 6.5, gilt) +
  line('M-31 32 Q0 44 31 32', '#3a68b4', 3) +
  brushed('茶', 0, 12, 38, '#24498f') +
  path('M24 34 H58 Q57 54 41 54 Q25 54 24 34Z', porcelain) +
  ellipse(41, 34, 17, 4.5, edged('#d9a03c', '#2c4f86', 1.6));

/** Open, with a branch of plum blossom. */
export const fan = place(
  tassel(0, 2, 0.8) +
    [-60, -40, -20, 0, 20, 40, 60]
      .map((degrees) => place(rect(-2.5, -40, 5, 46, 2, timber), 0, 0, 1, degrees))
      .join('') +
    [-55, -33, -11, 11, 33, 55]
      .map((degrees) =>
        place(
          path('M-5.7 -29 L-14.2 -73 L0 -76 V-30Z', { fill: '#fffaec' }) +
            path('M5.7 -29 L14.2 -73 L0 -76 V-30Z', { fill: '#eddcb4' }) +
            line('M-14.2 -73 L0 -76 L14.2 -73', GOLD, 3.4),
          0,
          0,
          1,
          degrees,
        ),
      )
      .join('') +
    line('M-48 -32 Q-28 -40 -14 -54 M-28 -42 Q0 -42 22 -58 M4 -48 Q24 -44 42 -44', '#4a2a1a', 2.4) +
    [
      [-36, -41],
      [-15, -57],
      [2, -45],
      [23, -59],
      [41, -44],
    ]
      .map(([x, y]) =>
        place(
          around(5, circle(0, -3.6, 3, { fill: '#e2493a' })) + circle(0, 0, 1.7, { fill: '#ffe7a3' }),
          x,
          y,
        ),
      )
      .join('') +
    mirrored(place(rect(-3, -77, 6, 85, 3, timber), 0, 0, 1, -66)) +
    circle(0, 0, 4, gilt),
  0,
  30,
  0.9,
  6,
);

/** Unrolled, with one sign on it. */
export const scroll = (sign: string) =>
  rect(-46, -36, 92, 72, 0, edged(linear('#c43a2c', '#8f1a17'), '#5c0c0c')) +
  rect(-40, -29, 80, 58, 0, paper) +
  brushed(sign, -3, 0, 52, '#2a1712') +
  rect(24, 13, 9, 10, 1, { fill: '#d63a2b' }) +
  mirrored(
    rect(-54, -51, 10, 102, 5, gilt) +
      rect(-58, -41, 18, 82, 5, edged(linearAlong([0, 0, 1, 0], '#8f1a17', '#f0604a', '#8f1a17'), '#5c0c0c')),
  );

/** A bronze cauldron on three legs. */
export const cauldron =
  path('M-16 -24 C-26 -40 -8 -44 -4 -62 C2 -52 8 -52 10 -58 C22 -44 24 -34 16 -24Z', {
    fill: linear('#fff3b0', '#ff8a2a'),
  }) +
  rect(-7, 26, 14, 24, 4, edged('#8a5a1c', '#4a2a08')) +
  mirrored(
    path('M-44 -22 V-47 H-24 V-22 H-30 V-40 H-38 V-22Z', gilt) +
      path('M-36 20 C-42 34 -32 42 -38 56 H-21 C-24 44 -16 38 -16 28Z', gilt),
  ) +
  path(
    'M-43 -20 C-56 22 -30 38 0 38 C30 38 56 22 43 -20Z',
    edged(radial([0.35, 0.3, 0.8], '#ffe9a0', '#dc9f30', '#8a4f0c'), '#5c3306'),
  ) +
  rect(-51, -27, 102, 10, 4, gilt) +
  path('M-46 -8 H46 L45 11 H-45Z', edged(linear('#2fa07a', '#0f5a45'), '#5c3306', 1.5)) +
  mirrored([-40, -26].map((x) => line(`M${x} 7 V-4 h9 v7 h-4.5`, '#ffe7a3', 1.8)).join('')) +
  circle(0, 2, 12, gilt) +
  circle(0, 2, 6.5, red);

/** An emperor's seal, with a dragon's pearl for a knob. */
export const seal =
  path('M-48 4 L-34 -10 H34 L48 4Z', edged(linear('#d6fbe8', '#7fd9b4'), '#0a4a38')) +
  rect(-48, 4, 96, 42, 3, edged(linear('#58c79e', '#0f5a45'), '#0a4a38')) +
  rect(-52, 42, 104, 11, 3, gilt) +
  mirrored(
    path('M-48 4 h16 v5 h-11 v11 h-5Z', gilt) +
      path(
        'M0 -2 H-26 C-42 -8 -42 -32 -28 -36 C-32 -26 -26 -18 -18 -20 C-30 -36 -20 -50 -10 -52 C-14 -44 -8 -40 0 -40Z',
        gilt,
      ),
  ) +
  path('M-9 -40 Q-6 -52 0 -61 Q6 -52 9 -40Z', gilt) +
  circle(0, -24, 16, gilt) +
  circle(0, -24, 11.5, edged(radial([0.35, 0.3, 0.8], '#ffb59a', '#d63a2b', '#8f1a17'), '#5c0c0c', 1)) +
  brushed('王', 0, 23, 38, '#fff0b8');

/** A pavilion above the clouds. */
export const pavilion = (() => {
  // One storey in its own units, used three times below. The room fills 0 to 24 and the roof is
  // painted after it, so the eaves, which come down to 4, hide the upper ends of the posts.
  const storey =
    rect(-26, 0, 52, 24, 0, edged(radial([0.5, 0.6, 0.7], '#fff6c4', '#f59a23'), '#5c0c0c', 1.5)) +
    [-28, -12, 7, 23].map((x) => rect(x, 0, 5, 24, 0, { fill: '#b8231a' })).join('') +
    path('M-52 -8 Q-30 -4 -18 -18 H18 Q30 -4 52 -8 Q46 4 32 4 H-32 Q-46 4 -52 -8Z', gilt) +
    line('M-14 -14 L-20 1 M0 -14 V1 M14 -14 L20 1', '#b97a1e', 1.4);
  // Storeys go from the bottom up, so that the walls of each higher one cover the ridge beneath:
  // the middle walls end near 9, while the lowest roof begins near 0. The clouds come last to hide
  // the foot of the building at about 46.
  return (
    place(storey, 0, 20, 1.1) +
    place(storey, 0, -12, 0.88) +
    place(storey, 0, -37, 0.64) +
    path('M-5 -48 L0 -64 L5 -48Z', gilt) +
    cloud(-28, 48, 0.9) +
    cloud(26, 51, 0.95)
  );
})();

/**
 * Two slabs of the same size, the jade one 6 units lower, so that just a strip of it shows as the
 * tile's thickness. The marks are placed by their upper left corner, not by their middle, hence
 * the negative offsets.
 */
const tile = (code: number) =>
  rect(-27.5, -32, 55, 72, 8, jade) +
  rect(-27.5, -38, 55, 72, 8, paper) +
  place(tileMarks(code), -24.2, -34.5, 0.44);

/** A table for four, laid. */
export const laidTable =
  mirrored(rect(-46, 18, 10, 36, 3, timber)) +
  path('M-58 14 L-40 -22 H40 L58 14 V25 H-58Z', timber) +
  path('M-49 11 L-35 -17 H35 L49 11Z', edged(linear('#1c8262', '#3fbf92'), GOLD, 1.6)) +
  place(tile(21), -27, -20, 0.56, -14) +
  place(tile(31), 27, -20, 0.56, 14) +
  place(tile(41), 0, -24, 0.74);

/** A moon gate whose doors stand open. */
export const gate =
  rect(-50, -30, 100, 82, 2, paper) +
  circle(0, 14, 34, edged(radial([0.5, 0.6, 0.6], '#fffbe0', '#f5a93a'), '#8a4f0c', 3)) +
  group(mirrored(path('M-36 -22 L-17 -12 V42 L-36 52Z', red) + circle(-22, 16, 3, gilt)), {
    clipPath: clip(circle(0, 14, 33, {})),
  }) +
  rect(-54, 46, 108, 8, 2, edged('#b9b2aa', '#5c554c', 1.5)) +
  path('M-62 -40 Q-46 -36 -38 -52 H38 Q46 -36 62 -40 Q58 -25 46 -25 H-46 Q-58 -25 -62 -40Z', jade) +
  line('M-26 -49 L-30 -28 M-9 -49 L-10 -28 M9 -49 L10 -28 M26 -49 L30 -28', '#0f5a45', 1.6);

/**
 * Each handle is drawn twice on the same path, brown 10 wide and then gold 6 wide, which leaves a
 * brown edge of 2 on both sides. The handles come before the bowl, so that it covers their ends.
 */
export const cup =
  mirrored(
    line('M-30 -36 C-60 -40 -54 0 -22 2', '#8a4f0c', 10) + line('M-30 -36 C-60 -40 -54 0 -22 2', GOLD, 6),
  ) +
  path('M-7 12 L-9 30 L-20 38 H20 L9 30 L7 12Z', gilt) +
  path('M-35 -48 H35 C36 -4 20 16 0 16 C-20 16 -36 -4 -35 -48Z', gilt) +
  rect(-30, 37, 60, 16, 3, red) +
  brushed('冠', 0, -19, 40, '#8f1a17');

/**
 * The darker slab reaches 6 units below the face and reads as the die's thickness. The face spans
 * -28 to 26, so pips must be arranged around y -1, not 0.
 */
const die = (pips: string) =>
  rect(-27, -24, 54, 56, 12, edged('#cdbb94', '#8a6a3c')) + rect(-27, -28, 54, 54, 12, paper) + pips;
/**
 * The five is painted first and the one after it, so the one lies in front where they overlap. The
 * pips of the five stand 13 units from the face's middle at -1, hence -14 and 12.
 */
export const dice =
  place(
    die(
      [
        [-13, -14],
        [13, -14],
        [0, -1],
        [-13, 12],
        [13, 12],
      ]
        .map(([x, y]) => circle(x, y, 5, { fill: '#24498f' }))
        .join(''),
    ),
    23,
    -16,
    1,
    16,
  ) + place(die(circle(0, -1, 12, { fill: '#d63a2b' })), -20, 16, 1.08, -12);

/**
 * The teeth reach inwards to a radius of 28 and the disc of 39 is painted over them, so no gap can
 * show at their roots.
 */
export const cog =
  around(8, rect(-11, -54, 22, 26, 5, gilt)) +
  circle(0, 0, 39, gilt) +
  circle(0, 0, 25, jade) +
  rect(-9, -9, 18, 18, 2, edged('#2a130c', GOLD, 3));

/**
 * The lower folds end at (±12, 0), just about on the edge of the flap, which is painted after them
 * and tidies the joint. The wax then covers the flap's tip at y 10.
 */
export const letter =
  rect(-52, -36, 104, 74, 7, paper) +
  line('M-50 35 L-12 0 M50 35 L12 0', '#c9aa74', 2.4) +
  path('M-51 -34 L0 10 L51 -34Z', paper) +
  circle(0, 8, 15, red) +
  circle(0, 8, 8, edged('none', GOLD));

/**
 * Order hides the joints: the beam covers the tops of the posts and cords, and the disc covers the
 * cords' lower ends, which lie about 33.5 from its middle, inside its radius of 36.
 */
export const gong =
  mirrored(rect(-50, -44, 9, 98, 3, red) + line('M-14 -40 L-10 -24', GOLD)) +
  path('M-60 -54 Q0 -44 60 -54 L56 -38 H-56Z', red) +
  circle(0, 8, 36, gilt) +
  circle(0, 8, 26, edged('none', '#b97a1e')) +
  circle(0, 8, 12, edged(radial([0.4, 0.3, 0.8], '#fff6cf', '#dc9f30'), '#8a4f0c'));

/**
 * Without its tail the bubble spans -42 to 28, so its middle is at y -7. What is put into it has
 * to be centred there and not on the origin.
 */
const bubble = path(
  'M-32 -42 H32 Q52 -42 52 -22 V8 Q52 28 32 28 H-6 L-32 50 L-27 28 Q-52 28 -52 8 V-22 Q-52 -42 -32 -42Z',
  paper,
);
/**
 * The bubble is a finished string, so contents are simply appended and come out on top of it.
 */
export const talk = bubble + [-24, 0, 24].map((x) => circle(x, -7, 7.5, { fill: '#1c8262' })).join('');
export const talkOfBeans = bubble + place(bean(), 0, -8, 0.66);

/** A market stall. */
export const stall =
  rect(-44, -24, 88, 74, 0, edged(linear('#5a2f1c', '#f5b04a'), '#2a130c')) +
  place(ingot(), 0, 8, 0.52) +
  rect(-52, 26, 104, 26, 3, timber) +
  rect(-44, 33, 88, 12, 2, edged('none', GOLD, 1.6)) +
  [-2, -1, 0, 1, 2]
    .map((i) =>
      path(`M${i * 17 - 8.5} -50 h17 L${i * 23 + 11.5} -20 a11.5 11.5 0 0 1 -23 0Z`, i % 2 ? paper : red),
    )
    .join('');

/** A drawn-up bag of brocade. */
const pouch = (silk: Attributes, mark: string) =>
  path('M-16 -26 L-30 -50 Q-14 -44 -10 -52 Q0 -44 10 -52 Q14 -44 30 -50 L16 -26Z', silk) +
  path('M-16 -28 C-64 -4 -62 52 0 52 C62 52 64 -4 16 -28Z', silk) +
  rect(-22, -32, 44, 10, 5, gilt) +
  mark;
/**
 * The square handed to `coin` has the darker blue of the silk, so that it looks like a hole
 * through which the bag shows. `pouch` paints its mark last, which lets the tassel hang over the
 * gilt band.
 */
export const bag = pouch(
  edged(linear('#6fb4ee', '#1f4c9e'), '#12305e'),
  place(coin(rect(-13, -13, 26, 26, 2, { fill: '#1f4c9e' })), 0, 16, 0.5) + tassel(26, -26),
);
/**
 * The same pouch in sackcloth colours; the bean sits at y 16, as the coin does on the bag, which
 * is the middle of the belly below the band.
 */
export const beanSack = pouch(edged(linear('#f2d29a', '#b07a3c'), '#6a4218'), place(bean(), 0, 16, 0.62));

/**
 * The lid overlaps the box by 5 units and juts out 7 on either side. The ribbon follows both,
 * running from just above the lid to the bottom at 52, and the bow comes first so that the lid
 * covers its knot.
 */
export const giftBox =
  mirrored(path('M0 -28 C-14 -62 -48 -50 -32 -32 Q-22 -24 0 -28Z', gilt)) +
  rect(-42, -10, 84, 62, 5, red) +
  rect(-49, -28, 98, 23, 5, red) +
  rect(-9, -29, 18, 81, 1, gilt) +
  sparkle(-26, 20, 9, '#ffe7a3') +
  sparkle(26, 32, 6, '#ffe7a3');

/**
 * The flap's lower edge is a curve from -24 with its control point at -4, so it is lowest at -14,
 * exactly where the button sits. The whole packet is drawn upright and then turned 8 degrees about
 * its own middle.
 */
export const redPacket = place(
  rect(-38, -52, 76, 104, 8, red) +
    path(
      'M-38 -44 Q-38 -52 -30 -52 H30 Q38 -52 38 -44 V-24 Q0 -4 -38 -24Z',
      edged(linear('#ff8a6a', '#d63a2b'), GOLD),
    ) +
    circle(0, -14, 9, gilt) +
    brushed('福', 0, 22, 46, '#ffe7a3'),
  0,
  0,
  1,
  8,
);

/**
 * The gilt block spans -48 to 38 and the body, painted over it, -41 to 31, so 7 units stay visible
 * above and below as caps. The narrower ellipse has the same height, which makes its sides look
 * like ribs meeting at the caps.
 */
export const lantern =
  line('M0 -60 V-44', GOLD) +
  tassel(0, 34, 0.85) +
  rect(-19, -48, 38, 86, 4, gilt) +
  ellipse(0, -5, 50, 36, edged(radial([0.5, 0.5, 0.6], '#ffb060', '#e2392a', '#96160f'), '#5c0c0c')) +
  ellipse(0, -5, 33, 36, edged('none', '#ffd76680', 1.6)) +
  brushed('喜', 0, -5, 50, '#fff3c4');

/**
 * The head covers the page down to -16 and the page ends at 52, so the sign at y 18 is in the
 * middle of what remains free. `head` takes a whole attribute set, not a colour.
 */
export const calendar = (sign: string, head = red) =>
  rect(-44, -40, 88, 92, 8, paper) +
  path('M-44 -16 V-34 Q-44 -44 -34 -44 H34 Q44 -44 44 -34 V-16Z', head) +
  mirrored(rect(-27, -54, 9, 22, 4.5, gilt)) +
  brushed(sign, 0, 18, 58, '#a81c12');
export const firstWeek = calendar('七', jade);
