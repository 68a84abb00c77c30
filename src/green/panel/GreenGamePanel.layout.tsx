/*
 * Builds the node tree of the offline table's panel and links its parts to the fields of
 * GreenGamePanel. Helpers shared with the online table supply most of the tree, while the wall
 * counter and the players are made here. Each builder that takes the panel can store its component
 * there, which is how the panel later reaches its displays.
 */
import { Avatar, Surface, type } from '../../core/ui/kit';
import { frame, Label, link, type Node, part, prefab, Sprite } from '../../engine';
import { tableEffects } from '../../table/effects/tableEffects';
import { kongs, offers } from '../../table/ui/offers/offers.layout';
import { autoPlay, matching } from '../../table/ui/panel/covers.layout';
import { atEdge } from '../../table/ui/panel/edge';
import { FACE, places } from '../../table/ui/seats/players.layout';
import { swapChoice, swapDirection, voidSuitChoice } from '../../table/ui/sichuan/sichuan.layout';
import { VoidSign } from '../../table/ui/sichuan/voidSign.layout';
import { LeftCardUI } from '../../table/ui/status/LeftCardUI';
import { GreenGamePanel } from './GreenGamePanel';
import { GreenHuanSanZhangDisplay } from './GreenHuanSanZhangDisplay';
import { GreenJiaoHuanPaiDisplay } from './GreenJiaoHuanPaiDisplay';
import { GreenPlayerInfo } from './GreenPlayerInfo';
import { GreenPlayerInfos } from './GreenPlayerInfos';
import { waitNotice } from './waitNotice.layout';

/** Made of the online panel's pieces. Nothing drives its search for players and its void suits: they stay hidden. */
export const greenGamePanel = prefab(GreenGamePanel, (panel) => {
  // Both displays must exist before the tree, since swapChoice and swapDirection take them as
  // arguments.
  panel.huanSanZhang = new GreenHuanSanZhangDisplay();
  panel.jiaoHuanPai = new GreenJiaoHuanPaiDisplay();
  // The order of the children counts: players fills panel.playerInfos, which tableEffects reads
  // further down. Turned round, tableEffects would get undefined.
  return (
    <node name="GreenGamePanel">
      {matching({ matchingUI: null })}
      {players(panel)}
      {wall(panel)}
      {voidSuitChoice()}
      {swapChoice(panel.huanSanZhang)}
      {swapDirection(panel.jiaoHuanPai)}
      {waitNotice(panel)}
      {tableEffects(panel.playerInfos?.playerInfoList)}
      {autoPlay(panel)}
      {offers({ withCrit: false })}
      {kongs()}
    </node>
  );
});

const wall = (panel: GreenGamePanel): Node =>
  part(LeftCardUI, (left) => {
    // Without this link the panel would skip the counter, and the label would keep its first text,
    // 112.
    panel.leftCardUI = left;
    return (
      <Surface look="glass" width={132} height={62} use={atEdge({ left: 10, top: 8 })}>
        <Sprite frame={frame('left/tiles')} x={-30} width={40} height={40} />
        <Label {...type.light} x={22} fontSize={28} string="112" ref={link(left, 'leftCount')} />
      </Surface>
    );
  });

const players = (panel: GreenGamePanel): Node =>
  part(GreenPlayerInfos, (infos) => {
    panel.playerInfos = infos;
    return (
      <node name="Players">
        {places().map(({ dir, node }) =>
          part(GreenPlayerInfo, (info) => {
            // The list follows the order of places(), and tableEffects gets this same array.
            infos.playerInfoList.push(info);
            info.dir = dir;
            info.defaultAvatar = frame('avatar/default');
            // Seats start hidden. The place's own settings are spread last, so they win over the
            // width and active given before them.
            return (
              <node name="Player" width={FACE + 40} active={false} {...node}>
                <Avatar size={FACE} spriteRef={link(info, 'avatar')} />
                <Sprite
                  frame={frame('state/banker')}
                  x={-34}
                  y={32}
                  scale={0.48}
                  nodeRef={link(info, 'bankMark')}
                />
                <VoidSign scale={1.1} ref={link(info, 'playerDingQue')} />
              </node>
            );
          }),
        )}
      </node>
    );
  });
