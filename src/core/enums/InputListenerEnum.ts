/** Events that the input and the displays of the table raise on the event bus. */
export const InputListenerEnum = {
  CLICK_CARD: 'click_card',
  RESET_ALL_CARD: 'reset_all_card',
  PLAY_CARD: 'play_card',
  CLICK_HUAN_SAN_ZHANG_CONFIRM: 'click_huan_san_zhang_confirm',
  SELECT_HUAN_SAN_ZHANG_CARD_LIST: 'select_huan_san_zhang_card_list',
  SHOW_TING: 'show_ting',
  SHOW_GANG: 'show_gang',
  HIDE_GANG_SELECT: 'hide_gang_select',
  HUAN_SAN_ZHANG_DOWN: 'huan_san_zhang_down',
  ENTER_HUAN_SAN_ZHANG_STATE: 'enter_huan_san_zhang_state',
  RESET_JIAO_HUAN_CARD: 'reset_jiao_huan_pai',
  SHOP_RECHARGE_SUCCESS: 'shop_recharge_success',
  HALL_FIRST_RECHARGE_SUCCESS: 'hall_first_recharge_success',
  INVITE_REFRESH_INPUT_INVITE_CODE: 'invite_refresh_input_invite_code',
  INVITE_REFRESH_RED_DOT: 'invite_refresh_red_dot',
  HALL_COMEBACK_SUCCESS: 'hall_comeback_success',
  CLEAR_ROOM_EFFECT: 'clear_room_effect',
} as const;
/**
 * The union of the event strings, not of the member names. The two can differ:
 * `RESET_JIAO_HUAN_CARD` stands for 'reset_jiao_huan_pai', so an event name has to come from the
 * constant and cannot be rebuilt from the key. Constant and type share one name, so a single
 * import brings both.
 */
export type InputListenerEnum = (typeof InputListenerEnum)[keyof typeof InputListenerEnum];
