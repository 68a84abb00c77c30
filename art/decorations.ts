/** What players wear, lay on the table and put around their picture, by the code of the prop; 180 × 180 units. */
import { cloths } from './cloths';
import { emoji } from './emoji';
import { gold, type Shades } from './metal';
import { type Drawings, drawing } from './sheet';
import {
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
  shadow,
  word,
} from './svg';
import { koi, tileBacks } from './tileBacks';
import { bean, sparkle } from './treasure';

/**
 * Draws the picture of each decoration as an SVG string on a square canvas and keys it by the code
 * of its prop. Small builders make bangles, rings, bottles, cloths and tile backs; ornaments are
 * drawn around their own origin and then moved into position. Avatar frames come first, because
 * the pictures that show a frame on a figure read the finished frame back from its table. Nearly
 * everything runs while the module loads, so a constant must stand above the first call that needs
 * it.
 */
const size = 180;
const half = size / 2;
/**
 * The shadow belongs to the group as a whole, so overlapping parts of one object do not shade each
 * other. Frames are drawn without it.
 */
const lifted = (svg: string) => group(svg, { filter: shadow(4, 4, '#2a130c', 0.4) });

const jade: Shades = { light: '#c9f7df', middle: '#3fb488', dark: '#0f5f46' };
const yellow: Shades = { light: '#fff3b8', middle: '#f0b23c', dark: '#94580f' };
const silver: Shades = { light: '#ffffff', middle: '#b9c6d4', dark: '#5a6a7c' };
const black: Shades = { light: '#6d6a70', middle: '#2c2a30', dark: '#0c0b0e' };
const rose: Shades = { light: '#ffe3dc', middle: '#e8a08c', dark: '#8f4a3c' };

/** A bangle seen from above its front edge. */
function bangle({ light, middle, dark }: Shades, width = 21): string {
  // Every layer of a bangle is a stroke on an unfilled ellipse around (90, 94), so layers with the
  // same radii stay concentric whatever their width.
  const outline = (rx: number, ry: number, fill: string, strokeWidth: number, extra = {}) =>
    ellipse(half, half + 4, rx, ry, { fill: 'none', stroke: fill, strokeWidth, ...extra });
  // The dark stroke is 3 wider than the coloured one and shows as an edge of 1.5 on both sides.
  // The last stroke is gloss: white at the top and weaker at the bottom, with nothing between 0.3
  // and 0.75 of the height.
  return (
    outline(64, 50, dark, width + 3) +
    outline(64, 50, linearAlong([0, 0, 1, 1], light, [middle, 0.32], [dark, 0.62], middle), width) +
    outline(
      64,
      50,
      linearAlong(
        [0, 0, 0, 1],
        ['#ffffff', 0, 0.9],
        ['#ffffff', 0.3, 0],
        ['#ffffff', 0.75, 0],
        ['#ffffff', 1, 0.5],
      ),
      width * 0.22,
    )
  );
}

/** Things that hang around the front half of a bangle. */
function charms(list: string[], turn = 34): string {
  return list
    .map((charm, i) => {
      // y grows downwards, so 90 degrees is the front. The list is spread evenly around it: three
      // charms at a turn of 34 hang at 56, 90 and 124 degrees, and a single one hangs at 90. The
      // first charm lands on the right.
      const angle = ((90 + (i - (list.length - 1) / 2) * turn) * Math.PI) / 180;
      // These are the middle and radii of `bangle`; change them together, or the charms come off
      // the band. The charms are moved but not turned.
      return place(charm, half + 64 * Math.cos(angle), half + 4 + 50 * Math.sin(angle));
    })
    .join('');
}

/**
 * Drawn around the origin, so callers place it. The white spot sits off the middle, towards the
 * upper left.
 */
const pearl = (r: number, light: string, dark: string) =>
  circle(0, 0, r, { fill: radial([0.35, 0.3, 0.8], '#ffffff', [light, 0.35], dark) });

