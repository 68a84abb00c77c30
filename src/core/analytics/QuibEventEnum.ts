/** Codes of common events. A text that ends in "_" is a prefix. */
export const QuibEventEnum = {
  ENTER: 'enter',
  ENTER_NEW: 'enter_new',
  ENTER_OLD: 'enter_old',
  AT_LEAST_FINISH_GAME: 'at_least_finish_game',
  BROKEN: 'broken',
  SHARE: 'share',
  SHARE_DISPLAY: 'share_display',
  SHARE_SUCCESS: 'share_success',
  SHARE_ENTER: 'share_enter',
  SHARE_ENTER_NEW: 'share_enter_new',
  PAY_CLICK: 'pay_click',
  SHARE_ENTER_OLD: 'share_enter_old_',
  WATCH_AD_DISPLAY: 'watch_ad_display',
  PAY_DISPLAY: 'pay_display',
  PAY_SUCCESS: 'pay_success',
  WATCH_AD_FINISH: 'watch_ad_finish',
  WATCH_AD_CLICK: 'watch_ad_click',
  RECHARGE_DISPLAY: 'recharge_display',
  RECHARGE_CLICK: 'recharge_click',
  RECHARGE_RECEIVE: 'recharge_receive',
  RECHARGE_EXCHANGE: 'recharge_exchange',
  UP_ROUND: 'up_round',
  SCENE_ROUND: 'scene_round',
  SUBSCRIBE_LIVE_DISPLAY: 'subscribe_live_display',
  SUBSCRIBE_LIVE_SUCCESS: 'subscribe_live_success',
  SUBSCRIBE_LIVE_SUCCESS_SIGN_UP: 'subscribe_live_success_sign_up',
  SUBSCRIBE_LIVE_SUCCESS_CUN_DOU_GUAN: 'subscribe_live_success_cun_dou_guan',
  SUBSCRIBE_LIVE_MESSAGE_ENTER: 'subscribe_live_message_enter',
  ROUND_COUNT_0_: 'roundCount0_',
} as const;
/**
 * The type shares its name with the object, so one import brings both the values and the union of
 * their texts. It depends on `as const`, without which the union would widen to string. A
 * completed prefix such as roundCount0_x is no member of the union, which is why `addQuibEvent`
 * has to accept any string.
 */
export type QuibEventEnum = (typeof QuibEventEnum)[keyof typeof QuibEventEnum];

/** Recharge-gift events: what happened, and to which gift. */
export const QuibRechargeGiftEnum = {
  DISPLAY: 'display',
  CLICK: 'click',
  SUCCESS: 'success',
  DAILY: 'daily',
  REVIVE: 'revive',
  BROKEN: 'broken',
  ENTER_ROOM: 'enterRoom',
  COMEBACK: 'comeback',
  FIRST_RECHARGE_BEANS: 'firstRechargeJinDouGift',
  FIRST_RECHARGE_PROP: 'firstRechargePropGift',
} as const;
/**
 * The union mixes two roles: display, click and success say what happened, while the others name a
 * gift. A purchase report takes one of each, the gift as giftType and SUCCESS as eventCode. The
 * compiler cannot tell the roles apart, and `addRechargeGiftEventData` takes plain strings for
 * both, so the order of its arguments has to be checked by hand.
 */
export type QuibRechargeGiftEnum = (typeof QuibRechargeGiftEnum)[keyof typeof QuibRechargeGiftEnum];

/** Events of the daily rounds. */
export const DailyAtLeastFinishGameEventDataEnum = {
  AT_LEASE_FINISH_GAME: 'at_least_finish_game',
} as const;
/**
 * The text equals that of AT_LEAST_FINISH_GAME in QuibEventEnum, and since unions of texts are
 * compared by content, either member fits this type. The reports differ by their path:
 * `addDailyRoundEventData` posts at once with the room and a value of 1, while `addQuibEvent` adds
 * to a counter that waits for its batch.
 */
export type DailyAtLeastFinishGameEventDataEnum =
  (typeof DailyAtLeastFinishGameEventDataEnum)[keyof typeof DailyAtLeastFinishGameEventDataEnum];

/** Event types of the broken-situation report. */
export const TableEventDataEnum = {
  ENTER: 'enter',
  BROKEN: 'broken',
  RISE: 'rise',
  EXCHANGE: 'exchange',
  RECHARGE: 'recharge',
} as const;
/**
 * The texts 'enter' and 'broken' also occur in QuibEventEnum. Here they travel as eventType below
 * the moduleCode 'broken_situation', so the same word does not mix the two reports.
 * `uploadBrokenSituation` accepts any string for it, so a new member needs no change there, but a
 * mistyped text passes the compiler too.
 */
