/** Everything that is pressed: buttons, tabs, switches. */
import { edged, gold, wood } from './metal';
import { bar, type Drawings, drawing, stretchy } from './sheet';
import { circle, group, linear, linearAlong, path, rect, shadow } from './svg';

/**
 * Draws every pressable thing as SVG strings and registers the results under names such as
 * 'button/main'. `button` and `round` build the bodies from a set of lacquer colours, while
 * `toggle`, `checkbox` and `tab` each draw an on and an off picture. `round` takes its mark as
 * finished SVG, so `cross`, `plus` and `arrow` are drawn first, for the same size, and laid over
 * it. The table at the end is filled once at load; `buttonOf` and `roundButtonWith` draw afresh
 * for a width, size or mark of the caller's choosing.
 */
interface Lacquer {
  top: string;
  middle: string;
  bottom: string;
  /**
   * `button` reads this and `rim`; `round` takes only the three colours above and edges itself in
   * gold.
   */
  lip: string;
  rim: string;
}

const orange: Lacquer = {
  top: '#ffdb6e',
  middle: '#fba62b',
  bottom: '#ee7a12',
  lip: '#a9470a',
  rim: '#fff0b5',
};
const green: Lacquer = {
  top: '#7fe0b8',
  middle: '#35ab83',
  bottom: '#1b7d5e',
  lip: '#0a4635',
  rim: '#c9f5df',
};
const grey: Lacquer = {
  top: '#d6cfc4',
  middle: '#aea597',
  bottom: '#8b8377',
  lip: '#57514a',
  rim: '#efeae2',
};
const red: Lacquer = { top: '#ff9a7a', middle: '#e2493a', bottom: '#b92a22', lip: '#6d1210', rim: '#ffd3c2' };

/** A plump button that stands on a darker lip; light lies on its upper half. */
function button(width: number, height: number, r: number, paint: Lacquer): string {
  // For a height of 92 the face is 74 tall and ends at y = 78, while the lip ends at 86, so 8
  // units of lip stay visible below. The shadow's own shape ends at 88, which leaves 4 units for
  // its blur. Later shapes cover earlier ones, so shadow, lip, face, rim and shine must keep this
  // order.
  const face = height - 18;
  return (
    rect(6, 12, width - 12, height - 16, r, {
      fill: '#1a0d06',
      opacity: 0.42,
      filter: shadow(1, 2.5, '#1a0d06', 0.5),
    }) +
    rect(5, 5, width - 10, height - 11, r, { fill: paint.lip }) +
    rect(5, 4, width - 10, face, r, {
      fill: linear([paint.top, 0], [paint.middle, 0.5], [paint.bottom, 1]),
    }) +
    rect(6.5, 5.5, width - 13, face - 3, r - 1.5, {
      fill: 'none',
      stroke: linear([paint.rim, 0], [paint.rim, 0.4, 0.45], [paint.rim, 1, 0.25]),
      strokeWidth: 2.4,
    }) +
    rect(13, 8.5, width - 26, face * 0.4, r * 0.62, {
      fill: linear(['#ffffff', 0, 0.42], ['#ffffff', 1, 0.04]),
    })
  );
}

function round(size: number, paint: Lacquer, mark: string): string {
  const c = size / 2;
  // Five units are kept free around the disc, and its middle is raised by one, so there is more
  // room below for the shadow. At size 72 the gold disc has radius 31 and runs from y = 4 to 66.
  const r = c - 5;
  // The shine is a crescent: both arcs bulge upwards between the same two ends, the first by about
  // 0.45 r and the returning one by about 0.19 r. The mark stays outside the group, so it casts no
  // shadow.
  return (
    group(
      circle(c, c - 1, r, { fill: gold }) +
        circle(c, c - 1, r - 3, { fill: linear([paint.top, 0], [paint.middle, 0.45], [paint.bottom, 1]) }) +
        path(
          `M${c - r * 0.72} ${c - r * 0.25} A${r * 0.8} ${r * 0.8} 0 0 1 ${c + r * 0.72} ${c - r * 0.25} A${r} ${r * 0.62} 0 0 0 ${c - r * 0.72} ${c - r * 0.25}Z`,
          {
            fill: '#ffffff',
            opacity: 0.28,
          },
        ),
      { filter: shadow(2.5, 2, '#1a0d06', 0.55) },
    ) + mark
  );
}

const lacquerWood: Lacquer = {
  top: '#9a5a36',
  middle: '#6b3721',
  bottom: '#3a1b10',
  lip: '#1d0c06',
  rim: '#f0c766',
};

/**
 * `c` must be half the size given to `round`; the 1 taken off each y matches the raised middle of
 * the disc. The other marks follow the same rule.
 */
function cross(c: number, s: number): string {
  return path(`M${c - s} ${c - 1 - s} L${c + s} ${c - 1 + s} M${c + s} ${c - 1 - s} L${c - s} ${c - 1 + s}`, {
    stroke: '#fff4dc',
    strokeWidth: s * 0.55,
    strokeLinecap: 'round',
  });
}

function plus(c: number, s: number): string {
  return path(`M${c - s} ${c - 1} H${c + s} M${c} ${c - 1 - s} V${c - 1 + s}`, {
    stroke: '#ffffff',
    strokeWidth: s * 0.6,
    strokeLinecap: 'round',
  });
}

