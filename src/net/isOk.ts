/*
 * Treats a reply as successful only if its result carries the OK code; a missing reply or result
 * fails.
 */
import type { Reply } from './NetTaskHelper';
import { ResultCode } from './ResultCode';

export function isOk(reply: Reply | null | undefined): boolean {
  return reply?.result?.code === ResultCode.OK;
}