/**
 * The dial is placed at y = 136, a little above the front of the strap at 144, and reaches down to
 * 171, within the canvas.
 */
function watch(): string {
  return (
    bangle(black, 26) +
    place(
      circle(0, 0, 35, { fill: gold }) +
        circle(0, 0, 29, { fill: radial([0.5, 0.35, 0.7], '#3c3a44', '#0c0b0e') }) +
        around(12, rect(-1.3, -26, 2.6, 6, 1, { fill: '#f3c455' })) +
        path('M0 0 L-9 -13 M0 0 L13 -10', { stroke: '#ffe7a3', strokeWidth: 3, strokeLinecap: 'round' }) +
        circle(0, 0, 3, { fill: '#ffe7a3' }),
      half,
      half + 46,
    )
  );
}

/** A finger ring that stands upright, with its ornament on top. */
function fingerRing({ light, middle, dark }: Shades, ornament: string): string {
  // The band's top is at y = 65 and the ornament's origin at 58, so the ornament is painted last
  // to hide the band behind it.
  return (
    ellipse(half, 112, 43, 47, { fill: 'none', stroke: dark, strokeWidth: 17 }) +
    ellipse(half, 112, 43, 47, {
      fill: 'none',
      stroke: linearAlong([0, 0, 1, 1], light, [middle, 0.35], [dark, 0.65], middle),
      strokeWidth: 13.5,
    }) +
    ellipse(half - 1, 111, 45, 49, { fill: 'none', stroke: '#ffffff', strokeWidth: 2, opacity: 0.55 }) +
    place(ornament, half, 58)
  );
}

/** A stone with cut faces in a golden setting. */
function stone(light: string, middle: string, dark: string): string {
  // Angles run clockwise from the top in steps of 45 degrees, starting at 22.5, which gives the
  // octagon a flat top. Corner 0 at radius 31 is "11.9 -28.6", and corner 8 is the same point
  // again, so the last face closes the ring.
  const corner = (r: number, i: number) =>
    `${(r * Math.sin((i * Math.PI) / 4 + Math.PI / 8)).toFixed(1)} ${(-r * Math.cos((i * Math.PI) / 4 + Math.PI / 8)).toFixed(1)}`;
  const outline = (r: number) => `M${Array.from({ length: 8 }, (_, i) => corner(r, i)).join('L')}Z`;
  // Face 0 looks to the upper right and the count goes clockwise. Faces 1 to 3, at the right and
  // bottom, are therefore dark, and face 6 at the upper left is white: the light comes from there.
  // Its opacity lets some of the gold beneath through.
  const face = (i: number) =>
    path(`M${corner(31, i)}L${corner(31, i + 1)}L${corner(17, i + 1)}L${corner(17, i)}Z`, {
      fill: [middle, dark, dark, dark, middle, light, '#ffffff', light][i],
      opacity: i === 6 ? 0.85 : 1,
    });
  // The flat top has radius 17.5, half a unit more than the inner edge of the faces, so it covers
  // their seam. The sparkle lies on the white face.
  return (
    path(outline(38), { fill: gold, stroke: '#8a5a16', strokeWidth: 2 }) +
    Array.from({ length: 8 }, (_, i) => face(i)).join('') +
    path(outline(17.5), { fill: linear(light, middle) }) +
    sparkle(-14, -15, 11)
  );
}

function butterfly(): string {
  // Draws the right wing; a flip of -1 mirrors it across x = 0.
  const wing = (flip: number) =>
    `<g transform="scale(${flip} 1)">${
      path('M2 0 C10 -36 44 -44 46 -20 C47 -4 28 4 2 4Z', {
        fill: linear('#d8c2ff', '#7b53c9'),
        stroke: '#fff2c4',
        strokeWidth: 2,
      }) +
      path('M2 4 C16 6 36 12 30 28 C22 40 6 24 2 8Z', {
        fill: linear('#a6dcff', '#3a86cf'),
        stroke: '#fff2c4',
        strokeWidth: 2,
      }) +
      circle(30, -20, 5, { fill: '#fff6d6' })
    }</g>`;
  // The wings begin 2 units from the axis, and the body, 3.6 to each side, covers the gap between
  // them.
  return wing(1) + wing(-1) + ellipse(0, 2, 3.6, 17, { fill: gold });
}

