import type { Feature } from './feature';
import { hall } from './hall';
import { host } from './host';
import { logins } from './logins';
import { recharge } from './recharge';
import { relief } from './reliefFund';
import { reports } from './reports';
import { rewards } from './rewards';
import { revive } from './room/revive';
import { sessions } from './sessions';

/** Everything that the server does beside playing rounds. Pushes go out in this order. */
export const features: readonly Feature[] = [
  sessions,
  logins,
  hall,
  rewards,
  recharge,
  host,
  reports,
  revive,
  // The client shows the fund as soon as it hears of it, so it comes after all else.
  relief,
];
