import { OperateEnum } from '../../src/core/enums/OperateEnum';
import { type BotSight, botAnswer } from './bots';
import { type Answer, offerFor } from './round/offers';

/**
 * What the bots do: play, idle (pass and discard what they draw), or follow orders by seat number:
 *
 *     { 2: ['discard 15', 'peng', 'gang 23', 'hu', 'pass'], 3: ['idle'] }
 *
 * A bot idles until it can do what comes next, and plays when all is done; 'idle' is never done.
 */
export type BotOrders = 'play' | 'idle' | Record<number, string[]>;

const WORDS: Record<string, OperateEnum> = {
  discard: OperateEnum.PLAY_CARD,
  peng: OperateEnum.PENG,
  gang: OperateEnum.GANG,
  hu: OperateEnum.HU,
  pass: OperateEnum.PASS,
};

/** A bot that does nothing does not care for new beans either. */
export function isIdle(orders: BotOrders, seat: number): boolean {
  return orders === 'idle' || (orders !== 'play' && orders[seat]?.[0] === 'idle');
}

/** Takes what it does out of the orders. */
export function orderedAnswer(orders: BotOrders, seat: number, sight: BotSight): Answer {
  if (orders === 'idle') return idleAnswer(sight);
  const own = orders === 'play' ? [] : (orders[seat] ?? []);
  if (own.length === 0) return botAnswer(sight);

  const [word, tile = '0'] = own[0].split(' ');
  const answer = { type: WORDS[word] ?? OperateEnum.NONE, tile: Number(tile) };
  if (!offerFor(sight.offers, answer)) return idleAnswer(sight);
  own.shift();
  return answer;
}

function idleAnswer({ offers, hand }: BotSight): Answer {
  const mayDiscard = offers.some(({ type }) => type === OperateEnum.PLAY_CARD);
  return mayDiscard
    ? { type: OperateEnum.PLAY_CARD, tile: hand[hand.length - 1] }
    : { type: OperateEnum.PASS, tile: 0 };
}
