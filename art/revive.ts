/** Pictures of the offers to players who have lost all beans. */
import { emoji } from './emoji';
import { rewards } from './rewards';
import { type Drawings, drawing } from './sheet';
import { blur, circle, group, linear, place, radial, shadow, word } from './svg';
import { bean, heap, sparkle } from './treasure';

/**
 * Not applied to the pictures taken from rewards.ts, which already carry their shadow; a second
 * would double it.
 */
const lifted = (svg: string) => group(svg, { filter: shadow(4, 4, '#1a0d06', 0.4) });

/** The bird that rises from its ashes. */
const phoenix =
  circle(150, 150, 140, {
    fill: radial([0.5, 0.5, 0.5], ['#fff3b0', 0, 0.95], ['#ffb13d', 0.55, 0.55], ['#ff7a1f', 1, 0]),
  }) +
  lifted(emoji('phoenix-bird', 150, 148, 220)) +
  sparkle(52, 74, 17, '#fff8d8') +
  sparkle(250, 104, 22, '#fff8d8') +
  sparkle(230, 238, 13, '#fff8d8');

/** Words that are hung over an offer. */
const heading = (text: string) =>
  word(text, 210, 42, 60, 'title', {
    fill: linear('#fffdee', '#ffe08a', '#f5a32b'),
    stroke: '#8f1a17',
    strokeWidth: 9,
    strokeLinejoin: 'round',
    paintOrder: 'stroke',
  });

/** A warm pool of light to stand things on. */
const light = circle(150, 150, 96, { fill: '#ffb13d', opacity: 0.85, filter: blur(26) });

/**
 * The factors fit a reward to its new size: the chest of 200 × 180 times 1.5 fills 300 × 270, and
 * 280 × 1.07 is just under 300. A changed size in rewards.ts therefore calls for a new factor
 * here. The lookups run while the module loads, so a renamed reward makes them read svg from
 * undefined and throw.
 */
export const revive: Drawings = {
  'revive/phoenix': drawing(300, 300, phoenix),
  'revive/light': drawing(300, 300, light),
  'revive/beans-1': drawing(180, 150, lifted(heap(bean(), 1))),
  'revive/beans-2': drawing(180, 150, lifted(heap(bean(), 3))),
  'revive/beans-3': drawing(180, 150, place(rewards['reward/chest-open'].svg, 10, -4, 0.82)),
  'revive/chest': drawing(300, 270, place(rewards['reward/chest-open'].svg, 0, 0, 1.5)),
  'revive/wealth-god': drawing(300, 300, place(rewards['reward/wealth-god'].svg, 0, 0, 1.07)),
  'revive/buoy': drawing(220, 220, lifted(emoji('ring-buoy', 110, 108, 200))),
  'revive/firecracker': drawing(56, 56, lifted(emoji('firecracker', 28, 27, 50))),
  'revive/title-first': drawing(420, 84, heading('终身特惠')),
  'revive/title': drawing(420, 84, heading('复活礼包')),
};
