/*
 * Builds the warning's dialog and links its label and close button into `WarningTip`, whose
 * `bindData` does nothing until both are there; the text here stands until then.
 */
import { Label, link, on, prefab } from '../../../engine';
import { Dialog, MainButton, type } from '../kit';
import { WarningTip } from './WarningTip';

export const warningTip = prefab(WarningTip, (tip) => (
  <Dialog
    name="WarningTip"
    size="small"
    title="警告"
    onClose={on(tip, 'clickClose')}
    closeRef={link(tip, 'closeBtn')}
  >
    <Label
      {...type.body}
      string="您的游戏时长已经到达上线，请明日再来~"
      y={40}
      width={500}
      fit="wrap"
      ref={link(tip, 'warningLabel')}
    />
    <MainButton text="确定" y={-105} onPress={on(tip, 'confirm')} />
  </Dialog>
));