function snake(): string {
  // One line stroked twice, 16 dark and then 11.5 green, which leaves an outline of 2.25. The head
  // is painted over the end of this line near (0, -24), so it has to move with it.
  const body = 'M-38 18 C-44 -6 -16 -14 0 -4 C14 5 30 2 27 -14 C25 -28 8 -30 0 -24';
  return (
    path(body, { fill: 'none', stroke: '#0a4635', strokeWidth: 16, strokeLinecap: 'round' }) +
    path(body, {
      fill: 'none',
      stroke: linear('#7fe0b8', '#1f9b75'),
      strokeWidth: 11.5,
      strokeLinecap: 'round',
    }) +
    ellipse(-4, -23, 13, 9, { fill: linear('#9cf0cd', '#2ba37a'), stroke: '#0a4635', strokeWidth: 2 }) +
    circle(-8, -25, 2.6, { fill: '#d6281a' })
  );
}

/**
 * The inner shift comes first, so the fish turns about a point 14 units along its own length. The
 * stroke on the group is inherited by those parts that set none themselves, and shrinks with the
 * fish to about 1.1.
 */
const goldfish = (turn: number) =>
  place(
    group(place(koi('#ff6a2a', '#ffffff'), -14, 0), { stroke: '#8f2a0c', strokeWidth: 2 }),
    0,
    0,
    0.56,
    turn,
  );

/** A ginger paw with white toes, and a cat's face on its back. */
function catGlove(): string {
  const fur = { fill: linear('#ffb457', '#ee821c'), stroke: '#8a400a', strokeWidth: 2.5 };
  // The fill must follow the spread to replace the ginger; the outline stays the same as on the
  // fur.
  const cream = { ...fur, fill: '#fff3dc' };
  // Each finger is drawn upright around its base and then moved and tilted; a negative turn leans
  // it to the left. The cream tip repeats the rounding of 12, so it ends at -52 exactly like the
  // finger.
  const finger = (x: number, y: number, turn: number) =>
    place(
      rect(-12, -52, 24, 70, 12, fur) +
        path('M-12 -34 V-40 A12 12 0 0 1 12 -40 V-34Z', cream) +
        rect(-11, -24, 22, 6, 3, { fill: '#b85610' }),
      x,
      y,
      1,
      turn,
    );
  // Only the right ear; `mirrored` supplies the other. It is kept apart from the features because
  // the round of the face has to be painted between them, over the ears and under the eyes.
  const halfFace =
    path('M8 -14 L25 -28 L27 -2Z', { ...cream, strokeLinejoin: 'round' }) +
    path('M15 -14 L22 -20 L23 -9Z', { fill: '#ff8fb8' });
  const features =
    ellipse(11, 1, 3, 4.2, { fill: '#2a130c' }) +
    path('M0 9 Q4 15 9 11 M17 8 H25', { fill: 'none', stroke: '#8a400a', strokeWidth: 1.8 });
  // The palm is painted after the fingers and hides their lower ends; the cuff and the face then
  // go over the palm.
  return place(
    finger(-30, 26, -52) +
      [finger(-29, -20, -12), finger(30, -10, 16), finger(11, -24, 5), finger(-9, -28, -4)].join('') +
      path('M-42 -20 Q0 -34 44 -14 Q48 34 30 58 H-30 Q-46 30 -42 -20Z', fur) +
      rect(-36, 52, 72, 24, 10, cream) +
      place(
        mirrored(halfFace) +
          ellipse(0, 3, 29, 22, cream) +
          mirrored(features) +
          ellipse(0, 7, 3.4, 2.4, { fill: '#ff6f9c' }),
        1,
        16,
      ),
    half + 6,
    half + 2,
    1,
    8,
  );
}

