import { EffectData, frame, type Node, Sprite } from '../../engine';

const SECONDS = 2;

/** Where light catches a thing of about 200 units. */
const spots = [
  [-62, 30],
  [48, -18],
  [-8, 62],
  [74, 40],
  [-40, -34],
];

/** Glints that come and go one after the other: the loop "animation". */
export const glitter = new EffectData({
  animation: {
    seconds: SECONDS,
    draw(node) {
      const glints: Node[] = spots.map(([x, y]) => <Sprite frame={frame('mark/sparkle')} x={x} y={y} />);
      for (const glint of glints) node.addChild(glint);
      return (time) =>
        glints.forEach((glint, i) => {
          const life = (time / SECONDS + i / glints.length) % 1;
          glint.scale = 0.8 * Math.max(0, Math.sin(life * 2 * Math.PI));
          glint.angle = life * 120;
        });
    },
  },
});
