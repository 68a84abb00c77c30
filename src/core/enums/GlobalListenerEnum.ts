/** Events of the whole client on the event bus. */
export const GlobalListenerEnum = {
  REMOTE_DOWN_SUCCESS: 'remote_down_success',
} as const;
export type GlobalListenerEnum = (typeof GlobalListenerEnum)[keyof typeof GlobalListenerEnum];
