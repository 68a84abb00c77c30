import { RecordEnum } from '../../../src/core/enums/RecordEnum';
import type { ScoreComposedTypeEnum } from '../../../src/core/enums/ScoreComposedTypeEnum';
import { PengGangType } from '../../../src/rules/enums/PengGangType';
import { hasWon, othersAfter, type Round, type Seat } from './Round';
import type { Worth } from './worth';

/** Beans that went to one seat from one or more others, and why. */
export interface ScoreEvent {
  kind: RecordEnum;
  /** Number of the seat that gains. */
  seat: number;
  payments: Payment[];
  /** What it is worth, for one payer and before any card. */
  hua: number;
  /** Of a win. */
  tile?: number;
  worth?: Worth;
  /** How much of the gain a crit card has added, where one was played: nothing, if the payers had no more. */
  critGain?: number;
  /** The same of a super-double card, which acts before it. */
  doubleGain?: number;
  /** A kong's income that has gone on to another seat. */
  isPassedOn?: boolean;
  /** What the house has added to a win, and what it has put aside for the winner. */
  bonuses?: HouseBonus[];
  piggyBankAward?: number;
}

export interface HouseBonus {
  type: ScoreComposedTypeEnum;
  /** Whole beans. */
  score: number;
  count?: number;
}

export interface Payment {
  seat: number;
  amount: number;
  /** What was charged, cards included, whether or not the seat had the beans for it. */
  hua: number;
  /** A shield card has paid. */
  isShielded: boolean;
}

/** A crit card multiplies what the payers of a win pay. */
export const CRIT_FACTOR = 2;
/** So does a super-double card, by itself, for its owner's first win of a round. */
export const SUPER_DOUBLE_FACTOR = 4;

const FLOWER_KONG_HUA = 10;
const KONGS = {
  [PengGangType.GANG_AN]: { kind: RecordEnum.XIA_YU, hua: 10 },
  [PengGangType.PENG_HOU_GANG]: { kind: RecordEnum.GUA_FENG, hua: 5 },
  [PengGangType.GANG_MING]: { kind: RecordEnum.XIA_YU_MING_GANG, hua: 10 },
} as const;
export type KongType = keyof typeof KONGS;

interface Win {
  kind: RecordEnum;
  seat: Seat;
  payers: Seat[];
  tile: number;
  worth: Worth;
  isCrit?: boolean;
}

/** What each payer will be charged for the seat's next win, unless it plays a crit card. */
export function huaDue({ bank }: Round, seat: Seat, { hua }: Worth): number {
  return !hasWon(seat) && bank.hasSuperDouble?.(seat.number) ? SUPER_DOUBLE_FACTOR * hua : hua;
}

export function payWin(round: Round, { kind, seat, payers, tile, worth, isCrit }: Win): ScoreEvent {
  const isDoubled = seat.won.length === 1 && round.bank.useSuperDouble?.(seat.number);
  const hua = isDoubled ? SUPER_DOUBLE_FACTOR * worth.hua : worth.hua;
  const event = { kind, seat: seat.number, hua: worth.hua, tile, worth };
  const shielded = payers.filter((payer) => isFirstLoss(round, payer) && round.bank.useShield(payer.number));
  const win = collect(round, event, payers, charge(round, isCrit ? CRIT_FACTOR * hua : hua), shielded);
  const paidBeyond = (hua: number) =>
    win.payments.reduce((sum, { amount }) => sum + Math.max(0, amount - charge(round, hua).amount), 0);
  if (isCrit) win.critGain = paidBeyond(hua);
  if (isDoubled) win.doubleGain = paidBeyond(worth.hua) - paidBeyond(hua);
  return win;
}

/** The shield card acts by itself the first time in a round that its owner has to pay for a win. */
function isFirstLoss({ events }: Round, { number }: Seat): boolean {
  return !events.some(({ worth, payments }) => worth && payments.some(({ seat }) => seat === number));
}

export function payKong(round: Round, owner: Seat, type: KongType, payers: Seat[]): ScoreEvent {
  return payHua(round, KONGS[type].kind, owner, payers, KONGS[type].hua);
}

export function payFlowerKong(round: Round, owner: Seat): ScoreEvent {
  return payHua(round, RecordEnum.HUA_GANG, owner, othersAfter(round, owner), FLOWER_KONG_HUA);
}

export function payHua(round: Round, kind: RecordEnum, to: Seat, from: Seat[], hua: number): ScoreEvent {
  return collect(round, { kind, seat: to.number, hua }, from, charge(round, hua));
}

/** Hands the income of a kong on to the seat that won on the discard after it. */
export function passKongOn(round: Round, kong: ScoreEvent, owner: Seat, winner: Seat): ScoreEvent {
  kong.isPassedOn = true;
  const { hua } = kong;
  return collect(round, { kind: RecordEnum.HU_JIAO_ZHUAN_YI, seat: winner.number, hua }, [owner], {
    hua: huaOf(kong.payments),
    amount: gainOf(kong),
  });
}

/** Gives the income of a kong back to one of those who paid it. */
export function refund(round: Round, kong: ScoreEvent, owner: Seat, paid: Payment): ScoreEvent {
  return collect(round, { kind: RecordEnum.TUI_SHUI, seat: paid.seat, hua: kong.hua }, [owner], paid);
}

export function gainOf({ payments }: ScoreEvent): number {
  return payments.reduce((sum, { amount }) => sum + amount, 0);
}

export function bonusOf({ bonuses = [] }: ScoreEvent): number {
  return bonuses.reduce((sum, { score }) => sum + score, 0);
}

export function huaOf(payments: readonly Payment[]): number {
  return payments.reduce((sum, { hua }) => sum + hua, 0);
}

/** What a seat has gained by these events, or lost. */
export function balanceOf(events: readonly ScoreEvent[], seat: number): number {
  return events.reduce((sum, event) => {
    const paid = event.payments.find((payment) => payment.seat === seat)?.amount ?? 0;
    return sum + (event.seat === seat ? gainOf(event) + bonusOf(event) : -paid);
  }, 0);
}

type Price = Pick<Payment, 'hua' | 'amount'>;

const charge = ({ rules }: Round, hua: number): Price => ({ hua, amount: hua * rules.bottomPoint });

/** Each payer gives the price, or what it has; who is shielded gives nothing. */
function collect(
  { bank, events }: Round,
  event: Omit<ScoreEvent, 'payments'>,
  payers: Seat[],
  price: Price,
  shielded: readonly Seat[] = [],
): ScoreEvent {
  const payments = payers.map((payer) => {
    const isShielded = shielded.includes(payer);
    const amount = isShielded ? 0 : Math.min(price.amount, bank.moneyOf(payer.number));
    bank.pay(payer.number, -amount, 'round');
    bank.pay(event.seat, amount, 'round');
    return { seat: payer.number, amount, hua: isShielded ? 0 : price.hua, isShielded };
  });
  const paid = { ...event, payments };
  events.push(paid);
  return paid;
}
