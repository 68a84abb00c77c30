/** Keys of the data containers of the login flow. */
export const LoginDataKey = {
  LOGIN_INFO: 'login_info',
  GATE_LOGIN_RESULT: 'gate_login_result',
  HALL_LOGIN_RESULT: 'hall_login_result',
  HALL_WEB_SOCKET_URL: 'hall_web_socket_url',
  ROOM_LOGIN_RESULT: 'room_server_login_result',
  ROOM_WEB_SOCKET_URL: 'room_websocket_url',
  HUAWEI_LOGIN_RESULT: 'huawei_login_result',
} as const;
export type LoginDataKey = (typeof LoginDataKey)[keyof typeof LoginDataKey];
