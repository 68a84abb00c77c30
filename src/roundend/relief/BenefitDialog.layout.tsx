/*
 * Lays out the relief fund dialog: a text with the limit and today's count, the amount below it,
 * and two buttons for the plain and the multiplied claim. The close button leads to clickClose,
 * which makes the plain claim too. The line about VIP experience starts inactive and is linked
 * twice, as label and as node, because showVipExperience takes both.
 */
import { Dialog, Digits, Rays, SecondButton, type } from '../../core/ui/kit';
import { frame, Label, Layout, link, on, prefab, RichText, Sprite } from '../../engine';
import { EarnButton } from '../../payment/offers/poster';
import { BenefitDialog } from './BenefitDialog';

export const benefitDialog = prefab(BenefitDialog, (view) => (
  <Dialog
    name="BenefitDialog"
    title="进房救济金"
    onClose={on(view, 'clickClose')}
    closeRef={(button) => {
      // Dialog makes this button, so the layout names it through the ref.
      button.name = 'CloseBtn';
    }}
  >
    <Rays x={-225} y={44} scale={0.62} />
    <Sprite frame={frame('revive/wealth-god')} x={-225} y={52} />
    <RichText
      {...type.body}
      fontSize={24}
      x={180}
      y={138}
      width={460}
      fit="wrap"
      lineHeight={42}
      ref={link(view, 'jinDouLabel')}
    />
    <Layout x={180} y={30} spacing={4}>
      <Sprite frame={frame('jd')} width={92} height={92} />
      <Digits font="win" size={92} ref={link(view, 'awardCountLabel')} />
    </Layout>
    <Label
      {...type.sum}
      fontSize={24}
      x={170}
      y={-42}
      active={false}
      ref={link(view, 'vipExpLabel')}
      nodeRef={link(view, 'vipExpNode')}
    />
    <Layout y={-176} spacing={40}>
      <SecondButton name="ReceiveBtn_Normal" text="领取" width={230} onPress={on(view, 'clickNormal')} />
      <EarnButton
        name="ReceiveBtn_Video"
        onPress={on(view, 'clickLimitVideo')}
        labelRef={link(view, 'multipleLabel')}
      />
    </Layout>
  </Dialog>
));
