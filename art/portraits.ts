/** The guests of the tea house: a few faces, hairstyles and clothes, combined. */
import { gold } from './metal';
import { around, circle, ellipse, group, linear, mirrored, path, place, radial, rect } from './svg';

/** Everything here is drawn around the middle of the face; a portrait is so wide and high. */
export const PORTRAIT = 132;

type Pair = readonly [light: string, dark: string];

const INK = '#2a1712';
const line = (d: string, stroke = INK, strokeWidth = 2.6) =>
  path(d, { fill: 'none', stroke, strokeWidth, strokeLinecap: 'round', strokeLinejoin: 'round' });

const skins: Pair[] = [
  ['#ffe9d6', '#f8c9a6'],
  ['#ffe0c2', '#f2b78c'],
  ['#f6cfa6', '#dfa071'],
];
const grounds: Pair[] = [
  ['#a9dfc4', '#3f8d70'],
  ['#fbe2a2', '#d1953a'],
  ['#d9c2e8', '#83609d'],
  ['#bfe2ef', '#508cab'],
  ['#f8cdc2', '#c36d61'],
];
const silks: Pair[] = [
  ['#e2493a', '#96160f'],
  ['#2f8f9d', '#124b5c'],
  ['#f3b63c', '#b96d12'],
  ['#4a66b4', '#1d2a60'],
  ['#fff6e2', '#dcc9a2'],
  ['#8f4fa8', '#4a2062'],
  ['#37a67c', '#12593f'],
];
const BLACK: Pair = ['#43302c', '#1a0f0c'];
const BROWN: Pair = ['#7a4a30', '#3d2114'];
const GREY: Pair = ['#fbf8f2', '#b9b2aa'];

// Faces

const openEye = ellipse(-13, 3, 4.3, 5.4, { fill: INK }) + ellipse(-13, 5.4, 2.6, 2, { fill: '#8a5030' });
const glints = [-14.3, 11.7].map((x) => circle(x, 0.8, 1.6, { fill: '#fff' })).join('');
const laughingEye = line('M-19 4.5 Q-13 -3 -7.5 4.5', INK, 3);
/**
 * Each is a finished pair in face coordinates. The wink cannot be mirrored: its closed eye spans
 * -19 to -7.5 and is moved by 26.5 to between 7.5 and 19, just where a mirror image would be, and
 * a glint is drawn for the open eye alone.
 */
const eyes = {
  open: mirrored(openEye) + glints,
  lashes: mirrored(openEye + line('M-20 -1.5 Q-14 -4.5 -8.5 -0.5', INK, 2.2)) + glints,
  laughing: mirrored(laughingEye),
  calm: mirrored(line('M-20 2 Q-13.5 7.5 -7.5 3', INK, 2.6)),
  wink: openEye + circle(-14.3, 0.8, 1.6, { fill: '#fff' }) + place(laughingEye, 26.5, 0),
};
const mouths = {
  smile: line('M-6.5 19 Q0 25 6.5 19', '#9c3a28', 2.3),
  grin:
    path('M-8 17.5 Q0 19.5 8 17.5 Q6.5 27 0 27 Q-6.5 27 -8 17.5Z', { fill: '#8f2418' }) +
    path('M-4.5 25 Q0 21 4.5 25 Q0 28.5 -4.5 25Z', { fill: '#f58a7a' }),
  lips: path('M-5.5 20 Q-2 17 0 18.8 Q2 17 5.5 20 Q0 26 -5.5 20Z', { fill: '#d8382f' }),
};
const spectacles =
  mirrored(circle(-13.5, 3, 10, { fill: '#ffffff30', stroke: '#b97a1e', strokeWidth: 1.8 })) +
  line('M-3.5 2 Q0 -0.5 3.5 2', '#b97a1e', 1.8);

function face([light, dark]: Pair): string {
  const skin = { fill: linear(light, dark), stroke: '#c98a5e', strokeWidth: 1.2 };
  return (
    mirrored(ellipse(-31, 6, 5.5, 7, skin)) +
    path('M-31 -6 C-31 -42 31 -42 31 -6 C33 20 18 34 0 34 C-18 34 -33 20 -31 -6Z', skin) +
    mirrored(ellipse(-20, 14.5, 6, 4, { fill: '#f5806c', opacity: 0.45 })) +
    line('M-1.8 12 Q0 13.6 1.8 12', '#c9805a', 1.6)
  );
}