/** A bottle of polish beside a painted nail. */
function polish(...colours: string[]): string {
  // Nail and bottle share this one paint, so they show the same colours. Two or more colours may
  // be given.
  const paint = linear(...colours);
  return (
    place(
      path('M-27 -44 C-27 -78 27 -78 27 -44 V40 C27 62 -27 62 -27 40Z', {
        fill: paint,
        stroke: '#ffffff',
        strokeWidth: 4,
      }) +
        path('M-15 -46 C-14 -62 -4 -64 2 -62 C-8 -54 -9 -30 -9 0 C-16 -6 -16 -30 -15 -46Z', {
          fill: '#ffffff',
          opacity: 0.6,
        }),
      128,
      100,
      0.86,
      12,
    ) +
    place(
      rect(-13, -76, 26, 62, 8, { fill: linearAlong([0, 0, 1, 0], '#2c2a30', '#77737c', '#17161a') }) +
        rect(-16, -18, 32, 9, 3, { fill: gold }) +
        rect(-36, -10, 72, 74, 20, { fill: paint, stroke: '#ffffff', strokeWidth: 3 }) +
        rect(-28, 0, 10, 46, 5, { fill: '#ffffff', opacity: 0.55 }),
      62,
      98,
    )
  );
}

/** A piece of a table cloth. */
function cloth(svg: string): string {
  // The gold shows 4 units wide on every side of the clipped window. Scaled by 0.16, the cloth of
  // 1020 becomes 163.2 wide and overlaps the window all round, so its outermost part, with the
  // long border lines, is cut away.
  return (
    rect(12, 22, 156, 136, 18, { fill: gold }) +
    `<g clip-path="${clip(rect(16, 26, 148, 128, 15, {}))}"><g transform="translate(10 16) scale(0.16)">${svg}</g></g>`
  );
}

/** A tile with its back up. */
function tileBack(light: string, dark: string, ornament: string): string {
  // The ivory body reaches 14 units below the coloured back, which makes the tile look thick. The
  // back's middle is at y = -4, so an ornament has to be centred there and not on the origin.
  return place(
    rect(-47, -54, 94, 124, 16, { fill: linear('#efe4c8', '#b5a47b') }) +
      rect(-47, -64, 94, 120, 15, { fill: linear(light, dark) }) +
      rect(-40, -57, 80, 106, 10, { fill: 'none', stroke: '#ffffff', strokeWidth: 2, opacity: 0.4 }) +
      ornament,
    half,
    half,
    1.1,
    8,
  );
}

// --- frames around avatars ----------------------------------------------------------------------------------

/** The inner edge of every frame, so that an avatar of 0.72 of its size fills it. */
const hole = 65;

function frameRing(width: number, paint: string, edge: string): string {
  // The band's inner edge always falls at 63, two units inside the hole, so no gap opens around
  // the avatar; greater width grows outwards. A width of 12 gives r = 69 and a band from 63 to 75.
  const r = hole + width / 2 - 2;
  return (
    circle(half, half, r, { fill: 'none', stroke: edge, strokeWidth: width + 3 }) +
    circle(half, half, r, { fill: 'none', stroke: paint, strokeWidth: width }) +
    circle(half, half, r + width / 2 - 1.6, {
      fill: 'none',
      stroke: '#ffffff',
      strokeWidth: 1.4,
      opacity: 0.7,
    })
  );
}

const copper = linear('#f4c7a4', '#b8693c', '#7a3a1c', '#d99668');
const steel = linear('#ffffff', '#a9b8c8', '#64748a', '#dfe7ef');

