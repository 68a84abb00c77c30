/*
 * Pays out VIP gifts, turns payments and videos into experience, and adds score to wins. The info
 * request and the claims read the same helpers, so what is shown as due is what a claim pays. Two
 * records keep track: day counts for the daily gift and the videos, and an account's list of
 * levels already paid. The gift functions run as callbacks of grants.claim and refuse by throwing.
 */
import { BonusGetTypeEnum } from '../../src/core/enums/BonusGetTypeEnum';
import { PropCodeEnum } from '../../src/core/enums/PropCodeEnum';
import { ScoreComposedTypeEnum } from '../../src/core/enums/ScoreComposedTypeEnum';
import { CmdType } from '../../src/net/CmdType';
import { GameCmd } from '../../src/net/messages';
import { accountState } from '../accountState';
import type { Feature } from '../feature';
import { answered, Refusal, type Who } from '../requests';
import { type Goods, vipExp } from '../rewards/goods';
import { FOREVER } from '../rewards/lastingGoods';
import { vipLevels } from './levels';

const EXP_PER_YUAN = 100;
const VIDEO_EXP = 20;
const VIDEOS_PER_DAY = 3;

const DAILY = 'vip daily gift';
const VIDEO = 'vip video';

/** The levels whose gift has been given. */
const giftsGiven = accountState('vipGifts', (): number[] => []);

const isDailyDue = ({ server, account }: Who) => server.dayCounts.get(account, DAILY) === 0;

const videosLeft = ({ server, account }: Who) => VIDEOS_PER_DAY - server.dayCounts.get(account, VIDEO);

/**
 * At level 3 with 1 already given, this is 2 and 3. Level 0 has no gift of its own, so it is left
 * out.
 */
const dueLevels = ({ account }: Who) =>
  vipLevels
    .map(({ level }) => level)
    .filter((level) => level > 0 && level <= account.vipCurLevel && !giftsGiven(account).includes(level));

export const vip: Feature = {
  switches: { vipSwitch: true },

  requests: {
    [CmdType.GET_VIP_INFO]: answered(
      CmdType.GET_VIP_INFO,
      GameCmd.GetVipInfo,
      GameCmd.GetVipInfoResult,
      (who) => ({
        vipConfigList: vipLevels,
        isAcqDaily: isDailyDue(who),
        canAcqLevels: dueLevels(who),
        rechargeExp: EXP_PER_YUAN,
        videoExp: videosLeft(who) > 0 ? VIDEO_EXP : 0,
        bonusInfo: {
          type: BonusGetTypeEnum.VEDIO_AD,
          leftCount: videosLeft(who),
          totalCount: VIDEOS_PER_DAY,
        },
      }),
    ),

    [CmdType.ACQ_VIP_AWARD]: answered(
      CmdType.ACQ_VIP_AWARD,
      GameCmd.AcqVipAward,
      GameCmd.AcqVipAwardResult,
      (who, { level }) => {
        // The level asked for only has to exist and be reached. What is paid follows from the
        // account, so asking for 1 at level 3 pays the same as asking for 3.
        if (!vipLevels[level] || level > who.account.vipCurLevel) throw new Refusal('VIP等级不足');
        return { unreceivedProps: who.server.grants.claim(who.account, 'vip gifts', () => dueGifts(who)) };
      },
    ),

    [CmdType.ACQ_VIP_VIDEO_AWARD]: answered(
      CmdType.ACQ_VIP_VIDEO_AWARD,
      GameCmd.AcqVipVideoAward,
      GameCmd.AcqVipVideoAwardResult,
      (who) => ({ unreceivedProps: who.server.grants.claim(who.account, VIDEO, () => videoGift(who)) }),
    ),
  },

  /** Most offers list their experience among their goods. Those that diamonds buy too cannot: it comes with the money. */
  onPaid: (_, { yuan, goods }) =>
    goods.some(({ code }) => code === PropCodeEnum.VIP) ? [] : [vipExp(EXP_PER_YUAN * yuan)],

  onWin({ account }, { gain }) {
    // At level 3 a gain of 1000 adds 30. A gain of 10 adds 0.3, which rounds to 0, and then no
    // bonus is listed.
    const score = Math.round(gain * vipLevels[account.vipCurLevel].winAddition);
    return score > 0 ? { bonuses: [{ type: ScoreComposedTypeEnum.VIP, score }] } : undefined;
  },
};

/** Each level's own gift with its decorations, and a daily one: at the player's level every day, below it once. */
function dueGifts(who: Who): Goods[] {
  const { server, account } = who;
  const { vipCurLevel } = account;
  const levels = dueLevels(who);
  const gifts = levels.flatMap((level) => {
    const { levelAwards, decorations, dailyAwards } = vipLevels[level];
    const worn = decorations.map(({ code }) => ({ code, count: 1, leftTime: FOREVER }));
    return [...levelAwards, ...worn, ...(level < vipCurLevel ? dailyAwards : [])];
  });
  // A fresh account at level 3 gets 600,000 beans for its levels, 60,000 as the daily gifts of 1
  // and 2, and 60,000 here for today.
  if (isDailyDue(who)) gifts.push(...vipLevels[vipCurLevel].dailyAwards);
  if (gifts.length === 0) throw new Refusal('奖励已领取');
  // Marked only after the refusal above, so a refused claim changes nothing.
  giftsGiven(account).push(...levels);
  server.dayCounts.add(account, DAILY);
  return merged(gifts);
}

/** One entry for each kind, or a player who has skipped some levels gets a list of many rows. */
function merged(gifts: Goods[]): Goods[] {
  // A Set keeps the order of first appearance, so beans that led the gifts still lead. Fields
  // other than the count come from the first entry of a kind.
  return [...new Set(gifts.map(({ code }) => code))].map((code) => {
    const alike = gifts.filter((entry) => entry.code === code);
    return { ...alike[0], count: alike.reduce((sum, { count = 0 }) => sum + count, 0) };
  });
}

function videoGift(who: Who): Goods[] {
  if (videosLeft(who) <= 0) throw new Refusal('今日次数用尽，请明天再来~');
  who.server.dayCounts.add(who.account, VIDEO);
  return [vipExp(VIDEO_EXP)];
}