// Clothes

const shoulders = ([light, dark]: Pair) =>
  path('M-56 74 C-54 46 -32 39 -13 35 H13 C32 39 54 46 56 74Z', {
    fill: linear(light, dark),
    stroke: dark,
    strokeWidth: 1.5,
  });
/**
 * Begins at 26, above the chin at 34, so no gap opens once the face is painted over it.
 */
const neck = (skin: Pair) => path('M-10 26 V38 L0 52 L10 38 V26Z', { fill: skin[1] });

/** Crossed over the chest. */
const robe = (silk: Pair, skin: Pair) =>
  shoulders(silk) +
  neck(skin) +
  path('M-11 33 L14 64 L8 70 L-20 37Z', { fill: '#f0e0bd' }) +
  path('M11 33 L-22 74 H-10 L20 37Z', { fill: '#fff8e6' }) +
  line('M20.5 37.5 L-9 74 M-20.5 37.5 L-5 55', '#e9b84f', 2.2);

/** With a standing collar and knotted buttons. */
const jacket = (silk: Pair, skin: Pair) =>
  shoulders(silk) +
  neck(skin) +
  mirrored(
    path('M-15 31 Q-8 37 -1 37 Q0 47 -7 46 Q-14 45 -17 39Z', {
      fill: silk[0],
      stroke: '#f3c455',
      strokeWidth: 1.8,
    }),
  ) +
  path('M-10 46 L0 42 L10 46 V54 H-10Z', { fill: silk[0] }) +
  line('M0 44 V74 M-8 52 H8 M-8 62 H8', '#f3c455', 2) +
  [52, 62].map((y) => circle(0, y, 2.5, { fill: '#ffe7a3' })).join('');

// Hair and hats

interface Hairstyle {
  /** Behind the body. */
  back?: string;
  front: string;
}
/**
 * A function instead of a finished picture, since hair colour and silk are known only per
 * portrait.
 */
type Hairdresser = (hair: { fill: string }, silk: Pair) => Hairstyle;

const shine = line('M-20 -29 Q-12 -35 -3 -35.5', '#ffffff38', 3);
const blossom = (x: number, y: number, scale: number, colour = '#ff9db4') =>
  place(
    around(5, circle(0, -5, 4, { fill: colour, stroke: '#fff', strokeWidth: 0.7 })) +
      circle(0, 0, 2.5, { fill: '#ffd766' }),
    x,
    y,
    scale,
  );

/**
 * Runs from temple to temple, (-33, 6) to (33, 6), and is left open. Each hairline below continues
 * from its end, comes back to its start and closes the shape, so the forehead stays bare. Its top
 * lies near -37.5, about 4.5 above the skull, which gives the hair some thickness.
 */
const CROWN = 'M-33 6 C-42 -52 42 -52 33 6';
const combedBack = `${CROWN} C30 -4 27 -8 25 -19 C16 -24 6 -24 0 -20 C-6 -24 -16 -24 -25 -19 C-27 -8 -30 -4 -33 6Z`;
const parted = `${CROWN} C28 -8 10 -12 0 -26 C-10 -12 -28 -8 -33 6Z`;
const fringe = `${CROWN} C31 0 29 -5 27 -10 Q18 -8 11 -9 L9 -17 L6 -9 H-9 L-12 -16 L-14 -9 Q-21 -9 -27 -10 C-29 -5 -31 0 -33 6Z`;
const swept = `${CROWN} C30 -2 24 -10 19 -22 C8 -10 -12 -7 -27 -9 C-30 -4 -31 0 -33 6Z`;

/**
 * A portrait's number picks by position, so adding, removing or moving an entry gives existing
 * guests other hair. Whatever must lie behind the shoulders goes into back; hats go into front,
 * after the hair they cover.
 */
