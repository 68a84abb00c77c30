/*
 * Lays out the question with two panels in the same dialog, one for a hand that waits for a win
 * and one for any other. The dialog class switches between them in bindData, while the buttons
 * below are shared.
 */
import { Countdown, Dialog, MainButton, SecondButton } from '../../../core/ui/kit';
import { type Label, Layout, link, type Node, on, prefab } from '../../../engine';
import { plain, readyHand } from '../giveUp/panels.layout';
import { ReturnToJiangHuGiveUpDialog, ReturnToJiangHuGiveUpUI } from './ReturnToJiangHuGiveUpDialog';

export const returnToJiangHuGiveUpDialog = prefab(ReturnToJiangHuGiveUpDialog, (view) => {
  // Both panels get a countdown of their own, because a label inside a panel vanishes when that
  // panel is switched off. The dialog's showTime writes to both.
  const timed = (panel: Node, labelRef: (label: Label) => void) => {
    panel.addChild(<Countdown x={-310} y={-192} labelRef={labelRef} />);
    return panel;
  };
  return (
    <Dialog name="ReturnToJiangHuGiveUpDialog" title="放弃复活" onClose={on(view, 'clickClose')}>
      {timed(readyHand(view, ReturnToJiangHuGiveUpUI), link(view, 'timeLimit'))}
      {timed(plain(view), link(view, 'noTingTimeLimit'))}
      <Layout x={90} y={-192} spacing={30}>
        <SecondButton name="GiveUpButton" text="认输" width={220} onPress={on(view, 'clickGiveUp')} />
        <MainButton
          name="BuyButton"
          width={300}
          height={100}
          onPress={on(view, 'clickRecharge')}
          labelRef={link(view, 'buyButtonLabel')}
        />
      </Layout>
    </Dialog>
  );
});
