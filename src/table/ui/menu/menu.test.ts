/*
 * Checks the side buttons and the menu of the table against a panel from `startPanel`. Server data
 * is fed in through `sit`, `play`, `tell` or the store, `step` lets the components run, and the
 * results are read from `sent` for requests, `heard` for events, and the mocked `uiMgr` for
 * dialogs and toasts. The lists are often emptied just before a press, so that the expectation
 * covers that press alone. Further down, the round tasks, cards, piggy bank and recharge offer are
 * checked by what their labels and nodes show.
 */
import { expect, it, vi } from 'vitest';
import { DataEnum } from '../../../core/enums/DataEnum';
import { DirectionEnum } from '../../../core/enums/DirectionEnum';
import { FirstRechargeGiftType } from '../../../core/enums/FirstRechargeGiftType';
import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import { PropCodeEnum } from '../../../core/enums/PropCodeEnum';
import { RoundTaskAwardStatusEnum } from '../../../core/enums/RoundTaskAwardStatusEnum';
import { SeatStateEnum } from '../../../core/enums/SeatStateEnum';
import { ServerGameState, ServerTableState } from '../../../core/enums/ServerGameState';
import { TableEffectTypeEnum } from '../../../core/enums/TableEffectTypeEnum';
import { UIEnum } from '../../../core/enums/UIEnum';
import { EffectData, host, Label, Node } from '../../../engine';
import { RoomCmd } from '../../../net/messages';
import { store } from '../../../net/store';
import { startPanel } from '../testing';
import { RoomFirstRechargeGiftButton } from './RoomFirstRechargeGiftButton';
import { RoomLeftButtons } from './RoomLeftButtons';
import { RoomMenu } from './RoomMenu';
import { RoomPiggyBankButton } from './RoomPiggyBankButton';
import { RoundTaskButton, RoundTaskHintType } from './RoundTaskButton';
import { UserPropsDisplay } from './UserPropsDisplay';

const { CHU_PAI, BETWEEN_ROUND } = ServerGameState;
const { WAITING, MATCHING, GAMING, FINISH } = ServerTableState;
const LEFT = ['LEAVE_ROOM'];

it.each([
  { table: WAITING, round: null, sent: LEFT },
  { table: MATCHING, round: null, sent: LEFT },
  { table: FINISH, round: null, sent: LEFT },
  { table: GAMING, round: BETWEEN_ROUND, sent: LEFT },
  { table: GAMING, round: CHU_PAI, sent: [] },
])('lets players leave a table in state $table, round $round: $sent', ({ table, round, sent: expected }) => {
  // This `tell` feeds the round record and hides the function of the same name further down, which
  // stores tasks.
  const { app, sit, tell, step, part, sent } = startPanel();
  sit(table);
  step();
  // Tables outside a game have null here and get no round record at all.
  if (round) tell({ state: round });
  step();
  // Drops what was sent while the player sat down, so that only the press is judged.
  sent.length = 0;
  part(RoomMenu).clickReturnButton();
  expect(sent).toEqual(expected);
  // A refusal has to be told: the toast comes exactly when nothing was sent.
  expect(vi.mocked(app.uiMgr.showToast).mock.calls).toEqual(
    expected.length ? [] : [['正在进行对局，不能退出游戏哦~']],
  );
});

it('lets go of a player who has given up, and of the tiles once and with the request', () => {
  const { app, play, part, sent, heard } = startPanel({ tableType: 3006 });
  // The sign picks the wording of the statistics and the number goes in without it: 24 is reported
  // as won, -8 as lost with 8.
  const eventRecord = [{ totalFan: 24 }, { totalFan: -8 }];
  play({ state: CHU_PAI }, { states: [SeatStateEnum.GIVE_UP], eventRecord });
  heard.length = 0;
  part(RoomMenu).clickReturnButton();
  expect(sent.at(-1)).toBe('LEAVE_ROOM');
  // Compares the whole list, so a second release of the tiles would fail here as well.
  expect(heard).toEqual([[GameListenerEnum.RECOVERY_CARD_POOL]]);
  const worths = vi.mocked(app.statisticsMgr.sendEvent).mock.calls.map(([, params]) => params?.fanStatistics);
  expect(worths).toEqual(['王者场_胡_24', '王者场_被胡_8']);
});

it('asks the host of friends before the table breaks up', () => {
  const { app, sit, step, part, sent } = startPanel({ tableType: 2000 });
  sit(MATCHING, [{ master: true }]);
  step();
  part(RoomMenu).clickReturnButton();
  expect(sent).not.toContain('LEAVE_ROOM');
  // The dialog gets its content through the second argument of `showUI`, a function that the
  // opened view is handed to. Calling it with a bare `bindData` catches the question without a
  // real dialog.
  const [name, bind] = vi.mocked(app.uiMgr.showUI).mock.calls[0];
  const bindData = vi.fn();
  bind?.({ bindData } as never);
  const [question] = bindData.mock.calls[0];
  expect([name, question.text]).toEqual([UIEnum.GAME_LOGIC_TIP, '是否解散牌桌并返回大厅？']);
  // Only the confirmation sends the request; before it, the list held no LEAVE_ROOM.
  question.confirmCallback();
  expect(sent).toContain('LEAVE_ROOM');
});

