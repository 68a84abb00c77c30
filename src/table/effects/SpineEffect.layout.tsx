/*
 * Builds the node of a SpineEffect: one Effect, linked as its spine.
 */
import { Effect, link, prefab } from '../../engine';
import { SpineEffect } from './SpineEffect';

export const spineEffect = prefab(SpineEffect, (effect) => <Effect ref={link(effect, 'spine')} />);
