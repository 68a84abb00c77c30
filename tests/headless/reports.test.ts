/*
 * Looks at the reports the client uploads, from the side of the backend that receives them. The
 * first test plays a round and compares the bodies that arrive under each address key. The second
 * holds back the answers to uploads, to see which records are sent again and which are dropped.
 * The last covers the user name sent without a login gate and the filtering of repeated video ids.
 */
import { expect, it, vi } from 'vitest';
import { packet } from '../../server/links';
import type { Settings } from '../../server/settings';
import { UserBehaviorCodeEnum } from '../../src/core/analytics/UserBehaviorCodeEnum';
import { UserBehaviorTypeEnum } from '../../src/core/analytics/UserBehaviorTypeEnum';
import { ServerGameState } from '../../src/core/enums/ServerGameState';
import { LoadStatics } from '../../src/core/LoadStatics';
import { RoomUtil } from '../../src/core/room/RoomUtil';
import { CmdType } from '../../src/net/CmdType';
import { RoomCmd } from '../../src/net/messages';
import type { Answer } from '../../src/platform/ISdk';
import { seen } from './finger';
import { inHall } from './inHall';

// biome-ignore lint/suspicious/noExplicitAny: the bodies are what is being looked at
type Body = Record<string, any>;

/** A player in the hall of a server that keeps the reports, by the key of their address. */
async function withBackend(settings: Settings = {}) {
  // Bodies are gathered in order of arrival, one list per key, so the length of a list tells how
  // many uploads came. The answer with code 0 tells the client that an upload has succeeded.
  const got: Record<string, Body[]> = {};
  const keep = ({ rest, text }: { rest: string; text: string }) => {
    got[rest] = [...(got[rest] ?? []), JSON.parse(text)];
    return { code: 0 };
  };
  // The recording service is put in front of the caller's features and the joined list replaces
  // theirs in the settings, so a test can add pushes without losing the recorder.
  const features = [{ services: { 'quib/': keep } }, ...(settings.features ?? [])];
  return { ...(await inHall({ ...settings, features })), got };
}

const route = (currentIndex: number, totalRound: number) =>
  packet(CmdType.PUSH_USER_ROUTE_EXPERIENCE_DATA, RoomCmd.PushUserRouteExperienceData, {
    routeCode: 'r',
    currentIndex,
    totalRound,
  });

it('after a round the backend has every kind of report, each record once', async () => {
  // Pushes sent with the settlement. Prices are in hundredths here: 600 and 900 turn up in the
  // report below as 6 and 9.
  const onSettled = () => [
    route(2, 5),
    packet(CmdType.PUSH_SCENE_CONVERSION_RATE_DATA, RoomCmd.SceneConversionRate, { winType: 1, roomId: 7 }),
    packet(CmdType.PUSH_RECHARGE_TAG_FLOW_DATA_INFO, RoomCmd.PushRechargeTagFlowDataInfo, {
      flowData: { currentRecharge: { code: 13, price: 600 }, nextLineCode: 'b', totalRecharge: 900 },
    }),
  ];
  // One route push comes in the hall with index 1 and another after the round with index 2, which
  // gives the two route reports expected at the end.
  const features = [{ hallPushes: () => [route(1, 0)], onSettled }];
  const { app, server, account, got } = await withBackend({ turnSeconds: 1, bots: 'idle', features });
  const { statisticsMgr } = appContext;
  RoomUtil.quickStart();
  await app.run(40, () => globalThis.gameContext?.gameDataHelper.getGameState() === ServerGameState.ROUNDING);
  // Fifty tiles fewer in the wall bring the settlement within the wait.
  server.rooms.tableOf(account)?.round?.wall.splice(0, 50);
  expect(await app.run(120, () => Boolean(seen('SettlementDialog')))).toBe(true);
  // What only a purchase or a video would bring.
  statisticsMgr.addOrderInsertDTOEventDataToList('n1', '13', 'gift', 6, true, 5);
  statisticsMgr.addQuibVideoDataEvent('video');
  statisticsMgr.sendUserBehavior(
    Object.values(UserBehaviorCodeEnum)[0],
    Object.values(UserBehaviorTypeEnum)[0],
  );
  // Nothing has gone out yet under this key. The upload that follows comes by itself as time
  // passes, and only then does the explicit flush send what is still waiting.
  expect(got.quibUrl).toBeUndefined();
  expect(await app.run(180, () => 'quibUrl' in got, 0.1)).toBe(true);
  await app.run(1);
  appContext.flushStatistics();
  await app.run(1);

  // Turns each body into a string of its field names. Comparing whole lists proves both the
  // fields, in their order, and that exactly one upload of the kind was made.
  const keys = (key: string) => got[key]?.map((body) => Object.keys(body).join(' '));
  expect({
    common: keys('quibUrl'),
    newUser: keys('newUserConvertQuibUrl'),
    beans: keys('uploadGoldEggFlowEventUrl'),
    orders: keys('uploadRechargeEventUrl'),
    behaviour: keys('uploadUserBehaviorUrl'),
    video: keys('quibVideoDataUploadUrl'),
    login: keys('quibLoginTransformUploadUrl'),
    label: keys('quibUserRechargeLabelUrl'),
    round: keys('quibDailyRoundDataUrl'),
  }).toEqual({
    common: ['userId events ab level rechargeLevel version worthlessUser'],
    newUser: ['userId events ab createTime level rechargeLevel version'],
    beans: ['events'],
    orders: ['orders'],
    behaviour: ['username events'],
    video: ['userId events ab'],
    login: ['userId events ab'],
    label: ['userId ab level time'],
    round: ['userId events ab'],
  });
  const { username } = account;
  // Joins the pushed flow data with the account: the code becomes a string and nextLineCode
  // arrives as afterRechargePath.
  expect(got.quibUploadLabelExperienceRouteUrl).toMatchObject([
    { orderPaths: [{ username, giftCode: '13', giftPrice: 6, afterRechargePath: 'b', totalRecharge: 9 }] },
  ]);
  // Index 1 is reported as the entry and index 2 as node 1, so the number in the name is one
  // behind the index.
  expect(got.userRouteEventUrl.map(({ events }) => [events[0].code, events[0].round])).toEqual([
    ['path_r_node_enter', 0],
    ['path_r_node_1', 5],
  ]);
  expect(got.quibLoseWinStatisticUrl).toMatchObject([{ loseWinStatisticsList: [{ winType: 1, roomId: 7 }] }]);
  expect(got.quibRoomJinDanRangeUrl).toMatchObject([{ roomJinDanRanges: [{ roomId: 7 }] }]);
  expect(app.errors).toEqual([]);
});

