/*
 * Copies both labels of the push into LoadStatics, where reports built later read them as level
 * and rechargeLevel; a null message changes nothing.
 */
import { BaseCmdHandler } from '../../net/handlers/BaseCmdHandler';
import type { UserCmd } from '../../net/messages';
import { LoadStatics } from '../LoadStatics';

/** The server has put the player into another group. */
export class PushUserLabelHandler extends BaseCmdHandler<UserCmd.PushUserLabel> {
  handle(message: UserCmd.PushUserLabel | null): void {
    if (!message) return;
    LoadStatics.activeLabel = message.activeLabel as typeof LoadStatics.activeLabel;
    LoadStatics.rechargeLabel = message.rechargeLabel;
  }
}
