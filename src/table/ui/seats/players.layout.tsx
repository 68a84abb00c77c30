/*
 * Builds the node tree of the four seats and ties it to the components that drive it. `players`
 * puts the two collecting components on the panel first and then runs through `places`; for each
 * place `player` enters the seat's info in the shared list and links sprites and labels to fields
 * of that info. The face and the settle mark are parts with components of their own, handed back
 * through callbacks. Signs such as the banker's start inactive, so the layout fixes where they
 * stand and other code decides when they show.
 */
import { DirectionEnum } from '../../../core/enums/DirectionEnum';
import { Avatar, fonts, PictureButton, Surface, type } from '../../../core/ui/kit';
import { ClearOfMenu } from '../../../core/ui/widget/ClearOfMenu';
import { Glowing } from '../../../core/ui/widget/Glowing';
import { attach, frame, Label, link, type Node, type NodeProps, on, part, Sprite } from '../../../engine';
import { bubble } from '../chat/chat.layout';
import { ABOVE_HAND, atEdge } from '../panel/edge';
import type { GamePanel } from '../panel/GamePanel';
import { voidSign } from '../sichuan/voidSign.layout';
import { season } from '../status/season.layout';
import { PlayerInfo } from './PlayerInfo';
import { PlayerInfos } from './PlayerInfos';
import { PlayerPicture } from './PlayerPicture';
import { RankPlayerInfo } from './RankPlayerInfo';
import { SettleSeatShowItem } from './SettleSeatShowItem';
import { SettleShowUI } from './SettleShowUI';

export const FACE = 84;
const PLATE = { width: 128, height: 60 };

interface Place {
  dir: DirectionEnum;
  node: NodeProps;
  /** Name and beans stand below the face, or beside it where there is no room. */
  plate: { x?: number; y?: number };
}

/**
 * Measured from the centre of the face: the plate's upper edge is 68 - 30 = 38 down, which tucks
 * it 4 under the face's edge at 84 / 2 = 42. The plate beside the face at x 104 begins at 104 - 64
 * = 40 and overlaps by 2 in the same way.
 */
const below = { y: -68 };

/** In turn order from the own seat on. */
export const places = (): Place[] => [
  {
    dir: DirectionEnum.BOTTOM,
    node: { y: ABOVE_HAND + 88, use: atEdge({ left: 8 }) },
    plate: below,
  },
  { dir: DirectionEnum.RIGHT, node: { y: 150, use: atEdge({ right: 8 }) }, plate: below },
  {
    dir: DirectionEnum.TOP,
    node: { x: 324, y: 322, use: [attach(ClearOfMenu, { overhang: 104 })] },
    plate: { x: 104 },
  },
  { dir: DirectionEnum.LEFT, node: { y: 150, use: atEdge({ left: 8 }) }, plate: below },
];

/** The four players, and how the round has ended for each. */
export function players(panel: GamePanel, isRanked: boolean): Node {
  const infos = new PlayerInfos();
  const marks = new SettleShowUI();
  // Has to be set before the tree below is built, because `player` reaches the list through
  // `panel.playerInfos?.` and would otherwise add nothing, without an error.
  panel.playerInfos = infos;
  panel.settleShowUI = marks;
  // Keyed by direction, so each mark lands in the field of its own seat whatever the order of
  // `places`.
  const markRefs = {
    [DirectionEnum.BOTTOM]: link(marks, 'bottomSeatSettleSeatItem'),
    [DirectionEnum.RIGHT]: link(marks, 'rightSeatSettleSeatItem'),
    [DirectionEnum.TOP]: link(marks, 'upSeatSettleSeatItem'),
    [DirectionEnum.LEFT]: link(marks, 'leftSeatSettleSeatItem'),
  } as Record<DirectionEnum, (item: SettleSeatShowItem) => void>;
  return (
    <node name="Players" use={[infos, marks]}>
      {places().map(({ dir, node, plate }) => (
        <node width={PLATE.width} {...node}>
          {player(dir, plate, isRanked ? new RankPlayerInfo() : new PlayerInfo(), panel, markRefs[dir])}
        </node>
      ))}
    </node>
  );
}

