import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import { host } from '../../engine';
import type { Samples } from '../../gallery/samples';

export default {
  UserPolicyDialog: () => open(UIEnum.USER_POLICY_DIALOG),
  /** As on a host without web views: the page needs the game's server. */
  PrivacyPolicyDialog() {
    host.showPage = undefined;
    open(UIEnum.PRIVACY_POLICY_DIALOG);
  },
  ThirdPartyServicesDialog: () => open(UIEnum.THIRD_PARTY_SERVICES_DIALOG),
  UserAgreementAndPrivacyDialog: () => open(UIEnum.USER_AGREEMENT_AND_PRIVACY_DIALOG),
} satisfies Samples;
