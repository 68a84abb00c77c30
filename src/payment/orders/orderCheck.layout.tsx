import { Dialog, Paragraph, RedButton, SecondButton, type } from '../../core/ui/kit';
import { turningTile } from '../../core/ui/TurningTile';
import { Label, link, type Node, on } from '../../engine';
import type { OrderCheck } from './OrderCheck';

/** The wait for the goods of an order. After a payment that failed it asks whether to go on at all. */
export const orderCheck =
  (name: string) =>
  (view: OrderCheck): Node => (
    <Dialog name={name} size="small" title="订单查询" onClose={on(view, 'clickClose')}>
      <node name="Checking" y={55} nodeRef={link(view, 'checkOrderLabel')}>
        <node y={48} scale={0.72}>
          {turningTile()}
        </node>
        <Label {...type.body} string="正在查询订单，请稍后" y={-22} />
        <Label {...type.note} string="超过5分钟未到账请联系客服~" y={-58} />
      </node>
      <node name="Cancelled" y={45} active={false} nodeRef={link(view, 'cancelPayLabel')}>
        <Label {...type.head} string="是否取消订单" y={28} />
        <Paragraph
          text="已经付款的请稍等，商品到账后会自动弹出"
          {...type.note}
          align="center"
          width={500}
          y={-26}
        />
      </node>
      <SecondButton name="Contact" text="联系客服" x={-125} y={-118} onPress={on(view, 'clickContact')} />
      <RedButton name="Confirm" text="取消订单" x={125} y={-118} onPress={on(view, 'clickConfirm')} />
    </Dialog>
  );
