/*
 * Plays through the shop, the backpack, the worn decorations and the paid offers by pressing the
 * client's own buttons, with a game server beside it. A test gets a hall from inHall, walks to a
 * view by tapping button names, and then compares three things: the texts and buttons on the
 * screen, the values the client keeps in appContext, and the account on the server. Where real
 * money would be paid, payAtOnce is called first and the purchase then goes through the usual
 * button. Time passes only while a helper runs the app, so presses without an await between them
 * fall into the same moment.
 */
import { describe, expect, it } from 'vitest';
import { handOver } from '../../server/rewards/goods';
import { kindOf, leftTimeOf } from '../../server/rewards/lastingGoods';
import { decorationsOnSale } from '../../server/shop/shelves';
import { GoodsEnum } from '../../src/core/enums/GoodsEnum';
import { LocalStorageEnum } from '../../src/core/enums/LocalStorageEnum';
import { PayRechargeTypeEnum as Entry } from '../../src/core/enums/PayRechargeTypeEnum';
import { PropCodeEnum } from '../../src/core/enums/PropCodeEnum';
import { SceneEnum } from '../../src/core/enums/SceneEnum';
import { RoomUtil } from '../../src/core/room/RoomUtil';
import { type Node, root, scenes } from '../../src/engine';
import { Mesh } from '../../src/engine/3d';
import { ShopCmdType } from '../../src/net/ShopCmdType';
import { PlayerHand } from '../../src/table/tiles/arms/PlayerHand';
import { Mj2DTbaleCloth } from '../../src/table/tiles/cloth/Mj2DTbaleCloth';
import { PlayerPicture } from '../../src/table/ui/seats/PlayerPicture';
import { cutAt } from './cutAt';
import { press, reads, seen, texts } from './finger';
import { type Hall, inHall } from './inHall';
import { payAtOnce } from './payAtOnce';
import { startTogether } from './startTogether';

/**
 * One day in milliseconds: 24 × 60 × 60 × 1000.
 */
const DAY = 86_400_000;

/**
 * Each tap is awaited before the next name is looked for, because a later button often stands in a
 * view that an earlier one opens.
 */
async function tapAll(hall: Hall, ...names: string[]) {
  for (const name of names) await hall.tap(name);
}

it('a pack of diamonds is doubled the first time only', async () => {
  const hall = await inHall({ diamonds: 0 });
  payAtOnce(hall.who);
  await hall.tap('Store');
  // Counts the packs that still promise the double amount. It is a function because the texts have
  // to be read again after the purchase.
  const badges = () => texts().filter((text) => text.includes('首充')).length;
  const before = badges();
  await hall.gainOf('RechargeItem');
  // The pack holds 60 diamonds. From 0, the doubled first purchase leads to 120 and one badge
  // goes; the second adds the plain 60 and leads to 180.
  expect([appContext.userHelper.sceondMoney, badges()]).toEqual([120, before - 1]);
  await hall.gainOf('RechargeItem');
  expect(appContext.userHelper.sceondMoney).toBe(180);
});

it('the question before beans are bought says how many, and for how much', async () => {
  const hall = await inHall({ diamonds: 180 });
  await tapAll(hall, 'Store', 'Tab金豆', 'ExchangeItem');
  // 万 is ten thousand, so the 600,000 beans of the pack are written as 60万.
  expect(reads('60万金豆，60钻石')()).toBe(true);
});