it('keeps what a failed upload carried, and what came while one was on its way', async () => {
  const { app } = await withBackend();
  const { statisticsMgr, sdk } = appContext;
  // Sends off what entering the hall has gathered, so that the counts below start from nothing.
  appContext.flushStatistics();
  await app.run(1);
  const posts: Array<{ body: Body; answer: Answer }> = [];
  vi.spyOn(sdk, 'wxRequestPost').mockImplementation((_address, body, answer) => {
    // The body is copied at the moment of posting, because later changes to the client's lists
    // would otherwise show in it. The answer is kept uncalled, which leaves the upload on its way
    // until the test decides.
    posts.push({ body: JSON.parse(JSON.stringify(body)), answer: answer as Answer });
  });
  const report = (name: string) => {
    statisticsMgr.addQuibEvent('pay', 0.1);
    statisticsMgr.addQuibVideoDataEvent(name);
  };
  // Hands over the posts of this flush and empties the list, so each call sees only its own.
  const flush = () => {
    appContext.flushStatistics();
    return posts.splice(0);
  };
  // Relies on the common report being posted before the video report. The count is scaled by ten
  // and rounded, as sums of 0.1 are not exact: two events give 2.
  const carried = ([common, video]: typeof posts) => [
    Math.round(common.body.events[0].count * 10),
    video.body.events.map(({ eventCode }: Body) => eventCode).join(''),
  ];

  // Both a code of -1 and a code of 0 without a body count as failures, so 'a' is still carried by
  // the third flush.
  report('a');
  for (const { answer } of flush()) answer(-1, null);
  for (const { answer } of flush()) answer(0, null);
  const slow = flush();
  // With 'a' still unanswered, the next upload carries both records, hence a count of 2 and 'ab'.
  report('b');
  const overtaking = flush();
  expect([carried(slow), carried(overtaking)]).toEqual([
    [1, 'a'],
    [2, 'ab'],
  ]);
  report('c');
  // The later upload is answered first and settles 'a' and 'b'. The answer to the earlier one then
  // has nothing left to remove and must not take 'c' with it.
  for (const { answer } of [...overtaking, ...slow]) answer(0, {});
  const last = flush();
  expect(carried(last)).toEqual([1, 'c']);
  for (const { answer } of last) answer(0, {});
  // Once everything is confirmed, a flush posts nothing at all.
  expect(flush()).toEqual([]);
});

it('names nobody before the gate login, and reports a round once', async () => {
  const { app, got } = await withBackend();
  const { statisticsMgr } = appContext;
  // Without the gate, the report carries 'client' and 40 random letters or digits in place of the
  // account's name.
  LoadStatics.hasLoginGate = false;
  statisticsMgr.uploadQuibLoginTransformDataEvent();
  // Four calls make two uploads. The repeated id adds none, and the 12 inside 'cr_12_x' becomes
  // the scene of the first; the second falls back to scene 0.
  for (const id of ['cr_12_x', 'cr_12_x', '', 'cr_12']) statisticsMgr.addVideoIdQueryData(null, id);
  await app.run(1);
  expect(got.quibLoginTransformUploadUrl).toMatchObject([
    { userId: expect.stringMatching(/^client[0-9a-zA-Z]{40}$/), ab: 'E' },
  ]);
  expect(got.quibVideoIdEventUrl).toMatchObject([
    { rechargeVideoParams: [{ scene: 12, giftType: '未充值' }] },
    { rechargeVideoParams: [{ scene: 0 }] },
  ]);
});
