import { OperateEnum } from '../../src/table/enums/OperateEnum';
import { type BotSight, botAnswer } from './bots';
import type { Answer } from './round/offers';

/**
 * What the bots do: play, idle (pass and discard what they draw), or follow orders by seat number and play when
 * these are done. Each thing that a bot is asked takes one order; one that does not fit is an error.
 *
 *     { 2: ['discard 15', 'pass', 'peng', 'gang 23', 'hu'] }
 */
export type BotOrders = 'play' | 'idle' | Record<number, string[]>;

const WORDS: Record<string, OperateEnum> = {
  discard: OperateEnum.PLAY_CARD,
  peng: OperateEnum.PENG,
  gang: OperateEnum.GANG,
  hu: OperateEnum.HU,
  pass: OperateEnum.PASS,
};

/** Takes the next order of the seat, when it has any, out of the list. */
export function orderedAnswer(orders: BotOrders, seat: number, sight: BotSight): Answer {
  if (orders === 'idle') return idleAnswer(sight);
  const order = orders === 'play' ? undefined : orders[seat]?.shift();
  if (order === undefined) return botAnswer(sight);
  const [word, tile = '0'] = order.split(' ');
  return { type: WORDS[word], tile: Number(tile) };
}

function idleAnswer({ offers, hand }: BotSight): Answer {
  const discards = offers.some(({ type }) => type === OperateEnum.PLAY_CARD);
  return discards
    ? { type: OperateEnum.PLAY_CARD, tile: hand[hand.length - 1] }
    : { type: OperateEnum.PASS, tile: 0 };
}