// The same tests run for two wares. A row gives the taps that lead to the buying button, the
// button's name, the client's own words for too few diamonds, and a way to count on the server how
// often the ware was bought.
describe.each([
  {
    ware: 'a pack of beans',
    way: ['Store', 'Tab金豆', 'ExchangeItem'],
    button: 'ButtonConfirm',
    tooFew: '道具不足！',
    // The account starts with 50,000 beans and a pack adds 600,000: after one purchase (650,000 −
    // 50,000) / 600,000 is 1, and without one it is 0.
    count: ({ account }: Hall) => (account.money - 50_000) / 600_000,
  },
  {
    ware: 'a bracelet',
    way: ['Store', 'Tab饰品', `Kind${GoodsEnum.SHOU_ZHUO}`, 'Exchange'],
    button: 'BuyButton',
    tooFew: '您的钻石不足！',
    // A bracelet lasts 30 days per purchase, so the time left tells how many were bought. Some of
    // it has run off by the time of the check, and rounding brings 29.99 days back to 1.
    count: ({ who }: Hall) => Math.round(leftTimeOf(who, 3201) / (30 * 86_400_000)),
  },
])('$ware for 60 diamonds', ({ way, button, tooFew, count }) => {
  // Stops with the buying button in view but not pressed, so that a test can decide how it is
  // pressed and what is disturbed before.
  async function atTheTill(diamonds: number) {
    const hall = await inHall({ diamonds });
    await tapAll(hall, ...way);
    return hall;
  }

  // Takes the rewards first, as they may still be open or on their way. The diamonds are compared
  // on the server and in the client, since a purchase that only one side knows of would leave the
  // two numbers apart.
  async function expectBought(hall: Hall, times: number, diamonds: number) {
    await hall.takeAll(8);
    const owned = [hall.account.secondMoney, appContext.userHelper.sceondMoney];
    expect([count(hall), ...owned, hall.app.errors]).toEqual([times, diamonds, diamonds, []]);
  }

  it('is bought once by two presses', async () => {
    const hall = await atTheTill(120);
    press(button);
    // The first press may already have taken the button away, and then there is nothing left to
    // press. A second purchase would leave 0 diamonds instead of 60.
    if (seen(button)) press(button);
    await expectBought(hall, 1, 60);
  });

  it('is bought once by a finger that goes on tapping where the button is', async () => {
    const hall = await atTheTill(600);
    // The callback presses again whenever it is asked and ends the run once the reward is there.
    // With 600 diamonds ten purchases could be paid, so a lack of diamonds cannot be what keeps
    // the count at one.
    await hall.app.run(3, () => {
      if (seen(button)) press(button);
      return Boolean(seen('ReceiveButton'));
    });
    // Half a second more lets a late second request reach the server before the requests are
    // counted.
    await hall.app.run(0.5);
    expect(hall.asked(ShopCmdType.EXCHANGE_PROPS), 'while the reward comes').toBe(1);
    press('ReceiveButton');
    // The finger is still tapping when the reward has been closed and the button may be back under
    // it. Returning false keeps this up for the whole second.
    await hall.app.run(1, () => {
      if (seen(button)) press(button);
      return false;
    });
    await expectBought(hall, 1, 540);
  });

  it('is not asked for with 59', async () => {
    const hall = await atTheTill(59);
    await hall.tap(button);
    // One diamond short, the client refuses by itself: its own words appear and the server gets no
    // request.
    expect([reads(tooFew)(), hall.asked(ShopCmdType.EXCHANGE_PROPS)]).toEqual([true, 0]);
  });

  it('is refused in the words of the server', async () => {
    const hall = await atTheTill(60);
    // The client still believes in 60 diamonds and therefore asks; the server, which now counts
    // 59, refuses. For the beans its words differ from those the client uses on its own, which
    // shows where the refusal came from.
    hall.account.secondMoney = 59;
    await hall.tap(button);
    expect([reads('您的钻石不足！')(), await hall.takeAll(), count(hall)]).toEqual([true, 0, 0]);
  });

  it('is not asked for again when no answer comes', async () => {
    const hall = await atTheTill(60);
    const { networkManager } = appContext;
    const { send } = networkManager;
    let sent = 0;
    // Requests to buy are counted and dropped, while other packets go on to the real send. That
    // one is called with networkManager as its this, which a method taken off its object would
    // lose.
    networkManager.send = (packet) =>
      packet?.type === ShopCmdType.EXCHANGE_PROPS ? void sent++ : send.call(networkManager, packet);
    press(button);
    expect(await hall.app.run(6, reads('请求超时！'))).toBe(true);
    await expectBought(hall, 0, 60);
    // Checked last, after the rewards have been waited for, so that a repetition some time after
    // the time-out would be counted too.
    expect(sent).toBe(1);
  });

  // If the link breaks at the request, nothing is bought and 120 diamonds stay. If it breaks at
  // the answer, the server has already sold: one ware and 120 − 60 = 60 diamonds, which the client
  // has to learn without that answer.
  it.each([
    ['request', 0],
    ['answer', 1],
  ] as const)('is had if it is paid, when the link breaks at the %s', async (moment, times) => {
    const hall = await atTheTill(120);
    cutAt(hall.server, ShopCmdType.EXCHANGE_PROPS, moment);
    press(button);
    await expectBought(hall, times, 120 - 60 * times);
  });
});

