import { BonusCode } from '../../src/core/enums/BonusCode';
import { BonusGetTypeEnum } from '../../src/core/enums/BonusGetTypeEnum';
import { OneMoreRoundTypeEnum } from '../../src/core/enums/OneMoreRoundTypeEnum';
import { RechargeLabelEnum } from '../../src/core/enums/RechargeLabelEnum';
import { CmdType } from '../../src/net/CmdType';
import { RoomCmd } from '../../src/net/messages';
import { RED_DRAGON } from '../../src/rules/redDragon';
import type { Account } from '../accounts';
import type { Feature } from '../feature';
import { hasPaidStart, usePaidStart } from '../magicCard/paidStarts';
import { answered, Refusal, type Who } from '../requests';
import { bonusInfo, usePoint } from '../rewards';
import { CoinTable } from '../room/CoinTable';
import { dragonsIn } from '../room/records';

/** How long a table waits for the players' choice, in ms. The client may have to load it first. */
const TIME_TO_CHOOSE = 20_000;
/** … and for a video, which may have to be loaded too. */
const TIME_TO_WATCH = 45_000;

/** Who has asked for a dragon in the next round. It is paid for at the deal: a round that never begins costs nothing. */
const wanting = new WeakSet<Account>();

/** Rounds that begin with a red dragon in hand: by a card, or a few times a day for a video. */
export const dragonStart: Feature = {
  switches: { hzCardShowPropsSwitch: [RechargeLabelEnum.NEW_USER] },

  rewardPoints: {
    [BonusCode.HONG_ZHONG_CARD]: { type: BonusGetTypeEnum.VEDIO_AD, perDay: 5, award: () => [] },
  },

  requests: {
    [CmdType.START_WITH_LAI_ZI]: answered(
      CmdType.START_WITH_LAI_ZI,
      RoomCmd.StartWithLaiZi,
      RoomCmd.StartWithLaiZiResult,
      (who, { useLaiZi }) => {
        const { server, account } = who;
        const table = server.rooms.tableOf(account);
        if (!table) throw new Refusal('本桌已结束');
        if (!(table instanceof CoinTable) || !table.waitsFor(account)) throw new Refusal('对局已经开始');
        if (useLaiZi && !canPay(who)) throw new Refusal('今日次数已用尽');
        want(account, useLaiZi);
        // The answer goes first.
        server.clock.after(0, () => table.release(account));
      },
    ),
  },

  onNextRound: ({ account }, type) => want(account, type === OneMoreRoundTypeEnum.HONG_ZHONG),

  hallPushes: ({ account }) => want(account, false),

  onSeated(who, table) {
    const { server, account } = who;
    if (wanting.has(account) || dragonsIn(table.stakes.roomId) === 0) return;
    const { goodStart, debugIds } = server.settings;
    const isPaid = hasPaidStart(who);
    // Only the mini-game has videos, and only with these ids does it get in.
    const mayWatch = !isPaid && debugIds;
    if (isPaid || (goodStart && canPay(who)))
      table.hold(account, TIME_TO_CHOOSE + (mayWatch ? TIME_TO_WATCH : 0));
  },

  promisedTiles(who, { roomId }) {
    const isWanted = wanting.delete(who.account) && dragonsIn(roomId) > 0;
    return isWanted && (usePaidStart(who) || usePoint(who, BonusCode.HONG_ZHONG_CARD)) ? [RED_DRAGON] : [];
  },
};

function want(account: Account, isWanted: boolean): void {
  if (isWanted) wanting.add(account);
  else wanting.delete(account);
}

const canPay = (who: Who): boolean =>
  hasPaidStart(who) || Boolean(bonusInfo(who, BonusCode.HONG_ZHONG_CARD)?.leftCount);
