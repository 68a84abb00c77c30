import { EffectData, type Node } from '../../../engine';
import { type Move, together } from './motion';
import { dust, leave, letters, rays, shake, splash, stroke } from './pieces';
import { cards } from './words';

/** The multiple beside the writing is gone after so long, too. */
const SECONDS = 0.95;
const HIT = 0.14;

const card = (draw: (node: Node) => Move[]): EffectData =>
  new EffectData({
    animation: { seconds: SECONDS, draw: (node) => together([...draw(node), leave(node, SECONDS)]) },
  });

/** A crit card has acted. Its multiple stands to the right of the writing. */
export const critCard = card((node) => [
  rays(node, 460, HIT),
  splash(node, '#ff7a2a', 420, HIT),
  stroke(node, '#a8480a', 700, 205),
  letters(node.addChild(<node x={-110} />), cards.crit, 140, HIT),
  dust(node, { count: 30, width: 420, reach: 320, at: HIT }),
  shake(node, HIT, 9),
]);

/** A shield card has made a payment smaller. */
export const shieldCard = card((node) => [
  stroke(node, '#17466f', 560, 190),
  letters(node, cards.shield, 140, HIT),
  dust(node, { count: 14, width: 260, reach: 220, at: HIT }),
]);