const men: Hairdresser[] = [
  // A scholar's knot.
  (hair, silk) => ({
    back: ellipse(0, -46, 12, 11, hair) + line('M-21 -43 H21', '#f3c455', 3),
    front: path(combedBack, hair) + shine + rect(-10, -42, 20, 7, 3, { fill: silk[0] }),
  }),
  // A merchant's cap.
  (hair, silk) => ({
    front:
      path(combedBack, hair) +
      path('M-33 -17 C-34 -54 34 -54 33 -17Z', { fill: linear(...silk) }) +
      line('M0 -44 V-24 M-3 -44 Q-18 -38 -19 -22 M3 -44 Q18 -38 19 -22', '#00000038', 1.4) +
      path('M-34 -13 V-22 Q0 -32 34 -22 V-13 Q0 -23 -34 -13Z', {
        fill: INK,
        stroke: '#e9b84f',
        strokeWidth: 1.3,
      }) +
      circle(0, -47, 4.5, { fill: '#d63a2b' }) +
      circle(0, -22.5, 4.2, { fill: '#5fd0a2', stroke: '#f3c455', strokeWidth: 1.6 }),
  }),
  (hair) => ({ front: path(swept, hair) + path('M2 -36 Q8 -48 20 -46 Q14 -42 14 -34Z', hair) + shine }),
  // A wanderer's straw hat.
  (hair) => ({
    front:
      path(parted, hair) +
      path('M-56 -17 Q-22 -34 0 -54 Q22 -34 56 -17 Q0 -24 -56 -17Z', {
        fill: linear('#f7dc94', '#c9953f'),
        stroke: '#8a5a1c',
        strokeWidth: 1.5,
        strokeLinejoin: 'round',
      }) +
      mirrored(line('M0 -52 L-34 -20.5 M0 -52 L-12 -21.5', '#a8752c', 1)),
  }),
  // A fighter's headband.
  (hair) => ({
    back: path('M28 -20 Q46 -26 52 -14 Q42 -16 36 -12 Q48 -6 46 6 Q38 -6 28 -10Z', { fill: '#c42a1e' }),
    front:
      path(combedBack, hair) +
      path('M-26 -28 L-24 -44 L-14 -38 L-7 -50 L2 -40 L12 -49 L16 -37 L27 -41 L26 -28Z', hair) +
      path('M-33.5 -11 V-19 Q0 -32 33.5 -19 V-11 Q0 -23 -33.5 -11Z', { fill: linear('#ee5a45', '#b8231a') }),
  }),
];

/**
 * Order inside a style matters too: the hairpin is drawn before the bun, so only its ends stick
 * out, and the plait belongs to front because it hangs over the clothes.
 */
const women: Hairdresser[] = [
  // Two buns.
  (hair) => ({
    back: mirrored(circle(-29, -33, 13.5, hair) + line('M-37 -22 Q-46 -12 -43 2', '#d63a2b', 2.6)),
    front: path(fringe, hair) + shine + mirrored(line('M-33 -21 Q-28 -32 -17 -36', '#e8483a', 4)),
  }),
  // Pinned up.
  (hair) => ({
    back:
      line('M-26 -36 L36 -48', '#f3c455', 2.6) +
      line('M35 -47 V-34', '#f3c455', 1.2) +
      circle(35, -32, 3, { fill: '#5fd0a2' }) +
      ellipse(0, -43, 18, 13, hair) +
      ellipse(0, 4, 37, 24, hair),
    front: path(parted, hair) + shine + blossom(-20, -34, 1, '#f2604e'),
  }),
  // Long and open.
  (hair) => ({
    back: path('M-34 -14 C-44 14 -38 36 -46 56 H46 C38 36 44 14 34 -14Z', hair),
    front: path(swept, hair) + shine + blossom(26, -24, 1.1) + blossom(33, -12, 0.7, '#ffd0dc'),
  }),
  // A bob.
  (hair) => ({
    back: path('M-34 -16 C-46 8 -44 32 -26 33 H26 C44 32 46 8 34 -16Z', hair),
    front: path(fringe, hair) + shine + line('M17 -21 L29 -15 M19 -26 L30 -21', '#f3c455', 2.2),
  }),
  // A plait over the shoulder.
  (hair) => ({
    front:
      [22, 32, 42, 51].map((y, i) => ellipse(31 - (i % 2) * 2, y, 8 - i * 0.7, 7, hair)).join('') +
      circle(29, 58, 3.6, { fill: '#e8483a' }) +
      path('M24 14 Q36 2 33 -6 Q41 8 36 20Z', hair) +
      path(parted, hair) +
      shine +
      place(path('M-10 0 Q0 -13 10 0 Q0 -3 -10 0Z', { fill: gold }), 0, -35),
  }),
];

const moustache = (hair: { fill: string }) => mirrored(path('M0 15 Q-8 12 -15 21 Q-6 21 0 17.500Z', hair));
/**
 * Brings its own moustache. portrait() gives a separate one only when n % 9 is 1 and a beard only
 * when it is 6, so the two never double.
 */