export type TableEventDataEnum = (typeof TableEventDataEnum)[keyof typeof TableEventDataEnum];

/** Stages of the performance alerts, in login order. */
export const WxdataPerfMonitorEnum = {
  WX_AUTH: 'wx_auth',
  DOWNLOAD_PIP: 'download_pip',
  CONNECT_GATE: 'connect_gate',
  LOGIN_GATE: 'login_gate',
  CONNECT_HALL: 'connect_hall',
  LOGIN_HALL: 'login_hall',
  CONNECT_ROOM: 'connect_room',
  LOGIN_ROOM: 'login_room',
} as const;
/**
 * A union has no order, so the login sequence lives in the object alone: Object.values returns
 * string keys as they are written, from 'wx_auth' to 'login_room'. Gate, hall and room each have a
 * connect stage directly before their login stage. A new stage belongs at its place in that
 * sequence and not simply at the end.
 */
export type WxdataPerfMonitorEnum = (typeof WxdataPerfMonitorEnum)[keyof typeof WxdataPerfMonitorEnum];

/** The first part of the codes of the gift-dialog funnel. */
export const QuibGiftTypeEnum = {
  REVIVE: 1000,
  ENTER_ROOM: 2000,
  BANKRUPT: 3000,
  SHOP: 4000,
  FIRST_RECHARGE: 5000,
  HALL_FIRST_RECHARGE: 6000,
  COME_BACK_DIALOG: 7000,
  DAILY_GIFT_DIALOG: 8000,
  MONTH_CARD: 9000,
} as const;
/**
 * A union of numbers, not of texts. Unlike a numeric TypeScript enum, the object has no way back
 * from value to name: QuibGiftTypeEnum[1000] is undefined, so a lookup by number has to search the
 * entries. Each member needs a number of its own, because two equal ones would merge into one in
 * the union and could not be told apart in a code.
 */
export type QuibGiftTypeEnum = (typeof QuibGiftTypeEnum)[keyof typeof QuibGiftTypeEnum];

/** Where a user came from: an ad, another mini program, a share, or anything else. */
export const QuibSourceCodeEnum = {
  MAI_LIANG: 'mailiang',
  DAO_LIANG: 'daoliang',
  HUI_HUA: 'huihua',
  QI_TA: 'qita',
} as const;
/**
 * The type is closed over four texts, so a source that arrives as a plain string has to be mapped
 * to one of them before it fits, with QI_TA for whatever matches none of the other three. An
 * exhaustive switch over this type stops compiling when a fifth source is added, which shows the
 * places to extend.
 */
export type QuibSourceCodeEnum = (typeof QuibSourceCodeEnum)[keyof typeof QuibSourceCodeEnum];

/**
 * Events of new users. A text that ends in "_" is a prefix, completed with a round number or a percentage.
 * The `LUCKY_CRIT_` members send the texts of the `ROUND_DOUBLE_` members.
 */