function vipFrame(level: number): string {
  // Levels 1 and 2 are copper, 3 to 5 steel, and from 6 on gold. The edge colour below uses the
  // same limits and must change with them.
  const paint = level < 3 ? copper : level < 6 ? steel : gold;
  const edge = level < 3 ? '#4f220e' : level < 6 ? '#2f3c4c' : '#6d420b';
  // One feather on each side for every three levels: none at 1 and 2, one from 3, two from 6,
  // three from 9. Each further one sits lower, is smaller and turns more.
  const wings = (flip: number) =>
    `<g transform="translate(${half} ${half}) scale(${flip} 1)">${[0, 1, 2]
      .slice(0, Math.floor(level / 3))
      .map((i) =>
        place(
          path('M0 0 C8 -16 26 -22 34 -34 C36 -16 28 8 4 12Z', {
            fill: paint,
            stroke: edge,
            strokeWidth: 1.6,
          }),
          56 - i * 5,
          30 + i * 16,
          0.72 - i * 0.1,
          10 + i * 22,
        ),
      )
      .join('')}</g>`;
  // These steps lie one level later than those of the feathers: 1 to 3, 4 to 6, 7 to 9, then 10.
  // The cap keeps a higher level on the last colour.
  const gemPaint = ['#ff8a5c', '#54b8f0', '#b57cf0', '#ff4d4d'][Math.min(3, Math.floor((level - 1) / 3))];
  // The feathers come before the ring, which covers their roots. The ring widens from 9.5 at level
  // 1 to 14 at level 10; the crown appears from level 7.
  return (
    wings(1) +
    wings(-1) +
    frameRing(9 + level * 0.5, paint, edge) +
    Array.from({ length: Math.min(level, 8) }, (_, i) => {
      // The gems are centred on the top, 22 degrees apart: level 1 has one at 0, level 2 has them
      // at -11 and 11. Eight reach 77 degrees to each side, and the count stops there, clear of
      // the ribbon.
      const angle = ((i - (Math.min(level, 8) - 1) / 2) * 22 * Math.PI) / 180;
      return place(pearl(3.6, gemPaint, edge), half + 70 * Math.sin(angle), half - 70 * Math.cos(angle));
    }).join('') +
    (level > 6 ? emoji('crown', half, 15, 36) : '') +
    place(
      path('M-34 -11 H34 L28 0 L34 11 H-34 L-28 0Z', {
        fill: linear('#e2493a', '#96201a'),
        stroke: paint,
        strokeWidth: 2.4,
      }) + word(`VIP${level}`, 0, 0, 16, 'black', { fill: '#fff3cf' }),
      half,
      165,
    )
  );
}

function catFrame(): string {
  // The feet of the ears lie on the band, between 63 and 75 from the middle, so the ears are
  // painted after the ring. A side of -1 mirrors the right ear to the left.
  return (
    frameRing(12, gold, '#6d420b') +
    [-1, 1]
      .map(
        (side) =>
          `<g transform="translate(${half} ${half}) scale(${side} 1)">${
            path('M22 -66 L52 -84 L62 -40Z', {
              fill: linear('#fffaf0', '#f3d7a4'),
              stroke: '#6d420b',
              strokeWidth: 2.5,
              strokeLinejoin: 'round',
            }) + path('M34 -66 L50 -74 L55 -50Z', { fill: '#f59a8c' })
          }</g>`,
      )
      .join('') +
    place(bean(), 42, 152, 0.3) +
    place(bean(), 138, 152, 0.3) +
    emoji('cat-face', half, 156, 42)
  );
}

function moonFrame(): string {
  const night = linear('#6fa4ea', '#28509e', '#101f52', '#4f80cc');
  // After adding 60 the stars stand from -90 to 90 degrees, an arch over the upper half, on the
  // middle of the band. Multiples of 60 get the larger star, so sizes alternate 5, 8, 5 and so on.
  return (
    frameRing(13, night, '#0b1538') +
    [-150, -120, -90, -60, -30, 0, 30]
      .map((angle) => place(sparkle(0, -70, angle % 60 ? 5 : 8), half, half, 1, angle + 60))
      .join('') +
    emoji('crescent-moon', half, 154, 50)
  );
}

