/*
 * Builds the four policy dialogs and binds their presses to the view classes by method name. Long
 * texts pass through scrolling, which puts them into a box that fits the dialog. The privacy
 * policy is a web page where the host has showPage, and otherwise the text that comes with the
 * game.
 */
import { colours, Dialog, MainButton, Paragraph, SecondButton, Surface, type } from '../../core/ui/kit';
import { LongText, ScrollingText } from '../../core/ui/widget/LongText';
import { Button, type Handlers, host, Label, link, type Node, on, prefab, WebView } from '../../engine';
import { PrivacyPolicyDialog } from './PrivacyPolicyDialog';
import { ThirdPartyServicesDialog } from './ThirdPartyServicesDialog';
import { outsideKits, privacyPolicy, userAgreement } from './texts';
import { UserAgreementAndPrivacyDialog } from './UserAgreementAndPrivacyDialog';
import { UserPolicyDialog } from './UserPolicyDialog';

const wholePanel = { y: -18, width: 1000, height: 500 };
/**
 * Leaves room for the button below: this box ends at 24 - 220 = -196, and the button at y -250, 76
 * high, begins at -212. The box of wholePanel reaches down to -268 and would overlap it.
 */
const aboveButton = { y: 24, width: 1000, height: 440 };

/**
 * The element takes only the box here; the text is then set on its LongText component.
 */
function scrolling(text: string, box: typeof wholePanel): Node {
  const node: Node = <ScrollingText {...box} />;
  const view = node.getComponent(LongText);
  if (view) view.string = text;
  return node;
}

export const userPolicyDialog = prefab(UserPolicyDialog, (view) => (
  <Dialog name="UserPolicyDialog" size="large" title="用户协议" onClose={on(view, 'onClickClose')}>
    {scrolling(userAgreement, wholePanel)}
  </Dialog>
));

export const thirdPartyServicesDialog = prefab(ThirdPartyServicesDialog, (view) => (
  <Dialog
    name="ThirdPartyServicesDialog"
    size="large"
    title="第三方SDK目录"
    onClose={on(view, 'onClickClose')}
  >
    {scrolling(outsideKits, wholePanel)}
  </Dialog>
));

/**
 * Read when the dialog is built, since the configuration may not be there while the module loads.
 */
const privacyPage = () =>
  `${appContext.configHelper.getGameConfigData().releaseFileDownloadRoot}/privacy.html`;

/**
 * The choice between page and text is made at building. With the text, webview is never linked and
 * stays null, which the view checks before it shows or hides the page.
 */
export const privacyPolicyDialog = prefab(PrivacyPolicyDialog, (view) => (
  <Dialog name="PrivacyPolicyDialog" size="large" title="隐私协议" onClose={on(view, 'onClickClose')}>
    {host.showPage ? (
      <WebView
        {...aboveButton}
        url={privacyPage()}
        onLoaded={on(view, 'onPageLoaded')}
        onError={on(view, 'onPageError')}
        ref={link(view, 'webview')}
      />
    ) : (
      scrolling(privacyPolicy, aboveButton)
    )}
    <SecondButton
      name="ThirdParty"
      text="第三方SDK目录"
      y={-250}
      width={300}
      height={76}
      onPress={on(view, 'onClickThirdParty')}
    />
  </Dialog>
));

/**
 * Only x differs between the two cards: at -170 and 170, with a width of 300, they stand 40 apart
 * and line up with the buttons below.
 */
const paper = (name: string, text: string, x: number, onPress: Handlers): Node => (
  <Button name={name} x={x} y={-40} width={300} height={88} onPress={onPress}>
    <Surface look="jade" width={300} height={88} />
    <Label {...type.head} color={colours.jadeDeep} string={text} />
  </Button>
);

/**
 * Unlike the other three dialogs, this one passes no onClose: the player answers with one of the
 * two buttons.
 */
export const userAgreementAndPrivacyDialog = prefab(UserAgreementAndPrivacyDialog, (view) => (
  <Dialog name="UserAgreementAndPrivacyDialog" title="用户须知" height={520}>
    <Paragraph
      y={108}
      width={720}
      text="欢迎来到茶馆！入座之前，请阅读下面两份协议，了解游戏规范，以及我们保存和发送哪些信息。点击“同意”即表示您接受这两份协议。"
    />
    {paper('UserPolicy', '《用户协议》', -170, on(view, 'onClickUserPolicy'))}
    {paper('Privacy', '《隐私协议》', 170, on(view, 'onClickPrivacy'))}
    <SecondButton name="Refuse" text="拒绝" x={-170} y={-165} onPress={on(view, 'onClickRefuse')} />
    <MainButton name="Agree" text="同意" x={170} y={-165} onPress={on(view, 'onClickConfirm')} />
  </Dialog>
));
