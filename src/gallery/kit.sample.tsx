/*
 * Lays out the pieces of the UI kit in groups, from buttons and dialogs to tiles and icons, each
 * under a name that starts with kit-. The default export is a record of functions wrapped by
 * withLook, which loads the shared sheets and the brush before the chosen function builds its
 * nodes. Each call makes a new tree and returns it for the caller to place. The helpers above the
 * export carry the repeated layouts, and the two lists of names are worked out once, when the
 * module loads. Texts, amounts and states are made up, so no sample here needs a player's data.
 */
import {
  Amount,
  Avatar,
  BackButton,
  CheckBox,
  CloseButton,
  CountBadge,
  Countdown,
  Dialog,
  Digits,
  Finger,
  GreyButton,
  IconButton,
  Line,
  MainButton,
  Panel,
  Paragraph,
  PictureButton,
  PlusButton,
  ProgressBar,
  PropCard,
  Rays,
  RedButton,
  RedDot,
  Ribbon,
  SecondButton,
  Surface,
  Switch,
  Tab,
  type,
} from '../core/ui/kit';
import { frame, Label, Layout, type Node, Sprite, ToggleGroup } from '../engine';
import props from '../resources/config/PropConfig.json';
import { withLook } from './withLook';

/**
 * Sets nodes side by side at the height y within the parent; higher values lie further up, so the
 * buttons sample runs from 190 down to -215. The children come as a plain array, not as JSX
 * children, which is why the elements in the calls are parted by commas and why a mapped list of
 * names fits as well. The gap is 24 unless a third argument says otherwise: the two dialog buttons
 * stand 40 apart, the modes 30.
 */
const row = (y: number, children: Node[], spacing = 24) => (
  <Layout y={y} spacing={spacing}>
    {children}
  </Layout>
);

/** Pictures by the names of their frames, in rows. */
const pictures = (names: string[], size: number) => (
  <Panel width={1240} height={690}>
    <Layout direction="grid" width={1180} spacing={10}>
      {names.map((name) => (
        <Sprite frame={frame(name)} width={size} height={size} />
      ))}
    </Layout>
  </Panel>
);

/**
 * The code is the last part of a frame's name, so 11 becomes tile/11. The list is written out
 * because the codes have gaps: 20, 30 and 40 are missing, and 68 is followed by 80, so a plain
 * range would ask for frames that nobody named. The order here is the order on the screen. At 88
 * wide with gaps of 8, twelve tiles fit into the grid's 1180 (12 × 88 + 11 × 8 = 1144), so the 43
 * codes take four rows.
 */
const tileCodes = [
  ...[11, 12, 13, 14, 15, 16, 17, 18, 19, 21, 22, 23, 24, 25, 26, 27, 28, 29],
  ...[31, 32, 33, 34, 35, 36, 37, 38, 39, 41, 42, 43, 44, 51, 52, 53],
  ...[61, 62, 63, 64, 65, 66, 67, 68, 80],
];

/**
 * Taken from the prop config, so a new entry from 3000 upwards joins the sample without a change
 * here: 2999 is left out, 3000 becomes prop/3000. The config's order is kept and duplicates are
 * not removed. Each such code needs a frame of that name in one of the sheets listed below. The
 * pictures are drawn at 96 with gaps of 10, which puts eleven in a row of 1180 (11 × 96 + 10 × 10
 * = 1156).
 */
const decorations = props.propConfigData
  .map(({ code }) => code)
  .filter((code) => code >= 3000)
  .map((code) => `prop/${code}`);

/**
 * One look serves all entries, so opening any of them loads all fifteen sheets; a sample that
 * takes a picture from another sheet needs that sheet added here. Entries must stay functions:
 * withLook calls them after the look has loaded, whereas nodes built at module level would ask for
 * their frames too early. The keys are merged with those of the other sample files, where a
 * repeated name replaces the earlier one. In kit-list the index drives the row: i = 0 gives place
 * 1 and (4 - 0) × 50 = 200万, while i = 3 gives place 4, 50万 and the player's own look.
 */
