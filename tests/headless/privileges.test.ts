/*
 * Checks what a player gains by owning VIP experience, a month card or a magic card. The
 * multiplier cases hand the goods over on the server, bring the player back into the hall and
 * compare the beans a dialog shows with the beans the account really gains. Two further groups
 * cover the paid start that puts a 41 in the player's hand, and the avatar frame that lasts as
 * long as the month card. The helpers work on one Hall, which carries the client, the server and
 * the account together.
 */
import { describe, expect, it } from 'vitest';
import { DAY } from '../../server/clock';
import { usePaidStart } from '../../server/magicCard/paidStarts';
import { type Goods, handOver, vipExp } from '../../server/rewards/goods';
import { MAGIC_CARD, MONTH_CARD } from '../../server/rewards/lastingGoods';
import type { CoinTable } from '../../server/room/CoinTable';
import { ruin } from '../../server/room/testing';
import { settle } from '../../server/roundBonus/testing';
import { GoodsEnum } from '../../src/core/enums/GoodsEnum';
import { ServerGameState } from '../../src/core/enums/ServerGameState';
import { root } from '../../src/engine';
import { HallPlayerInfo } from '../../src/hall/player/HallPlayerInfo';
import { startSettings } from '../startSettings';
import { afterWelcome, comeBackWith } from './afterWelcome';
import { beansOn } from './beansOn';
import { reads, seen } from './finger';
import { choose, isOpen } from './goBroke';
import { type Hall, inHall } from './inHall';

const monthCard = { code: MONTH_CARD, count: 1 };
const magicCard = { code: MAGIC_CARD, count: 1 };
const VIP2 = vipExp(3_000);
const VIP3 = vipExp(10_000);

/**
 * Goods go straight to the player on the server, past the shop, so no purchase or gift dialog gets
 * in the way of what is tested.
 */
const give = ({ who }: Hall, goods: Goods[]) => {
  for (const each of goods) handOver(who, each);
};
const gameState = () => globalThis.gameContext?.gameDataHelper.getGameState();

// The last three columns are factors on the basic amounts. Owning both multiplies for check-in and
// relief: VIP3 gives 2 and the month card 2, so the pair gives 4. Feedback after a bankruptcy
// follows the month card alone and stays at 2.
describe.each([
  { owner: 'nothing', goods: [], checkIn: 1, relief: 1, bankruptcy: 1 },
  { owner: 'VIP2', goods: [VIP2], checkIn: 1, relief: 2, bankruptcy: 1 },
  { owner: 'VIP3', goods: [VIP3], checkIn: 2, relief: 2, bankruptcy: 1 },
  { owner: 'a month card', goods: [monthCard], checkIn: 2, relief: 2, bankruptcy: 2 },
  { owner: 'both', goods: [VIP3, monthCard], checkIn: 4, relief: 4, bankruptcy: 2 },
])('the owner of $owner is shown and paid', ({ goods, checkIn, relief, bankruptcy }) => {
  // The goods are given between two visits, and the hall of the second visit is the one to use
  // afterwards.
  async function owner(money = 50_000): Promise<Hall> {
    const hall = await afterWelcome({ bots: ruin.bots });
    give(hall, goods);
    return comeBackWith(money, hall);
  }

  // Array elements are evaluated from left to right, so the figure is read from the card before
  // the tap. Awaiting the gain first could change the card that is being read.
  const shownAndPaid = async (hall: Hall, card: string, button: string) => [
    beansOn(card),
    await hall.gainOf(button),
  ];
  const twice = (beans: number) => [beans, beans];

  it(`${checkIn} × both check-ins`, async () => {
    const hall = await owner();
    // Two days on, day 3 is the current one: day 2 has to be made up with Resign2, and day 3 is
    // taken the normal way.
    hall.server.clock.moveOn(2 * DAY);
    await hall.tap('NewCheckIn');
    expect(await shownAndPaid(hall, 'NewDay2', 'Resign2')).toEqual(twice(500_000 * checkIn));
    await hall.tap('Choice');
    expect(await shownAndPaid(hall, 'NewDay3', 'NewCheckInNormal')).toEqual(twice(150_000 * checkIn));
    await hall.tap('CloseButton');
    await hall.tap('FuLiCenterButton');
    await hall.tap('HubCheckIn');
    expect(await shownAndPaid(hall, 'Day1', 'CheckInNormal')).toEqual(twice(100_000 * checkIn));
  });

  it(`${relief} × the relief at the door and at the table`, async () => {
    const hall = await owner(100);
    const { app, server, account } = hall;
    // A copy, so that whatever the round does to its settings leaves the fixture shared with other
    // cases as it was.
    server.settings.round = structuredClone(ruin.round);
    account.cards = {};
    await hall.tap('QuickStart');
    await app.run(1);
    // Read before the dialog is closed. Closing it still leads to the beans, which the next tap
    // collects.
    const shown = beansOn('BenefitDialog');
    await hall.tap('CloseBtn', 'BenefitDialog');
    await hall.tap('ReceiveButton');
    expect([shown, account.money - 100]).toEqual(twice(20_000 * relief));

    // Month card owners are asked about the special start first. The search goes by identity,
    // which works because the table rows hold this very object.
    if (goods.includes(monthCard)) await choose(hall, 'GoodStartHongZhongDialog', 'EnterButton');
    await app.run(40, () => gameState() === ServerGameState.CHU_PAI);
    // Paying the difference sets the account to exactly 100 whatever it holds: at 20,100 beans the
    // payment is -20,000.
    server.accounts.pay(account, 100 - account.money, 'grant');
    appContext.networkManager.send(appContext.cmdBuilder.createPlayCard(28));
    await app.run(20, isOpen('RoomReliefDialog'));
    await app.run(1);
    const offered = beansOn('RoomReliefDialog');
    await hall.tap('ReceiveButton');
    // A second button of the same name may follow the claim, and is tapped only if it is there.
    if (seen('ReceiveButton')) await hall.tap('ReceiveButton');
    // The whole balance is compared here, without taking off 100 as at the door, because the lost
    // round has used up what the player had.
    expect([offered, account.money]).toEqual(twice(20_000 * relief));
  });

  it(`${bankruptcy} × the feedback`, async () => {
    const before = await owner();
    // The bankruptcy is booked before the hall is entered again, since the feedback dialog is
    // expected on that entry.
    settle(before.who, { bankruptcies: 1 });
    const hall = await inHall({}, before);
    expect(await shownAndPaid(hall, 'HallBankruptcyFeedbackDialog', 'FeedbackReceive')).toEqual(
      twice(20_000 * bankruptcy),
    );
  });
});

