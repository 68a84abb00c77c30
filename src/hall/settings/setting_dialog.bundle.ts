/*
 * Offers the layout of the settings dialog as a view bundle.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { settingDialog } from './SettingDialog.layout';

export default viewBundle({ SettingDialog: settingDialog });
