import { EffectData, opacityOf } from '../../../engine';
import { fountain, hump, limb } from '../../welfare/puppet';

/** Beans spring from a day that has been claimed, and its tick is stamped on it. */
export const gain = new EffectData({
  animation: {
    seconds: 0.8,
    draw(node) {
      const spring = fountain(node, 'bean', { y: 0, reach: 130 });
      const tick = limb(node, 'welfare/tick');
      return (time) => {
        const share = time / 0.8;
        spring(share);
        tick.scale = 1 + 2 * (1 - share) ** 2;
        opacityOf(tick).value = 255 * share;
      };
    },
  },
});

/** The sign for tomorrow hops from today's card to the next, so many units to the right. */
export const toTomorrow = (step: number) =>
  new EffectData({
    animation: {
      seconds: 1.2,
      draw(node) {
        const sign = limb(node, 'welfare/tomorrow');
        return (time) => {
          const share = Math.min(1, time);
          sign.setPosition(step * share, 40 * hump(share, 0, 1));
          sign.scale = Math.min(1, share * 3);
        };
      },
    },
  });
