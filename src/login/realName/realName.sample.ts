/*
 * Opens the real-name dialog for the gallery, with the switch on that keeps onLoad from closing
 * it.
 */
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import type { Samples } from '../../gallery/samples';

export default {
  AuthenticationTip() {
    appContext.authenticationSwitch = true;
    open(UIEnum.AUTHENTICATION_TIP, [true]);
  },
} satisfies Samples;
