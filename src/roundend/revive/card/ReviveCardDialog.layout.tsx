/*
 * Lays out the revive card dialog and links two labels to its view: the reward, which bindData
 * writes, and the time, which showTime writes. Both buttons lead to methods of the view by name.
 */
import { Dialog, Digits, MainButton, Paragraph, Rays, type } from '../../../core/ui/kit';
import { frame, Label, Layout, link, on, prefab, Sprite } from '../../../engine';
import { ReviveCardDialog } from './ReviveCardDialog';

/**
 * The time label gets no text here, so it stays blank when no countdown is configured.
 */
export const reviveCardDialog = prefab(ReviveCardDialog, (view) => (
  <Dialog name="ReviveCardDialog" title="复活卡" onClose={on(view, 'clickClose')}>
    <Rays x={-215} y={40} scale={0.62} />
    <Sprite frame={frame('revive/phoenix')} x={-215} y={44} />
    <Paragraph x={180} y={130} width={360} align="center" text="使用复活卡即可立即获得金豆继续对局" />
    <Layout x={180} y={24} spacing={4}>
      <Sprite frame={frame('jd')} width={92} height={92} />
      <Digits font="win" size={84} ref={link(view, 'rewardLabel')} />
    </Layout>
    <MainButton
      name="BuyButton"
      text="立即复活"
      y={-162}
      width={330}
      height={104}
      onPress={on(view, 'clickBuy')}
    >
      <Sprite frame={frame('prop_revive')} x={-116} y={6} width={62} height={62} />
    </MainButton>
    <Label {...type.note} y={-234} ref={link(view, 'timeLimit')} />
  </Dialog>
));
