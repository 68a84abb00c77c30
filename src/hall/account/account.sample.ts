/*
 * Opens the two account dialogs for the gallery, each under the name of its view.
 */
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import type { Samples } from '../../gallery/samples';

export default {
  DeleteAccountConfirmDialog: () => open(UIEnum.DELETE_ACCOUNT_CONFIRM_DIALOG),
  ExitLoginConfirmDialog: () => open(UIEnum.EXIT_LOGIN_CONFIRM_DIALOG),
} satisfies Samples;