export default withLook(
  {
    sheets: [
      'glow',
      'hall',
      'rooms',
      'numbers',
      'numbers-more',
      'numbers-crit',
      'results',
      'table',
      'tiles',
      'ranks',
      'social',
      'rewards',
      'shop',
      'frames',
      'decorations',
    ],
    brush: true,
  },
  {
    'kit-buttons': () => (
      <Panel size="large" title="按钮">
        {row(190, [
          <MainButton text="确定" />,
          <SecondButton text="取消" />,
          <GreyButton text="明日再来" />,
          <RedButton text="注销账户" />,
        ])}
        {row(90, [
          <MainButton text="看视频领取" icon="mark/video" width={270} />,
          <SecondButton text="分享好友" icon="mark/share" width={240} height={72} />,
          <MainButton text="领取" width={130} height={60} />,
          <SecondButton text="购买" width={130} height={60} />,
        ])}
        <Layout y={-10} spacing={12} use={[new ToggleGroup()]}>
          <Tab text="钻石" isChecked />
          <Tab text="金豆" />
          <Tab text="装饰" />
          <Tab text="桌布" />
        </Layout>
        {row(-100, [
          <Switch isChecked />,
          <Switch />,
          <CheckBox isChecked width={130}>
            <Label {...type.body} string="同意" />
          </CheckBox>,
          <CheckBox width={72} />,
          <CloseButton />,
          <BackButton />,
          <PlusButton />,
        ])}
        {row(-215, [
          <IconButton icon="hall/mail" text="邮件">
            <RedDot x={34} y={34} />
          </IconButton>,
          <IconButton icon="hall/store" text="商城" />,
          <IconButton icon="hall/check-in" text="签到" />,
          <PictureButton picture="button/round" />,
        ])}
      </Panel>
    ),
    'kit-dialog': () => (
      <Dialog name="Question" size="small" title="提示" onClose={[]}>
        <Paragraph
          y={45}
          width={480}
          align="center"
          text="是否退出当前账号？退出后需要重新登录才能继续游戏。"
        />
        {row(-115, [<SecondButton text="取消" />, <MainButton text="确定" />], 40)}
      </Dialog>
    ),
    'kit-list': () => (
      <Dialog name="List" size="large" title="排行榜" onClose={[]}>
        <Layout direction="column" spacing={8} y={-10}>
          <Surface look="head" width={1040} height={52}>
            <Label {...type.light} x={-430} string="名次" />
            <Label {...type.light} x={-140} string="玩家名称" />
            <Label {...type.light} x={330} string="奖励" />
          </Surface>
          {['清风徐来', '大四喜', '小明同学', '我自己'].map((name, i) => (
            <Surface look={i === 3 ? 'own' : 'row'} width={1040} height={88}>
              <Digits font={i < 3 ? 'place-top' : 'place'} text={`${i + 1}`} x={-430} size={54} />
              <Avatar size={72} x={-300} />
              <Label {...type.body} x={-150} string={name} />
              <Sprite frame={frame('bean')} x={270} width={48} height={48} />
              <Label {...type.sum} x={360} string={`${(4 - i) * 50}万`} />
            </Surface>
          ))}
        </Layout>
      </Dialog>
    ),
    'kit-reward': () => (
      <Dialog name="Reward" width={880} height={520}>
        <Rays y={20} />
        <Ribbon text="恭喜获得" y={250} />
        {row(20, [
          <PropCard icon="jd" count="×50万" />,
          <PropCard icon="zs" count="×20" />,
          <PropCard icon="prop_crit" count="×3" />,
          <PropCard icon="prop_revive" count="×1" />,
        ])}
        <MainButton text="领取" y={-180} width={260}>
          <Finger x={110} y={-50} />
        </MainButton>
      </Dialog>
    ),
    'kit-widgets': () => (
      <Panel size="large" title="零件">
        {row(200, [
          <Amount icon="bean" text="128.6万">
            <PlusButton />
          </Amount>,
          <Amount icon="gem" text="3,260">
            <PlusButton />
          </Amount>,
          <Countdown text="02:59:30" />,
          <Avatar size={96} />,
          <CountBadge text="12" />,
          <RedDot />,
        ])}
        {row(110, [
          <ProgressBar width={360} value={0.65} />,
          <ProgressBar width={360} look="jade" value={0.3} />,
        ])}
        <Line y={60} />
        {row(10, [
          <Digits font="win" text="+128.5万" />,
          <Digits font="lose" text="-36万" />,
          <Digits font="crit" text="x8" size={80} />,
        ])}
        {row(-60, [
          <Label {...type.head} string="标题 Title 2026" />,
          <Label {...type.body} string="正文文字" />,
          <Label {...type.note} string="注:系统笨笨的只会自动出牌哦~" />,
          <Label {...type.sum} string="888万" />,
        ])}
        {row(-180, [
          <Surface look="card" width={130} height={130} />,
          <Surface look="chosen" width={130} height={130} />,
          <Surface look="jade" width={130} height={130} />,
          <Surface look="dark" width={130} height={130} />,
          <Surface look="inset" width={130} height={130} />,
          <Surface look="glass" width={130} height={130} />,
          <Surface look="plaque" width={130} height={130} />,
        ])}
      </Panel>
    ),
    'kit-tiles': () => (
      <Layout direction="grid" width={1180} spacing={8}>
        {tileCodes.map((code) => (
          <Sprite frame={frame(`tile/${code}`)} width={88} height={115} />
        ))}
      </Layout>
    ),
    'kit-claims': () => (
      <node>
        {row(
          180,
          ['claim/peng', 'claim/gang', 'claim/hu', 'claim/guo', 'claim/ting'].map((name) => (
            <Sprite frame={frame(name)} />
          )),
          40,
        )}
        {row(
          20,
          [
            'state/banker',
            'state/ready',
            'state/host',
            'state/bankrupt',
            'state/waiting',
            'state/play-first',
            'seal/zi-mo',
            'seal/men-qing',
            'seal/dian-pao',
          ].map((name) => <Sprite frame={frame(name)} />),
        )}
        {row(
          -140,
          ['result/win', 'result/lose'].map((name) => <Sprite frame={frame(name)} />),
        )}
      </node>
    ),
    'kit-modes': () => (
      <node>
        {row(
          0,
          ['hall/mode-1', 'hall/mode-3', 'hall/mode-4'].map((name) => <Sprite frame={frame(name)} />),
          30,
        )}
      </node>
    ),
    'kit-icons': () =>
      pictures(
        [
          ...[
            'jd',
            'zs',
            'zp',
            'img_bp',
            'hzfk',
            'img_bj',
            'sk',
            'yk',
            'prop_crit',
            'prop_revive',
            'prop_super_double',
            'prop_vip',
          ],
          ...['setting', 'mail', 'notice', 'rank', 'server', 'store', 'backpack', 'props', 'vip'].map(
            (name) => `hall/${name}`,
          ),
          ...[
            'month-card',
            'first-recharge',
            'daily-gift',
            'welfare',
            'check-in',
            'turntable',
            'wealth-god',
          ].map((name) => `hall/${name}`),
          ...['piggy-bank', 'customer', 'free-beans', 'newcomer'].map((name) => `hall/${name}`),
        ],
        118,
      ),
    'kit-decorations': () => pictures(decorations, 96),
    'kit-rewards': () =>
      pictures(
        [
          ...[1, 2, 3, 4, 5, 6, 7, 8, 9].map((tier) => `rank/${tier}`),
          ...[0, 1, 2, 3, 4, 5].flatMap((size) => [`jd${size}`, `zs${size}`]),
          ...['chest', 'chest-open', 'ingot', 'wealth-god', 'piggy-bank', 'wheel'].map(
            (name) => `reward/${name}`,
          ),
        ],
        118,
      ),
  },
);
