import { type } from '../../core/ui/kit';
import { Effect, EffectData, frame, Label, Layout, link, prefab, Sprite } from '../../engine';
import { BESIDE, BeanSum, cardSlots, Poster } from '../offers/poster';
import { FirstRechargePropsDialog } from './FirstRechargePropsDialog';
import { firstRechargeDialog } from './firstRecharge.layout';

const SECONDS = 1.5;

/** A glint that wanders over the cards, from one side or from the other. */
const glint = (side: number) =>
  new EffectData({
    animation: {
      seconds: SECONDS,
      draw(node) {
        const star = node.addChild(<Sprite frame={frame('mark/sparkle')} width={80} height={80} />);
        return (time) => {
          const share = time / SECONDS;
          const rise = Math.sin(share * Math.PI);
          star.setPosition(side * (share - 0.5) * 240, 50 + 50 * rise);
          star.scale = rise;
          star.angle = side * share * 180;
        };
      },
    },
  });

export const firstRechargePropsDialog = prefab(FirstRechargePropsDialog, (view) =>
  firstRechargeDialog(view, {
    name: 'FirstRechargePropsDialog',
    title: '首充道具礼包',
    poster: (
      <Poster theme="plum" picture="gift/first-props">
        {[1, -1].map((side) => (
          <Effect data={glint(side)} ref={(effect) => view.effects.push(effect)} />
        ))}
      </Poster>
    ),
    contents: (
      <node x={BESIDE}>
        {cardSlots(view.propCards, { y: 130 })}
        <Layout y={-6} spacing={12}>
          <Label {...type.head} string="再送" />
          <BeanSum size={76} labelRef={link(view, 'jinDouLabel')} />
        </Layout>
      </node>
    ),
  }),
);
