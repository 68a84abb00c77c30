/*
 * Builds the hall's small buttons in three groups: system entries, offers and the menu in the
 * lower corners. A press usually goes to a method of the HallPanel passed in, but some buttons
 * call a component created here, which also receives links to the nodes it controls. `offers` and
 * `menu` hand their left anchor to the caller through `anchorRef`, so that it can be adjusted from
 * outside. Entries made with `forSale` carry a GiftCheckSwticher.
 */
import { LoadStatics } from '../../core/LoadStatics';
import { IconButton, RedDot } from '../../core/ui/kit';
import { GiftCheckSwticher } from '../../core/ui/widget/GiftCheckSwticher';
import { atRight } from '../../core/ui/widget/rightEdge';
import { attach, type Handlers, Layout, link, type Node, type NodeProps, on, Widget } from '../../engine';
import { FreeJinDou } from '../../rewards/freeBeans/FreeJinDou';
import { DailyGiftRechargeIcon } from './DailyGiftRechargeIcon';
import { HallCheckInButton } from './HallCheckInButton';
import type { HallPanel } from './HallPanel';
import { HallPropsBtnRedPoint } from './HallPropsBtnRedPoint';

/** A way to a view, by its node's name, picture and caption. */
const entry = (name: string, icon: string, text: string, onPress: Handlers, more: NodeProps = {}): Node => (
  <IconButton name={name} icon={`hall/${icon}`} text={text} onPress={onPress} {...more} />
);

/** What a store that reviews the game must not see. */
const forSale = (): NodeProps => ({ use: [new GiftCheckSwticher()] });

/** Notices, letters, settings: smaller, at the upper right. */
export function system(panel: HallPanel): Node[] {
  // The `as const` keeps each `press` a literal method name instead of a plain string, so the
  // compiler can check it against the panel in `on`.
  const entries = [
    { name: 'Notice', icon: 'hall/notice', text: '公告', press: 'clickNotice' },
    { name: 'Mail', icon: 'hall/mail', text: '邮件', press: 'onClickMail' },
    { name: 'Server', icon: 'hall/server', text: '客服', press: 'clickCustomerService' },
    { name: 'Setting', icon: 'hall/setting', text: '设置', press: 'clickSetting' },
  ] as const;
  // `press` is taken out of the record, and what remains is spread onto the button as its name,
  // icon and text. The outer node gives each entry a fixed 68 by 68 cell, whatever the button's
  // own scale.
  return entries.map(({ press, ...button }) => (
    <node width={68} height={68}>
      <IconButton {...button} scale={0.8} fontSize={27} onPress={on(panel, press)} />
    </node>
  ));
}

