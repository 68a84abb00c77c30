import { attach, Effect, link, type Node, part, Widget } from '../../engine';
import { HallClickEffect } from './HallClickEffect';
import { petals } from './petals';

/** Lies over a whole panel, as its last child, and keeps no touch from what is below. */
export function clickEffect(): Node {
  return part(HallClickEffect, (click) => (
    <node name="Touches" use={[attach(Widget, { top: 0, bottom: 0, left: 0, right: 0 })]}>
      <Effect data={petals} ref={link(click, 'spineAnimation')} />
    </node>
  ));
}
