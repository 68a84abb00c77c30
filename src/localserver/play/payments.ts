import { RecordEnum } from '../../core/enums/RecordEnum';
import { RoomCmd } from '../../net/messages';
import { configuredCount } from '../../table/helpers/configuredCount';
import type { LSGameData } from '../LSGameData';
import type { LSSeatData } from '../LSSeatData';
import { keepCoins } from '../player';
import { waitFor } from './offers';
import { othersThan } from './turns';

const COINS_PER_FAN = 100;

/** What a win or a kong costs each of its payers. */
interface Bill {
  scoreType: RecordEnum;
  totalFan: number;
  payers: readonly LSSeatData[];
  /** The patterns of a win. */
  fan?: number[];
}

/** Each of these moves the coins and gives back the score event for the table. */
export const charge = {
  /** The tile has left the hand already. */
  selfDrawnWin(round: LSGameData, winner: LSSeatData, tile: number): RoomCmd.EventRecord {
    const { handCards, pengGangList, queType } = winner;
    const fan = gameContext.fanHelper.checkFan(handCards, tile, pengGangList, queType, true).fanArr;
    const payers = othersThan(round, winner);
    return settle(round, winner, { scoreType: RecordEnum.ZIMO, totalFan: worthOf(fan), fan, payers });
  },

  winOnDiscard(round: LSGameData, winner: LSSeatData): RoomCmd.EventRecord {
    const fan = waitFor(winner, round.lastCard)?.fan.fanArr ?? [];
    const payers = [round.seatAt(round.lastSeat)];
    return settle(round, winner, { scoreType: RecordEnum.HU, totalFan: worthOf(fan), fan, payers });
  },

  exposedKong: (round: LSGameData, seat: LSSeatData) =>
    settle(round, seat, {
      scoreType: RecordEnum.GUA_FENG,
      totalFan: 3,
      payers: [round.seatAt(round.lastSeat)],
    }),

  addedKong: (round: LSGameData, seat: LSSeatData) =>
    settle(round, seat, { scoreType: RecordEnum.GUA_FENG, totalFan: 3, payers: othersThan(round, seat) }),

  concealedKong: (round: LSGameData, seat: LSSeatData) =>
    settle(round, seat, { scoreType: RecordEnum.XIA_YU, totalFan: 6, payers: othersThan(round, seat) }),
};

/** Patterns that count nothing are left out of the product: the rarest have no count, and would wipe out the rest. */
const worthOf = (patterns: readonly number[]): number =>
  patterns.reduce((product, code) => product * Math.max(configuredCount(code) ?? 1, 1), 1);

/** Nobody pays more than they have, and the receiver gets only what was paid. */
function settle(round: LSGameData, receiver: LSSeatData, bill: Bill): RoomCmd.EventRecord {
  const { scoreType, totalFan, payers, fan = [] } = bill;
  const note = (seat: LSSeatData, signedFan: number, settlementRecord: { number: number; score: number }[]) =>
    seat.roundRecordList.push(
      RoomCmd.EventRecord.create({
        scoreType,
        number: seat.num,
        fan: scoreType === RecordEnum.HU ? fan : [],
        totalFan: signedFan,
        settlementRecord,
      }),
    );

  const settlementRecord = payers.map((payer) => {
    const score = Math.min(totalFan * COINS_PER_FAN, payer.user.money);
    payer.user.money -= score;
    receiver.user.money += score;
    note(payer, -totalFan, [{ number: receiver.num, score: -score }]);
    return { number: payer.num, score };
  });
  note(receiver, totalFan, settlementRecord);
  if (round.ownSeat) keepCoins(round.ownSeat.user.money);
  return RoomCmd.EventRecord.create({ scoreType, number: receiver.num, fan, settlementRecord });
}