describe('when two tabs are pressed at once, the goods of the second show', () => {
  it('in the shop', async () => {
    const hall = await inHall();
    await hall.tap('Store');
    // press does not wait, so the second tab is asked for while the goods of the first may still
    // be on their way. If they came late and were shown, a pack of beans would stand among the
    // decorations.
    press('Tab金豆');
    await hall.tap('Tab饰品');
    expect([reads('橘猫手套')(), seen('ExchangeItem'), hall.app.errors]).toEqual([true, undefined, []]);
  });

  it('in the backpack', async () => {
    const hall = await inHall();
    // The player gets a bracelet and a ring, so that either tab has something to show and a mix-up
    // becomes visible.
    for (const code of [3201, 3301]) handOver(hall.who, { code, count: 1 });
    await hall.tap('Backpack');
    press(`Kind${GoodsEnum.SHOU_ZHUO}`);
    await hall.tap(`Kind${GoodsEnum.RING}`);
    expect([reads('碧玉手镯')(), reads('红宝石戒指')()]).toEqual([false, true]);
  });
});

describe('decorations', () => {
  // Looked up at every call, because a page that is started anew builds new hands and a kept
  // reference would point to the old ones.
  const ownHand = () => root.getComponentsInChildren(PlayerHand)[0];
  // Gives false while no mesh hangs below the mount, and otherwise the prefab of its first child,
  // which tells one model from another.
  const modelIn = (mount: Node) => mount.getComponentsInChildren(Mesh).length > 0 && mount.children[0].prefab;

  /** What stands for each kind at the table. */
  const looks: Record<number, () => unknown> = {
    [GoodsEnum.GLOVES]: () => modelIn(ownHand().shouTaoNode),
    [GoodsEnum.SHOU_ZHUO]: () => modelIn(ownHand().shouZhuoNode),
    [GoodsEnum.RING]: () => modelIn(ownHand().ringNode),
    // Gloves, bracelets and rings are models on a mount. Nails and tiles are told by the texture
    // of their material, the cloth and the avatar frame by their sprite frame.
    [GoodsEnum.MEI_JIA]: () => ownHand().zhiJiaMaterial.mainTexture,
    [GoodsEnum.TABLE_CLOTH]: () => root.getComponentsInChildren(Mj2DTbaleCloth)[0].cloth.frame,
    [GoodsEnum.CARD]: () => gameContext.cardModelManager.normalCardMaterial.mainTexture,
    [GoodsEnum.AVATAR_FRAME]: () => root.getComponentsInChildren(PlayerPicture)[0].iconBorder.frame,
  };

  async function sitDown({ app }: Hall) {
    RoomUtil.quickStart();
    expect(await app.run(20, () => scenes.current === SceneEnum.ROOM && Boolean(seen('GamePanel')))).toBe(
      true,
    );
    // The panel can be there before the models and textures have come, so three more seconds pass.
    await app.run(3);
  }

  it('all that are sold show at the table, each in its own way', async () => {
    let hall = await inHall();
    await sitDown(hall);
    // Starts with the looks of a player who wears nothing. A decoration that changes nothing is
    // then found among the known looks and fails.
    const known = new Set(Object.values(looks).map((look) => look()));
    // One shelf for each kind, with its codes on sale. Object.keys gives strings, hence the plus
    // sign before the comparison.
    const shelves = Object.keys(looks).map((kind) =>
      decorationsOnSale.filter((code) => kindOf(code) === +kind),
    );
    // Round i wears the i-th ware of every shelf together, which saves page loads. With shelves of
    // 3 and 1 wares there are three rounds: two things are worn in the first, one in each of the
    // others. A shelf that has run out adds nothing.
    for (let i = 0; shelves.some((shelf) => shelf[i]); i++) {
      const worn = shelves.flatMap((shelf) => shelf[i] ?? []);
      for (const code of worn) {
        handOver(hall.who, { code, count: 1 });
        hall.account.decorations[kindOf(code) ?? 0] = code;
      }
      // Loads the page anew against the same server, where the player still has the seat. The new
      // app replaces the old one in hall, as the following checks must run on it.
      const again = await startTogether({}, hall);
      hall = { ...hall, ...again };
      expect(await hall.app.run(20, () => Boolean(seen('GamePanel')))).toBe(true);
      await hall.app.run(2);
      for (const code of worn) {
        const look = looks[kindOf(code) ?? 0]();
        // The code stands in the comparison so that a failure names the ware. The look must exist
        // and be new, and is then added, so two wares that look alike fail as well.
        expect([code, Boolean(look), known.has(look)]).toEqual([code, true, false]);
        known.add(look);
      }
      expect(hall.app.errors).toEqual([]);
    }
  });

  it('the backpack shows what was bought in the shop above it', async () => {
    const hall = await inHall({ diamonds: 60 });
    const bracelets = `Kind${GoodsEnum.SHOU_ZHUO}`;
    // The first is the note that there is nothing of this kind, the second the name of the
    // bracelet. Before the purchase the pair is true and false, afterwards the reverse.
    const shown = () => [reads('还没有这类装扮')(), reads('碧玉手镯')()];
    await tapAll(hall, 'Backpack', bracelets);
    expect(shown()).toEqual([true, false]);
    await tapAll(hall, 'Shop', 'Tab饰品', bracelets, 'Exchange');
    await hall.gainOf('BuyButton');
    // Return closes the shop, and the backpack below comes back without being opened again. It has
    // to have taken in the purchase by itself.
    await hall.tap('Return');
    expect([seen('ShopPanel'), ...shown()]).toEqual([undefined, false, true]);
  });

  it('a glove is bought, put on and taken off, and lies on the hand all through a throw', async () => {
    const hall = await inHall({ diamonds: 120 });
    await tapAll(hall, 'Store', 'Tab饰品', 'Exchange');
    await hall.gainOf('BuyButton');
    await hall.tap('Backpack', 'ShopPanel');
    // The same button puts on and takes off. Three presses leave the glove worn, which the part at
    // the table depends on.
    for (const isWorn of [true, false, true]) {
      await hall.tap('UseButton');
      expect(hall.account.decorations[GoodsEnum.GLOVES]).toBe(isWorn ? 3101 : undefined);
    }
    await sitDown(hall);
    const hand = ownHand();
    // The glove is a model of its own with the same bones as the hand, so the place of the index
    // finger in the world can be compared between the two.
    const place = (node?: Node | null) => node?.find('arm/wrist/index')?.worldPosition;
    expect(await hall.app.run(60, () => hand.node.find('arm')?.active === true)).toBe(true);
    // Four samples at steps of 0.15 s, begun once the arm has become active, follow the movement.
    // A glove that lagged behind the hand would differ in one of them.
    for (let step = 0; step < 4; step++) {
      await hall.app.run(0.15);
      expect(place(hand.shouTaoNode.children[0])).toEqual(place(hand.node));
    }
  });
});

