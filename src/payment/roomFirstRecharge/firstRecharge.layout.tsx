import { Dialog, MainButton, type } from '../../core/ui/kit';
import { TimeLimit } from '../../core/ui/widget/TimeLimit';
import { attach, frame, Label, Layout, link, type Node, on, part, Sprite, TouchArea } from '../../engine';
import { BESIDE } from '../offers/poster';
import type { FirstRechargeDialog } from './FirstRechargeDialog';

/** A dialog of either gift, around what its right side holds above the price. */
export function firstRechargeDialog(
  view: FirstRechargeDialog,
  { name, title, poster, contents }: { name: string; title: string; poster: Node; contents: Node },
): Node {
  view.propIcons = ['prop_crit', 'prop_shield', 'prop_revive', 'prop_super_double'].map(frame);
  const close = on(view, 'clickCloseDialog');
  return (
    <Dialog name={name} title={title} onClose={close} onBackground={close} use={[attach(TouchArea)]}>
      {poster}
      {timeLeft(view)}
      {contents}
      <Layout x={BESIDE} y={-106} spacing={6}>
        <Label {...type.note} string="原价" />
        <Label {...type.note} ref={link(view, 'originalPriceLabel')} />
        <Label {...type.note} string="· 仅限首次充值" />
      </Layout>
      <MainButton
        name="BuyButton"
        x={BESIDE}
        y={-182}
        width={330}
        height={104}
        onPress={on(view, 'clickBuy')}
        labelRef={link(view, 'priceLabel')}
      />
    </Dialog>
  );
}

/** At the foot of the poster. */
const timeLeft = (view: FirstRechargeDialog): Node =>
  part(TimeLimit, (time) => {
    view.timeLimit = time;
    return (
      <Sprite name="TimeLeft" frame={frame('panel/pill')} x={-226} y={-182} width={220} height={50}>
        <Layout spacing={2}>
          <Sprite frame={frame('mark/clock')} width={40} height={40} />
          <node width={6} />
          <Label {...type.light} ref={link(time, 'timeLabelH')} />
          <Label {...type.light} string=":" />
          <Label {...type.light} ref={link(time, 'timeLabelM')} />
          <Label {...type.light} string=":" />
          <Label {...type.light} ref={link(time, 'timeLabelS')} />
        </Layout>
      </Sprite>
    );
  });