it('opens no record of a round in which the player has no seat', () => {
  const { app, play, part } = startPanel();
  const buttons = part(RoomLeftButtons);
  buttons.clickRoundRecord();
  expect(app.uiMgr.showUI).not.toHaveBeenCalled();
  play({ state: CHU_PAI });
  buttons.clickRoundRecord();
  expect(app.uiMgr.showUI).toHaveBeenCalledOnce();
});

const { NOT_AVAILABLE, AVALIABLE_NOT_GAIN, AVALIABLE_GAINED } = RoundTaskAwardStatusEnum;

/**
 * Stores an answer as if the server had sent it. Each task is given as status, rounds played and
 * rounds needed, and all carry the same award of 20,000, which the labels shorten to 2万.
 */
function tell(...tasks: [status: number, played: number, needed: number][]): void {
  const taskInfo = tasks.map(([status, playerGameCount, gameTaskCount]) => ({
    status,
    playerGameCount,
    gameTaskCount,
    acqAward: [{ code: PropCodeEnum.GOLDEN_EGG, count: 20_000 }],
  }));
  store(DataEnum.GET_ROUND_TASK_INFO_RESULT, RoomCmd.GetRoundTaskInfoResult.create({ taskInfo }));
}

it.each([
  ['nothing is lost with', GAMING, 0, []],
  ['nothing is lost with', GAMING, 3, []],
  ['a player is told of', GAMING, 4, [UIEnum.ROUND_TASK_CLEAR_DIALOG]],
  ['a player is told of', FINISH, 4, [UIEnum.ROUND_TASK_CLEAR_DIALOG]],
  ['nothing is lost with', GAMING, 8, []],
  ['nothing is lost before a round with', MATCHING, 4, []],
])('%s, in table state %i, %i rounds for the tasks', (_, state, played, asked) => {
  const { app, sit, step, sent } = startPanel({ tableType: 3001 });
  sit(state);
  step();
  // Two tasks at 8 and 3 rounds share one count of played rounds. With 4 the first is complete and
  // the second under way, which is the case that asks; 0, 3 and 8 let the player go at once.
  tell([NOT_AVAILABLE, played, 8], [AVALIABLE_NOT_GAIN, played, 3]);
  gameContext.cmdHelper.leaveRoom();
  expect(vi.mocked(app.uiMgr.showUI).mock.calls.map(([name]) => name)).toEqual(asked);
  // The question holds the request back, so exactly one of the two happens.
  expect(sent.includes('LEAVE_ROOM')).toBe(asked.length === 0);
});

it('tells how far the next round task has come, or that an award waits', () => {
  const { panel, step, part, sent, app } = startPanel({ settings: { roundTaskSwitch: true } });
  // The layout builds this node inactive, and the button's `start` sends its request only once the
  // node is on. It must therefore happen before the step.
  if (panel.roundTask) panel.roundTask.active = true;
  step();
  const button = part(RoundTaskButton);
  const shown = () => [button.progress?.string, button.avaliableNode?.active];
  expect(sent).toEqual(['GET_ROUND_TASK_INFO']);
  // The finished 3/3 is passed over and 2/5 is the first open task, ahead of 0/10.
  tell([AVALIABLE_GAINED, 3, 3], [NOT_AVAILABLE, 2, 5], [NOT_AVAILABLE, 0, 10]);
  step();
  expect(shown()).toEqual(['对局2/5', false]);
  // The same 2/5 is still there, but the waiting award takes its place: no text, and the mark is
  // lit.
  tell([AVALIABLE_NOT_GAIN, 3, 3], [NOT_AVAILABLE, 2, 5]);
  step();
  expect(shown()).toEqual(['', true]);
  app.listenerMgr.trigger(GameListenerEnum.GAME_START);
  // One request from the start and one from the event.
  expect(sent).toHaveLength(2);
});

it.each([
  { tableType: 3001, hint: [true, '再玩3局', '获得2万金豆'] },
  { tableType: 1001, hint: [false, '', ''] },
])('the settlement of room $tableType promises an award: $hint', ({ tableType, hint }) => {
  const { sit, panel, step, part, app } = startPanel({ tableType, settings: { roundTaskSwitch: true } });
  if (panel.roundTask) panel.roundTask.active = true;
  const button = part(RoundTaskButton);
  const label = () => ({ string: '' }) as Label;
  // The button in the panel links no hint nodes, so plain objects take their place. They suffice
  // because the button does nothing but write `active` and `string` on them.
  Object.assign(button, {
    hint: RoundTaskHintType.BUTTON,
    roundTaskHint: { active: false } as Node,
    roundTaskHintRound: label(),
    roundTaskHintAward: label(),
  });
  app.configHelper.getPropConfigName = () => '金豆';
  sit(GAMING);
  // 5 needed less 2 played are the 3 rounds in the text. Room 1001 gets the same task and the same
  // switch, yet no hint, so the kind of room decides.
  tell([NOT_AVAILABLE, 2, 5]);
  step();
  const { roundTaskHint, roundTaskHintRound, roundTaskHintAward } = button;
  expect([roundTaskHint?.active, roundTaskHintRound?.string, roundTaskHintAward?.string]).toEqual(hint);
});

