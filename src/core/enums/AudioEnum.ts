/** Paths of the fixed clips. */
export const AudioEnum = {
  GAME_BGM: 'audio/other/game_bgm',
  HALL_BGM: 'audio/other/hall_bgm',
  CLICK: 'audio/other/click',
  DICE: 'audio/other/dice',
  DEAL: 'audio/other/deal',
  GOLD_BEAN: 'audio/other/gold_bean',
  WIN_BGM: 'audio/other/win_bgm',
  LOSE_BGM: 'audio/other/lose_bgm',
  GAME_START_BGM: 'audio/other/game_start_bgm',
  HU_EFFECT: 'audio/other/hu_effect',
  PENG_EFFECT: 'audio/other/peng_effect',
} as const;
/**
 * The union of the paths themselves: the literal 'audio/other/click' fits as well as
 * `AudioEnum.CLICK`, while a plain string is refused.
 */
export type AudioEnum = (typeof AudioEnum)[keyof typeof AudioEnum];
