/*
 * Lays out the subsidy dialog: a picture on the left, the amount between two lines of text on the
 * right, and the button that claims it. Dialog is given no onClose, so the claim button carries
 * the one handler connected here. bindData writes the amount into the linked digits.
 */
import { Dialog, Digits, MainButton, Rays, type } from '../../core/ui/kit';
import { frame, Label, Layout, link, on, prefab, Sprite } from '../../engine';
import { BankruptcySubsidyDialog } from './BankruptcySubsidyDialog';

export const bankruptcySubsidyDialog = prefab(BankruptcySubsidyDialog, (view) => (
  <Dialog name="BankruptcySubsidyDialog" title="破产补助">
    <Rays x={-215} y={40} scale={0.62} />
    <Sprite frame={frame('revive/buoy')} x={-215} y={44} />
    <Label {...type.head} x={180} y={140} string="胜败乃兵家常事" />
    <Layout x={180} y={46} spacing={4}>
      <Sprite frame={frame('jd')} width={92} height={92} />
      <Digits font="win" size={92} ref={link(view, 'jinDouLabel')} />
    </Layout>
    <Label {...type.note} x={180} y={-30} string="这些金豆，助您东山再起" />
    <MainButton
      name="ReceivedButton"
      text="领取"
      y={-170}
      width={300}
      height={104}
      onPress={on(view, 'clickReceive')}
    />
  </Dialog>
));
