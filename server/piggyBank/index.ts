import { PiggyBankStatusEnum } from '../../src/core/enums/PiggyBankStatusEnum';
import { CmdType } from '../../src/net/CmdType';
import { HallCmd } from '../../src/net/messages';
import type { Feature } from '../feature';
import { answered, Refusal, type Who } from '../requests';
import { beans } from '../rewards/goods';
import { PiggySlot, saveForTomorrow, slotsOf } from './savings';

/** Of each win; the house pays it. */
const SHARE = 0.01;
/** For a round that is played to its end, times the room's base score. */
const PER_ROUND = 20;

/** The number of no slot. */
const WHOLE_BANK = 0;

const reward = (count: number) => (count > 0 ? beans(count) : undefined);

function savings(who: Who) {
  const slots = slotsOf(who);
  const whole = { type: WHOLE_BANK, tomorrow: slots.reduce((sum, { tomorrow }) => sum + tomorrow, 0) };
  return {
    today: slots.map(({ type, today, isTaken }) => ({
      type,
      reward: reward(today),
      status: isTaken ? PiggyBankStatusEnum.GAINED : PiggyBankStatusEnum.NOT_GAIN,
    })),
    // The settlement's tip tells the first entry, and the dialog looks up its slots by their numbers.
    tomorrow: [whole, ...slots].map(({ type, tomorrow }) => ({ type, reward: reward(tomorrow) })),
  };
}

function empty(who: Who, type: number) {
  const { server, account } = who;
  return server.grants.claim(account, `piggy bank ${type} on ${server.clock.today()}`, () => {
    const slot = slotsOf(who).find((slot) => slot.type === type);
    if (!slot?.today) throw new Refusal('这里还没有金豆');
    if (slot.isTaken) throw new Refusal('奖励已领取');
    slot.isTaken = true;
    return [beans(slot.today)];
  });
}

/** Play puts beans aside, which can be taken from the next day on. */
export const piggyBank: Feature = {
  requests: {
    [CmdType.GET_PIGGY_BANK_INFO]: answered(
      CmdType.GET_PIGGY_BANK_INFO,
      HallCmd.GetPiggyBankInfo,
      HallCmd.GetPiggyBankInfoResult,
      savings,
    ),
    [CmdType.ACQ_PIGGY_BANK_REWARD]: answered(
      CmdType.ACQ_PIGGY_BANK_REWARD,
      HallCmd.AcqPiggyBankReward,
      HallCmd.AcqPiggyBankRewardResult,
      (who, { type }) => ({ unreceivedProps: empty(who, type) }),
    ),
  },

  onWin(who, { gain }) {
    const piggyBankAward = Math.floor(gain * SHARE);
    saveForTomorrow(who, PiggySlot.WINS, piggyBankAward);
    return { piggyBankAward };
  },

  onSettled(who, { stakes, isForBeans, gaveUp }) {
    if (isForBeans && !gaveUp) saveForTomorrow(who, PiggySlot.ROUNDS, PER_ROUND * stakes.bottomPoint);
  },
};
