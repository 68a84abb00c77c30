import { backpack } from './backpack';
import { bankruptcyFeedback } from './bankruptcyFeedback';
import { cardOffers } from './cardOffers';
import { chat } from './chat';
import { checkIn } from './checkIn';
import { comeback } from './comeback';
import { comebackPack } from './comebackPack';
import { customerAward } from './customerAward';
import { dailyGift } from './dailyGift';
import { dragonStart } from './dragonStart';
import type { Feature } from './feature';
import { firstRecharge } from './firstRecharge';
import { friends } from './friends';
import { giftBags } from './giftBags';
import { hall } from './hall';
import { host } from './host';
import { labels } from './labels';
import { logins } from './logins';
import { magicCard } from './magicCard';
import { mail } from './mail';
import { monthCard } from './monthCard';
import { newcomer } from './newcomer';
import { piggyBank } from './piggyBank';
import { profile } from './profile';
import { propsCentre } from './propsCentre';
import { recharge } from './recharge';
import { relief } from './reliefFund';
import { reports } from './reports';
import { rewards } from './rewards';
import { revive } from './room/revive';
import { roomFirstRecharge } from './roomFirstRecharge';
import { roundBonus } from './roundBonus';
import { roundTasks } from './roundTasks';
import { seasons } from './seasons';
import { sessions } from './sessions';
import { shellLogins } from './shellLogins';
import { shop } from './shop';
import { turntable } from './turntable';
import { vip } from './vip';
import { wealthGod } from './wealthGod';
import { welcomeGift } from './welcomeGift';

/** Everything that the server does beside playing rounds. Pushes go out in this order. */
export const features: readonly Feature[] = [
  sessions,
  shellLogins,
  logins,
  hall,
  profile,
  mail,
  friends,
  chat,
  rewards,
  recharge,
  shop,
  backpack,
  vip,
  monthCard,
  magicCard,
  propsCentre,
  firstRecharge,
  dailyGift,
  host,
  reports,
  labels,
  checkIn,
  turntable,
  wealthGod,
  piggyBank,
  customerAward,
  bankruptcyFeedback,
  welcomeGift,
  newcomer,
  revive,
  comebackPack,
  comeback,
  roundTasks,
  roundBonus,
  cardOffers,
  roomFirstRecharge,
  dragonStart,
  giftBags,
  seasons,
  // The client shows the fund as soon as it hears of it, so it comes after all else.
  relief,
];