it.each([
  { propCenterSwitch: false, shown: ['暴击卡：3', '包赔卡：0'], height: 60 },
  { propCenterSwitch: true, shown: ['暴击卡：3', '包赔卡：0', '复活卡：0', '超级加倍卡：0'], height: 102 },
])('counts the cards of the player: $shown', ({ propCenterSwitch, shown, height }) => {
  const { sit, step, part } = startPanel({ settings: { propCenterSwitch } });
  // Two entries of one kind, 2 and then 3: the label must show the last, not the sum of 5.
  const propCards = [2, 3].map((count) => ({ code: PropCodeEnum.CRIT_CARD, count }));
  sit(MATCHING, [{ user: { username: 'me', propCards } }]);
  // The panel comes when the player has sat down.
  const display = part(UserPropsDisplay);
  display.start();
  step();
  // Hidden labels are filled as well, so only those active up to the root count as shown.
  const labels = display.content.getComponentsInChildren(Label).filter(({ node }) => node.activeInHierarchy);
  expect(labels.map(({ string }) => string)).toEqual(shown);
  // The full height of 102 comes from the layout; without the prop center the display lowers it to
  // 60.
  expect(display.bgTran.height).toBe(height);
});

it('shows what a win has put into the piggy bank', () => {
  const { app, heard, part, step } = startPanel();
  const bank = part(RoomPiggyBankButton);
  const [button, flash, amount] = [bank.node, bank.flashSke.node, bank.winMoneyLabel.node];
  // The flash ends after 0.4 seconds, inside the first step. The label then needs 0.3 + 0.5 + 0.5
  // = 1.3 seconds, so by 1.7 it has finished, before the second step ends at 2.1.
  bank.flashSke.data = new EffectData({ animation: { seconds: 0.4 } });

  app.listenerMgr.trigger(GameListenerEnum.PLAY_PIGGY_BANK, 12_000);
  // The first entry is the name of the event, so the slice holds the effect, the direction and the
  // number of beans.
  expect(heard.at(-1)?.slice(1, 4)).toEqual([TableEffectTypeEnum.JIN_DOU_FEI, DirectionEnum.CENTER, 6]);
  expect(heard.at(-1)?.at(-1)).toEqual([button.parent?.position]);
  expect([flash.active, amount.active]).toEqual([true, false]);
  step(0.9);
  expect([flash.active, amount.active, bank.winMoneyLabel.string]).toEqual([false, true, '+1.2万']);
  step(1.2);
  expect([bank.winMoneyOpacity.value, amount.y]).toEqual([0, 30]);
  // A table record hides the bank, and then it hears nothing.
  button.active = false;
  heard.length = 0;
  app.listenerMgr.trigger(GameListenerEnum.PLAY_PIGGY_BANK, 1);
  // The one entry is the trigger itself; a bank that still listened would have added the event for
  // the flying beans.
  expect(heard).toHaveLength(1);
});

it.each([
  { what: 'open', left: 60_000, type: FirstRechargeGiftType.BEANS, view: UIEnum.FIRST_RECHARGE_BEANS_DIALOG },
  { what: 'open', left: 60_000, type: FirstRechargeGiftType.PROPS, view: UIEnum.FIRST_RECHARGE_PROPS_DIALOG },
  { what: 'over', left: -1, type: FirstRechargeGiftType.PROPS, view: undefined },
])('opens the offer for the first recharge while it is $what: $view', ({ left, type, view }) => {
  const { app } = startPanel();
  // Any key read from storage gives the end of the offer as text: a minute ahead, or just past
  // with -1.
  app.sdk.getStorageSync = () => String(host.now() + left);
  store(DataEnum.GET_NOVICE_FIRST_RECHARGE_RESULT, RoomCmd.GetNoviceFirstRechargeResult.create({ type }));
  const gift = new RoomFirstRechargeGiftButton();
  gift.content = new Node();
  gift.timeLimit = { bindData: vi.fn() } as never;
  gift.bindExpireTime();
  expect(gift.content.active).toBe(left > 0);
  gift.clickGift();
  // With the offer over, no dialog was opened, so the optional access gives undefined, as `view`
  // is in that case; the toast answers instead.
  expect(vi.mocked(app.uiMgr.showUI).mock.calls[0]?.[0]).toBe(view);
  expect(vi.mocked(app.uiMgr.showToast).mock.calls).toEqual(view ? [] : [['活动已到期~']]);
});
