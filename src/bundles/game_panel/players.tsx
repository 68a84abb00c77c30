/*
 * Builds the four seats of the table and hands their components to the panel. `players` lays out
 * one `player` per entry of `seats`, and each `player` draws its ring, its `face` and its money
 * plate. The pieces reach each other through assignments made while the tree is built: panel to
 * list, list to seat, seat to picture. Code that reads these fields needs the tree to have been
 * built first.
 */
import { DirectionEnum } from '../../core/enums/DirectionEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { pressableWith } from '../../core/ui/isViewBuilt';
import { Avatar, fonts, PictureButton, type } from '../../core/ui/kit';
import { frame, Label, link, type Node, on, part, Sprite } from '../../engine';
import { Glowing } from '../../hall/Glowing';
import type { GamePanel } from '../../table/ui/GamePanel';
import { PlayerInfo } from '../../table/ui/seats/PlayerInfo';
import { PlayerInfos } from '../../table/ui/seats/PlayerInfos';
import { PlayerPicture } from '../../table/ui/seats/PlayerPicture';
import { SettleSeatShowItem } from '../../table/ui/seats/SettleSeatShowItem';
import { SettleShowUI } from '../../table/ui/seats/SettleShowUI';
import { atEdge } from './edge';

const FACE = 84;
/**
 * Also the width of each seat's node, so seat and plate stay equally wide.
 */
const PLATE = { width: 118, height: 34 };

/** Where each player sits, in turn order from the own seat on. `mark` is where the round's end is marked. */
const seats = [
  { dir: DirectionEnum.BOTTOM, use: atOwnCorner, y: -120 },
  { dir: DirectionEnum.RIGHT, use: () => atEdge({ right: 10 }), y: 150 },
  { dir: DirectionEnum.TOP, use: () => [], x: 300, y: 330 },
  { dir: DirectionEnum.LEFT, use: () => atEdge({ left: 10 }), y: 150 },
];

/**
 * Must stay a function declaration: `seats` above names it while the module loads, and a `const`
 * would not be set yet. The left seat hugs the same edge, so only the heights, -120 and 150, keep
 * the two 270 apart.
 */
function atOwnCorner() {
  return atEdge({ left: 10 });
}

export function players(panel: GamePanel): Node {
  return part(PlayerInfos, (infos) => {
    panel.playerInfos = infos;
    return (
      <node name="Players">
        {seats.map(({ dir, use, ...place }) => (
          <node {...place} width={PLATE.width} use={use()}>
            {player(dir, infos)}
          </node>
        ))}
      </node>
    );
  });
}

function player(dir: DirectionEnum, infos: PlayerInfos): Node {
  return part(PlayerInfo, (info) => {
    info.dir = dir;
    // Nothing here empties the list, and a seat is told apart by its `dir`.
    infos.playerInfoList.push(info);
    return (
      <node name="Player">
        <Sprite
          frame={frame('glow/ring')}
          scale={0.62}
          nodeRef={link(info, 'avatarFlashSpine')}
          use={[new Glowing()]}
        />
        {face(info)}
        <Sprite frame={frame('seat/plate')} y={-58} {...PLATE}>
          <Sprite frame={frame('bean')} x={-44} width={28} height={28} />
          <Label
            {...type.caption}
            x={10}
            width={78}
            fit="shrink"
            fontSize={20}
            ref={link(info, 'playerMoney')}
          />
          <Label {...type.caption} x={10} fontSize={20} ref={link(info, 'integral')} />
        </Sprite>
      </node>
    );
  });
}

/**
 * Fills `info.picture` and its two fallback frames. Presses go to `info`, not to the picture.
 */
function face(info: PlayerInfo): Node {
  return part(PlayerPicture, (picture) => {
    info.picture = picture;
    picture.defaultAvatar = frame('avatar/default');
    picture.defaultIconBorder = frame('avatar/ring');
    return (
      <PictureButton
        name="Avatar"
        picture={null}
        width={FACE}
        height={FACE}
        onPress={on(info, 'clickPlayer')}
        ref={pressableWith(UIEnum.OTHER_USER_INFO_DIALOG)}
      >
        <Avatar size={FACE} spriteRef={link(picture, 'avatar')} borderRef={link(picture, 'iconBorder')} />
      </PictureButton>
    );
  });
}
