import { type EffectAnimation, EffectData, frame, Node, opacityOf, Sprite } from '../../engine';

const PETALS = 7;
const SECONDS = 0.5;
/** Design units from the finger. */
const REACH = 78;

/** Petals of one colour that burst from a point, turn and fade. */
function burst(picture: string): EffectAnimation {
  return {
    seconds: SECONDS,
    draw(node) {
      const petals = Array.from({ length: PETALS }, () => {
        const petal = new Node('Petal');
        petal.addComponent(Sprite).frame = frame(picture);
        node.addChild(petal);
        return petal;
      });
      return (time) => {
        const share = time / SECONDS;
        const far = REACH * (1 - (1 - share) ** 3);
        opacityOf(node).value = 255 * Math.min(1, 2 - share * 2);
        petals.forEach((petal, i) => {
          // Every other petal stays behind, or they would form a ring.
          const distance = far * (i % 2 ? 0.65 : 1);
          const angle = (i / PETALS) * Math.PI * 2 + share * 0.6;
          petal.setPosition(Math.cos(angle) * distance, Math.sin(angle) * distance - 18 * share * share);
          petal.angle = (angle * 180) / Math.PI - 90 + share * 120;
          petal.scale = 0.35 + 0.5 * share * (i % 2 ? 0.7 : 1);
        });
      };
    },
  };
}

/** What a touch leaves behind, in four colours. */
export const petals = new EffectData({
  gxfc01: burst('petal/1'),
  gxfc02: burst('petal/2'),
  gxfc03: burst('petal/3'),
  gxfc04: burst('petal/4'),
});
