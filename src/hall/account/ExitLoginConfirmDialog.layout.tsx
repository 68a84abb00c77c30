/*
 * Lays out the question before logging out, with a note that a guest account can't be found again.
 * There is no button to cancel: closing the dialog is the way back.
 */
import { Dialog, MainButton, type } from '../../core/ui/kit';
import { Label, on, prefab } from '../../engine';
import { ExitLoginConfirmDialog } from './ExitLoginConfirmDialog';

export const exitLoginConfirmDialog = prefab(ExitLoginConfirmDialog, (dialog) => (
  <Dialog name="ExitLoginConfirmDialog" title="退出登录" size="small" onClose={on(dialog, 'onClickClose')}>
    <Label {...type.body} fontSize={30} y={66} string="确定要退出当前账号吗？" />
    <Label {...type.note} fontSize={23} y={12} string="游客账号退出后无法找回" />
    <MainButton name="Confirm" text="确定退出" y={-105} width={250} onPress={on(dialog, 'onClickConfirm')} />
  </Dialog>
));