describe('the start with a red dragon', () => {
  // The number is how many starts are used up beforehand. A month card covers five: with 4 used
  // one is left, with 5 none. A magic card still gives the offer after 9.
  it.each([
    ['a magic card', [magicCard], 9, {}, true],
    ['a month card with a start left', [monthCard], 4, {}, true],
    ['a month card without', [monthCard], 5, {}, false],
    ['no card', [], 0, {}, false],
    ['no card, with GOOD_START=1', [], 0, { GOOD_START: '1' }, true],
  ])('is offered, or not, to the owner of %s', async (_, goods, used, environment, isOffered) => {
    const hall = await afterWelcome(startSettings(environment));
    give(hall, goods);
    for (let i = 0; i < used; i++) usePaidStart(hall.who);
    // The deal is fixed so that the last check can read the outcome from the player's hand, where
    // a 41 is found exactly when the start was offered and confirmed.
    hall.server.settings.round = { seed: 2, hands: { 2: [41, 41, 41, 41, 41] }, banker: 2 };
    await hall.tap('QuickStart');
    expect(await hall.app.run(5, isOpen('GoodStartHongZhongDialog'))).toBe(isOffered);
    await hall.app.run(2);
    // The seconds come from the server's table, so the countdown in the dialog has to agree with
    // the server and not merely be present.
    const left = (hall.server.rooms.tableOf(hall.account) as CoinTable).secondsFor(hall.account);
    expect(reads(`${left}秒后普通开局`)()).toBe(isOffered);
    if (isOffered) await choose(hall, 'GoodStartHongZhongDialog', 'ConfirmButton');
    expect(await hall.app.run(20, () => Number(gameState()) >= ServerGameState.ROUNDING)).toBe(true);
    expect(gameContext.gameDataHelper.getMineSeatData()?.handCards.includes(41)).toBe(isOffered);
  });
});

it("the month card's frame is not in the shop, and is worn until the card ends", async () => {
  const hall = await inHall();
  // A function, because the frame is looked up afresh for each check.
  const wornFrame = () => root.getComponentsInChildren(HallPlayerInfo)[0].headIconBorderCode;
  await hall.tap('Store');
  await hall.tap('Tab头像框');
  expect([reads('招财猫')(), reads('月卡')()]).toEqual([true, false]);
  give(hall, [monthCard]);
  await hall.tap('Backpack', 'ShopPanel');
  await hall.tap('Tab头像框');
  expect([reads('招财猫')(), reads('月卡')()]).toEqual([false, true]);
  await hall.tap('UseButton');
  await hall.tap('Return');
  await hall.tap('Return');
  await hall.app.run(1);
  // Rules out 0 and undefined first, as the comparison below would also hold if both sides were
  // undefined.
  expect([0, undefined]).not.toContain(wornFrame());
  expect(wornFrame()).toBe(hall.account.decorations[GoodsEnum.AVATAR_FRAME]);
  hall.server.clock.moveOn(30 * DAY);
  // Claiming the free beans comes between the jump in time and the look at the frame, which by
  // then has to be back to 0.
  await hall.gainOf('FreeJinDou');
  expect(wornFrame()).toBe(0);
});
