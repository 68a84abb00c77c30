/*
 * Builds the settlement of a round among friends: four rows for the seats, the buttons below, a
 * note that others wait, and a control for looking at the table. While the tree is built, the rows
 * enter themselves in the dialog's lists, from which the components later fill them by place. The
 * order in which the rows are made is therefore the order of the seats.
 */
import {
  Avatar,
  colours,
  Digits,
  MainButton,
  Panel,
  PopIn,
  SecondButton,
  Shade,
  Surface,
  type,
} from '../../core/ui/kit';
import { attach, frame, Label, Layout, link, type Node, on, part, prefab, Sprite } from '../../engine';
import { RiseIn } from '../settlement/RiseIn';
import { lookButton } from '../settlement/SettlementDialog.layout';
import { SettlementInputHandler } from '../settlement/SettlementInputHandler';
import { FriendSettlementDialog } from './FriendSettlementDialog';
import { FriendSettlementHuType } from './FriendSettlementHuType';
import { FriendSettlementPlayer } from './FriendSettlementPlayer';

const ROW = { width: 1050, height: 104 };
const LINE = { width: 700, height: 38, align: 'left', fit: 'shrink' } as const;
/**
 * Counted from the middle of the row: -525 + 66 puts the face at -459, which is 66 in from the
 * left edge.
 */
const FACE_X = -ROW.width / 2 + 66;

export const friendSettlementDialog = prefab(FriendSettlementDialog, (dialog) => {
  const look = new SettlementInputHandler();
  // Gathers the shade and the content in the handler that the look button receives. The button
  // stands outside both, so it is not part of what is gathered.
  const overTable = (node: Node) => look.items.push(node);
  // Has to exist before the rows are made, since each of them pushes its label into
  // fanDetailLabelList.
  dialog.friendSettleHuShow = new FriendSettlementHuType();
  return (
    <node name="FriendSettlementDialog" use={[dialog.friendSettleHuShow]}>
      <Shade nodeRef={overTable} />
      <node name="Content" nodeRef={overTable}>
        <Panel size="large" height={530} y={56} title="本局结算" use={[new PopIn()]}>
          {[0, 1, 2, 3].map((i) => row(dialog, i))}
        </Panel>
        <Layout name="Buttons" y={-282} height={100} spacing={30} use={[attach(RiseIn, { delay: 0.4 })]}>
          <SecondButton
            name="ReturnHall"
            text="返回大厅"
            width={230}
            onPress={on(dialog, 'clickReturnHall')}
          />
          <MainButton
            name="NextRound"
            text="再来一局"
            width={320}
            height={100}
            onPress={on(dialog, 'clickOneMoreGame')}
          />
          <SecondButton name="Detail" text="对局流水" width={230} onPress={on(dialog, 'onClickMoreDetail')} />
        </Layout>
        <Surface
          look="plaque"
          y={-222}
          width={230}
          height={42}
          active={false}
          nodeRef={link(dialog, 'awaitedNote')}
        >
          <Label {...type.small} string="好友在等您" />
        </Surface>
      </node>
      {lookButton(look)}
    </node>
  );
});

/**
 * One row of the panel. With a step of 108 the rows lie at 150, 42, -66 and -174, which leaves a
 * gap of 4 between them. They rise one after another, at 0.1, 0.17, 0.24 and 0.31, and the buttons
 * follow at 0.4. The surface for the player's own row and the sign for paying all start hidden.
 */
const row = (dialog: FriendSettlementDialog, i: number): Node =>
  part(FriendSettlementPlayer, (cell) => {
    // The dialog pairs this list with the seats by index, so a row must be pushed exactly once and
    // in order.
    dialog.playerList.push(cell);
    cell.defaultAvatar = frame('avatar/default');
    return (
      <node
        name={`Seat${i + 1}`}
        y={150 - i * (ROW.height + 4)}
        use={[attach(RiseIn, { delay: 0.1 + i * 0.07 })]}
      >
        <Surface look="row" {...ROW} />
        <Surface look="own" {...ROW} active={false} nodeRef={link(cell, 'isMineTexture')} />
        <Avatar size={80} x={FACE_X} spriteRef={link(cell, 'avatar')} />
        <Sprite
          frame={frame('state/pays-all')}
          x={FACE_X}
          y={-32}
          active={false}
          nodeRef={link(cell, 'baopaiSign')}
        />
        <Layout direction="column" across="start" x={FACE_X + 60} anchorX={0}>
          <Label {...type.body} {...LINE} fontSize={28} ref={link(cell, 'nickname')} />
          <Label
            {...LINE}
            fontSize={23}
            color={colours.redDeep}
            ref={(label) => dialog.friendSettleHuShow.fanDetailLabelList.push(label)}
          />
        </Layout>
        <Digits font="win" text="+0" x={410} size={58} ref={link(cell, 'intergral')} />
      </node>
    );
  });
