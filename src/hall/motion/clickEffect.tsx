import { wholeScreen } from '../../core/ui/wholeScreen';
import { Effect, link, type Node, part } from '../../engine';
import { HallClickEffect } from './HallClickEffect';
import { petals } from './petals';

/** Lies over a whole panel, as its last child, and keeps no touch from what is below. */
export function clickEffect(): Node {
  return part(HallClickEffect, (click) => (
    <node name="Touches" use={[wholeScreen()]}>
      <Effect data={petals} ref={link(click, 'spineAnimation')} />
    </node>
  ));
}