export const QuibNewUserEventCodeEnum = {
  LOADING_PAGE_SUCCESS: 'loading_page_success',
  LOADING_PROGRESS_: 'loading_progress_',
  WELCOME_DISPLAY: 'welcome_display',
  WELCOME_RECEIVE: 'welcome_receive',
  SHOW_TABLE_ROUND_1: 'show_table_round_1',
  MATCH_SUCCESS_ROUND_: 'match_success_round_',
  CANCEL_MATCH_ROUND_: 'cancel_match_round_',
  DING_QUE_ROUND_: 'ding_que_round_',
  ENTER_DING_QUE_ROUND_: 'enter_ding_que_round_',
  CLICK_DING_QUE_ROUND_: 'click_ding_que_round_',
  DOUBLE_ROUND_: 'double_round_',
  ENTER_DOUBLE_ROUND_: 'enter_double_round_',
  CLICK_DOUBLE_ROUND_: 'click_double_round_',
  CLICK_HU_ROUND_: 'click_hu_round_',
  ENTER_HU_ROUND_: 'enter_hu_round_',
  SETTLEMENT_SUCCESS_ROUND_: 'settlement_success_round_',
  SETTLEMENT_SUCCESS_WIN_ROUND_: 'settlement_success_win_round_',
  SETTLEMENT_SUCCESS_LOSE_ROUND_: 'settlement_success_lose_round_',
  ROUND_DOUBLE_DISPLAY_ROUND_: 'round_double_display_round_',
  ROUND_DOUBLE_CLICK_ROUND_: 'round_double_click_round_',
  ROUND_DOUBLE_REWARD_ROUND_: 'round_double_reward_round_',
  ROUND_DOUBLE_CLOSE_CLICK_ROUND_: 'round_double_close_click_round_',
  ROUND_DOUBLE_SUCCESS_ROUND_: 'round_double_success_round_',
  TRY_AGAIN_ROUND_: 'try_again_round_',
  BROKEN_DISPLAY_ROUND_: 'broken_display_round_',
  BROKEN_CLICK_ROUND_: 'broken_click_round_',
  BROKEN_RECHARGE_SUCCESS_ROUND_: 'broken_recharge_success_round_',
  BROKEN_CLICK_RECHARGE_ROUND_: 'broken_click_recharge_round_',
  BROKEN_CLICK_CLOSE_ROUND_: 'broken_click_close_round_',
  BROKEN_WAIVE_NOTARIZE_DISPLAY_ROUND_: 'broken_waive_notarize_display_round_',
  BROKEN_WAIVE_NOTARIZE_CLICK_CLOSE_ROUND_: 'broken_waive_notarize_click_close_round_',
  BROKEN_WAIVE_NOTARIZE_CLICK_RECHARGE_ROUND_: 'broken_waive_notarize_click_recharge_round_',
  BROKEN_RECEIVE_ROUND_: 'broken_receive_round_',
  AVOID_LOSE_VIDEO_DISPLAY_ROUND_: 'avoid_lose_video_display_round_',
  AVOID_LOSE_VIDEO_CLICK_RECEIVE_ROUND_: 'avoid_lose_video_click_receive_round_',
  AVOID_LOSE_VIDEO_CLICK_CLOSE_ROUND_: 'avoid_lose_video_click_close_round_',
  AVOID_LOSE_VIDEO_SUCCESS_ROUND_: 'avoid_lose_video_success_round_',
  CLICK_RETURN_HALL_ROUND_: 'click_return_hall_round_',
  CLICK_ROUND_TASK_ROUND_: 'click_round_task_round_',
  CLICK_DAO_LIANG_ICON_ROUND_: 'click_dao_liang_icon_round_',
  GO_DAO_LIANG_ICON_ROUND_: 'go_dao_liang_icon_round_',
  CANCEL_GO_DAO_LIANG_ICON_ROUND_: 'cancel_go_dao_liang_icon_round_',
  CLICK_KAI_JU_SHEN_KA_ROUND_: 'click_kai_ju_shen_ka_round_',
  DISPLAY_CLICK_KAI_JU_SHEN_KA_PAGE_ROUND_: 'display_click_kai_ju_shen_ka_page_round_',
  DISPLAY_CLICK_RECHARGE_KAI_JU_SHEN_KA_PAGE_ROUND_: 'display_click_recharge_kai_ju_shen_ka_page_round_',
  DISPLAY_CLOSE_KAI_JU_SHEN_KA_PAGE_ROUND_: 'display_close_kai_ju_shen_ka_page_round_',
  ROUND_TASK_VIDEO_DISPLAY_ROUND_: 'round_task_video_display_round_',
  ROUND_TASK_VIDEO_CLICK_RECEIVE_ROUND_: 'round_task_video_click_receive_round_',
  ROUND_TASK_VIDEO_CLICK_CLOSE_ROUND_: 'round_task_video_click_close_round_',
  ROUND_TASK_VIDEO_SUCCESS_ROUND_: 'round_task_video_success_round_',
  NORMAL_SETTLEMENT_START_ROUND_: 'normal_settlement_start_round_',
  HZMJ_START_ROUND_SETTLEMENT_CLICK_ROUND_: 'hzmj_start_round_settlement_click_round_',
  HZMJ_START_ROUND_SETTLEMENT_VIDEO_ROUND_: 'hzmj_start_round_settlement_video_round_',
  SHENG_JIANG_TIPS_PAGE_DISPLAY_ROUND_: 'sheng_jiang_tips_page_display_round_',
  SHENG_JIANG_TIPS_PAGE_CLICK_START_ROUND_: 'sheng_jiang_tips_page_click_start_round_',
  SHENG_JIANG_TIPS_PAGE_CLICK_CLOSE_ROUND_: 'sheng_jiang_tips_page_click_close_round_',
  HZMJ_START_ROUND_DISPLAY_ROUND_: 'hzmj_start_round_display_round_',
  HZMJ_START_ROUND_CLICK_ROUND_: 'hzmj_start_round_click_round_',
  HZMJ_START_ROUND_VIDEO_ROUND_: 'hzmj_start_round_video_round_',
  HZMJ_START_ROUND_CLOSE_CLICK_ROUND_: 'hzmj_start_round_close_click_round_',
  LUCKY_CRIT_DISPLAY_ROUND_: 'round_double_display_round_',
  LUCKY_CRIT_CLICK_ROUND_: 'round_double_click_round_',
  LUCKY_CRIT_CLOSE_CLICK_ROUND_: 'round_double_close_click_round_',
  LUCKY_CRIT_SUCCESS_ROUND_: 'round_double_success_round_',
  FIRST_RECHARGE_PROP_DISPLAY_ROUND_: 'first_recharge_prop_display_round_',
  FIRST_RECHARGE_PROP_CLICK_CLOSE_ROUND_: 'first_recharge_prop_click_close_round_',
  FIRST_RECHARGE_PROP_CLICK_RECHARGE_ROUND_: 'first_recharge_prop_click_recharge_round_',
  FIRST_RECHARGE_PROP_SUCCESS_ROUND_: 'first_recharge_prop_success_round_',
  FIRST_RECHAREG_JIN_DOU_DISPLAY_ROUND_: 'first_recharge_jin_dou_display_round_',
  FIRST_RECHARGE_JIN_DOU_CLICK_CLOSE_ROUND_: 'first_recharge_jin_dou_click_close_round_',
  FIRST_RECHARGE_JIN_DOU_CLICK_RECHARGE_ROUND_: 'first_recharge_jin_dou_click_recharge_round_',
  FIRST_RECHARGE_JIN_DOU_SUCCESS_ROUND_: 'first_recharge_jin_dou_success_round_',
} as const;
/**
 * ROUND_DOUBLE_CLICK_ROUND_ completed with 3 becomes round_double_click_round_3, and
 * LUCKY_CRIT_CLICK_ROUND_ gives the very same text, so the receiver cannot tell the two apart. In
 * the union such pairs merge, and Object.values lists their text twice, so a map from text back to
 * member name would lose one of them. Completed texts lie outside the union; `addQuibNewUserEvent`
 * therefore takes a string. SHOW_TABLE_ROUND_1 already contains its number and is sent as it
 * stands.
 */
