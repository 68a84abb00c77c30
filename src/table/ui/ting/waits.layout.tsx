/*
 * Builds the nodes for the hint and for the list of winning tiles, and links them to the fields of
 * TingHintUI and TingCardUI, which hold the behaviour. `hint` must run before `waits`, since it
 * leaves its component on the panel, where `waits` looks for the node to move away. Sizes and
 * places that depend on the number of tiles are not set here: TingCardUI sets them each time it
 * shows the list.
 */
import { fonts, PictureButton, Surface, type } from '../../../core/ui/kit';
import { BaseItemList } from '../../../core/ui/list/BaseItemList';
import {
  attach,
  Component,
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
} from '../../../engine';
import type { RoomCmd } from '../../../net/messages';
import { ABOVE_HAND, atEdge } from '../panel/edge';
import type { GamePanel } from '../panel/GamePanel';
import { TileFace } from '../TileFace';
import { CELL_WIDTH, TingCardUI } from './TingCardUI';
import { TingHintUI } from './TingHintUI';
import { TingUIItem } from './TingUIItem';

/**
 * For figures, so that they stand out from the captions between them. Spread first, so a label may
 * still replace size or colour.
 */
const number = { ...type.light, fontFamily: fonts.title, color: '#ffe7a3' };
const caption = type.small;
/** On the list: in two rows, which are drawn smaller, as high as `type.small`. */
const SIZE = 33;
/**
 * Far enough to take the hint off the screen. Two covers at once move it by 2000, and each gives
 * back its own 1000.
 */
const AWAY = 1000;

/** Beside the own face: what the hand waits for. */
export function hint(panel: GamePanel): Node {
  // The plate holds two faces in one place, the tiles and the flowers, and TingHintUI activates
  // one of them at a time. The button and the plate start hidden, until the first refresh decides
  // about them.
  return part(TingHintUI, (hint) => {
    panel.tingHintUI = hint;
    return (
      <Layout name="Hint" y={ABOVE_HAND - 2} height={66} anchorX={0} spacing={-4} use={atEdge({ left: 136 })}>
        <PictureButton
          name="Ting"
          picture="claim/ting"
          width={68}
          height={68}
          active={false}
          onPress={on(hint, 'clickTing')}
          nodeRef={link(hint, 'tingHint')}
        />
        <Surface look="glass" width={202} height={62} active={false} nodeRef={link(hint, 'huHintNode')}>
          {/* No button, which would reach down to the tiles and their marks. */}
          <TouchArea
            name="Tiles"
            width={202}
            height={62}
            onEnd={on(hint, 'clickTing')}
            nodeRef={link(hint, 'waitTingState')}
          >
            <Layout y={12} spacing={5}>
              <Label {...caption} string="可胡" />
              <Label {...number} fontSize={22} ref={link(hint, 'maxHuNum')} />
              <Label {...caption} string="张" />
            </Layout>
            <Layout y={-13} spacing={2}>
              <Label {...caption} letterSpacing={-1.5} string="可胡最大花数:" />
              <Label {...number} fontSize={22} letterSpacing={-1} ref={link(hint, 'maxFanNum')} />
            </Layout>
          </TouchArea>
          <Layout name="Flowers" spacing={5} nodeRef={link(hint, 'waitFlowerState')}>
            <Label {...caption} string="还需硬花数:" />
            <Label {...number} ref={link(hint, 'needHuaCountLabel')} />
          </Layout>
          <Sprite x={91} y={24} scale={0.5} frame={frame('hint/flame')} nodeRef={link(hint, 'flame')} />
        </Surface>
      </Layout>
    );
  });
}

/** A winning tile. */
export const waitCell = prefab(TingUIItem, (item) => (
  <node name="Wait" width={CELL_WIDTH} height={140}>
    <TileFace y={33} width={54} cardRef={link(item, 'card')} />
    <Layout y={-20} spacing={-2}>
      <Label {...number} fontSize={SIZE} letterSpacing={-2} ref={link(item, 'fanLabel')} />
      <Label {...caption} fontSize={SIZE} string="花" />
    </Layout>
    <Layout y={-51} spacing={-2}>
      <Label {...caption} fontSize={SIZE} string="剩" />
      <Label {...number} fontSize={SIZE} color="#fff4dc" ref={link(item, 'leftCountLabel')} />
      <Label {...caption} fontSize={SIZE} string="张" />
    </Layout>
  </node>
));

