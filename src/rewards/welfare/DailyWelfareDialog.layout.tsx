/*
 * Builds the dialog of the daily activities as one row of cards. A list of entries is made first,
 * then each entry becomes a button that shares the width of the row with the others. Presses go to
 * the click methods of the dialog's own class, except for the free beans, which bring a component
 * of their own.
 */
import { LoadStatics } from '../../core/LoadStatics';
import { Dialog, PictureButton, type } from '../../core/ui/kit';
import { GiftCheckSwticher } from '../../core/ui/widget/GiftCheckSwticher';
import {
  attach,
  type Component,
  frame,
  type Handlers,
  Label,
  Layout,
  link,
  type Node,
  on,
  prefab,
  Sprite,
} from '../../engine';
import { gameIcon } from '../../hall/navigation/gameIcon.layout';
import { FreeJinDou } from '../freeBeans/FreeJinDou';
import { DailyWelfareDialog } from './DailyWelfareDialog';
import { Floating } from './Floating';
import { buttonType } from './pieces.layout';

/**
 * What one card shows and does. `picture` and `board` complete the names of frames under `hub/`.
 * `name`, `onPress` and `use` are not drawn by `card` itself but passed on to its button.
 */
interface Entry {
  name: string;
  picture: string;
  board: 'red' | 'amber' | 'jade' | 'blue';
  title: string;
  teaser: string;
  action: string;
  onPress: Handlers;
  use?: Component[];
}

/**
 * The width all cards share: five get 1050 / 5 = 210 each, and six in WeChat get 1050 / 6 = 175.
 */
const ROW = 1050;

function entriesOf(hub: DailyWelfareDialog): Entry[] {
  // One instance serves twice below, as the target of the press and as a component on the button.
  // Two instances would leave the press with one that sits on no node.
  const freeBeans = new FreeJinDou();
  const entries: Entry[] = [
    {
      name: 'HubCheckIn',
      picture: 'check-in',
      board: 'jade',
      title: '每日签到',
      teaser: '可领165万',
      action: '去签到',
      onPress: on(hub, 'clickCheckIn'),
    },
    {
      name: 'HubTurntable',
      picture: 'turntable',
      board: 'blue',
      title: '幸运转盘',
      teaser: '可领1288万',
      action: '去抽奖',
      onPress: on(hub, 'clickHallLuckyTurntableDialog'),
    },
    {
      name: 'HubWealthGod',
      picture: 'wealth-god',
      board: 'amber',
      title: '拜财神',
      teaser: '可领700万',
      action: '拜一拜',
      onPress: on(hub, 'clickBaiCaiShen'),
    },
    {
      name: 'HubPiggyBank',
      picture: 'piggy-bank',
      board: 'red',
      title: '存钱罐',
      teaser: '可领11050万',
      action: '去看看',
      onPress: on(hub, 'clickPiggyBank'),
      use: [new GiftCheckSwticher()],
    },
    {
      name: 'HubFreeBeans',
      picture: 'free-beans',
      board: 'jade',
      title: '免费金豆',
      teaser: '天天可领',
      action: '领取',
      onPress: on(freeBeans, 'clickFreeJinDou'),
      use: [freeBeans],
    },
  ];
  // The chat that earns it is WeChat's own.
  if (LoadStatics.isWechat) {
    // Added at the end, so the other five keep their places and with them the phase of their
    // floating. They only get narrower.
    entries.push({
      name: 'HubCustomer',
      picture: 'support',
      board: 'blue',
      title: '客服领豆',
      teaser: '每日一次',
      action: '去领取',
      onPress: on(hub, 'clickCustomerAward'),
    });
  }
  return entries;
}

/**
 * Sizes follow from `width`, for which 210 is the full measure: at 175 the picture is scaled to
 * 0.83. The action's sprite is widened by 1 / 0.72 before it is scaled by 0.72, so it ends up 34
 * narrower than the card. `place` delays the floating by half a second per card, which makes a
 * wave run along the row.
 */
function card(
  { picture, board, title, teaser, action, ...button }: Entry,
  width: number,
  place: number,
): Node {
  // Leaves 30 of the card's width free: 180 of 210, or 145 of 175.
  const line = { ...type.caption, width: width - 30, fit: 'shrink' } as const;
  return (
    <PictureButton picture={`hub/board-${board}`} width={width} height={440} {...button}>
      <Label {...line} fontSize={35} string={title} y={168} />
      <Sprite
        frame={frame(`hub/${picture}`)}
        y={42}
        scale={width / 210}
        use={[attach(Floating, { time: -place * 0.5 })]}
      />
      <Label {...line} fontSize={27} color="#ffe27a" string={teaser} y={-76} />
      <Label {...type.light} fontSize={22} string="金豆" y={-108} />
      <Sprite frame={frame('button/main')} y={-162} width={(width - 34) / 0.72} height={92} scale={0.72}>
        <Label {...buttonType('main')} fontSize={38} string={action} y={4} />
      </Sprite>
    </PictureButton>
  );
}

export const dailyWelfareDialog = prefab(DailyWelfareDialog, (hub) => {
  const entries = entriesOf(hub);
  return (
    <Dialog
      name="DailyWelfareDialog"
      size="large"
      height={600}
      title="每日福利"
      onClose={on(hub, 'clickClose')}
    >
      <Layout y={12}>{entries.map((entry, i) => card(entry, ROW / entries.length, i))}</Layout>
      <Label {...type.note} string="福利每天零点刷新。以上为多日累计可领的金豆，每次所得见各活动" y={-240} />
      <node name="Export" x={-560} y={290} nodeRef={link(hub, 'exportNode')}>
        {gameIcon('daily_welfare')}
      </node>
    </Dialog>
  );
});
