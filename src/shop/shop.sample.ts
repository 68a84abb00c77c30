/*
 * Supplies sample states of the shop, the backpack and the VIP dialogs, keyed by view name with an
 * optional variant after a hyphen. The helpers return functions, so building the table opens
 * nothing. When an entry runs, it first puts the made-up reply or customer in place and then opens
 * the view, or passes the data straight to the view when no reply is needed.
 */
import { GoodsEnum } from '../core/enums/GoodsEnum';
import { PropCodeEnum } from '../core/enums/PropCodeEnum';
import { ShopDetailResultType } from '../core/enums/ShopDetailResultType';
import { UIEnum } from '../core/enums/UIEnum';
import { open } from '../core/ui/views';
import { answerWith } from '../gallery/answerWith';
import { beans, diamonds } from '../gallery/sampleGoods';
import { GameCmd, HallCmd, RechargeCmd, StoreCmd } from '../net/messages';
import { beCustomer, forCustomer, offer } from '../payment/offers/sampleOffers';
import { BackpackTypeEnum } from './backpack/BackpackTypeEnum';
import { ShopTypeEnum } from './store/ShopTypeEnum';

const DAY = 86_400_000;

/**
 * The yuan give the diamonds and the position gives the rank: 6 yuan makes 60 diamonds at rank 0
 * with no first purchase, and 18 yuan makes 180 at rank 1 with one. Goods and bonus are the same
 * list, so the bonus doubles the pack. In this way the shelf shows cards with and without the
 * burst.
 */
const diamondPacks = [6, 18, 30, 68, 128, 328, 648].map((yuan, order) => {
  const goods = [diamonds(yuan * 10)];
  const pack = offer(yuan, goods, {
    name: `${yuan * 10}钻石`,
    order,
    extra: goods,
    isFirstRecharge: order > 0,
  });
  // Encoded one by one, because the dispatcher decodes the shop's records singly.
  return RechargeCmd.Recharge.toBinary(pack);
});

/**
 * A price of 60 gives the name 60万金豆 and 600,000 beans, so name and amount agree. The tag -100 is
 * `NO_TAG`.
 */
const beanPacks = [60, 180, 300, 680, 1280, 3280].map((price, order) =>
  StoreCmd.Exchange.toBinary(
    StoreCmd.Exchange.create({
      name: `${price}万金豆`,
      order,
      goods: [beans(price * 10_000)],
      price: diamonds(price),
      tag: -100,
    }),
  ),
);

const description = '戴在出牌的手上，同桌都看得见';

/**
 * Odd codes get a limit of 30 days, which is 2,592,000,000 ms, and even codes get -1, so one shelf
 * shows both cases.
 */
const decoration = (code: number) =>
  StoreCmd.DecorationItemInfo.create({
    code,
    description,
    props: diamonds(120),
    timeLimit: code % 2 ? 30 * DAY : -1,
  });

const decorations = (...codes: number[]) =>
  codes.map((code) => StoreCmd.DecorationItemInfo.toBinary(decoration(code)));

/**
 * The reply has to be in place before the panel opens, since the opening tab shows its shelf at
 * once.
 */
const shop = (tab: ShopTypeEnum, type: ShopDetailResultType, data: Uint8Array[]) => () => {
  answerWith(StoreCmd.GetStoreInfoResult, { type, data });
  open(UIEnum.SHOP_PANEL, [tab]);
};

const backpack =
  (shown: BackpackTypeEnum | GoodsEnum, ...codes: number[]) =>
  () => {
    // The first item differs from the others in status, and the time left grows by three and a
    // half days per item: 0, 3.5, 7 and 10.5 days for four codes. No codes give the empty
    // backpack.
    const items = codes.map((code, i) => ({
      code,
      description,
      status: i === 0 ? 1 : 2,
      leftTime: i * 3.5 * DAY,
    }));
    answerWith(HallCmd.GetUserBagItemsInfoResult, { items });
    open(UIEnum.BACKPACK_PANEL, [shown]);
  };

const cards = (code: PropCodeEnum) => ({ code, count: 2 });

/**
 * Makes levels 0 to 10. `vip(7, 20)` puts the customer at 7250 points, while the entry of level 7
 * needs 8000. Level 10 has no further goal and carries -1, and level 0 has no level awards.
 */
const vip = (vipCurLevel: number, videoExp: number) => () => {
  beCustomer({ vipCurLevel, vipCurExp: vipCurLevel * 1000 + 250 });
  const vipConfigList = Array.from({ length: 11 }, (_, level) => ({
    level,
    needExp: level < 10 ? (level + 1) * 1000 : -1,
    checkinAddition: 1,
    charityAddition: 1,
    winAddition: level / 100,
    dailyAwards: [beans(20_000), cards(PropCodeEnum.SHIELD_CARD)],
    levelAwards:
      level > 0
        ? [beans(level * 100_000), cards(PropCodeEnum.CRIT_CARD), cards(PropCodeEnum.REVIVE_CARD)]
        : [],
    decorations: [{ type: GoodsEnum.AVATAR_FRAME, code: 5110 + level }],
  }));
  open(UIEnum.VIP_DIALOG, [
    GameCmd.GetVipInfoResult.create({ vipConfigList, videoExp, rechargeExp: 100, canAcqLevels: [7] }),
  ]);
};

const { RECHARGE, EXCHANGE, DECORATION } = ShopDetailResultType;

export default forCustomer({
  ShopPanel: shop(ShopTypeEnum.DIAMOND, RECHARGE, diamondPacks),
  'ShopPanel-beans': shop(ShopTypeEnum.JIN_DOU, EXCHANGE, beanPacks),
  'ShopPanel-ornaments': shop(
    ShopTypeEnum.DECORATION,
    DECORATION,
    decorations(3101, 3202, 3204, 3206, 3301, 3302, 3402),
  ),
  'ShopPanel-table': shop(
    ShopTypeEnum.TABLE_CLOTH,
    DECORATION,
    decorations(4102, 4103, 4202, 4203, 4204, 4205),
  ),
  DecorationBuyDetailDialog: () => open(UIEnum.DECORATION_BUY_DETAIL_DIALOG, [decoration(3303)]),
  BackpackPanel: backpack(BackpackTypeEnum.SHI_PIN, 3201, 3203, 3205, 3207),
  'BackpackPanel-empty': backpack(BackpackTypeEnum.SHI_PIN),
  VipDialog: vip(7, 20),
  'VipDialog-none': vip(0, 0),
  VipRuleDialog: () => open(UIEnum.VIP_RULE_DIALOG),
});
