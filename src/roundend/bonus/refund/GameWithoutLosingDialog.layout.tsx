/*
 * Builds the refund dialog, with a poster and a column of texts, sum, VIP line and button. The sum
 * is linked to the view, which writes it once the offer is bound.
 */
import { Dialog, type } from '../../../core/ui/kit';
import { Label, link, prefab } from '../../../engine';
import { vipLine } from '../../../payment/offers/offerPieces';
import { BESIDE, BeanSum, Poster } from '../../../payment/offers/poster';
import { closeButton, receiveButton } from '../bonus.layout';
import { GameWithoutLosingDialog } from './GameWithoutLosingDialog';

/**
 * Nothing moves here: the class has no `animation` to link, so a plain node holds the button
 * instead of `sumAndButton`.
 */
export const gameWithoutLosingDialog = prefab(GameWithoutLosingDialog, (view) => (
  <Dialog name="GameWithoutLosingDialog" title="对局免输">
    <Poster theme="blue" picture="bonus/refund" motto="输了不怕" />
    <Label {...type.head} fontSize={34} x={BESIDE} y={156} string="这局手气不佳？" />
    <Label {...type.body} x={BESIDE} y={102} string="这些金豆，退还给您" />
    <BeanSum x={BESIDE} y={0} labelRef={link(view, 'jinDouLabel')} />
    {vipLine(view, { x: BESIDE, y: -80 })}
    <node x={BESIDE} y={-178}>
      {receiveButton(view, '免费领回')}
    </node>
    {closeButton(view)}
  </Dialog>
));
