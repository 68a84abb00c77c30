/** The wheel of fortune, without its prizes. */
import { gold, jade, wood } from './metal';
import { type Drawings, drawing } from './sheet';
import {
  around,
  circle,
  lifted,
  linear,
  linearAlong,
  mirrored,
  path,
  place,
  radial,
  rect,
  word,
} from './svg';

/**
 * The corners of field, 96.4 and 232.8, are this radius times the sine and cosine of 22.5 degrees.
 * They are written as numbers, so a new radius needs new corners too.
 */
const RADIUS = 252;
const lacquer = linear('#e2493a', '#8f1a17');

/** The field below the pointer: an eighth of the wheel. */
const field = (look: Record<string, string | number>) =>
  path(`M0 0 L-96.4 -232.8 A${RADIUS} ${RADIUS} 0 0 1 96.4 -232.8Z`, look);

/**
 * Four pale fields a quarter turn apart and four golden ones shifted by 45 degrees fill the circle
 * in turn. Lines and studs start at 22.5, the border of two fields. The shade begins at 0.86 of
 * the radius, about 217, and lies below the studs.
 */
const face =
  around(4, field({ fill: linear('#fffaea', '#f7dca0') })) +
  around(4, field({ fill: linear('#ffd98a', '#f59a23') }), 45) +
  around(8, path(`M0 0 V-${RADIUS}`, { stroke: '#b8690f', strokeWidth: 3 }), 22.5) +
  circle(0, 0, RADIUS, { fill: radial([0.5, 0.5, 0.5], ['#7a2c06', 0.86, 0], ['#7a2c06', 1, 0.35]) }) +
  around(8, circle(0, -240, 7, { fill: gold, stroke: '#6d3a08', strokeWidth: 1.5 }), 22.5);

/**
 * The lacquer reaches from 250 to 290 and so overlaps the face by 2, with a gold ring over the
 * seam. The sixteen studs start at 11.25, which gives each field two and puts none on a border.
 */
const rim =
  circle(0, 0, 270, { fill: 'none', stroke: lacquer, strokeWidth: 40 }) +
  circle(0, 0, 290, { fill: 'none', stroke: gold, strokeWidth: 7 }) +
  circle(0, 0, 252, { fill: 'none', stroke: gold, strokeWidth: 6 }) +
  around(16, circle(0, -271, 9, { fill: '#c98a2c', stroke: '#5c0c0c', strokeWidth: 2 }), 11.25);

/**
 * The beads reach out to 69, and the gold disc of 56 covers their inner parts.
 */
const hub =
  around(12, circle(0, -54, 15, { fill: gold })) +
  circle(0, 0, 56, { fill: gold }) +
  circle(0, 0, 49, { fill: lacquer, stroke: '#6d1210', strokeWidth: 2 }) +
  word('运', 0, 0, 72, 'brush', { fill: linear('#fffbe8', '#ffd36a') });

/** It hangs from the middle of its picture. */
const pointer =
  path('M0 66 L-25 13 A28 28 0 1 1 25 13Z', {
    fill: jade,
    stroke: gold,
    strokeWidth: 6,
    strokeLinejoin: 'round',
  }) + circle(0, 0, 11, { fill: gold });

/**
 * Measured from the middle of its top edge, hence the 0 in its sheet.
 */
const stand =
  path('M-70 0 H70 L130 84 H-130Z', { fill: wood, stroke: gold, strokeWidth: 3 }) +
  rect(-190, 76, 380, 34, 14, { fill: lacquer, stroke: gold, strokeWidth: 4 }) +
  mirrored(
    path('M186 78 C214 70 206 36 182 44 C178 18 138 22 140 50 C116 44 108 72 124 78Z', {
      fill: gold,
      stroke: '#8a4f0c',
      strokeWidth: 2,
    }),
  );

/** All of it at rest, about 600 wide around its middle. */
export const wholeWheel = (prizes: string) => face + prizes + rim + hub + place(pointer, 0, -286);

/**
 * Parts drawn around their middle are moved by half their sheet. The field in wheel/won has its
 * tip on the lower edge instead, at 100, 256, and its arc ends 4 units from the top.
 */
export const turntable: Drawings = {
  'wheel/face': drawing(508, 508, place(face, 254, 254)),
  'wheel/rim': drawing(612, 612, lifted(place(rim, 306, 306))),
  'wheel/hub': drawing(160, 160, lifted(place(hub, 80, 80))),
  'wheel/pointer': drawing(84, 160, lifted(place(pointer, 42, 80))),
  'wheel/stand': drawing(440, 124, lifted(place(stand, 220, 0))),
  'wheel/lamp': drawing(
    56,
    56,
    circle(28, 28, 28, {
      fill: radial([0.5, 0.5, 0.5], ['#ffffff', 0.26], ['#ffe27a', 0.36, 0.9], ['#ffb52e', 1, 0]),
    }),
  ),
  'wheel/won': drawing(
    200,
    256,
    place(
      field({
        fill: linearAlong([0, 0, 0, 1], ['#ffffff', 0, 0.75], ['#fff3b0', 1, 0.1]),
        stroke: '#ffffff',
        strokeWidth: 5,
      }),
      100,
      256,
    ),
  ),
};
