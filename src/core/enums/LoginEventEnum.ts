/** Events of the login machine on the event bus. */
export const LoginEventEnum = {
  LOGIN_HALL_OK: 'login_hall_ok',
  LOGIN_ROOM_OK: 'login_room_ok',
} as const;
export type LoginEventEnum = (typeof LoginEventEnum)[keyof typeof LoginEventEnum];
