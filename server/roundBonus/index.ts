/*
 * Shows and grants three bonuses, each with one request for its terms and one to claim it. All
 * amounts come from the account's last round, which onSettled overwrites, so a bonus not claimed
 * before the next settlement is gone. claimBonus decides whether a claim is due and counts it for
 * the day. The refund claim must also bring back the nonce that its info request handed out.
 */
import { BonusGetTypeEnum } from '../../src/core/enums/BonusGetTypeEnum';
import { CmdType } from '../../src/net/CmdType';
import { RoomCmd } from '../../src/net/messages';
import type { Feature } from '../feature';
import { PiggySlot, saveForTomorrow } from '../piggyBank/savings';
import { answered, type Who } from '../requests';
import { beans } from '../rewards/goods';
import { claimBonus, lastRoundOf, leftCount, PER_DAY } from './lastRound';

const { VEDIO_AD } = BonusGetTypeEnum;

/** The limits are in hua of the room. */
const VICTORY = { multiple: 2, limit: 1000 };
const LUCKY_CRIT = { share: 0.2, savedShare: 0.1 };
const REFUND = { share: 0.5, limit: 400 };

/** More beans after a won round and some back after a lost one, each for a video. */
export const roundBonus: Feature = {
  requests: {
    [CmdType.GET_SWEEP_BOARD_INFO]: answered(
      CmdType.GET_SWEEP_BOARD_INFO,
      RoomCmd.GetSweepBoardInfo,
      RoomCmd.GetSweepBoardInfoResult,
      (who) => ({ leftCount: leftCount(who, 'victory'), acqType: VEDIO_AD, ...victoryOf(who) }),
    ),
    [CmdType.ACQ_GET_SWEEP_BOARD_INFO]: answered(
      CmdType.ACQ_GET_SWEEP_BOARD_INFO,
      RoomCmd.AcqSweepBoardAwards,
      RoomCmd.AcqSweepBoardAwardsResult,
      (who) => {
        const { multiple, gameWinMoney, ableAcqAwardMax } = victoryOf(who);
        // With a flower price of 50 the cap is 1,000 * 50 = 50,000, so a gain of 30,000 pays
        // 50,000 and not 60,000.
        const award = Math.min(multiple * gameWinMoney, ableAcqAwardMax);
        return { unreceivedProps: claimBonus(who, 'victory', () => [beans(award)]) };
      },
    ),

    [CmdType.GET_LUCKY_CRITICAL_HIT_INFO]: answered(
      CmdType.GET_LUCKY_CRITICAL_HIT_INFO,
      RoomCmd.GetLuckyCriticalHitAward,
      RoomCmd.GetLuckyCriticalHitAwardResult,
      (who) => ({ leftCount: leftCount(who, 'lucky crit'), acqType: VEDIO_AD, ...luckyCritOf(who) }),
    ),
    [CmdType.ACQ_LUCKY_CRITICAL_HIT_INFO]: answered(
      CmdType.ACQ_LUCKY_CRITICAL_HIT_INFO,
      RoomCmd.AcqLuckyCriticalHitAward,
      RoomCmd.AcqLuckyCriticalHitInfoResult,
      (who) => ({
        unreceivedProps: claimBonus(who, 'lucky crit', () => {
          // This runs inside the claim, after its checks, so a refused claim puts nothing in the
          // piggy bank.
          const { gameAvailableLuckyMoney, piggyBankReward } = luckyCritOf(who);
          saveForTomorrow(who, PiggySlot.LUCKY_CRIT, piggyBankReward);
          return [beans(gameAvailableLuckyMoney)];
        }),
      }),
    ),

    [CmdType.GET_GAME_FREE_INFO]: answered(
      CmdType.GET_GAME_FREE_INFO,
      RoomCmd.GetGameFreeInfo,
      RoomCmd.GetGameFreeInfoResult,
      (who) => ({
        leftCount: leftCount(who, 'refund'),
        totalCount: PER_DAY,
        type: VEDIO_AD,
        nonceCode: who.server.nonces.present(who.account, 'refund'),
        award: refundOf(who),
      }),
    ),
    [CmdType.ACQ_GAME_FREE_INFO]: answered(
      CmdType.ACQ_GAME_FREE_INFO,
      RoomCmd.AcqGameFreeInfo,
      RoomCmd.AcqGameFreeInfoResult,
      (who, { nonceCode }) => ({
        unreceivedProps: who.server.nonces.use(who.account, 'refund', nonceCode, () =>
          claimBonus(who, 'refund', () => refundOf(who)),
        ),
      }),
    ),
  },

  // A round that is not for beans is recorded with a gain of 0. That replaces the round before it
  // and makes none of the bonuses due, as they need a gain above or below 0.
  onSettled({ account }, { stakes: { roomId, bottomPoint }, isForBeans, gain }) {
    const round = {
      number: account.roundCount,
      roomId,
      bottomPoint,
      gain: isForBeans ? gain : 0,
      claimed: [],
    };
    // The kept object is changed in place, since that is what later calls of lastRoundOf read. The
    // new empty claimed list opens the bonuses again, and the round number gives their grants a
    // purpose of their own.
    Object.assign(lastRoundOf(account), round);
  },
};

function victoryOf({ account }: Who) {
  const { gain, bottomPoint } = lastRoundOf(account);
  const { multiple, limit } = VICTORY;
  return { multiple, gameWinMoney: Math.max(0, gain), ableAcqAwardMax: limit * bottomPoint };
}

function luckyCritOf({ account }: Who) {
  // A loss counts as 0, so both amounts are 0 then. A gain of 1,001 gives 201 now and 101 for
  // tomorrow, as both shares are rounded up.
  const won = Math.max(0, lastRoundOf(account).gain);
  return {
    gameAvailableLuckyMoney: Math.ceil(won * LUCKY_CRIT.share),
    piggyBankReward: Math.ceil(won * LUCKY_CRIT.savedShare),
  };
}

function refundOf({ account }: Who) {
  const { gain, bottomPoint } = lastRoundOf(account);
  // At a flower price of 50 the cap is 400 * 50 = 20,000: a loss of 30,001 gives back 15,001, and
  // one of 50,000 gives 20,000. Without a loss the list is empty.
  return gain < 0 ? [beans(Math.min(Math.ceil(-gain * REFUND.share), REFUND.limit * bottomPoint))] : [];
}
