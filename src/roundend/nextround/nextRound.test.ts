/*
 * Checks how a press on the next-round button ends in a request, a tip about another room or an
 * offer of help. `finishRound` fills the store with the player's beans and the room list, replaces
 * sending and dialogs with recorders, and returns what they collect. The tests press `clickNext`
 * and compare these lists. They create no `PopUI`, so `leaveSettlement` goes on at once.
 */
import { expect, it } from 'vitest';
import { DataEnum } from '../../core/enums/DataEnum';
import { LoginDataKey } from '../../core/enums/LoginDataKey';
import { UIEnum } from '../../core/enums/UIEnum';
import { BonusCmd, HallCmd, RoomCmd, UserCmd } from '../../net/messages';
import { store } from '../../net/store';
import { startNetwork } from '../../net/testing';
import { SettlementMagicCard } from './SettlementMagicCard';

/**
 * An `upper` of 0 means no limit. The lowest `lower`, 2,000, is where a player stops being broke.
 */
const roomItem = [
  { roomId: 3001, lower: 2_000, upper: 500_000 },
  { roomId: 3002, lower: 200_000, upper: 5_000_000 },
  { roomId: 3006, lower: 200_000_000, upper: 0 },
];

/** After a round in a room. `asked` has the types of the requests for a round, `opened` what came up instead. */
function finishRound(roomId: number, money: number, quickStartSwitch = true) {
  const net = startNetwork();
  const { uiMgr, configMgr, networkManager } = net.app;
  const asked: number[] = [];
  // Decodes whatever is sent as a request for a round. The tests never call the card's `start`,
  // whose own request would be recorded here too.
  networkManager.send = (packet) =>
    void asked.push(RoomCmd.OneMoreRound.fromBinary(packet?.content ?? new Uint8Array()).type);
  configMgr.getRemoteGameConfigData = () => ({ quickStartSwitch }) as never;
  const opened: unknown[][] = [];
  const rewarded: Array<(() => void) | null> = [];
  uiMgr.showUI = ((view: string, bind: (dialog: object) => void) =>
    bind({
      // Keeps the view in front of its arguments, so a tip reads as view, message, room id and
      // request type.
      bindData: (...data: unknown[]) => opened.push([view, ...data]),
      bindRewardCallback: (run: () => void) => rewarded.push(run),
      bindCloseCallback() {},
    })) as never;

  // Sets the balance, it does not add to it.
  const earn = (beans: number) => store(DataEnum.USER, UserCmd.User.create({ money: beans }));
  earn(money);
  store(
    LoginDataKey.ROOM_LOGIN_RESULT,
    RoomCmd.RoomLoginResult.create({ room: { roomId }, roomItems: { roomItem } }),
  );
  return { ...net, asked, opened, rewarded, earn, card: new SettlementMagicCard() };
}

/**
 * Only a fragment is matched, because the full messages carry colour tags.
 */
const poor = expect.stringContaining('低于当前场次要求');
const rich = expect.stringContaining('金豆过多');
const tip = UIEnum.QUICK_START_TIP;

// Both bounds are inclusive: 200,000 beans stay in 3002, while 199,999 lead to 3001. With
// 5,000,001 the tip still names 3002, as 3006 asks for 200,000,000.
it.each([
  ['beans that just fit the room', 3002, 200_000, [1], []],
  ['a few too many of them', 3002, 5_000_001, [], [[tip, rich, 3002, 1]]],
  ['too few', 3002, 199_999, [], [[tip, poor, 3001, 1]]],
  ['as many as one likes where there is no limit', 3006, 900_000_000, [1], []],
  ['a room that is not on the list', 3003, 900_000, [], []],
])('the next round with %s', (_what, roomId, money, asked, opened) => {
  const round = finishRound(roomId, money);
  round.card.clickNext();
  expect(round).toMatchObject({ asked, opened });
});

// 2,000 beans are far too few for 3006, but with the switch off `misfitOf` returns null. They also
// just reach the cheapest room, so the relief path is not taken.
it('leaves the choice of the room to the server where players are not offered any', () => {
  const { card, asked, opened } = finishRound(3006, 2_000, false);
  card.clickNext();
  expect({ asked, opened }).toEqual({ asked: [1], opened: [] });
});

it('offers help to a player who is too poor for every room, and then goes on with the new beans', () => {
  const { card, asked, opened, rewarded, earn, host, step } = finishRound(3001, 1_999);
  card.clickNext();
  // Type 2 is the request that `askForRelief` sends to make the server answer with its offers.
  expect(asked).toEqual([2]);
  host.pass(1);
  const relief = HallCmd.PushHousingReliefFundInfo.create({ leftCount: 3 });
  const gift = BonusCmd.PushLimitPropsGiftInfo.create({ giftType: 2 });
  store(DataEnum.PUSH_HOUSING_RELIEF_FUND_INFO, relief);
  store(DataEnum.PUSH_LIMIT_PROPS_GIFT_INFO_RESULT, gift);
  step();
  expect(opened).toEqual([
    [UIEnum.BENEFIT_DIALOG, relief],
    [UIEnum.BANKRUPTCY_GIFT_BAG_DIALOG, gift],
  ]);
  // 20,000 beans fit 3001, so running the reward callback leads through `playOrChangeRoom` to a
  // plain request of type 1.
  earn(20_000);
  rewarded[0]?.();
  expect(asked).toEqual([2, 1]);
});

it.each([
  ['nothing comes', () => {}],
  ['the server cannot handle a request', () => store(DataEnum.HANDLE_CMD_FAIL, { errorMsg: '' })],
  [
    'the fund is used up',
    () => store(DataEnum.PUSH_HOUSING_RELIEF_FUND_INFO, HallCmd.PushHousingReliefFundInfo.create()),
  ],
])('offers nothing when %s', (_what, answer) => {
  const { card, opened, host, step } = finishRound(3001, 0);
  card.clickNext();
  host.pass(1);
  answer();
  // Six steps of a second outlast the five seconds that `relief.ts` waits for an offer.
  for (let second = 0; second < 6; second++) step(1);
  expect(opened).toEqual([]);
});
