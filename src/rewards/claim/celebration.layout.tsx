import { EffectData, frame, type Node, opacityOf, Sprite } from '../../engine';

/** Draws a picture below the node that can fade and grow. */
function light(parent: Node, name: string, size: number, color = '#ffffff') {
  const node = parent.addChild(<Sprite frame={frame(name)} width={size} height={size} color={color} />);
  return { node, opacity: opacityOf(node) };
}

/** Sparks that fly from the middle, evenly but not alike. */
function sparks(parent: Node, count: number) {
  return Array.from({ length: count }, (_, i) => ({
    ...light(parent, 'mark/sparkle', 34 + ((i * 7) % 5) * 9),
    angle: ((i + 0.35 * (i % 3)) / count) * Math.PI * 2,
    reach: 300 + ((i * 5) % 7) * 48,
  }));
}

const slowing = (share: number): number => 1 - (1 - share) ** 3;

/** The moment in which a reward appears: a flash, a ring that grows, sparks to all sides. */
export const burst = new EffectData({
  animation: {
    seconds: 0.5,
    draw(node) {
      const flash = light(node, 'glow/disc', 700);
      const ring = light(node, 'glow/ring', 700);
      const flying = sparks(node, 16);
      return (time) => {
        const share = time / 0.5;
        const far = slowing(share);
        flash.node.scale = 0.4 + far;
        flash.opacity.value = 255 * (1 - share);
        ring.node.scale = 0.2 + 1.5 * far;
        ring.opacity.value = 230 * (1 - share);
        for (const { node, opacity, angle, reach } of flying) {
          node.setPosition(Math.cos(angle) * reach * far, Math.sin(angle) * reach * far * 0.6);
          opacity.value = 255 * (1 - share ** 2);
        }
      };
    },
  },
});

/** The light behind the goods for as long as they are shown. A lap turns it by one of its twelve rays. */
export const shine = new EffectData({
  animation: {
    seconds: 4,
    draw(node) {
      const rays = light(node, 'glow/rays', 980, '#ffb84d');
      const haze = light(node, 'glow/disc', 980, '#ff9a3c');
      const core = light(node, 'glow/disc', 560);
      const glints = sparks(node, 9);
      return (time) => {
        const turn = (time / 4) * Math.PI * 2;
        rays.node.angle = -30 * (time / 4);
        rays.opacity.value = 95;
        haze.opacity.value = 90;
        core.node.scale = 1 + 0.06 * Math.sin(turn);
        core.opacity.value = 190;
        glints.forEach(({ node, opacity, angle, reach }, i) => {
          node.setPosition(Math.cos(angle) * reach * 1.05, Math.sin(angle) * reach * 0.55);
          opacity.value = 230 * Math.max(0, Math.sin(turn + i * 2.4));
        });
      };
    },
  },
});
