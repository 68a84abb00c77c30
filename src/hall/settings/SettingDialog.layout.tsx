/*
 * Builds the settings panel from rows and sizes it to fit them. Each row function returns a node
 * with a fixed height, or null when publishing lacks what the row is about; the nulls are dropped
 * before the heights are added up. The controls hold no logic of their own: they call methods of
 * the dialog, and the nodes that the dialog works with are linked to its fields.
 */
import { UIEnum } from '../../core/enums/UIEnum';
import { colours, Dialog, SecondButton, Surface, Switch, type } from '../../core/ui/kit';
import { Button, type Handlers, Label, Layout, link, type Node, on, prefab, sizeOf } from '../../engine';
import { publishing } from './publishing';
import { SettingDialog } from './SettingDialog';

const WIDTH = 780;
const GAP = 16;
/** What the panel has above its first row, for the ribbon, and below its last one. */
const HEAD = 76;
const FOOT = 40;

/** Not every host has every row; the panel is as high as those that are there. */
export const settingDialog = prefab(SettingDialog, (dialog) => {
  // The order here is the order on the panel, from top to bottom.
  const rows = [
    switches(dialog),
    supportAccount(dialog),
    playerId(dialog),
    buttons(dialog),
    footer(dialog),
    rightsHolder(),
  ];
  const shown = rows.filter((row) => row !== null);
  // Starts at -GAP, because there is one gap fewer than there are rows. All six rows give 400 + 5
  // * 16 = 480 and a panel 596 high. The column is then shifted by (40 - 76) / 2 = -18, which
  // leaves 76 free above it and 40 below.
  const height = shown.reduce((sum, row) => sum + sizeOf(row).height + GAP, -GAP);
  return (
    <Dialog
      name="SettingDialog"
      title="设置"
      height={HEAD + height + FOOT}
      onClose={on(dialog, 'onClickExitButton')}
    >
      <Layout direction="column" spacing={GAP} y={(FOOT - HEAD) / 2}>
        {shown}
      </Layout>
    </Dialog>
  );
});

/**
 * Each half is 382 wide and centred 199 from the middle, so the outer edges meet the row's 780 and
 * 16 stay free in between.
 */
const switches = (dialog: SettingDialog): Node => (
  <node width={WIDTH} height={112}>
    <Surface width={382} height={112} x={-199}>
      <Label {...type.head} x={-80} string="背 景 乐" />
      <Switch
        name="Music"
        x={95}
        onCheck={on(dialog, 'setBGMSwitch')}
        ref={link(dialog, 'playBackGroundMusicToggle')}
      />
    </Surface>
    <Surface width={382} height={112} x={199}>
      <Label {...type.head} x={-80} string="音 效" />
      <Switch
        name="Sounds"
        x={95}
        onCheck={on(dialog, 'setEfxSwitch')}
        ref={link(dialog, 'playSoundEffectToggle')}
      />
    </Surface>
  </node>
);

/** Something to copy, with a word about it. */
const copyRow = (name: string, text: string, about: Node, onPress: Handlers): Node => (
  <Surface look="row" width={WIDTH} height={72}>
    <Label {...type.body} x={-WIDTH / 2 + 28} anchorX={0} string={text} />
    {about}
    <SecondButton name={name} text="复制" x={WIDTH / 2 - 78} width={120} height={54} onPress={onPress} />
  </Surface>
);

/**
 * Without an account wxLable is not linked either, so code that uses the label has to expect that.
 */
const supportAccount = (dialog: SettingDialog): Node | null =>
  publishing.supportAccount
    ? copyRow(
        'CopyAccount',
        '官方微信客服',
        <Label
          {...type.body}
          x={-170}
          anchorX={0}
          width={400}
          align="left"
          fit="shrink"
          string={publishing.supportAccount}
          ref={link(dialog, 'wxLable')}
        />,
        on(dialog, 'onClickCopyWXInfoButton'),
      )
    : null;

const playerId = (dialog: SettingDialog): Node =>
  copyRow(
    'CopyId',
    '我的ID',
    <Label {...type.note} x={-170} anchorX={0} string="请点击复制，粘贴信息给客服" />,
    on(dialog, 'onClickCopyMyIDInfoButton'),
  );

function buttons(dialog: SettingDialog): Node {
  // Four of these and three gaps fill the row exactly: 4 * 183 + 3 * 16 = 780. A fifth button
  // would need smaller widths.
  const button = (name: string, text: string, onPress: Handlers) => (
    <SecondButton name={name} text={text} width={183} height={76} fontSize={28} onPress={onPress} />
  );
  return (
    <Layout width={WIDTH} height={80} spacing={GAP} align="center">
      {button('Reset', '恢复默认', on(dialog, 'onClickResetGameButton'))}
      {button('Support', '联系客服', on(dialog, 'onClickContactusButton'))}
      {button('PublishedInfo', '出版信息', on(dialog, 'onClickPublishedInfoButton'))}
      {button('ExitLogin', '退出登录', on(dialog, 'onClickExitLogin'))}
    </Layout>
  );
}

/** What is seldom needed, in small letters. */
function footer(dialog: SettingDialog): Node {
  // The view serves only as the button's name; opening it is left to the handler.
  const way = (view: UIEnum, text: string, onPress: Handlers) => (
    <Button name={view} width={116} height={40} onPress={onPress}>
      <Label {...type.note} color={colours.jadeDeep} string={text} />
    </Button>
  );
  // The two policies share a node of their own, so the dialog can reach both through one field.
  return (
    <Layout width={WIDTH} height={40} align="center">
      <Layout height={40} nodeRef={link(dialog, 'userAgreementAndPrivacyNode')}>
        {way(UIEnum.USER_POLICY_DIALOG, '用户协议', on(dialog, 'onClickUserPolicy'))}
        {way(UIEnum.PRIVACY_POLICY_DIALOG, '隐私协议', on(dialog, 'onClickPrivacy'))}
      </Layout>
      {way(UIEnum.DELETE_ACCOUNT_CONFIRM_DIALOG, '注销账户', on(dialog, 'onClickDeleteAccount'))}
      <node width={170} height={40}>
        <Label {...type.note} ref={link(dialog, 'version')} />
      </node>
    </Layout>
  );
}

/**
 * Null drops the row together with its gap, which makes the panel 24 + 16 = 40 lower.
 */
const rightsHolder = (): Node | null =>
  publishing.rightsHolder ? (
    <node width={WIDTH} height={24}>
      <Label {...type.note} width={WIDTH} fit="shrink" string={`著作权人：${publishing.rightsHolder}`} />
    </node>
  ) : null;
