import { EffectData, frame, Opacity, Sprite } from '../../../engine';

const SECONDS = 0.4;

/** A ring of light that runs outwards from a button: something new is on offer. */
export const ripple = new EffectData({
  animation: {
    seconds: SECONDS,
    draw(node) {
      const opacity = new Opacity();
      const ring = node.addChild(<Sprite frame={frame('glow/ring')} use={[opacity]} />);
      return (time) => {
        const share = time / SECONDS;
        ring.scale = 0.4 + 0.35 * share;
        opacity.value = 255 * (1 - share);
      };
    },
  },
});
