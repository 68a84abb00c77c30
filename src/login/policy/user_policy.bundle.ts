/*
 * Offers the four policy dialogs as one bundle, each under its view name; all of them come from
 * the same layout module.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import {
  privacyPolicyDialog,
  thirdPartyServicesDialog,
  userAgreementAndPrivacyDialog,
  userPolicyDialog,
} from './policy.layout';

export default viewBundle({
  UserPolicyDialog: userPolicyDialog,
  PrivacyPolicyDialog: privacyPolicyDialog,
  ThirdPartyServicesDialog: thirdPartyServicesDialog,
  UserAgreementAndPrivacyDialog: userAgreementAndPrivacyDialog,
});
