/*
 * Gives the flying effect the `bean` picture; the node it returns is empty.
 */
import { GoldenEggFlyEffect } from '../../../core/ui/effect/GoldenEggFlyEffect';
import { frame, prefab } from '../../../engine';

export const flyingBeans = prefab(GoldenEggFlyEffect, (effect) => {
  effect.hongbaoFrame = frame('bean');
  return <node />;
});