export type QuibNewUserEventCodeEnum =
  (typeof QuibNewUserEventCodeEnum)[keyof typeof QuibNewUserEventCodeEnum];

/** Events of rewarded videos. */
export const QuibVideoDataEnum = {
  ROUND_TASK_VIDEO_DISPLAY: 'round_task_video_display',
  ROUND_TASK_VIDEO_CLICK_RECEIVE: 'round_task_video_click_receive',
  ROUND_TASK_VIDEO_CLICK_CLOSE: 'round_task_video_click_close',
  ROUND_TASK_VIDEO_SUCCESS: 'round_task_video_success',
  AVOID_LOSE_VIDEO_DISPLAY: 'avoid_lose_video_display',
  AVOID_LOSE_VIDEO_CLICK_RECEIVE: 'avoid_lose_video_click_receive',
  AVOID_LOSE_VIDEO_CLICK_CLOSE: 'avoid_lose_video_click_close',
  AVOID_LOSE_VIDEO_SUCCESS: 'avoid_lose_video_success',
  HZMJ_START_ROUND_DISPLAY: 'hzmj_start_round_display',
  HZMJ_START_ROUND_CLICK: 'hzmj_start_round_click',
  HZMJ_START_ROUND_SUCCESS: 'hzmj_start_round_success',
  HZMJ_START_ROUND_CLOSE_CLICK: 'hzmj_start_round_close_click',
  SETTLEMENT_HZMJ_START_ROUND_DISPLAY: 'settlement_hzmj_start_round_display',
  SETTLEMENT_HZMJ_START_ROUND_CLICK: 'settlement_hzmj_start_round_click',
  SETTLEMENT_HZMJ_START_ROUND_SUCCESS: 'settlement_hzmj_start_round_success',
  LUCKY_CRIT_DISPLAY: 'round_double_display',
  LUCKY_CRIT_CLICK: 'round_double_click',
  LUCKY_CRIT_CLOSE_CLICK: 'round_double_close_click',
  LUCKY_CRIT_SUCCESS: 'round_double_success',
} as const;
/**
 * These texts are sent whole: none ends in "_", and the record made by `addQuibVideoDataEvent` has
 * no field for a round. Some match a new-user prefix up to its ending, as round_task_video_display
 * does with round_task_video_display_round_, but the two kinds wait in separate lists and go to
 * separate addresses. The SETTLEMENT_ members keep the same offer apart by where it was shown. The
 * LUCKY_CRIT_ members send round_double texts here as well.
 */
export type QuibVideoDataEnum = (typeof QuibVideoDataEnum)[keyof typeof QuibVideoDataEnum];
