/** The doors to the rooms, the signs of the play modes, and the cards for playing with friends. */
import * as emblems from './emblems';
import { gold, type Shades } from './metal';
import { type Drawing, type Drawings, drawing } from './sheet';
import {
  around,
  blur,
  circle,
  clip,
  ellipse,
  group,
  linear,
  path,
  place,
  radial,
  rect,
  shadow,
  word,
} from './svg';
import { sparkle } from './treasure';

/**
 * door() and way() add the lifted emblem after the card, outside its clip, so neither emblem nor
 * shadow is cut at the frame.
 */
const lifted = (svg: string) => group(svg, { filter: shadow(3, 3, '#1a0d06', 0.45) });

/** A framed card with light from behind its emblem. */
function card(
  width: number,
  height: number,
  { light, middle, dark }: Shades,
  cx: number,
  cy: number,
  inner: string,
): string {
  // Leaves 10 at the sides and 8 above but 14 below, where the card's own shadow needs room. What
  // is painted in the clipped group may overrun and is cut here.
  const inside = clip(rect(10, 8, width - 20, height - 22, 20, {}));
  // They are 320 long from the centre of light; on a door the farthest corner is about 242 away,
  // so the blades reach the frame on all sides.
  const blades = around(
    12,
    path('M0 0 L-15 -320 H15Z', { fill: linear(['#fff3c4', 0, 0], ['#fff3c4', 1, 0.22]) }),
  );
  // Each filled rectangle leaves a rim of the one beneath: insets of 5, 7.5 and 9.5 give 2.5 of
  // gold, 2 of dark and again a thread of gold. The radii shrink by the same amounts, 25, 22.5 and
  // 20.5, which keeps the corners parallel. The thin bright line comes last, since the inside
  // would cover it.
  return (
    rect(7, 12, width - 14, height - 18, 24, { fill: '#000000', opacity: 0.5, filter: blur(4) }) +
    rect(5, 3, width - 10, height - 12, 25, { fill: gold }) +
    rect(7.5, 5.5, width - 15, height - 17, 22.5, { fill: '#3b1c10' }) +
    rect(9.5, 7.5, width - 19, height - 21, 20.5, { fill: gold }) +
    group(
      rect(10, 8, width - 20, height - 22, 0, { fill: linear(middle, dark) }) +
        circle(cx, cy, 190, {
          fill: radial([0.5, 0.5, 0.5], [light, 0, 1], [light, 0.5, 0.4], [light, 1, 0]),
        }) +
        place(blades, cx, cy) +
        inner,
      { clipPath: inside },
    ) +
    rect(11.5, 9.5, width - 23, height - 25, 18.5, {
      fill: 'none',
      stroke: '#fff0c0',
      strokeWidth: 1.3,
      opacity: 0.5,
    })
  );
}

/** 290 × 236: the emblem to the right; name and stakes are written to its left, the limits on the dark foot. */
function door(theme: Shades, emblem: string, extra = ''): string {
  // extra is painted inside the card, before the dark foot and behind the emblem. The foot ends at
  // 228, beyond the inside's end at 222, and leaves its rounded corners to the clip.
  return (
    card(
      290,
      236,
      theme,
      212,
      88,
      ellipse(212, 146, 56, 10, { fill: '#000000', opacity: 0.35, filter: blur(5) }) +
        extra +
        rect(10, 168, 270, 60, 0, { fill: '#170a06', opacity: 0.72 }) +
        rect(10, 167, 270, 1.6, 0, { fill: gold, opacity: 0.75 }),
    ) + lifted(place(emblem, 208, 88, 1.06))
  );
}

const stars = (...at: [x: number, y: number, r: number][]) =>
  at.map(([x, y, r]) => sparkle(x, y, r, '#fffbe0')).join('');

/**
 * The stars increase with the number: none in rooms 1 to 3, then one, two and three, and five in
 * room 7. In each theme light is the glow behind the emblem, while middle and dark form the
 * ground.
 */
const doors: Drawings = {
  'room/1': drawing(290, 236, door({ light: '#c9f29a', middle: '#5fae5a', dark: '#1f5a33' }, emblems.bamboo)),
  'room/2': drawing(290, 236, door({ light: '#a9ecf2', middle: '#2f93ab', dark: '#0f4356' }, emblems.teapot)),
  'room/3': drawing(290, 236, door({ light: '#b9c9ff', middle: '#4a66c4', dark: '#1d2a6b' }, emblems.fan)),
  'room/4': drawing(
    290,
    236,
    door({ light: '#e3b8ff', middle: '#8446b8', dark: '#3a1662' }, emblems.scroll('雀'), stars([160, 46, 7])),
  ),
  'room/5': drawing(
    290,
    236,
    door(
      { light: '#ffb98a', middle: '#c8432c', dark: '#5a1013' },
      emblems.cauldron,
      stars([154, 40, 8], [270, 60, 6]),
    ),
  ),
  'room/6': drawing(
    290,
    236,
    door(
      { light: '#ffe99a', middle: '#d9901a', dark: '#6d3206' },
      emblems.seal,
      stars([150, 50, 9], [268, 36, 8], [270, 130, 6]),
    ),
  ),
  'room/7': drawing(
    290,
    236,
    door(
      { light: '#ffd98a', middle: '#3a2f57', dark: '#120c22' },
      emblems.pavilion,
      stars([150, 38, 10], [184, 22, 6], [262, 30, 9], [274, 74, 5], [140, 92, 5]),
    ),
  ),
};

