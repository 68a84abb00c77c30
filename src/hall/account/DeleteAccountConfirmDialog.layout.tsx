/*
 * Lays out the question before an account is deleted, with a warning that its data will be
 * cleared. Confirming sends the request and doesn't hide the dialog itself, while the way back and
 * the closing of the dialog both just hide it.
 */
import { Dialog, MainButton, RedButton, type } from '../../core/ui/kit';
import { Label, Layout, on, prefab } from '../../engine';
import { DeleteAccountConfirmDialog } from './DeleteAccountConfirmDialog';

export const deleteAccountConfirmDialog = prefab(DeleteAccountConfirmDialog, (dialog) => (
  <Dialog
    name="DeleteAccountConfirmDialog"
    title="注销账号"
    size="small"
    onClose={on(dialog, 'onClickClose')}
  >
    <Label
      {...type.body}
      fontSize={30}
      lineHeight={50}
      y={42}
      string={'您是否要注销账号？\n（注销后，您的数据将被清空）'}
    />
    <Layout y={-105} spacing={40}>
      <RedButton name="Confirm" text="确认注销" onPress={on(dialog, 'onClickConfirm')} />
      <MainButton name="Cancel" text="返回游戏" onPress={on(dialog, 'onClickCancel')} />
    </Layout>
  </Dialog>
));
