import { MainButton, Panel, SecondButton, type } from '../../../core/ui/kit';
import { Label, link, type Node, on, part } from '../../../engine';
import type { GamePanel } from '../panel/GamePanel';
import { InviteUI } from './InviteUI';
import { ReadyOperation } from './ReadyOperation';

/** Between the rounds of friends. */
export function invitation(panel: GamePanel): Node {
  return part(InviteUI, (invite) => {
    panel.inviteUI = invite;
    return (
      <node name="Invitation" active={false}>
        <Panel width={480} height={310} y={36} title="邀请好友">
          <Label {...type.body} y={76} string="房间号" />
          <Label {...type.sum} y={30} fontSize={52} ref={link(invite, 'inputLabel')} />
          {ready(invite)}
          <Label {...type.note} y={-116} string="绿色游戏，远离赌博！" />
        </Panel>
      </node>
    );
  });
}

const ready = (invite: InviteUI): Node =>
  part(ReadyOperation, (operation) => {
    invite.readyOperation = operation;
    return (
      <node name="Ready" y={-52}>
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
