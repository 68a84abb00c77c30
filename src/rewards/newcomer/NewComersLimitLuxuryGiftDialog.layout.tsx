/*
 * Builds two prefabs around one view class and one set of contents; they differ in their frame and
 * in the colour of the words. The links fill the view's fields, which its `bindData` then writes
 * to, so both versions take the same data.
 */
import { colours, Dialog, type } from '../../core/ui/kit';
import { Label, Layout, link, type Node, on, prefab } from '../../engine';
import { FestiveDialog } from '../welfare/FestiveDialog.layout';
import { checkInSection } from './days/days.layout';
import { NewComersLimitLuxuryGiftDialog } from './NewComersLimitLuxuryGiftDialog';
import { giftSection } from './offers/offers.layout';
import { roundSection } from './round/round.layout';

/**
 * Shared by the gift and round sections, which keeps them level with each other.
 */
const BELOW = { y: -176, height: 254 };

/** `color` is that of words on the dialog's ground. */
const contents = (view: NewComersLimitLuxuryGiftDialog, color: string): Node[] => [
  <Layout x={-560} anchorX={0} spacing={8}>
    <Label {...type.body} color={color} string="活动剩余" />
    <Label {...type.head} color={color} fontSize={36} ref={link(view, 'leftDayLabel')} />
  </Layout>,
  <Label
    {...type.note}
    color={color}
    x={490}
    active={false}
    ref={link(view, 'vipExpLabel')}
    nodeRef={link(view, 'vipExpNode')}
  />,
  giftSection({ x: 145, ...BELOW }, link(view, 'gift')),
  roundSection({ x: -426, width: 288, ...BELOW }, link(view, 'round')),
  checkInSection(color, link(view, 'checkIn')),
];

/**
 * The close button goes through `closeDialog`, which may first claim today's reward, instead of
 * hiding the dialog directly.
 */
const frameOf = (view: NewComersLimitLuxuryGiftDialog) => ({
  title: '新人七日礼',
  width: 1230,
  height: 670,
  onClose: on(view, 'closeDialog'),
});

export const weekDialog = prefab(NewComersLimitLuxuryGiftDialog, (view) => (
  <Dialog name="NewcomersLimitLuxuryGiftDialog" {...frameOf(view)}>
    {contents(view, colours.ink)}
  </Dialog>
));

/**
 * Its name, like the one above, is a key of `Views` declared beside the view class.
 */
export const festiveWeekDialog = prefab(NewComersLimitLuxuryGiftDialog, (view) => (
  <FestiveDialog name="NewNewcomersLimitLuxuryGiftDialog" {...frameOf(view)}>
    {contents(view, colours.cream)}
  </FestiveDialog>
));
