/*
 * Lays out the seats of the settlement and hands their parts to the components that fill them. A
 * seat is known by its position alone: `player` pushes its cell to `playerList`, and `change`
 * pushes two labels and a mark to lists of the dialog's `changeCoin`. Entry i of these four lists
 * belongs to the same seat, provided that they start empty and the tree is built once.
 * `dialog.changeCoin` must exist before the seats are built.
 */
import { Avatar, SecondButton, Surface, type } from '../../core/ui/kit';
import {
  attach,
  frame,
  Label,
  Layout,
  link,
  type Node,
  type NodeProps,
  on,
  part,
  Sprite,
} from '../../engine';
import { RiseIn } from './RiseIn';
import type { SettlementChangeCoin } from './SettlementChangeCoin';
import type { SettlementDialog } from './SettlementDialog';
import { SettlementPlayer } from './SettlementPlayer';
import { SettlementPlayerList } from './SettlementPlayerList';

/**
 * Four cells and three gaps of 16 make 4 * 284 + 48 = 1184, as wide as the tray with the hand.
 */
const CELL = { width: 284, height: 160 };
const FACE = { x: -84, y: 8 };
/** The middle of what is written beside the face. */
const TEXT_X = 50;
/**
 * Centred on 50, the text runs from -30 to 130, clear of the face, which ends at -84 + 46 = -38,
 * and of the cell's edge at 142.
 */
const TEXT_WIDTH = 160;

/** The four players side by side, with what the round has brought them. */
export function players(dialog: SettlementDialog, place: NodeProps): Node {
  return part(SettlementPlayerList, (list) => {
    dialog.playerList = list;
    // The layout places the outer node of a seat and RiseIn works on the inner one, so neither
    // disturbs the other. The delays are 0.2, 0.27, 0.34 and 0.41 from left to right.
    return (
      <Layout name="Players" spacing={16} {...place}>
        {[0, 1, 2, 3].map((i) => (
          <node name={`Seat${i + 1}`} {...CELL}>
            <node use={[attach(RiseIn, { delay: 0.2 + i * 0.07 })]}>
              {player(dialog, list)}
              {change(dialog.changeCoin)}
            </node>
          </node>
        ))}
      </Layout>
    );
  });
}

function player(dialog: SettlementDialog, list: SettlementPlayerList): Node {
  return part(SettlementPlayer, (cell) => {
    // The cell must take the same place here as its labels do in `changeCoin`, so a seat cannot be
    // added to or left out of one of them alone.
    list.playerList.push(cell);
    cell.defaultAvatar = frame('avatar/default');
    return (
      <node name="Player">
        <Surface look="card" {...CELL} />
        <Surface look="chosen" {...CELL} active={false} nodeRef={link(cell, 'isMineTexture')} />
        <Avatar size={92} {...FACE} spriteRef={link(cell, 'avatar')} />
        <Sprite
          frame={frame('state/banker')}
          x={FACE.x - 36}
          y={FACE.y + 36}
          scale={0.52}
          active={false}
          nodeRef={link(cell, 'bankerSign')}
        />
        <Layout direction="column" spacing={-8} x={FACE.x} y={FACE.y - 44}>
          <Sprite frame={frame('state/bankrupt')} active={false} nodeRef={link(cell, 'bankruptcySign')} />
          <Sprite frame={frame('state/pays-all')} active={false} nodeRef={link(cell, 'baopaiSign')} />
        </Layout>
        <Label
          {...type.body}
          fontSize={23}
          x={TEXT_X}
          y={42}
          width={TEXT_WIDTH}
          fit="shrink"
          ref={link(cell, 'nickname')}
        />
        <SecondButton
          name="Detail"
          text="明细"
          x={84}
          y={-84}
          width={116}
          height={54}
          fontSize={26}
          active={false}
          onPress={on(dialog, 'onClickMoreDetail')}
          nodeRef={link(cell, 'detailBtn')}
        />
      </node>
    );
  });
}

/** Beans and points. */
const change = (coins: SettlementChangeCoin): Node => (
  <node name="Change">
    <Label
      font="lose"
      string="+0"
      x={TEXT_X}
      y={-1}
      fontSize={46}
      letterSpacing={-3}
      width={TEXT_WIDTH}
      fit="shrink"
      ref={(label) => coins.labelList.push(label)}
    />
    <Label {...type.note} string="+0花" x={TEXT_X} y={-46} ref={(label) => coins.huaLabelList.push(label)} />
    <Sprite
      name="Champion"
      frame={frame('settle/champion')}
      y={CELL.height / 2 + 20}
      scale={0.9}
      active={false}
      nodeRef={(mark) => coins.daYingJiaList.push(mark)}
    />
  </node>
);
