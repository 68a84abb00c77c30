/*
 * Describes each reward of the hall as data, so that one test can run through them all. An entry's
 * open brings the claim button onto the screen, after changing the server's clock, counts or
 * random numbers where the reward has to be earned first. The caller then presses the button and
 * can compare the request's code and the beans with the entry.
 */
import { vi } from 'vitest';
import { DAY } from '../../server/clock';
import { countRound } from '../../server/newcomer/rounds';
import { PiggySlot, saveForTomorrow } from '../../server/piggyBank/savings';
import { RoomUtil } from '../../src/core/room/RoomUtil';
import type { HallPanel } from '../../src/hall/panel/HallPanel';
import { CmdType } from '../../src/net/CmdType';
import { showWelcomeGift } from '../../src/rewards/welcomeGift/showWelcomeGift';
import { press, seen } from './finger';
import type { Hall } from './inHall';

interface Claim {
  /**
   * Not unique: both bows share a code, and so do a newcomer's day and a missed day.
   */
  code: number;
  /** Brings the button onto the screen, if it can still be had. */
  open(hall: Hall): unknown;
  button: string;
  /** Of one claim. */
  beans: number;
}

/**
 * HallPanel is imported as a type only, so the component is recognised by one of its methods and
 * not by its class.
 */
const hallPanel = () =>
  seen('HallPanel')?.components.find((part) => 'clickCustomerAward' in part) as HallPanel;

/** Once for each account, however often the dialog is opened. */
const prepared = new WeakSet<object>();
/**
 * The mark belongs to the account and not to the claim: once one claim has been prepared for an
 * account, the preparation of another is skipped for it.
 */
const once = (hall: Hall, prepare: () => void) => {
  if (!prepared.has(hall.account)) prepare();
  prepared.add(hall.account);
};

/** The rewards of the hall. */
export const claims: Record<string, Claim> = {
  'the check-in': {
    code: CmdType.ACQ_CHECK_IN_AWARD,
    open: () => hallPanel().clickCheckIn(),
    button: 'CheckInNormal',
    beans: 100_000,
  },
  'the plain bow': {
    code: CmdType.BAI_CAI_SHEN,
    async open(hall) {
      await hall.tap('BaiCaiShen');
      // The dialog opens on the double bow; the choice has to be changed to get the plain one.
      await hall.tap('Choice');
    },
    button: 'BowSingle',
    beans: 20_000,
  },
  'the double bow': {
    code: CmdType.BAI_CAI_SHEN,
    open: () => press('BaiCaiShen'),
    button: 'BowDouble',
    beans: 40_000,
  },
  'the wheel': {
    code: CmdType.ACQ_LUCKY_TURNTABLE_DATA,
    open({ server }) {
      // A fixed draw makes the wheel stop at the same prize each time, here 200,000 beans.
      server.random.next = () => 0;
      press('LuckyTurntableButton');
    },
    button: 'Spin',
    beans: 200_000,
  },
  'free beans': { code: CmdType.ACQ_BONUS_AWARD, open() {}, button: 'FreeJinDou', beans: 50_000 },
  'the piggy bank': {
    code: CmdType.ACQ_PIGGY_BANK_REWARD,
    open(hall) {
      once(hall, () => {
        // What is saved today can be had tomorrow, so the clock has to move on after the saving.
        saveForTomorrow(hall.who, PiggySlot.WINS, 700);
        hall.server.clock.moveOn(DAY);
      });
      press('PiggyBankBtn');
    },
    button: 'Gain1',
    beans: 700,
  },
  'the support': {
    code: CmdType.ACQ_CUSTOMER_AWARD,
    open() {
      // Stands in for the host's customer service: it comes back at once, with the path it was
      // opened with.
      appContext.sdk.openCustomerServiceConversation = (_, onReturn, path) => onReturn?.({ path });
      hallPanel().clickCustomerAward();
    },
    button: 'Gain',
    beans: 880_000,
  },
  'the feedback': {
    code: CmdType.ACQ_RELIEF_AWARDS,
    open(hall) {
      once(hall, () => hall.server.dayCounts.add(hall.account, 'feedback earned'));
      hallPanel().clickHallBankruptcyFeedback();
    },
    button: 'FeedbackReceive',
    beans: 20_000,
  },
  'the welcome gift': {
    code: CmdType.NEW_USER_ACQ_AWARD_TASK,
    open() {
      // The start of a game is held back, so that taking the gift does not lead away from the
      // hall.
      vi.spyOn(RoomUtil, 'quickStart').mockImplementation(() => {});
      showWelcomeGift();
    },
    button: 'TakeGift',
    beans: 100_000,
  },
  "a newcomer's day": {
    code: CmdType.ACQ_NEW_COMER_CHECK_IN_AWARD,
    open: () => press('NewCheckIn'),
    button: 'NewCheckInVideo',
    beans: 250_000,
  },
  'a missed day': {
    code: CmdType.ACQ_NEW_COMER_CHECK_IN_AWARD,
    open(hall) {
      // A day that passes without a check-in turns the first day into a missed one.
      once(hall, () => hall.server.clock.moveOn(DAY));
      press('NewCheckIn');
    },
    button: 'Resign1',
    beans: 250_000,
  },
  "a newcomer's rounds": {
    code: CmdType.NEW_COMERS_ACQ_ACCUMULATED_GAMES_AWARD,
    open(hall) {
      // Not wrapped in once: five more rounds are counted at each opening.
      for (let round = 0; round < 5; round++) countRound(hall.who);
      press('NewCheckIn');
    },
    button: 'RoundTaskButton',
    beans: 100_000,
  },
};