/**
 * The tip lies 0.6 s to the left and the ends 0.45 s to the right, so the chevron points left.
 */
function arrow(c: number, s: number): string {
  return path(`M${c + s * 0.45} ${c - 1 - s} L${c - s * 0.6} ${c - 1} L${c + s * 0.45} ${c - 1 + s}`, {
    fill: 'none',
    stroke: '#fff4dc',
    strokeWidth: s * 0.55,
    strokeLinecap: 'round',
    strokeLinejoin: 'round',
  });
}

/** A sliding switch; the knob is a little ivory tile of its own colour. */
function toggle(on: boolean): string {
  // The knob's middle is x + 24, so 80 when on and 28 when off. With radius 23 it keeps 3 units
  // from the end of the track on either side.
  const x = on ? 56 : 4;
  return (
    edged(
      2,
      4,
      104,
      48,
      24,
      on ? linear('#14644c', '#2fa07a') : linear('#7a6a58', '#a3937e'),
      on ? '#0a4635' : '#5c5044',
      2,
    ) +
    group(
      circle(x + 24, 28, 23, { fill: linear('#ffffff', '#e9dcbd') }) +
        circle(x + 24, 28, 22, { fill: 'none', stroke: on ? '#e9b84f' : '#c9bda6', strokeWidth: 2.4 }) +
        circle(x + 24, 28, 8, { fill: on ? linear('#4cc79b', '#128061') : linear('#c9bda6', '#a79a83') }),
      { filter: shadow(2, 1.6, '#1a0d06', 0.45) },
    )
  );
}

function checkbox(on: boolean): string {
  return (
    edged(3, 3, 42, 42, 10, linear('#f1dfba', '#fffaf0'), '#a8752f', 2.6) +
    (on
      ? path('M11 24 L20.5 34 L40 8', {
          fill: 'none',
          stroke: linear('#3cbd92', '#0f6a50'),
          strokeWidth: 8,
          strokeLinecap: 'round',
          strokeLinejoin: 'round',
        })
      : '')
  );
}

function tab(on: boolean): string {
  // Both states fill the same 114 by 60 box at (3, 3), so a tab does not jump when it is chosen.
  return on
    ? rect(4, 7, 112, 58, 14, { fill: '#1a0d06', opacity: 0.35, filter: shadow(1, 2, '#1a0d06', 0.4) }) +
        rect(3, 3, 114, 60, 15, { fill: gold }) +
        rect(5.5, 5.5, 109, 55, 12.5, { fill: linear('#ffdb7a', '#fba62b', '#ee8318') }) +
        rect(9, 8, 102, 22, 9, { fill: linear(['#ffffff', 0, 0.5], ['#ffffff', 1, 0.05]) })
    : edged(3, 3, 114, 60, 15, wood, '#b98a45', 2) +
        rect(8, 6, 104, 18, 9, { fill: linear(['#ffffff', 0, 0.14], ['#ffffff', 1, 0]) });
}

/** For pictures that bring their own mark or word. */
export const buttonOf = (look: 'main' | 'second' | 'grey', width: number): string =>
  button(width, 92, 32, { main: orange, second: green, grey }[look]);

/**
 * The mark is not moved or scaled: draw it around (size / 2, size / 2 - 1).
 */
export const roundButtonWith = (size: number, mark: string): string => round(size, lacquerWood, mark);

export const buttons: Drawings = {
  'button/main': stretchy(140, 92, 42, button(140, 92, 32, orange)),
  'button/second': stretchy(140, 92, 42, button(140, 92, 32, green)),
  'button/grey': stretchy(140, 92, 42, button(140, 92, 32, grey)),
  'button/red': stretchy(140, 92, 42, button(140, 92, 32, red)),
  'button/close': drawing(72, 72, round(72, lacquerWood, cross(36, 11.5))),
  'button/back': drawing(72, 72, round(72, lacquerWood, arrow(36, 13))),
  'button/round': drawing(84, 84, round(84, lacquerWood, '')),
  'button/plus': drawing(44, 44, round(44, green, plus(22, 8.5))),
  'button/arrow': drawing(64, 64, round(64, orange, arrow(32, 12))),
  'button/tab-on': bar(120, 68, 28, tab(true)),
  'button/tab-off': bar(120, 68, 28, tab(false)),
  'button/toggle-on': drawing(108, 56, toggle(true)),
  'button/toggle-off': drawing(108, 56, toggle(false)),
  'button/check-on': drawing(48, 48, checkbox(true)),
  'button/check-off': drawing(48, 48, checkbox(false)),
  'button/menu': drawing(
    72,
    72,
    round(
      72,
      lacquerWood,
      path('M23 25 H49 M23 35 H49 M23 45 H49', { stroke: '#fff4dc', strokeWidth: 5, strokeLinecap: 'round' }),
    ),
  ),
  'button/shade': stretchy(
    64,
    64,
    24,
    rect(0, 0, 64, 64, 16, { fill: linearAlong([0, 0, 0, 1], ['#000000', 0, 0.35], ['#000000', 1, 0.35]) }),
  ),
};