/**
 * On the list, which says the same at length, and on a win on offer, which counts all who pay. Each moves the hint off
 * the screen, where nobody presses it unseen, and back by as much, for both may be there.
 */
export class InPlaceOfHint extends Component {
  /**
   * Stays undefined if the panel had no hint yet when this was attached; then nothing is moved.
   */
  hint: Node | undefined;

  /**
   * Runs when the node becomes active. The shift is relative, so covers may come and go in any
   * order.
   */
  override onEnable(): void {
    if (this.hint) this.hint.y -= AWAY;
  }

  /**
   * Must undo exactly what `onEnable` did, or the hint would drift with each opening.
   */
  override onDisable(): void {
    if (this.hint) this.hint.y += AWAY;
  }
}

/** Above the own tiles and their marks, as large as its tiles need. */
export function waits(panel: GamePanel): Node {
  // The component sits on the outer node, which stays active, so it hears SHOW_TING while
  // `Content` is hidden. `Content` carries InPlaceOfHint, so opening and closing the list moves
  // the hint without a call from TingCardUI. The background reaches far past the screen to catch a
  // touch anywhere beside the list, and yields, so that the same touch still reaches the tiles.
  // The glass gets its size from TingCardUI, and a touch on it closes the list too.
  return part(TingCardUI, (view) => (
    <node name="Waits" y={ABOVE_HAND - 6}>
      <node
        name="Content"
        anchorY={0}
        active={false}
        nodeRef={link(view, 'contentNode')}
        use={[attach(InPlaceOfHint, { hint: panel.tingHintUI?.node })]}
      >
        <TouchArea yields name="Background" width={4000} height={4000} nodeRef={link(view, 'background')} />
        <Sprite
          name="Glass"
          anchorY={0}
          ref={link(view, 'bgSprite')}
          use={[attach(TouchArea, { onEnd: on(view, 'clickHideTing') })]}
        />
        {list(view)}
        {summary(view)}
      </node>
    </node>
  ));
}

/**
 * The grid's ten columns must agree with PER_ROW in TingCardUI, which reckons rows, height and
 * width from it. The frames are picked by index, the first for one row and the second for two, so
 * there must be two entries even though both name the same picture.
 */
function list(view: TingCardUI): Node {
  const cells = new BaseItemList<RoomCmd.TingCard>();
  cells.itemPrefab = waitCell;
  view.listView = cells;
  view.spriteFrameList = [frame('panel/glass'), frame('panel/glass')];
  return (
    <Layout
      name="Tiles"
      direction="grid"
      columns={10}
      x={-16}
      y={15}
      anchorY={0}
      use={[cells]}
      nodeRef={link(cells, 'contentParent')}
    />
  );
}

/** The best that may come: at the right what it is worth, at the left how likely it is. */
const summary = (view: TingCardUI): Node => (
  <node name="Summary">
    <node name="Left" nodeRef={link(view, 'leftWing')}>
      <node nodeRef={link(view, 'huXCountNode')}>
        <node y={18}>
          <Label {...caption} fontSize={SIZE} y={38} string="共" />
          <Label {...number} fontSize={44} ref={link(view, 'huXCountLabel')} />
          <Label {...caption} fontSize={SIZE} y={-38} string="张" />
        </node>
      </node>
    </node>
    <node name="Right" y={6} nodeRef={link(view, 'rightWing')}>
      <node nodeRef={link(view, 'totalFanNode')}>
        <Label {...caption} fontSize={SIZE} letterSpacing={-2} y={18} string="最大花数" />
        <Label {...number} fontSize={36} y={-16} ref={link(view, 'totalFanLabel')} />
      </node>
      <Sprite frame={frame('panel/line')} width={120} height={4} nodeRef={link(view, 'lineNode')} />
      <node nodeRef={link(view, 'yuShouYiNode')}>
        <Label {...caption} fontSize={SIZE} y={-5} string="预收益" />
        <Label
          {...number}
          fontSize={SIZE}
          y={-36}
          width={126}
          fit="shrink"
          ref={link(view, 'yuShouYiLabel')}
        />
      </node>
    </node>
  </node>
);
