/*
 * One `Effect` element, linked to the component's `spine`, makes the whole prefab.
 */
import { Effect, link, prefab } from '../../../engine';
import { SpineEffect } from '../../../table/effects/SpineEffect';

export const spineEffect = prefab(SpineEffect, (effect) => <Effect ref={link(effect, 'spine')} />);
