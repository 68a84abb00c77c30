import { GoldenEggFlyEffect } from '../../core/ui/effect/GoldenEggFlyEffect';
import { frame, prefab } from '../../engine';
import { JinDouFeiEffect } from './JinDouFeiEffect';

/** The layer over every scene and the one over the table each find an effect of their own on it. */
export const flyingBeans = prefab(GoldenEggFlyEffect, (effect) => {
  const atTable = new JinDouFeiEffect();
  effect.hongbaoFrame = atTable.hongbaoFrame = frame('bean');
  return <node use={[atTable]} />;
});
