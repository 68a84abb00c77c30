import { Dialog, MainButton, Paragraph, SecondButton, type } from '../../core/ui/kit';
import { Label, type Node, on } from '../../engine';
import type { UnhandledOrder } from './UnhandledOrder';

/** An older order stands in the way of a new one. */
export const unhandledOrder =
  (name: string) =>
  (view: UnhandledOrder): Node => (
    <Dialog name={name} size="small" title="提示">
      <Label {...type.head} string="您有未完成的订单" y={72} />
      <Paragraph
        {...type.note}
        text="已付款请领取商品，未付款请先取消订单"
        align="center"
        width={500}
        y={8}
      />
      <SecondButton
        name="CloseOrder"
        text="取消订单"
        x={-125}
        y={-118}
        onPress={on(view, 'clickCloseOrder')}
      />
      <MainButton name="Payed" text="我已付款" x={125} y={-118} onPress={on(view, 'clickPayed')} />
    </Dialog>
  );
