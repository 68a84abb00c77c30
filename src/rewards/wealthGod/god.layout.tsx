/*
 * Draws the god of wealth in his shrine, with incense rising from the altar. Each animation has a
 * length in seconds and a draw function, which builds its limbs once and returns a function that
 * places them for a given time. That time is mostly divided by the length, so that the poses
 * depend on a share from 0 to 1. The shrine then stacks the scenery, the mascot and the smoke.
 */
import { Effect, EffectData, frame, type Node, type NodeProps, opacityOf, Sprite } from '../../engine';
import { Mascot } from '../welfare/Mascot';
import { fountain, hump, limb, wave } from '../welfare/puppet';

/** Where his chin and his hands are. */
const NECK = -30;
const HANDS = -146;

/**
 * Limbs added later lie in front, so the hands cover the robe. All three hang on one body node,
 * which lets cheer lift the whole figure.
 */
function figure(node: Node, face: string) {
  const body = node.addChild(<node />);
  limb(body, 'god/robe', { y: -113 });
  const head = limb(body, `god/${face}`, { y: NECK });
  const hands = limb(body, 'god/hands', { y: HANDS });
  return { body, head, hands };
}

const god = new EffectData({
  /** He sways his head, and weighs the ingot as if to ask who wants it. */
  idle: {
    seconds: 4,
    draw(node) {
      const { head, hands } = figure(node, 'smiling');
      return (time) => {
        // The divisor repeats the seconds above; a change to one needs the other, or the loop
        // would jump.
        const share = time / 4;
        head.angle = 3.5 * wave(share);
        head.y = NECK + 2 * wave(share, 2);
        // Two lifts follow each other directly, from second 2.2 to 2.72 and from there to 3.24.
        hands.y = HANDS + 16 * (hump(share, 0.55, 0.68) + hump(share, 0.68, 0.81));
      };
    },
  },
  doze: {
    seconds: 3.6,
    draw(node) {
      const { head } = figure(node, 'dozing');
      const snores = [0, 1, 2].map(() => limb(node, 'god/snore'));
      return (time) => {
        const share = time / 3.6;
        head.angle = -9 - 2.5 * wave(share);
        head.y = NECK - 9 - 4 * wave(share);
        snores.forEach((snore, i) => {
          // The snores run a third of the loop apart: at share 0.5 they have risen 0.5, 0.83 and
          // 0.17.
          const risen = (share + i / 3) % 1;
          snore.setPosition(-84 - 44 * risen, 90 * risen - 20);
          snore.scale = 0.5 + 0.7 * risen;
          opacityOf(snore).value = 255 * hump(risen, 0, 1);
        });
      };
    },
  },
  /** He shakes with laughter and throws ingots about. */
  cheer: {
    seconds: 2,
    draw(node) {
      // From behind his hat, so that his face stays free.
      const throwIngots = fountain(node, 'god/ingot', { y: 70, reach: 300 });
      const { body, head, hands } = figure(node, 'laughing');
      return (time) => {
        const share = time / 2;
        const shake = Math.abs(wave(share, 4)) * hump(share, 0, 1);
        body.y = 12 * shake;
        head.angle = 7 * wave(share, 3) * hump(share, 0, 1);
        hands.y = HANDS + 30 * shake;
        throwIngots(share);
      };
    },
  },
});

const incense = new EffectData({
  animation: {
    seconds: 3,
    draw(node) {
      const puffs = Array.from({ length: 9 }, () => limb(node, 'god/smoke'));
      return (time) =>
        puffs.forEach((puff, i) => {
          // Nine puffs share the path at equal distances, and the remainder sends each back to the
          // bottom when it reaches the top.
          const risen = (time / 3 + i / 9) % 1;
          // The remainder of i by 3 sorts the puffs into a left, a middle and a right column. The
          // outer two drift from 13 to 63 away from the middle.
          puff.setPosition(((i % 3) - 1) * (13 + 50 * risen) + 8 * wave(risen, 1.5), 90 * risen);
          puff.scale = 0.4 + risen;
          // A puff has faded out by the time it starts again below.
          opacityOf(puff).value = 130 * (1 - risen);
        });
    },
  },
});

/** The god behind his altar, 460 × 570. */
export function shrine(dozesWhile: Node, place: NodeProps): Node {
  // The altar comes after the god so that it stands in front of him, and the smoke comes last.
  return (
    <node name="Shrine" {...place}>
      <Sprite frame={frame('god/shrine')} y={36} />
      <Mascot name="God" data={god} dozesWhile={dozesWhile} />
      <Sprite frame={frame('god/altar')} y={-186} />
      <Effect data={incense} standard="animation" y={-156} />
    </node>
  );
}
