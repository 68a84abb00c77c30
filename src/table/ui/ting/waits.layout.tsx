import { fonts, PictureButton, Surface, type } from '../../../core/ui/kit';
import { BaseItemList } from '../../../core/ui/list/BaseItemList';
import {
  attach,
  frame,
  Label,
  Layout,
  link,
  type Node,
  on,
  part,
  prefab,
  Sprite,
  TouchArea,
  Widget,
} from '../../../engine';
import type { RoomCmd } from '../../../net/messages';
import { ABOVE_HAND, atEdge } from '../panel/edge';
import type { GamePanel } from '../panel/GamePanel';
import { TileFace } from '../TileFace';
import { TingCardUI } from './TingCardUI';
import { TingHintUI } from './TingHintUI';
import { TingUIItem } from './TingUIItem';

const number = { ...type.light, fontFamily: fonts.title, color: '#ffe7a3' };
const caption = { ...type.light, fontSize: 18 };

/** Beside the own face: what the hand waits for. */
export function hint(panel: GamePanel): Node {
  return part(TingHintUI, (hint) => {
    panel.tingHintUI = hint;
    return (
      <Layout name="Hint" y={ABOVE_HAND + 12} height={66} anchorX={0} spacing={4} use={atEdge({ left: 142 })}>
        <PictureButton
          name="Ting"
          picture="claim/ting"
          width={68}
          height={68}
          active={false}
          onPress={on(hint, 'clickTing')}
          nodeRef={link(hint, 'tingHint')}
        />
        <Surface look="glass" width={186} height={58} active={false} nodeRef={link(hint, 'huHintNode')}>
          <node name="Tiles" nodeRef={link(hint, 'waitTingState')}>
            <Layout y={13} spacing={5}>
              <Label {...caption} string="可胡" />
              <Label {...number} fontSize={22} ref={link(hint, 'maxHuNum')} />
              <Label {...caption} string="张" />
            </Layout>
            <Layout y={-13} spacing={2}>
              <Label {...caption} string="可胡最大花数:" />
              <Label {...number} fontSize={20} ref={link(hint, 'maxFanNum')} />
            </Layout>
          </node>
          <Layout name="Flowers" spacing={5} nodeRef={link(hint, 'waitFlowerState')}>
            <Label {...caption} string="还需硬花数:" />
            <Label {...number} ref={link(hint, 'needHuaCountLabel')} />
          </Layout>
          <Sprite x={84} y={24} scale={0.5} frame={frame('hint/flame')} nodeRef={link(hint, 'flame')} />
        </Surface>
      </Layout>
    );
  });
}

/** A winning tile. */
export const waitCell = prefab(TingUIItem, (item) => (
  <node name="Wait" width={88} height={140}>
    <TileFace y={28} width={60} cardRef={link(item, 'card')} />
    <Layout y={-27} spacing={1}>
      <Label {...number} fontSize={27} letterSpacing={-2} ref={link(item, 'fanLabel')} />
      <Label {...caption} fontSize={21} string="花" />
    </Layout>
    <Layout y={-54} spacing={1}>
      <Label {...caption} fontSize={21} string="剩" />
      <Label {...number} fontSize={24} color="#fff4dc" ref={link(item, 'leftCountLabel')} />
      <Label {...caption} fontSize={21} string="张" />
    </Layout>
  </node>
));

/** Design units of the list before it is scaled. */
const WIDTH = 1150;
const SCALE = 0.68;

/** Above the own tiles. It covers the hint, which says the same in short. */
export function waits(): Node {
  return part(TingCardUI, (view) => (
    <node name="Waits" y={ABOVE_HAND} width={WIDTH * SCALE} use={atEdge({ left: 140 })}>
      <node
        name="Content"
        scale={SCALE}
        width={WIDTH}
        anchorY={0}
        active={false}
        nodeRef={link(view, 'contentNode')}
      >
        <TouchArea name="Background" width={4000} height={4000} nodeRef={link(view, 'background')} />
        <Sprite
          name="Glass"
          width={WIDTH}
          anchorY={0}
          ref={link(view, 'bgSprite')}
          use={[
            attach(Widget, { top: 0, bottom: 0 }),
            attach(TouchArea, { onEnd: on(view, 'clickHideTing') }),
          ]}
        />
        {list(view)}
        {summary(view)}
      </node>
    </node>
  ));
}

function list(view: TingCardUI): Node {
  const cells = new BaseItemList<RoomCmd.TingCard>();
  cells.itemPrefab = waitCell;
  view.listView = cells;
  view.spriteFrameList = [frame('panel/card-dark'), frame('panel/card-dark')];
  return (
    <Layout
      name="Tiles"
      direction="grid"
      columns={10}
      align="center"
      x={-10}
      y={15}
      width={880}
      anchorY={0}
      use={[cells]}
      nodeRef={link(cells, 'contentParent')}
    />
  );
}

/** The best that may come: at the right what it is worth, at the left how likely it is. */
const summary = (view: TingCardUI): Node => (
  <node name="Summary">
    <node nodeRef={link(view, 'huXCountNode')}>
      <Label {...caption} fontSize={25} y={36} string="共" />
      <Label {...number} fontSize={40} ref={link(view, 'huXCountLabel')} />
      <Label {...caption} fontSize={25} y={-36} string="张" />
    </node>
    <node nodeRef={link(view, 'totalFanNode')}>
      <Label {...caption} fontSize={22} y={24} string="最大花数" />
      <Label {...number} fontSize={34} y={-8} ref={link(view, 'totalFanLabel')} />
    </node>
    <Sprite frame={frame('panel/line')} width={120} height={4} nodeRef={link(view, 'lineNode')} />
    <node nodeRef={link(view, 'yuShouYiNode')}>
      <Label {...caption} fontSize={22} y={2} string="预收益" />
      <Label {...number} fontSize={30} y={-28} ref={link(view, 'yuShouYiLabel')} />
    </node>
  </node>
);
