/** Command codes of the gate, hall and room login. */
export const LoginCmdType = {
  GATE_LOGIN: 10000,
  GATE_LOGIN_RESULT: 10001,
  HALL_LOGIN: 20000,
  HALL_LOGIN_RESULT: 20001,
  ROOM_LOGIN: 30000,
  ROOM_LOGIN_RESULT: 30001,
} as const;

export type LoginCmdType = (typeof LoginCmdType)[keyof typeof LoginCmdType];