describe('an offer of the hall', () => {
  it.each([
    ['HallFirstRechargeGiftButton', [], Entry.HALL_FIRST_RECHARGE_GIFT, 1_200_000, true],
    ['DailyGiftButton', [], Entry.DAILY_GIFT_BAG, 1_200_000, false],
    ['MonthCardBtn', ['BuyButton'], Entry.MONTH_CARD, 600_000, true],
  ])('behind %s pays once', async (icon, way, entry, beans, iconStays) => {
    const hall = await inHall();
    const entries = payAtOnce(hall.who);
    await tapAll(hall, icon, ...way);
    // Both month card dialogs have a button of this name, so the second dialog is named to reach
    // the one that pays.
    expect(await hall.gainOf('BuyButton', way.length > 0 ? 'MonthCardBuyDialog' : undefined)).toBe(beans);
    expect([entries, Boolean(seen(icon)), reads('限时折扣')()]).toEqual([[entry], iconStays, false]);
    // Starts the client again on the same server. The icon must be there or gone as before, and
    // the beans must come from the account: for the month card 50,000 + 600,000 = 650,000.
    await inHall({}, hall);
    expect([Boolean(seen(icon)), appContext.userHelper.money]).toEqual([iconStays, 50_000 + beans]);
  });

  it('of the day is made again when midnight passes over the open hall, also if another page notes it first', async () => {
    const hall = await inHall();
    payAtOnce(hall.who);
    for (const isNoted of [false, true, false]) {
      await hall.tap('DailyGiftButton');
      expect([await hall.gainOf('BuyButton'), seen('DailyGiftButton')]).toEqual([1_200_000, undefined]);
      // Client and server have clocks of their own, and both must cross midnight for the offer to
      // be open on either side.
      hall.app.host.clockAhead += DAY;
      hall.server.clock.moveOn(DAY);
      // Writes what another page of the same browser would leave when it meets the new day first:
      // the time of the reset is already today's and the daily data are gone. The open hall must
      // not conclude from this that it has nothing to do.
      if (isNoted) {
        appContext.sdk.setStorageSync(LocalStorageEnum.DAILY_RESET_TIME, hall.app.host.now());
        appContext.sdk.removeStorageSync(LocalStorageEnum.USER_DAILY_DATA);
      }
      // The tap at the start of the next round proves that the icon is back; the third round does
      // so for the midnight that another page had noted.
      await hall.app.run(2);
    }
  });

  it('for a first recharge is made once', async () => {
    const hall = await inHall();
    payAtOnce(hall.who);
    await hall.tap('HallFirstRechargeGiftButton');
    await hall.gainOf('BuyButton');
    await hall.tap('HallFirstRechargeGiftButton');
    expect([seen('BuyButton'), reads('您已购买过首充礼包')()]).toEqual([undefined, true]);
  });

  it('in the props centre brings the card of its tab', async () => {
    const hall = await inHall();
    const entries = payAtOnce(hall.who);
    // Counted as a difference, since the account may hold such cards from the start; a missing
    // entry counts as 0.
    const cards = () => hall.account.cards[PropCodeEnum.REVIVE_CARD] ?? 0;
    const before = cards();
    await tapAll(hall, 'PropsButton', `Tab${PropCodeEnum.REVIVE_CARD}`);
    await hall.gainOf('BuyButton');
    expect([entries, cards() - before]).toEqual([[Entry.REVIVE_CARD], 3]);
  });

  it('moves the VIP bar, and the gift of the new level is taken once', async () => {
    const hall = await inHall();
    payAtOnce(hall.who);
    await hall.tap('DailyGiftButton');
    await hall.gainOf('BuyButton');
    await hall.tap('VipButton');
    expect(texts()).toEqual(expect.arrayContaining(['600/3000', 'VIP1特权礼包']));
    // This press and the one in gainOf follow each other directly. The gift of 120,000 must still
    // come once.
    press('Receive');
    expect(await hall.gainOf('Receive')).toBe(120_000);
    expect([seen('Receive'), reads('明日再来')()]).toEqual([undefined, true]);
    // The video adds 20 to the bar, from 600 to 620.
    await hall.gainOf('Video');
    expect(texts()).toContain('620/3000');
  });

  it('that raises the VIP level has its gift marked in the hall', async () => {
    const hall = await inHall();
    payAtOnce(hall.who);
    const isMarked = () => Boolean(seen('RedDot', 'VipButton'));
    await hall.tap('VipButton');
    // The gift of the level the player starts with is taken first. Otherwise the mark could
    // already be there before the purchase raises the level.
    expect([await hall.gainOf('Receive'), isMarked()]).toEqual([5000, false]);
    await hall.tap('CloseButton');
    await hall.tap('DailyGiftButton');
    await hall.gainOf('BuyButton');
    expect(isMarked()).toBe(true);
  });

  // A row names the buttons to tap in order and what must then be in view.
  it.each([
    [['NewCheckIn', 'FirstOfferExplain'], 'HallFirstRechargeGiftDialog'],
    [['NewCheckIn', 'MonthCardOfferExplain'], 'MonthCardDialog'],
    [['VipButton', 'Rule'], 'VipRuleDialog'],
    [['VipButton', 'Upgrade'], 'RechargeItem'],
    [['Backpack', 'Shop'], 'RechargeItem'],
    [['HallFirstRechargeGiftButton', 'Box'], 'GiftBox'],
  ])('is reached by %j: %s', async (way, goal) => {
    const hall = await inHall();
    await tapAll(hall, ...way);
    expect([Boolean(seen(goal)), hall.app.errors]).toEqual([true, []]);
  });

  it('is what the wheel shows when no draw is left', async () => {
    const hall = await inHall();
    await hall.tap('LuckyTurntableButton');
    // The loop ends as soon as the offer appears, so the number of free draws need not be known
    // here; ten is merely the limit.
    for (let spins = 0; spins < 10 && !seen('HallFirstRechargeGiftDialog'); spins++) {
      press('Spin');
      await hall.takeAll(5);
    }
    expect(seen('HallFirstRechargeGiftDialog')).toBeDefined();
  });
});
