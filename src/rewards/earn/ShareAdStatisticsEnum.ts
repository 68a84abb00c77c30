/** Named events on the way to a reward. */
export const ShareAdStatisticsEnum = {
  VIDEO_START: '看视频_开始',
  VIDEO_FINISH: '看视频_完整看完',
  VIDEO_CANCEL: '看视频_中途取消',
  VIDEO_FAIL: '看视频_失败',
  SHARE_SUCCESS: '分享_发起成功',
  SHARE: '分享_发起',
} as const;
export type ShareAdStatisticsEnum = (typeof ShareAdStatisticsEnum)[keyof typeof ShareAdStatisticsEnum];
