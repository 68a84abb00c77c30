import { CmdType } from '../src/net/CmdType';
import { UserCmd } from '../src/net/messages';
import { accountState } from './accountState';
import { activeLabel } from './accounts';
import type { Feature } from './feature';
import { packet } from './links';
import type { Who } from './requests';

const toldTo = accountState('labels', () => ({ activeLabel: 0 }));

/** The groups that a player belongs to, for an answer or a push that tells them. */
export function tellLabels({ server, account }: Who) {
  const told = toldTo(account);
  told.activeLabel = server.settings.activeLabel ?? activeLabel(account, server.clock);
  return { activeLabel: told.activeLabel, rechargeLabel: '0' };
}

/** The first round puts a player into another group, and so may a midnight at the table. */
export const labels: Feature = {
  onSettled(who) {
    const before = toldTo(who.account).activeLabel;
    const now = tellLabels(who);
    return now.activeLabel === before ? [] : [packet(CmdType.PUSH_USER_LABEL, UserCmd.PushUserLabel, now)];
  },
};