const beard = (hair: { fill: string }) =>
  path('M-11 28 Q0 32 11 28 Q10 44 0 54 Q-10 44 -11 28Z', hair) + moustache(hair);

/** Portrait number 1, 2, 3, …: odd ones are men, even ones women. The lists' lengths differ, so no two are alike. */
export function portrait(number: number): string {
  // Numbers start at 1. With 0, n would be -1, and pick() would look for a skin at index -1, which
  // does not exist.
  const isMan = number % 2 === 1;
  // A man and the woman after him share n: 1 and 2 give 0, 3 and 4 give 1.
  const n = Math.floor((number - 1) / 2);
  // Each list wraps at its own length, so the features drift apart as n grows. Portrait 7 has n =
  // 3: skin 0, silk (3 + 3) % 7 = 6, the straw hat, the jacket and a wink.
  const pick = <T>(list: readonly T[], shift = 0): T => list[(n + shift) % list.length];
  // True for n = 6, 15, 24 and so on, which makes 13 and 14 the first old pair; it overrides the
  // hair colour and the eyes.
  const isOld = n % 9 === 6;
  // The shift by 3 dresses the two of a pair differently: 1 takes silk 3 and 2 takes silk 0,
  // though both have skin 0.
  const [skin, silk] = [pick(skins), pick(silks, isMan ? 3 : 0)];
  // Repeats are weights: brown comes up only when n % 4 is 2, and grey takes its place for the
  // old.
  const shades = isOld ? GREY : pick([BLACK, BLACK, BROWN, BLACK]);
  const hair = { fill: linear(...shades) };
  const { back = '', front } = pick(isMan ? men : women)(hair, silk);
  const open = isMan ? eyes.open : eyes.lashes;
  // Painted from back to front: hair behind the shoulders, clothes, face, features, and the front
  // hair or hat on top of everything. The mouth list has four entries for both sexes, with repeats
  // setting how often each shows. Conditions can meet: n = 6 makes portrait 13 an old man with
  // beard, laughing eyes and spectacles, since 6 % 9 and 6 % 11 are both 6.
  const person =
    back +
    pick([robe, jacket], isMan ? 0 : 1)(silk, skin) +
    face(skin) +
    mirrored(line('M-19 -7.5 Q-13 -11 -8 -8.5', shades[1], isMan ? 3 : 1.6)) +
    (isOld ? eyes.laughing : pick([open, eyes.laughing, open, eyes.wink, open, eyes.calm])) +
    pick([mouths.smile, mouths.grin, isMan ? mouths.smile : mouths.lips, isMan ? mouths.grin : mouths.lips]) +
    (isMan && isOld ? beard(hair) : '') +
    (isMan && n % 9 === 1 ? moustache(hair) : '') +
    (n % 11 === 6 ? spectacles : '') +
    (isMan ? '' : mirrored(circle(-32, 16, 2.6, { fill: '#5fd0a2', stroke: '#fff', strokeWidth: 0.6 }))) +
    front;
  // Grounds and hairstyles both number five, so n alone would tie each style to one colour;
  // floor(n / 5) moves the pairing on by one after every round. Men are one further, so a pair
  // never shares a ground. The shoulders end at 74 × 1.04 + 65, about 142, past the edge at 132,
  // and leave no gap below.
  return ground(pick(grounds, Math.floor(n / 5) + (isMan ? 1 : 0))) + place(person, 66, 65, 1.04);
}

/**
 * portrait() above may use it because it is looked up only when called; stranger is built while
 * the module loads and has to stay below.
 */
const ground = (shades: Pair) =>
  rect(0, 0, PORTRAIT, PORTRAIT, 0, { fill: radial([0.5, 0.4, 0.7], ...shades) }) +
  circle(66, 62, 52, { fill: '#fff', opacity: 0.16 });

/** Somebody whose picture has not come. */
export const stranger =
  ground(grounds[0]) +
  place(
    group(
      shoulders(['#1d6a52', '#1d6a52']) +
        ellipse(0, -2, 31, 35, {}) +
        ellipse(0, -43, 12, 11, {}) +
        rect(-11, 20, 22, 20, 0, {}),
      { fill: '#1d6a52', opacity: 0.85 },
    ),
    66,
    68,
  );
