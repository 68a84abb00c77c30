/*
 * Runs a daily prize wheel with two requests: one shows the draws left and the prizes, the other
 * makes a draw. The nonce in the shown data has to come back with the draw, where claimWithNonce
 * checks it under the same purpose.
 */
import { BonusGetTypeEnum } from '../../src/core/enums/BonusGetTypeEnum';
import { PropCodeEnum } from '../../src/core/enums/PropCodeEnum';
import { CmdType } from '../../src/net/CmdType';
import { HallCmd } from '../../src/net/messages';
import type { Feature } from '../feature';
import { answered, Refusal, unasked, type Who } from '../requests';
import { privilegesOf } from '../rewards/privileges';
import { drawPrize, PRIZES } from './prizes';

const PURPOSE = 'turntable';
const PER_DAY = 5;

/**
 * With 3 more draws from privileges and 6 used, 5 + 3 - 6 leaves 2. The floor of 0 counts once
 * such privileges end: 5 - 6 would otherwise take an owned draw off the sum.
 */
function freeDraws(who: Who) {
  const used = who.server.dayCounts.get(who.account, PURPOSE);
  return Math.max(0, PER_DAY + privilegesOf(who).moreDraws - used);
}

/** They come with gifts and keep, so the day's own are used first. */
const ownedDraws = ({ account }: Who) => account.cards[PropCodeEnum.TURN_TABLE] ?? 0;

/**
 * The answer to a draw spreads this after its claim, so the count already reflects that draw.
 */
const draws = (who: Who) => ({
  leftCount: freeDraws(who) + ownedDraws(who),
  nonceCode: who.server.nonces.present(who.account, PURPOSE),
});

const record = (who: Who) => ({
  ...draws(who),
  award: PRIZES.map(({ props }, order) => ({ props, order })),
  acqType: BonusGetTypeEnum.VEDIO_AD,
});

/**
 * Charges for the draw before picking the prize. A refusal throws before anything has changed.
 */
function draw(who: Who) {
  const { server, account } = who;
  if (freeDraws(who) > 0) server.dayCounts.add(account, PURPOSE);
  else if (ownedDraws(who) > 0) account.cards[PropCodeEnum.TURN_TABLE]--;
  else throw new Refusal('今日次数已用尽~');
  return server.grants.give(account, [drawPrize(server.random)]);
}

/** The wheel of fortune. */
export const turntable: Feature = {
  requests: {
    [CmdType.GET_LUCKY_TURNTABLE_DATA]: answered(
      CmdType.GET_LUCKY_TURNTABLE_DATA,
      HallCmd.GetLuckyTurntableData,
      HallCmd.GetLuckyTurntableDataResult,
      record,
    ),
    [CmdType.ACQ_LUCKY_TURNTABLE_DATA]: answered(
      CmdType.ACQ_LUCKY_TURNTABLE_DATA,
      HallCmd.AcqLuckyTurntableData,
      HallCmd.AcqLuckyTurntableDataResult,
      (who, { nonceCode }) => ({
        unreceivedProps: who.server.grants.claimWithNonce(who.account, PURPOSE, nonceCode, () => draw(who)),
        ...draws(who),
      }),
    ),
  },

  hallPushes: (who) => [
    unasked(CmdType.GET_LUCKY_TURNTABLE_DATA_RESULT, HallCmd.GetLuckyTurntableDataResult, record(who)),
  ],
};
