/** Events of the hall and the dialogs on the event bus. */
export const ListenerEnum = {
  BROADCAST: 'broadcast',
  END_BROADCAST: 'end_broadcast',
  PLAY_2D_EFFECT: 'play_2d_effect',
  GOLDEN_EGG_FLY: 'golden_egg_fly',
  RECEIVE_NEW_COMER_CHECK_IN: 'receive_new_comer_check_in',
  LUCKY_CRIT_EGG_FLY: 'lucky_crit_egg_fly',
  ROOM_FIRST_RECHARGE_GIFT: 'room_first_recharge_gift',
  WATCH_AD_END: 'watch_ad_end',
  WATCH_AD_CANCEL: 'watch_ad_cancel',
  WATCH_AD_START: 'watch_ad_start',
  WATCH_AD_FAIL: 'watch_ad_fail',
  /** Midnight has passed, and the counters of the day begin anew. */
  NEW_DAY: 'new_day',
} as const;
export type ListenerEnum = (typeof ListenerEnum)[keyof typeof ListenerEnum];
