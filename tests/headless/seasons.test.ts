/*
 * Follows a player through the ranking seasons: the panel with its tier awards, the lists, the bar
 * after a round, and the notice that opens when a new season has begun. Standing and claims are
 * written straight to the account on the server, and a season ends by moving the server's clock. A
 * second `inHall` given the earlier result then brings the same player back, so awards that were
 * left or taken before must be found that way again.
 */
import { describe, expect, it, vi } from 'vitest';
import { DAY } from '../../server/clock';
import { settle } from '../../server/roundBonus/testing';
import { recordOf } from '../../server/seasons/record';
import type { TestSettings } from '../../server/testing';
import { DataEnum } from '../../src/core/enums/DataEnum';
import { GameListenerEnum } from '../../src/core/enums/GameListenerEnum';
import { UIEnum } from '../../src/core/enums/UIEnum';
import { open } from '../../src/core/ui/views';
import { type Component, Label } from '../../src/engine';
import { RankingPanel } from '../../src/hall/ranking/RankingPanel';
import { CmdType } from '../../src/net/CmdType';
import { HallCmd } from '../../src/net/messages';
import { store } from '../../src/net/store';
import { SettlementRankInfo } from '../../src/roundend/settlement/SettlementRankInfo';
import { backInHall, closePopUps } from './afterWelcome';
import { reads, seen } from './finger';
import { choose } from './goBroke';
import { inHall } from './inHall';

const PANEL = 'RankingPanel';

/**
 * Nodes without a label or hidden by a parent drop out, but an empty label stays as ''. A name
 * that is not on show gives an empty list, not an error.
 */
const textsOf = (name: string) =>
  [...(seen(name)?.walk() ?? [])].flatMap((node) =>
    node.activeInHierarchy ? (node.getComponent(Label)?.string ?? []) : [],
  );

function shown<T extends Component>(name: string, kind: new () => T): T {
  const component = seen(name)?.getComponent(kind);
  if (!component) throw new Error(`${name} is not shown`);
  return component;
}

/**
 * 15 January lies in season S3, which runs from the 1st to the 31st. Moving on 20 days leads to 4
 * February and so into S4.
 */
const ranked = { qOnline: true, now: new Date(2024, 0, 15).getTime() };

async function atPanel(qLevel: number, qScore = 0, settings: TestSettings = {}) {
  const hall = await backInHall({ ...ranked, ...settings });
  // The standing is set before the tap, so that the panel opens with it.
  Object.assign(hall.account, { qLevel, qScore });
  await hall.tap('Rank');
  return hall;
}

