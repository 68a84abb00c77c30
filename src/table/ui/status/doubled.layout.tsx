/*
 * Builds the announcement and the sign of a double round, both hidden, and hands their component
 * to the panel. The animation is loaded separately, so the nodes can exist before its data does.
 */
import {
  Effect,
  EffectData,
  frame,
  isValid,
  link,
  type Node,
  part,
  resources,
  Sprite,
} from '../../../engine';
import { EffectSpineNameEnum } from '../../effects/EffectSpineNameEnum';
import { EffectSpinePathEnum } from '../../effects/EffectSpinePathEnum';
import { atEdge } from '../panel/edge';
import type { GamePanel } from '../panel/GamePanel';
import { BiXiaHuShow } from './BiXiaHuShow';

/** Friends play for double after a round that nobody has won: called when the round begins, and marked below the room. */
export function doubled(panel: GamePanel): Node {
  return part(BiXiaHuShow, (show) => {
    panel.biXiaHuShow = show;
    // If nothing was loaded, calls is null and the spine keeps the data it had.
    const keep = (_error: unknown, calls: EffectData | null) => {
      const call = calls?.find(EffectSpineNameEnum.BI_XIA_HU);
      // Stored under the name animation, since that is what BiXiaHuShow plays.
      if (call) show.spine.data = new EffectData({ animation: call });
    };
    // The data can arrive after the component is gone, hence the isValid check.
    resources.load(EffectSpinePathEnum.BI_XIA_HU, EffectData, null, keep, () => isValid(show));
    return (
      <node name="Doubled">
        <Effect active={false} y={40} ref={link(show, 'spine')} />
        <Sprite
          frame={frame('status/double')}
          scale={1.1}
          active={false}
          nodeRef={link(show, 'biXiaHuSign')}
          use={atEdge({ top: 76, left: 84 })}
        />
      </node>
    );
  });
}
