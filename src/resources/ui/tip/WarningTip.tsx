/*
 * Builds the warning box from the shared pieces: a shade behind, and on it a panel with title,
 * message and two buttons. The buttons call separate handlers of the component, `confirm` and
 * `clickClose`, so the two ways out can differ.
 */
import { colours } from '../../../core/ui/kit/colours';
import { WarningTip } from '../../../core/ui/tip/WarningTip';
import { Label, link, on, prefab } from '../../../engine';
import { CloseButton, Panel, Shade, TextButton } from './pieces';

export const warningTip = prefab(WarningTip, (tip) => (
  <node name="WarningTip">
    <Shade />
    <Panel name="Content">
      <Label string="警告" y={130} fontSize={36} color={colours.red} />
      <Label
        string="您的游戏时长已经到达上线，请明日再来~"
        y={35}
        width={500}
        fit="wrap"
        fontSize={28}
        color={colours.ink}
        ref={link(tip, 'warningLabel')}
      />
      <TextButton text="确定" y={-110} onPress={on(tip, 'confirm')} />
      <CloseButton x={290} y={180} onPress={on(tip, 'clickClose')} nodeRef={link(tip, 'closeBtn')} />
    </Panel>
  </node>
));
