/*
 * Draws the pig from separate limbs and moves it in two effects, a quiet idle and a cheer. Each
 * effect's draw builds the figure once and returns a function that sets the whole pose from the
 * time alone. The limbs share one body node, so squashing, hopping and tilting move them together,
 * while the beans hang on the outer node and keep their shape.
 */
import { EffectData, frame, type Node, type NodeProps, Sprite } from '../../engine';
import { Mascot } from '../welfare/Mascot';
import { fountain, hump, limb, wave } from '../welfare/puppet';

/** Above its feet, which are what it is squashed towards. */
const MIDDLE = 140;
/**
 * 140 + 102 = 242 above the feet, where the falling bean ends and the fountain begins.
 */
const SLOT = MIDDLE + 102;

/**
 * Both pairs of eyes are made at the same spot, and pose shows one of them. The ears mirror each
 * other: the second is flipped by its x scale and turns by the opposite angle.
 */
function figure(node: Node) {
  const body = node.addChild(<node />);
  const ears = [1, -1].map((side) =>
    limb(body, 'pig/ear', { x: side * 84, y: MIDDLE + 92, scale: { x: side, y: 1 } }),
  );
  limb(body, 'pig/body', { y: MIDDLE });
  const open = limb(body, 'pig/eyes', { y: MIDDLE + 30 });
  const happy = limb(body, 'pig/eyes-happy', { y: MIDDLE + 30 });
  return {
    body,
    pose(squash: number, flap: number, isHappy: boolean) {
      // What the body gains in width it loses in height: a squash of 0.05 gives 1.05 by 0.95.
      body.setScale(1 + squash, 1 - squash, 1);
      ears[0].angle = -flap;
      ears[1].angle = flap;
      open.active = !isHappy;
      happy.active = isHappy;
    },
  };
}

const pig = new EffectData({
  /** A bean falls into its slot, and it wriggles with pleasure. */
  idle: {
    seconds: 3,
    draw(node) {
      const { pose } = figure(node);
      const bean = limb(node, 'bean');
      return (time) => {
        const share = time / 3;
        // The fall takes the first 0.3 of the 3 seconds, so the bean lands after 0.9 seconds and
        // is hidden from then on.
        const fall = share / 0.3;
        const wriggle = hump(share, 0.29, 0.62);
        bean.active = fall < 1;
        // The cube makes it speed up: halfway through the fall it has dropped only an eighth of
        // the 130, about 16.
        bean.y = SLOT + 130 * (1 - fall ** 3);
        bean.angle = 180 * fall;
        // Grows to full size in the first fifth of the fall and shrinks over the last fourteenth.
        // The outer limit of 0 matters after landing, when 1 - fall turns negative.
        bean.scale = Math.max(0, Math.min(1, fall * 5, (1 - fall) * 14));
        pose(
          0.008 * wave(share, 2) + 0.05 * wriggle * wave(share, 7),
          16 * wriggle * wave(share, 9),
          wriggle > 0,
        );
      };
    },
  },
  /** It hops about and lets its savings fly. */
  cheer: {
    seconds: 1.8,
    draw(node) {
      const { body, pose } = figure(node);
      const spill = fountain(node, 'bean', { y: SLOT, reach: 210 });
      return (time) => {
        const share = time / 1.8;
        const height = Math.abs(wave(share, 1.5));
        body.y = 46 * height;
        body.angle = 7 * wave(share, 1.5);
        // On the ground the factor is 0.45, which makes the pig broad; at the top it is -0.55,
        // which stretches it.
        pose(0.1 * (0.45 - height) * hump(share, 0, 1), 24 * height, true);
        spill(share);
      };
    },
  },
});

/** The pig on its cushion; its origin lies between its feet. */
export const pigOnCushion = (place: NodeProps): Node => (
  <node {...place}>
    <Sprite frame={frame('welfare/halo')} y={MIDDLE} width={500} height={500} />
    <Sprite frame={frame('pig/cushion')} y={-4} />
    <Mascot name="Pig" data={pig} />
  </node>
);
