/*
 * Offers a one-time gift: the hall data shows it while it is unclaimed, and the request pays it
 * through grants.claim and sets the flag that both read.
 */
import { PropCodeEnum } from '../../src/core/enums/PropCodeEnum';
import { CmdType } from '../../src/net/CmdType';
import { HallCmd } from '../../src/net/messages';
import { accountState } from '../accountState';
import type { Feature } from '../feature';
import { answered, Refusal, type Who } from '../requests';
import { beans, diamonds } from '../rewards/goods';

const CARDS = [PropCodeEnum.CRIT_CARD, PropCodeEnum.SHIELD_CARD, PropCodeEnum.REVIVE_CARD];
/**
 * One array serves all accounts and the hall data, so a change to it would show everywhere.
 */
const GIFT = [beans(100_000), diamonds(10), ...CARDS.map((code) => ({ code, count: 1 }))];

const giftOf = accountState('welcomeGift', () => ({ isClaimed: false }));

function claim({ server, account }: Who) {
  return server.grants.claim(account, 'welcome gift', () => {
    // Checked inside the callback, so that a gift still waiting can be handed out again instead of
    // refused.
    const gift = giftOf(account);
    if (gift.isClaimed) throw new Refusal('奖励已领取');
    gift.isClaimed = true;
    return GIFT;
  });
}

/** Each account gets it once. */
export const welcomeGift: Feature = {
  requests: {
    [CmdType.NEW_USER_ACQ_AWARD_TASK]: answered(
      CmdType.NEW_USER_ACQ_AWARD_TASK,
      HallCmd.AcqNewUserAwards,
      HallCmd.AcqNewUserAwardsResult,
      (who) => ({ newUserAwards: claim(who) }),
    ),
  },

  hallData: ({ account }) => ({
    newUserLuxuryGiftData: giftOf(account).isClaimed ? {} : { canAbleAcqNewUserAwards: true, props: GIFT },
  }),
};
