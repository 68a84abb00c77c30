/*
 * Lays out the invitation and wires its components from the outside in. The panel gets the
 * InviteUI, and the InviteUI gets the ReadyOperation nested in it, so that an update of the table
 * can travel down to the two buttons. Labels and buttons are linked to their fields by name.
 */
import { MainButton, Panel, SecondButton, Surface, type } from '../../../core/ui/kit';
import { Label, link, type Node, on, part } from '../../../engine';
import type { GamePanel } from '../panel/GamePanel';
import { InviteUI } from './InviteUI';
import { ReadyOperation } from './ReadyOperation';

/** Between the rounds of friends. */
export function invitation(panel: GamePanel): Node {
  // The node starts inactive and appears only when updateInvite finds the table waiting.
  return part(InviteUI, (invite) => {
    panel.inviteUI = invite;
    return (
      <node name="Invitation" active={false}>
        <Panel width={660} height={380} y={30} title="邀请好友">
          <Label {...type.body} y={112} string="把房间号告诉好友" />
          <Surface look="input" y={48} width={400} height={84}>
            <Label {...type.sum} fontSize={60} letterSpacing={14} ref={link(invite, 'inputLabel')} />
          </Surface>
          <Label
            {...type.note}
            fontSize={22}
            y={-16}
            width={620}
            fit="shrink"
            ref={link(invite, 'stateLabel')}
          />
          {ready(invite)}
          <Label {...type.note} fontSize={22} y={-146} string="绿色游戏，远离赌博！" />
        </Panel>
      </node>
    );
  });
}

/**
 * A constant, unlike the hoisted function above that uses it: invitation can only be called once
 * this module has been evaluated.
 */
const ready = (invite: InviteUI): Node =>
  part(ReadyOperation, (operation) => {
    // Both buttons start hidden, and bindData then shows one of them, or neither while the player
    // has no seat.
    invite.readyOperation = operation;
    return (
      <node name="Ready" y={-82}>
        <MainButton
          name="ReadyButton"
          text="准备"
          active={false}
          onPress={on(operation, 'onClickReady')}
          nodeRef={link(operation, 'readyBtn')}
        />
        <SecondButton
          name="CancelReadyButton"
          text="取消准备"
          active={false}
          onPress={on(operation, 'onClickCancelReady')}
          nodeRef={link(operation, 'cancelReadyBtn')}
        />
      </node>
    );
  });