describe('the ranking panel', () => {
  const qLevelAwardData = [1, 2, 3, 4, 5, 6, 7, 8, 9].map((level) => ({
    level,
    levelAward: { code: 1, count: level === 7 ? 0 : level * 10_000 },
  }));
  const NONE = '无奖励可领取';

  // The first slot shows the tier after the last one claimed: with 2 claimed, tier 3 and its
  // 30,000. The bar is score by goal, 20/50 = 0.4. A goal of 0 gives an empty bar instead of a
  // division by zero, and at tier 9 the bar is full whatever the goal.
  it.each([
    {
      currentLevel: 5,
      acqAwardLevel: 2,
      goal: 50,
      bar: [0.4, '20/50'],
      slots: ['金豆x3万', true, '金豆x4万'],
    },
    { currentLevel: 5, acqAwardLevel: 5, goal: 0, bar: [0, '20/0'], slots: ['已领取', false, '金豆x6万'] },
    { currentLevel: 7, acqAwardLevel: 6, goal: 80, bar: [0.25, '20/80'], slots: [NONE, false, NONE] },
    { currentLevel: 9, acqAwardLevel: 9, goal: 50, bar: [1, '20'], slots: ['已领取', false, NONE] },
  ])('shows tier $currentLevel, claimed up to $acqAwardLevel', async ({ goal, bar, slots, ...levels }) => {
    const { app } = await inHall(ranked);
    const season = { ...levels, currentLevelScore: 20, nextLevelScore: goal, qLevelAwardData };
    store(DataEnum.GET_QUALIFYING_INFO_RESULT, HallCmd.GetQualifyingInfoResult.create(season));
    open(UIEnum.RANKING_PANEL);
    await app.run(1);
    const panel = shown(PANEL, RankingPanel);
    expect([panel.progress.fill, panel.progressLabel.string]).toEqual(bar);
    expect([
      panel.currentAwardLabel.string,
      panel.claimableEffect.active,
      panel.nextAwardLabel.string,
    ]).toEqual(slots);
    // The answer has named no season.
    expect([panel.seasonLabel.string, panel.rankIcon.frame]).toEqual(['', null]);
  });

  it('pays tier after tier, and then asks no more', async () => {
    const { gainOf, tap, asked } = await atPanel(2);
    expect(textsOf('Standing')).toEqual(['S3赛季', '2024.01.01 - 2024.01.31', '0/100']);
    // The elements are evaluated in order, so the text is read before the claim changes it to the
    // next tier.
    expect([textsOf('Award').at(-1), await gainOf('Award')]).toEqual(['金豆x5万', 50_000]);
    expect([textsOf('Award').at(-1), textsOf('Next').at(-1)]).toEqual(['金豆x10万', '金豆x15万']);
    expect(await gainOf('Award')).toBe(100_000);
    expect([textsOf('Award').at(-1), seen('Claimable')]).toEqual(['已领取', undefined]);
    // Both reached tiers are paid, so this tap brings a message and the number of requests stays
    // at 2.
    await tap('Award');
    expect([reads('您已领完奖励~')(), asked(CmdType.ACQ_QUALIFYING_LEVEL_AWARD)]).toEqual([true, 2]);
  });

  it('leads to the lists, which ask whenever they are turned to', async () => {
    const { app, tap, asked, account, who } = await atPanel(1);
    await tap('History');
    expect(textsOf('Own')).toEqual(['S3', '倔强青铜', '本赛季']);
    expect(asked(CmdType.GET_RANKING_LIST_INFO)).toBe(0);
    // The seasons are stored with the newer one first, while the rows are expected from S1
    // upwards.
    store(DataEnum.GET_HISTORY_LEVEL_INFO_RESULT, {
      historyLevelData: [2, 1].map((n) => ({ qNumber: n, level: n })),
    });
    await app.run(1);
    expect(textsOf('Rows')).toEqual(['S1', '倔强青铜', 'S2', '不屈白银']);

    await tap('ListTab');
    expect(textsOf('Own').slice(0, 3)).toEqual(['未上榜', account.nickname, '0']);
    expect(textsOf('Nothing')).toEqual(['本赛季还没有人上榜']);
    await tap('HistoryTab');
    // The list was empty on the first visit. The round settled meanwhile can appear only if the
    // second visit asks the server again.
    settle(who, { gain: 1 });
    await tap('ListTab');
    expect([textsOf('Nothing'), textsOf('RankItem').slice(0, 2)]).toEqual([[], ['1', account.nickname]]);
    expect([asked(CmdType.GET_RANKING_LIST_INFO), asked(CmdType.GET_HISTORY_LEVEL_INFO)]).toEqual([2, 2]);

    await tap('CloseButton');
    await tap('SeasonAwards');
    expect(textsOf('RankAwardItem')).toEqual(['达到', '独孤求败', '段位', '405万']);
  });

  it('starts a round, which moves the bar of the settlement', async () => {
    const { app, tap, account } = await atPanel(2, 50, { turnSeconds: 1 });
    await tap('QuickStart', PANEL);
    expect(await app.run(900, () => Boolean(seen('RankSettlementDialog')), 0.1)).toBe(true);
    const { progress, progressLabel } = shown('Tier', SettlementRankInfo);
    // The label has the new score at once, but the bar still stands at the old 50/100 and moves to
    // its new place in the seconds after.
    await app.run(0.3);
    expect(account.qScore).not.toBe(50);
    expect([progress.fill, progressLabel.string]).toEqual([0.5, `${account.qScore}/100`]);
    await app.run(3);
    expect(progress.fill).toBe(account.qScore / 100);
  }, 120_000);
});

