/*
 * Lays out the comeback pack: the poster and countdown on the left, the goods, price and buy
 * button in a column on the right. The links put labels and sprites into the fields of
 * ReturnToJiangHuDialog, which writes the amounts and the price into them once bindData gets the
 * pack. Presses go the other way, to clickClose and clickBuy.
 */
import { Countdown, Dialog, Digits, MainButton, Surface, type } from '../../../core/ui/kit';
import { frame, Label, Layout, link, type Node, on, prefab, Sprite } from '../../../engine';
import { vipLine } from '../../../payment/offers/offerPieces';
import { BeanSum, cardSlots, Poster } from '../../../payment/offers/poster';
import { ReturnToJiangHuDialog } from './ReturnToJiangHuDialog';

/**
 * The middle of the right column, shared by its pieces so that they move together.
 */
const RIGHT = 190;

export const returnToJiangHuDialog = prefab(ReturnToJiangHuDialog, (view) => {
  // The order must match Background in the dialog: 0 is the usual picture, 1 the one for a first
  // recharge.
  view.bgSpriteFrameList = [frame('poster/blue'), frame('poster/red')];
  return (
    <Dialog name="ReturnToJiangHuDialog" size="large" title="重出江湖" onClose={on(view, 'clickClose')}>
      <Poster
        theme="blue"
        picture="comeback/wanderer"
        motto="原地复活，继续赢！"
        x={-340}
        y={28}
        backRef={link(view, 'bgSprite')}
      />
      <Countdown x={-340} y={-234} labelRef={link(view, 'timeLimit')} />
      {today(view)}
      <Layout x={RIGHT} y={44} spacing={16}>
        {laterDay('次日登录再领', link(view, 'secondLoginLabel'))}
        {laterDay('第三日登录再领', link(view, 'thirdLoginLabel'))}
      </Layout>
      {cardSlots(view.propCards, { x: RIGHT, y: -74 })}
      <MainButton
        name="BuyButton"
        x={RIGHT}
        y={-222}
        width={360}
        height={112}
        fontSize={40}
        onPress={on(view, 'clickBuy')}
        labelRef={link(view, 'buyButtonLabel')}
      >
        <Sprite frame={frame('gem')} x={-120} y={6} width={58} height={58} />
        <Label {...type.note} color="#7a2c06" y={-19} ref={link(view, 'orginLabel')} />
      </MainButton>
      {vipLine(view, { x: RIGHT, y: -152 })}
    </Dialog>
  );
});

/**
 * Two sums with a plus between them, at equal distances of 160 from the middle.
 */
const today = (view: ReturnToJiangHuDialog): Node => (
  <Surface look="chosen" x={RIGHT} y={174} width={660} height={144}>
    <Label {...type.note} x={-160} y={42} string="立即获得" />
    <BeanSum x={-160} y={-16} size={72} labelRef={link(view, 'currentMoneyLabel')} />
    <Digits font="win" size={64} y={-16} text="+" />
    <Label {...type.note} x={160} y={42} string="额外返还" />
    <BeanSum x={160} y={-16} size={72} labelRef={link(view, 'extraMoneyLabel')} />
  </Surface>
);

/**
 * Two of these at 322 with a gap of 16 make 660, the width of the surface above them.
 */
const laterDay = (text: string, labelRef: (label: Label) => void): Node => (
  <Surface look="card" width={322} height={84}>
    <Layout spacing={8}>
      <Label {...type.note} string={text} />
      <Label {...type.sum} ref={labelRef} />
    </Layout>
  </Surface>
);
