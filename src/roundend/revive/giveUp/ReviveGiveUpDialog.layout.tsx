/*
 * Lays out the question asked before giving up. The two hand panels share one place and the dialog
 * shows one of them. Only the give up button ends the round; buying and closing just report and
 * hide the question.
 */
import { Dialog, MainButton, SecondButton } from '../../../core/ui/kit';
import { Layout, on, prefab } from '../../../engine';
import { plain, readyHand } from './panels.layout';
import { ReviveGiveUpDialog } from './ReviveGiveUpDialog';

export const reviveGiveUpDialog = prefab(ReviveGiveUpDialog, (view) => (
  <Dialog name="ReviveGiveUpDialog" title="放弃复活" onClose={on(view, 'clickClose')}>
    {readyHand(view)}
    {plain(view)}
    <Layout y={-192} spacing={40}>
      <SecondButton name="GiveUpButton" text="认输" width={230} onPress={on(view, 'clickGiveUp')} />
      <MainButton
        name="BuyButton"
        text="去购买"
        width={300}
        height={100}
        onPress={on(view, 'clickRecharge')}
      />
    </Layout>
  </Dialog>
));