/** Frames around a player's picture: "frame/5101" and so on. */
export const avatarFrames: Drawings = Object.fromEntries([
  ['frame/5101', drawing(size, size, catFrame())],
  ['frame/5102', drawing(size, size, moonFrame())],
  ...Array.from({ length: 10 }, (_, i) => [`frame/${5111 + i}`, drawing(size, size, vipFrame(i + 1))]),
]);

/**
 * Shows a frame around a plain grey figure. The shoulders reach down to y = 180 and are clipped to
 * the hole, which ends at 155; the frame goes on last and covers the rim. The code must already be
 * in `avatarFrames`, or reading its `svg` throws.
 */
const framed = (code: number) =>
  circle(half, half, hole, { fill: linear('#d9cfbd', '#a79c88') }) +
  circle(half, half - 14, 19, { fill: '#8b8070' }) +
  `<g clip-path="${clip(circle(half, half, hole, {}))}">${ellipse(half, half + 52, 38, 38, { fill: '#8b8070' })}</g>` +
  avatarFrames[`frame/${code}`].svg;

/**
 * Cloths and tile backs are spread in from their own tables, so a new one gets its picture without
 * a change here. If a code appears twice, the later entry wins.
 */
const things: Record<number, string> = {
  3101: catGlove(),
  3201: bangle(jade, 27),
  3202: watch(),
  3203:
    bangle(yellow, 15) +
    charms(['blossom', 'cherry-blossom', 'blossom'].map((name) => emoji(name, 0, 0, 40))),
  3204: bangle(rose, 15) + charms([goldfish(70), goldfish(-110)], 56),
  3205:
    bangle(silver, 15) +
    charms(['cherry-blossom', 'cherry-blossom', 'cherry-blossom'].map((name) => emoji(name, 0, 0, 38))),
  3206: bangle(silver, 17) + charms([emoji('swan', 0, 0, 62)]),
  3207:
    bangle(yellow, 9) +
    Array.from({ length: 20 }, (_, i) => {
      // Twenty pearls, 18 degrees apart, go all the way round the ellipse of `bangle`. At 21
      // across they overlap slightly at the front and more at the sides, hiding most of the thin
      // band.
      const angle = (i * Math.PI) / 10;
      return place(
        pearl(10.5, '#ffe27a', '#b8690f'),
        half + 64 * Math.cos(angle),
        half + 4 + 50 * Math.sin(angle),
      );
    }).join(''),
  3301: fingerRing(yellow, stone('#ff9a9a', '#e0262c', '#8a0f18')),
  3302: fingerRing(rose, emoji('lotus', 0, 0, 78)),
  3303: fingerRing(silver, butterfly()),
  3304: fingerRing(yellow, snake()),
  3305: fingerRing(yellow, stone('#a8f5cf', '#1fae78', '#0a5a3e')),
  3400: polish('#ffe9df', '#f5c8b8'),
  3401: polish('#ffc768', '#f5781e'),
  3402: polish('#f2493c', '#b01c1c', '#f3c455'),
  3403: polish('#ffd3e2', '#c7ecb4'),
  3404: polish('#e8fbff', '#7cc8f0'),
  ...Object.fromEntries(Object.entries(cloths).map(([code, svg]) => [code, cloth(svg)])),
  4201: tileBack('#4cc79b', '#0d6249', ''),
  ...Object.fromEntries(
    Object.entries(tileBacks).map(([code, { shades, inlay }]) => [
      code,
      tileBack(shades.light, shades.dark, place(inlay, 0, -4, 0.78)),
    ]),
  ),
};

/** Pictures of the decorations: "prop/3101" and so on. */
export const decorations: Drawings = {
  ...Object.fromEntries(
    Object.entries(things).map(([code, svg]) => [`prop/${code}`, drawing(size, size, lifted(svg))]),
  ),
  ...Object.fromEntries(
    [5101, 5102, ...Array.from({ length: 10 }, (_, i) => 5111 + i)].map((code) => [
      `prop/${code}`,
      drawing(size, size, framed(code)),
    ]),
  ),
};
