/*
 * Builds the gust as one particle node, linked so that the effect can switch it.
 */
import { link, prefab } from '../../engine';
import { Particles } from '../../engine/3d';
import { GuaFengEffect } from './GuaFengEffect';

export const guaFengEffect = prefab(GuaFengEffect, (effect) => (
  <Particles name="GuaFengEffect" ref={link(effect, 'animationComp')} />
));
