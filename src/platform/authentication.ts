/** What the real-name service is told of a session. */
export const AntiAddictLogEventEnum = { LOG_IN: 0, LOG_OUT: 1 } as const;

/** Its verdict on a name and an identity number. */
export const AuthState = { AUTH_SUCCESS: 0, AUTH_TIMEOUT: 1, AUTH_FAIL: 2 } as const;

export const AuthenticationIdentityStateEnum = { ADULT: 0, JUVENILE: 1, VISITOR: 2 } as const;
export const AuthenticationTimeStateEnum = { NORMAL: 0, TIME_OUT: 1, CURFEW: 2 } as const;

/** Whether the player is of age, and may play now. */
export interface AuthenticationInfo {
  readonly identityState: ValueOf<typeof AuthenticationIdentityStateEnum>;
  readonly timeState: ValueOf<typeof AuthenticationTimeStateEnum>;
}

type ValueOf<Table> = Table[keyof Table];