function player(
  dir: DirectionEnum,
  plate: Place['plate'],
  info: PlayerInfo,
  panel: GamePanel,
  markRef: (item: SettleSeatShowItem) => void,
): Node {
  info.dir = dir;
  // The order of `places` becomes the order of this list: index 0 is the own seat, then right, top
  // and left. Code that reads the list by index relies on it.
  panel.playerInfos?.playerInfoList.push(info);
  // `key` must name a field of the info that holds a node, since the link is the way by which the
  // hidden sprite can be found and shown later.
  const mark = (
    name: string,
    key: 'bankMark' | 'readySign' | 'hostSign' | 'waitingRecharge',
    at: NodeProps,
  ) => <Sprite frame={frame(`state/${name}`)} active={false} {...at} nodeRef={link(info, key)} />;
  return (
    <node name="Player" active={false} use={[info]} nodeRef={link(info, 'playerInfo')}>
      <Sprite
        frame={frame('glow/ring')}
        scale={0.5}
        active={false}
        nodeRef={link(info, 'avatarFlashSpine')}
        use={[new Glowing()]}
      />
      <Surface look="glass" {...plate} {...PLATE}>
        <Label {...type.small} y={13} width={114} fit="shrink" ref={link(info, 'nickname')} />
        <Money info={info} />
      </Surface>
      {face(info, dir === DirectionEnum.BOTTOM ? link(panel, 'playerIconNode') : undefined)}
      {settleMark(markRef, info)}
      {mark('banker', 'bankMark', { x: -34, y: 32, scale: 0.48 })}
      {mark('host', 'hostSign', { x: 30, y: 34, scale: 1.1 })}
      {mark('ready', 'readySign', { y: -20, scale: 1.1 })}
      {mark('waiting', 'waitingRecharge', { y: -30, scale: 1.1 })}
      <Sprite
        frame={frame('status/robot')}
        x={-30}
        y={-28}
        scale={0.6}
        active={false}
        nodeRef={link(info, 'autoPlaySign')}
      />
      {dir === DirectionEnum.BOTTOM && (
        <Sprite
          frame={frame('state/play-first')}
          active={false}
          x={118}
          scale={1.1}
          nodeRef={link(info, 'bankerPlayCardTip')}
        />
      )}
      {info instanceof RankPlayerInfo && season(info)}
      {voidSign(info)}
      {bubble(info)}
    </node>
  );
}

/** Beans, or points among friends. */
const Money = ({ info }: { info: PlayerInfo }): Node => {
  // Shared by beans and points, which take the same place on the plate; the points start hidden.
  // The offsets of the inner parts count from their label: the bean at -59 in a label at 13 stands
  // at -46 on the plate.
  const number = {
    ...type.small,
    fontFamily: fonts.title,
    letterSpacing: -1,
    color: '#ffe7a3',
    fit: 'shrink',
  } as const;
  return (
    <node name="Money" y={-13}>
      <Label {...number} x={13} width={94} ref={link(info, 'playerMoney')}>
        <Sprite frame={frame('bean')} x={-59} width={22} height={22} />
      </Label>
      <Label {...number} x={23} width={68} active={false} ref={link(info, 'integral')}>
        <Label {...type.small} x={-57} letterSpacing={-1} string="积分" />
      </Label>
    </node>
  );
};

/**
 * `nodeRef` is given for the own seat alone, where it makes the face known to the panel as
 * `playerIconNode`.
 */
function face(info: PlayerInfo, nodeRef?: (node: Node) => void): Node {
  return part(PlayerPicture, (picture) => {
    // The info needs its picture component to change the face later. The two default frames are
    // what a seat falls back to, for example when a player without a border follows one who had
    // one.
    info.picture = picture;
    picture.defaultAvatar = frame('avatar/default');
    picture.defaultIconBorder = frame('avatar/ring');
    return (
      <PictureButton
        name="Avatar"
        picture={null}
        width={FACE}
        height={FACE}
        nodeRef={nodeRef}
        onPress={on(info, 'clickPlayer')}
      >
        <Avatar size={FACE} spriteRef={link(picture, 'avatar')} borderRef={link(picture, 'iconBorder')} />
      </PictureButton>
    );
  });
}

/** On the face: beside it lie the opened hands. It keeps clear of the season's badge. */
const settleMark = (ref: (item: SettleSeatShowItem) => void, info: PlayerInfo): Node =>
  part(SettleSeatShowItem, (item) => {
    // Without this call the field in `SettleShowUI` stays null and the seat is skipped when the
    // round ends.
    ref(item);
    const seal = (name: string, key: 'dianPaoNode' | 'mengQingNode' | 'zimoNode') => (
      <Sprite frame={frame(`seal/${name}`)} active={false} nodeRef={link(item, key)} />
    );
    // In a ranked game the mark moves to -14, except at the top seat; there, and in all unranked
    // games, it stands at 14.
    return (
      <node
        name="SettleMark"
        x={info instanceof RankPlayerInfo && info.dir !== DirectionEnum.TOP ? -14 : 14}
        y={-10}
        scale={0.75}
        nodeRef={link(info, 'settleMark')}
      >
        {seal('dian-pao', 'dianPaoNode')}
        {seal('men-qing', 'mengQingNode')}
        {seal('zi-mo', 'zimoNode')}
      </node>
    );
  });
