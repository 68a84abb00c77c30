/*
 * Draws the login screen and binds it to LoginPanel: link hands nodes and the checkbox to the
 * panel's fields, and on sends presses to its methods by name. The login buttons, the consent row
 * and three waiting signs stand in one tree, and the panel's refreshView chooses between them. The
 * age mark brings its own component and needs nothing from the panel.
 */
import {
  CheckBox,
  colours,
  MainButton,
  RedButton,
  SecondButton,
  Shade,
  Surface,
  type,
} from '../../core/ui/kit';
import { turningTile } from '../../core/ui/TurningTile';
import { Button, frame, type Handlers, Label, link, type Node, on, prefab, Sprite } from '../../engine';
import { teaHouse } from '../../scene/teaHouse';
import { ageButton } from '../age/ageButton';
import { LoginPanel } from './LoginPanel';

/**
 * Shared by the three login buttons. Their centres lie 320 apart and each is 280 wide, which
 * leaves 40 between neighbours.
 */
const way = { width: 280, height: 100, fontSize: 38 };

export const loginPanel = prefab(LoginPanel, (panel) => (
  <node name="LoginPanel">
    <Shade />
    {teaHouse()}
    <Sprite name="Logo" frame={frame('logo')} y={118} />
    <node name="Ways" y={-165} nodeRef={link(panel, 'loginBtnNode')}>
      <SecondButton
        name="WechatLogin"
        text="微信登录"
        x={-320}
        {...way}
        onPress={on(panel, 'onClickWxLogin')}
      />
      <MainButton name="PhoneLogin" text="手机登录" {...way} onPress={on(panel, 'onClickPhoneLogin')} />
      <RedButton
        name="HuaweiLogin"
        text="华为登录"
        x={320}
        {...way}
        onPress={on(panel, 'onClickHUAWEILogin')}
      />
    </node>
    {consentRow(panel)}
    {loggingIn('微信登录中…', link(panel, 'wxLoginingNode'))}
    {loggingIn('正在登录…', link(panel, 'phoneLoginingNode'))}
    {loggingIn('华为登录中…', link(panel, 'huaweiLoginingNode'))}
    {ageButton()}
  </node>
));

/**
 * The agreements are buttons beside the checkbox, not inside it, so opening one does not change
 * the tick.
 */
function consentRow(panel: LoginPanel): Node {
  const words = { ...type.light, fontSize: 26 };
  // The places are set by hand for a width of 156: the title at 32 ends at 110, the one at 214
  // begins at 136, and the word between them stands in the middle, at 123. A longer title needs
  // new numbers for all that follows.
  const paper = (name: string, text: string, x: number, onPress: Handlers) => (
    <Button name={name} x={x} width={156} height={84} onPress={onPress}>
      <Label {...words} color={colours.goldLight} string={text} />
    </Button>
  );
  return (
    <Surface
      name="Consent"
      look="glass"
      y={-290}
      width={760}
      height={76}
      nodeRef={link(panel, 'privacyPolicyNode')}
    >
      <CheckBox
        name="Agree"
        x={-314}
        width={300}
        onCheck={on(panel, 'onCheckPrivacyPolicy')}
        ref={link(panel, 'privacyPolicyToggle')}
      >
        <Label {...words} string="我已详细阅读并同意" />
      </CheckBox>
      {paper('UserPolicy', '《用户协议》', 32, on(panel, 'onClickUserPolicyText'))}
      <Label {...words} x={123} string="和" />
      {paper('Privacy', '《隐私协议》', 214, on(panel, 'onClickPrivacyPolicyText'))}
      <Label {...words} x={318} string="选项" />
    </Surface>
  );
}

/**
 * Each sign starts inactive, so none is seen before the panel has checked for a session. This is a
 * const below its use: it works because the prefab's builder runs after the module has loaded.
 */
const loggingIn = (text: string, nodeRef: (node: Node) => void): Node => (
  <Surface look="glass" y={-220} width={400} height={120} active={false} nodeRef={nodeRef}>
    <node x={-125} scale={0.8}>
      {turningTile()}
    </node>
    <Label {...type.caption} x={45} fontSize={34} string={text} />
  </Surface>
);
