/*
 * Lays out the dialog that offers more beans after a won round and links its labels to the
 * component, which fills them in bindData.
 */
import { Dialog, Digits, Surface, type } from '../../../core/ui/kit';
import { Label, Layout, link, prefab } from '../../../engine';
import { BESIDE, BeanSum, Poster } from '../../../payment/offers/poster';
import { closeButton, receiveButton, sumAndButton } from '../bonus.layout';
import { CompleteVictoryDialog } from './CompleteVictoryDialog';

/**
 * Every `link` names a field of the component, so renaming a field there means renaming it here.
 * The multiple appears twice: 3 reads 'x3' on the poster, where the 'x' is a text of its own, and
 * '3倍' further down.
 */
export const completeVictoryDialog = prefab(CompleteVictoryDialog, (view) => (
  <Dialog name="CompleteVictoryDialog" title="大获全胜">
    <Poster theme="red" picture="bonus/victory">
      <Layout y={-160} spacing={-4}>
        <Digits font="win" size={84} text="x" />
        <Digits font="win" size={84} ref={link(view, 'baoJiLabel')} />
      </Layout>
    </Poster>
    <Surface look="inset" x={BESIDE} y={160} width={400} height={66}>
      <Label {...type.body} ref={link(view, 'gainJinDouLabel')} />
    </Surface>
    <Layout x={BESIDE} y={74} spacing={8}>
      <Label {...type.head} string="乘胜追击，最多再领" />
      <Label {...type.sum} fontSize={42} ref={link(view, 'mutipleLabel')} />
    </Layout>
    {sumAndButton(
      view,
      <BeanSum x={BESIDE} y={-34} labelRef={link(view, 'jinDouLabel')} />,
      receiveButton(view, '免费领取'),
    )}
    {closeButton(view)}
  </Dialog>
));
