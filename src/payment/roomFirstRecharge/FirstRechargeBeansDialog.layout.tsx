import { link, prefab } from '../../engine';
import { vipLine } from '../offers/offerPieces';
import { BESIDE, BeanSum, cardSlots, Poster } from '../offers/poster';
import { FirstRechargeBeansDialog } from './FirstRechargeBeansDialog';
import { firstRechargeDialog } from './firstRecharge.layout';

export const firstRechargeBeansDialog = prefab(FirstRechargeBeansDialog, (view) =>
  firstRechargeDialog(view, {
    name: 'FirstRechargeBransDialog',
    title: '首充金豆礼包',
    poster: <Poster theme="jade" picture="gift/first-beans" />,
    contents: (
      <node x={BESIDE}>
        <BeanSum y={152} labelRef={link(view, 'jinDouLabel')} />
        {vipLine(view, { y: 84 })}
        {cardSlots(view.propCards, { y: -4 })}
      </node>
    ),
  }),
);
