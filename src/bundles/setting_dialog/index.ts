/*
 * Leaves the dialog's module unloaded until its asset is requested.
 */
import type { BundleContents } from '../../engine';

export default {
  assets: {
    'prefab/SettingDialog': async () => (await import('./SettingDialog')).settingDialog,
  },
} satisfies BundleContents;
