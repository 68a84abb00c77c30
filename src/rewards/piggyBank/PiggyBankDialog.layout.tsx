/*
 * Builds the piggy bank dialog: the pig on the left, and on the right one row of slots for today
 * and one for tomorrow. Both rows share the same card, and each adds its own nodes for the states
 * of its day. While the slots are built, their components are collected in the view's two lists,
 * through which the dialog's bindData later fills them.
 */
import { Dialog, MainButton, Surface, type } from '../../core/ui/kit';
import { type Children, frame, Label, link, type Node, on, part, prefab, Sprite } from '../../engine';
import { amountType, RuleButton, Veil } from '../welfare/pieces.layout';
import { PiggyBankDialog } from './PiggyBankDialog';
import type { PiggyBankItem } from './PiggyBankItem';
import { pigOnCushion } from './pig.layout';
import { TodayPiggyBankItem } from './TodayPiggyBankItem';
import { TomorrowPiggyBankItem } from './TomorrowPiggyBankItem';

/** What fills the slots. */
const SOURCES = ['胡牌存豆', '对局存豆', '暴击存豆'];
/**
 * Slots stand 212 apart, which leaves a gap of 4 between cards.
 */
const CARD = { width: 208, height: 222 };
/** Of the line that says how a slot stands. */
const STATE = -66;

/**
 * Links only the fields that both kinds of item inherit; what differs by day comes in as states.
 * Places count from 0, so places 0, 1 and 2 stand at x -212, 0 and 212.
 */
function slot(item: PiggyBankItem, place: number, states: Children): Node {
  return (
    <Surface x={(place - 1) * 212} y={-20} {...CARD}>
      <Label {...type.note} string={SOURCES[place]} y={84} />
      <Sprite frame={frame(`welfare/beans-${place + 2}`)} y={36} scale={0.5} />
      <Label {...amountType} fontSize={28} string="9999万" y={-14} width={180} ref={link(item, 'reward')} />
      <Veil name="Empty" {...CARD} nodeRef={link(item, 'noneRewardBtn')}>
        <Label {...type.note} string="暂无存豆" y={STATE} />
      </Veil>
      {states}
    </Surface>
  );
}

const todaySlot = (view: PiggyBankDialog, place: number): Node =>
  part(TodayPiggyBankItem, (item) => {
    // The position in this list decides which entry the slot gets: bindData looks up type i + 1
    // for item i. The slots must therefore be built in the order of their places.
    view.toddyItems.push(item);
    return slot(item, place, [
      <MainButton
        name={`Gain${place + 1}`}
        text="领取"
        y={STATE}
        width={172}
        height={72}
        onPress={on(item, 'clickGain')}
        nodeRef={link(item, 'gainBtn')}
      />,
      <Sprite
        name="Gained"
        frame={frame('mark/received')}
        y={STATE + 2}
        scale={0.8}
        nodeRef={link(item, 'gainedBtn')}
      />,
    ]);
  });

const tomorrowSlot = (view: PiggyBankDialog, place: number): Node =>
  part(TomorrowPiggyBankItem, (item) => {
    // Same rule as for today's list: the first item pushed receives the entry of type 1.
    view.tomorrowItems.push(item);
    return slot(
      item,
      place,
      <Surface look="inset" y={STATE} width={160} height={50} nodeRef={link(item, 'tomorrowBtn')}>
        <Label {...type.head} fontSize={25} color="#0f5a45" string="明日可领" />
      </Surface>,
    );
  });

/**
 * The leftmost card begins at -212 - 104 = -316, so the title at -308 starts 8 inside its edge.
 * One slot is made for each entry of SOURCES, so a new source would widen both rows.
 */
const row = (title: string, y: number, slotAt: (place: number) => Node): Node => (
  <node x={200} y={y}>
    <Label {...type.head} string={title} x={-308} anchorX={0} y={110} />
    {SOURCES.map((_, place) => slotAt(place))}
  </node>
);

export const piggyBankDialog = prefab(PiggyBankDialog, (view) => (
  <Dialog name="PiggyBankDialog" size="large" title="存钱罐" onClose={on(view, 'clickClose')}>
    {pigOnCushion({ x: -330, y: -130 })}
    <Label {...type.head} fontSize={28} string="今天打牌存，明天开罐领" x={-330} y={-232} />
    {row('今日可领', 132, (place) => todaySlot(view, place))}
    {row('正在存入', -144, (place) => tomorrowSlot(view, place))}
    <RuleButton x={-560} y={315} onPress={on(view, 'clickRule')} />
  </Dialog>
));
