/** A setting of the build: one ad unit serves all. Without it, shares take the place of videos. */
const unit: string = import.meta.env.VITE_REWARDED_VIDEO_UNIT ?? '';

/** The ad unit whose videos earn each kind of reward. */
export const VideoIdEnum = {
  DEFAULT: unit,
  CHECK_IN: unit,
  DAILY_FREE_MONEY: unit,
  BENEFIT: unit,
  BANKRUPT: unit,
  HONG_ZHONG_CARD: unit,
  GAME_WITHOUT_lOSING: unit,
  BAI_CAI_SHEN: unit,
  COMPLETE_VICTORY: unit,
  ROUND_TASK: unit,
};