/** How many are in a room: a head and shoulders, and one more behind. */
const people =
  circle(19, 8, 4.6, { fill: '#c9a96a' }) +
  path('M11 23 C11 15.5 14 13.5 19 13.5 C24 13.5 27 15.5 27 23Z', { fill: '#c9a96a' }) +
  circle(10.5, 8, 5.6, { fill: '#ffe7b0', stroke: '#1f0f08', strokeWidth: 1.4 }) +
  path('M1 24 C1 16 4.5 14.5 10.5 14.5 C16.5 14.5 20 16 20 24Z', {
    fill: '#ffe7b0',
    stroke: '#1f0f08',
    strokeWidth: 1.4,
  });

/** The name of a mode in golden letters, 260 × 70. */
const sign = (name: string): Drawing => ({
  ...drawing(
    260,
    70,
    word(name, 130, 35, 50, 'title', {
      fill: linear('#fffdf0', '#ffe394', '#f4a92f'),
      stroke: '#3b1305',
      strokeWidth: 8,
      strokeLinejoin: 'round',
      paintOrder: 'stroke',
      filter: shadow(2, 2, '#140804', 0.6),
    }),
  ),
  trim: true,
});

/** 176 × 190: a way to play beside the three modes. */
function way(theme: Shades, emblem: string, name: string): string {
  // Follows door(), but with the emblem centred and a name painted in. Its strip begins at opacity
  // 0 and reaches 0.8 after about a third, so it needs no dividing line; at 130 + 50 = 180 it too
  // overruns the inside, which ends at 176.
  return (
    card(
      176,
      190,
      theme,
      88,
      72,
      ellipse(88, 122, 44, 8, { fill: '#000000', opacity: 0.35, filter: blur(4) }) +
        rect(10, 130, 156, 50, 0, {
          fill: linear(['#1a0a06', 0, 0], ['#1a0a06', 0.35, 0.8], ['#1a0a06', 1, 0.9]),
        }) +
        word(name, 88, 153, 29, 'title', {
          fill: linear('#fffbe8', '#ffdf8c', '#f0a93a'),
          stroke: '#3b1305',
          strokeWidth: 5,
          strokeLinejoin: 'round',
          paintOrder: 'stroke',
        }),
    ) + lifted(place(emblem, 88, 74, 0.88))
  );
}

const blue: Shades = { light: '#a6dcff', middle: '#2b78b8', dark: '#0d2f57' };
const violet: Shades = { light: '#dcb8ff', middle: '#7c46b0', dark: '#331259' };
const amber: Shades = { light: '#ffe08a', middle: '#d58a18', dark: '#64300a' };
const jade: Shades = { light: '#8fe8c4', middle: '#1c8262', dark: '#06382c' };

/** A petal that flies off under the player's finger, 36 × 36. */
const petal = (light: string, dark: string) =>
  drawing(
    36,
    36,
    path('M18 3 C29 8 31 22 21 32 C20 29 19 28 18 28 C17 28 16 29 15 32 C5 22 7 8 18 3Z', {
      fill: radial([0.5, 0.85, 0.9], dark, light),
      stroke: '#ffffff',
      strokeWidth: 1,
      strokeOpacity: 0.6,
    }),
  );

/** For the panel with the rooms. */
export const rooms: Drawings = {
  ...doors,
  'room/people': drawing(28, 25, people),
  'mode/1': sign('红中血流'),
  'mode/3': sign('六红中'),
  'mode/4': sign('无红中'),
};

/** For the hall. */
export const ways: Drawings = {
  'way/create': drawing(176, 190, way(blue, emblems.laidTable, '创建房间')),
  'way/join': drawing(176, 190, way(violet, emblems.gate, '加入房间')),
  'way/rank': drawing(176, 190, way(amber, emblems.cup, '排位赛')),
  /** Behind the quick start. */
  'way/halo': drawing(
    480,
    200,
    rect(34, 34, 412, 124, 56, { fill: '#ffb52e', filter: blur(16) }) +
      rect(40, 42, 400, 112, 50, { fill: '#ffe9a0', filter: blur(8) }),
  ),
  'way/more': drawing(176, 190, way(jade, emblems.dice, '好友房')),
};

/** They fall through the hall, and fly off under the player's finger. */
export const petals: Drawings = {
  'petal/1': petal('#fff0f4', '#f58fb0'),
  'petal/2': petal('#fffdf0', '#f4c65a'),
  'petal/3': petal('#ffe3dc', '#e8553f'),
  'petal/4': petal('#f0fff8', '#5fc79e'),
};
