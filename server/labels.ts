import { CmdType } from '../src/net/CmdType';
import { type Cmd, UserCmd } from '../src/net/messages';
import { accountState } from './accountState';
import { activeLabel } from './accounts';
import type { Feature } from './feature';
import { type PlayerLink, packet } from './links';
import type { Who } from './requests';
import type { GameServer } from './server';

const toldTo = accountState('labels', () => ({ activeLabel: 0 }));

/** The groups that a player belongs to, for an answer or a push that tells them. */
export function tellLabels({ server, account }: Who) {
  const told = toldTo(account);
  told.activeLabel = server.settings.activeLabel ?? activeLabel(account, server.clock);
  return { activeLabel: told.activeLabel, rechargeLabel: '0' };
}

const labelPush = (who: Who) => packet(CmdType.PUSH_USER_LABEL, UserCmd.PushUserLabel, tellLabels(who));

/**
 * Midnight has passed over the player's hall, which opens anew when it hears of the labels. It is told with each
 * heartbeat until then: no timer counts the hours that a machine has slept.
 */
export function tellNewDay(server: GameServer, { account, hallDay }: PlayerLink): Cmd.Packet[] {
  const isOver = hallDay > 0 && hallDay !== server.clock.today();
  return account && isOver ? [labelPush({ server, account })] : [];
}

/** The first round puts a player into another group, and so may a midnight at the table. */
export const labels: Feature = {
  onSettled(who) {
    const before = toldTo(who.account).activeLabel;
    const push = labelPush(who);
    return toldTo(who.account).activeLabel === before ? [] : [push];
  },
};
