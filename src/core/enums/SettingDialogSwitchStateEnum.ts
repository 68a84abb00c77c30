/** The stored state of a switch of the settings dialog. */
export const SettingDialogSwitchStateEnum = {
  OFF: 0,
  ON: 1,
} as const;
export type SettingDialogSwitchStateEnum =
  (typeof SettingDialogSwitchStateEnum)[keyof typeof SettingDialogSwitchStateEnum];