/** Gifts and games of chance, in two columns at the left edge. */
export function offers(panel: HallPanel, anchorRef: (anchor: Widget) => void): Node {
  const anchor = attach(Widget, { left: 0, top: 132 });
  // The caller gets the very Widget that the Layout below uses, so a change made through the
  // reference moves these offers.
  anchorRef(anchor);
  // One component serves both check-in buttons: it sits on the Layout and is linked to the two
  // nodes and the red dot. The presses part ways, though: CheckIn calls the panel, NewCheckIn
  // calls this component.
  const checkIns = new HallCheckInButton();
  // The daily gift lists its GiftCheckSwticher by hand because it needs a second component:
  // spreading `forSale()` beside another `use` would keep only the later of the two arrays. The
  // comeback button starts hidden, and HallPanel shows it through `combackNode` once a stored gift
  // asks for its icon.
  return (
    <Layout name="Offers" direction="grid" columns={2} spacing={8} rowSpacing={22} use={[anchor, checkIns]}>
      {entry(
        'HallFirstRechargeGiftButton',
        'first-recharge',
        '首充',
        on(panel, 'clickHallFirstRechargeGiftDialog'),
        { ...forSale(), nodeRef: link(panel, 'firstRechargeGiftNode') },
      )}
      {entry('DailyGiftButton', 'daily-gift', '每日礼包', on(panel, 'clickDailyGift'), {
        use: [new DailyGiftRechargeIcon(), new GiftCheckSwticher()],
      })}
      <IconButton
        name="ComebackGiftButton"
        icon="hall/comeback"
        text="东山再起"
        active={false}
        onPress={on(panel, 'clickComebackGift')}
        nodeRef={link(panel, 'combackNode')}
      />
      <IconButton
        name="FuLiCenterButton"
        icon="hall/welfare"
        text="福利"
        onPress={on(panel, 'clickFuliCenterBtn')}
      />
      <IconButton
        name="CheckIn"
        icon="hall/check-in"
        text="签到"
        onPress={on(panel, 'clickCheckIn')}
        nodeRef={link(checkIns, 'checkIn')}
      />
      <IconButton
        name="NewCheckIn"
        icon="hall/newcomer"
        text="新人七日"
        onPress={on(checkIns, 'clickBtn')}
        nodeRef={link(checkIns, 'newCheckIn')}
      >
        <RedDot x={34} y={34} active={false} nodeRef={link(checkIns, 'redDot')} />
      </IconButton>
      <IconButton
        name="LuckyTurntableButton"
        icon="hall/turntable"
        text="转盘"
        onPress={on(panel, 'clickHallLuckyTurntableDialog')}
      />
      <IconButton
        name="BaiCaiShen"
        icon="hall/wealth-god"
        text="拜财神"
        onPress={on(panel, 'clickBaiCaiShen')}
      />
      {/* The chat that earns it is WeChat's own. */}
      {LoadStatics.isWechat && (
        <IconButton
          name="Customer"
          icon="hall/customer"
          text="客服领豆"
          onPress={on(panel, 'clickCustomerAward')}
        />
      )}
    </Layout>
  );
}

/** What the player owns, and where there is more of it: in the lower corners, beside the quick start. */
export function menu(panel: HallPanel, anchorRef: (anchor: Widget) => void): Node {
  const left = attach(Widget, { left: 0, bottom: 34 });
  // Only the left group's anchor is handed out; the right group is placed by `atRight` and stays
  // out of the caller's reach.
  anchorRef(left);
  // Both attached to its button and the target of that button's press, so the two uses must share
  // this one instance.
  const freeBeans = new FreeJinDou();
  return (
    <node name="Menu">
      <Layout name="Left" spacing={16} padding={20} use={[left]}>
        {entry('Store', 'store', '商城', on(panel, 'clickStore'), forSale())}
        {entry('Backpack', 'backpack', '背包', on(panel, 'clickBackpackBtn'))}
        {props(panel)}
      </Layout>
      <Layout name="Right" spacing={16} padding={20} use={atRight({ right: 0, bottom: 34 })}>
        {entry('MonthCardBtn', 'month-card', '月卡', on(panel, 'clickMonthCard'), forSale())}
        <IconButton
          name="PiggyBankBtn"
          icon="hall/piggy-bank"
          text="存钱罐"
          onPress={on(panel, 'clickPiggyBank')}
          {...forSale()}
        />
        <IconButton
          name="FreeJinDou"
          icon="hall/free-beans"
          text="免费金豆"
          onPress={on(freeBeans, 'clickFreeJinDou')}
          use={[freeBeans]}
        />
      </Layout>
    </node>
  );
}

/**
 * The props entry with its daily mark. A press runs `clickProps`, which raises today's count, and
 * the mark then finds a number above 0 and hides the dot.
 */
function props(panel: HallPanel): Node {
  // Created before the dot, whose node is linked into its `redPoint` field.
  const mark = new HallPropsBtnRedPoint();
  const dot = <RedDot x={34} y={34} active={false} nodeRef={link(mark, 'redPoint')} />;
  // The mark sits on the button rather than on the dot, because it also turns its own node on or
  // off with `propCenterSwitch`, and that has to take the whole entry along.
  return entry('PropsButton', 'props', '道具', on(panel, 'clickProps'), {
    use: [mark],
    children: dot,
  });
}
