import type { SharedCmd } from './messages';

/** Outcomes of a request, as `code` of its result. */
export const ResultCode = {
  OK: 0,
  /** Also what a wait reports when the server could not handle a request at all. */
  FAILED: 400,
  /** Not enough beans for the room. */
  NO_MONEY_TO_PLAY: 10001,
  /** Too many beans for the room. */
  TOO_MUCH_MONEY_STOP_ENTER: 10002,
} as const;
export type ResultCode = (typeof ResultCode)[keyof typeof ResultCode];

/** What every answer carries. */
export interface Reply {
  result?: SharedCmd.MsgResult;
}

export function isOk(reply: Reply | null | undefined): boolean {
  return reply?.result?.code === ResultCode.OK;
}