describe('a new season', () => {
  it('opens by itself, and pays what it shows: the award of the last one and the tier awards left behind', async () => {
    const before = await atPanel(3);
    await before.gainOf('Award');
    settle(before.who, { gain: 1 });
    before.server.clock.moveOn(20 * DAY);
    const hall = await inHall({}, before);
    await choose(hall, 'SeasonUpdateDialog', 'NewSeason');
    await hall.app.run(1);
    const { money } = hall.account;
    // The 700,000 on show are 450,000 for the last season plus 100,000 and 150,000 for tiers 2 and
    // 3. Tier 1 was claimed before the season ended and must not be paid again.
    expect(textsOf('Rewards')).toContain('x70万');
    await hall.tap('ReceiveButton');
    expect(appContext.userHelper.money).toBe(money + 450_000 + 100_000 + 150_000);
    await closePopUps(hall);
    expect(hall.app.errors).toEqual([]);
  });

  /** The notice is open, and somebody waits for it. */
  async function atNotice(hasPlayed: boolean, settings: TestSettings = {}) {
    const before = await inHall({ ...ranked, ...settings });
    Object.assign(before.account, { qLevel: 9, qScore: 5000 });
    if (hasPlayed) settle(before.who, { gain: 1 });
    // With all nine tiers marked as claimed, nothing but the award for the season itself is left
    // to pay.
    recordOf(before.account).claimed = 9;
    before.server.clock.moveOn(20 * DAY);
    const hall = await inHall({}, before);
    const goOn = vi.fn();
    appContext.uiMgr.showUI(UIEnum.SEASON_UPDATE, (dialog) => dialog.bindCloseCallback(goOn));
    await hall.app.run(1);
    expect(reads('当前为S4赛季')()).toBe(true);
    await hall.tap('NewSeason');
    return { ...hall, goOn };
  }

  it('pays the award of the last one once', async () => {
    const hall = await atNotice(true);
    expect(reads('恭喜您在S3赛季排名第1位')()).toBe(true);
    // The balance was 50,000, and the top tier brings 4,050,000.
    expect([await hall.takeAll(), appContext.userHelper.money]).toEqual([1, 4_100_000]);
    expect([hall.goOn.mock.calls.length, hall.asked(CmdType.ACQ_UNRECEIVED_PROPS)]).toEqual([1, 1]);
    expect(await (await inHall({}, hall)).takeAll()).toBe(0);
  });

  it('goes on after a claim that has failed, and offers the award again', async () => {
    const hall = await atNotice(true, { fail: { [CmdType.ACQ_UNRECEIVED_PROPS]: { result: 2, times: 1 } } });
    // The spy starts after the notice is open, so it records what the claim triggers. The failure
    // is set for one time: the balance stays at 50,000 and whoever waits is let go, then the next
    // visit pays.
    const trigger = vi.spyOn(appContext.listenerMgr, 'trigger');
    expect([await hall.takeAll(), hall.account.money]).toEqual([1, 50_000]);
    expect(hall.goOn).toHaveBeenCalledOnce();
    expect(trigger.mock.calls.flat()).not.toContain(GameListenerEnum.RECEIVE_AWARD_EVENT);
    expect([await (await inHall({}, hall)).takeAll(), hall.account.money]).toEqual([1, 4_100_000]);
  });

  it('takes the award by itself where a banner covers the button', async () => {
    const { app, goOn, account } = await atNotice(true, { switches: { bannerOpen: 1 } });
    // After 6 seconds the button is still missing and nothing is paid; 3 seconds later the award
    // has arrived without a tap.
    await app.run(6);
    expect([seen('ReceiveButton'), account.money]).toEqual([undefined, 50_000]);
    await app.run(3);
    expect([goOn.mock.calls.length, account.money]).toEqual([1, 4_100_000]);
  });

  it('shows the ranking panel to a player without a place', async () => {
    const { goOn } = await atNotice(false);
    // Without a settled round there is no place and no award to show. Whoever waits is not let go
    // while the panel is open.
    expect(textsOf('Standing')[0]).toBe('S4赛季');
    expect(goOn).not.toHaveBeenCalled();
  });
});
