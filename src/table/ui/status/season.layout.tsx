import { DirectionEnum } from '../../../core/enums/DirectionEnum';
import { SetSpriteByFrame } from '../../../core/ui/widget/SetSpriteByFrame';
import { frame, frames, link, type Node, part, Sprite, SpriteFrame } from '../../../engine';
import type { RankPlayerInfo } from '../seats/RankPlayerInfo';

/** What a seat also shows in the ranked season: its tier, and what it decides before the round begins. */
export const season = (info: RankPlayerInfo): Node => (
  <node name="Season">
    {tier(info)}
    <node y={-30} scale={1.1}>
      {sign('swapping', link(info, 'huanSanZhang'))}
      {sign('voiding', link(info, 'dingQueSign'))}
      {sign('voided', link(info, 'alreadyDingQueSign'))}
      <Sprite active={false} ref={link(info, 'jiaBei')} />
      <Sprite active={false} ref={link(info, 'fanBei')} />
    </node>
    <node x={34} y={34} scale={1.1}>
      {sign('jia-bei-2', link(info, 'jiaBeiNode'))}
      {sign('fan-bei-2', link(info, 'fanBeiNode'))}
    </node>
  </node>
);

function tier(info: RankPlayerInfo): Node {
  info.jiaBeiFrame = answers('jia-bei');
  info.fanBeiFrame = answers('fan-bei');
  return part(SetSpriteByFrame, (badge) => {
    info.rank = badge;
    badge.frames = [1, 2, 3, 4, 5, 6, 7, 8, 9].flatMap((level) => named(String(level), `rank/${level}`));
    // Opposite the player, name and beans stand at the right of the face.
    const x = info.dir === DirectionEnum.TOP ? -34 : 34;
    return <Sprite x={x} y={-20} width={52} height={52} ref={link(badge, 'tex')} />;
  });
}

const sign = (name: string, nodeRef: (node: Node) => void): Node => (
  <Sprite frame={frame(`answer/${name}`)} active={false} nodeRef={nodeRef} />
);

const answers = (question: string): SpriteFrame[] =>
  [1, 2, 4].flatMap((code) => named(String(code), `answer/${question}-${code}`));

/** The picture under the name by which the seat asks for it. */
function named(name: string, picture: string): SpriteFrame[] {
  const found = frames.get(picture);
  return found ? [new SpriteFrame(name, found.texture)] : [];
}
