/*
 * Builds the tier's icon, name, bar and score. `info` gets the components for the name and for the
 * bar's movement before the nodes are built, and the nodes then link their sprites to all three.
 */
import { ProgressAnim } from '../../core/ui/effect/ProgressAnim';
import { ProgressBar, type } from '../../core/ui/kit';
import { SetSpriteByFrame } from '../../core/ui/widget/SetSpriteByFrame';
import { frame, Label, link, type Node, type NodeProps, part, Sprite, SpriteFrame } from '../../engine';
import { SettlementRankInfo } from './SettlementRankInfo';

/** Full bars a second. */
const SPEED = 0.5;

/** The player's tier of the ranked season with its score. */
export function tier(place: NodeProps): Node {
  return part(SettlementRankInfo, (info) => {
    const names = new SetSpriteByFrame();
    names.frames = [1, 2, 3, 4, 5, 6, 7, 8, 9].flatMap(tierName);
    info.txt = names;
    const run = new ProgressAnim();
    run.speed = SPEED;
    info.progressAnim = run;
    // Both need the same sprite, so one callback hands it to the two of them.
    const fill = (bar: Sprite) => {
      info.progress = bar;
      run.spr = bar;
    };
    return (
      <node name="Tier" {...place}>
        <Sprite x={-96} width={112} height={112} ref={link(info, 'icon')} />
        <Sprite x={60} y={30} width={182} height={42} ref={link(names, 'tex')} use={[names]} />
        <ProgressBar x={60} y={-6} width={190} height={26} fillRef={fill} use={[run]} />
        <Label {...type.caption} x={60} y={-34} ref={link(info, 'progressLabel')} />
      </node>
    );
  });
}

/** Called by the tier's number alone, as the list is searched by it. */
function tierName(tier: number): SpriteFrame[] {
  const picture = frame(`rank-name/${tier}`);
  // A tier without a picture is left out, which shifts those after it. That is why a frame must be
  // found by its name and not by its position.
  return picture ? [new SpriteFrame(String(tier), picture.texture, picture.slice)] : [];
}
