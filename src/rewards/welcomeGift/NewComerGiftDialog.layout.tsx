/*
 * Lays out the greeting gift in two looks, a plain dialog and a festive one. Both are prefabs of
 * the same component and share their contents, size and close handler; frame, text colour and the
 * label for the seconds differ. The cells are built here and handed to the view, which fills them
 * later.
 */
import { Dialog, Digits, MainButton, Rays, type } from '../../core/ui/kit';
import { frame, Label, Layout, link, type Node, on, prefab, Sprite } from '../../engine';
import { AwardItem } from '../claim/AwardItem';
import { awardCell } from '../claim/awardCell';
import { FestiveDialog } from '../welfare/FestiveDialog.layout';
import { Floating } from '../welfare/Floating';
import { NewComerGiftDialog } from './NewComerGiftDialog';

/**
 * Each call builds a separate cell, since a node can stand in only one place.
 */
const newCell = (): AwardItem => awardCell.build().getComponent(AwardItem) as AwardItem;

function cells(view: NewComerGiftDialog, color: string): Node {
  view.awards = Array.from({ length: 4 }, newCell);
  // The fifth cell is preset as a pack of cards. It keeps that look when the view fills only the
  // first four, as it does for a gift of more than five props.
  view.award = newCell();
  const { icon, nameLabel, countLabel, timeBadge } = view.award;
  icon.frame = frame('prop_crit');
  nameLabel.string = '道具卡';
  countLabel.string = '礼包';
  if (timeBadge) timeBadge.node.active = false;
  const all = [...view.awards, view.award];
  // Colours the names of all five cells to suit the background, and drops their outline.
  for (const cell of all) Object.assign(cell.nameLabel, { color, outline: null });
  return <Layout y={-68}>{all.map(({ node }) => node)}</Layout>;
}

/**
 * The caller passes in the label for the seconds, already linked to timerLabel, because each look
 * draws its digits in its own way.
 */
function contents(view: NewComerGiftDialog, color: string, seconds: Node): Node[] {
  const words = { ...type.head, color };
  return [
    <Rays x={-290} y={156} scale={0.72} />,
    <Sprite frame={frame('welcome/present')} x={-290} y={176} scale={0.9} use={[new Floating()]} />,
    <Label
      {...words}
      fontSize={34}
      lineHeight={54}
      string="尊贵的玩家，欢迎来玩我们的游戏，祝您游戏愉快！"
      x={160}
      y={150}
      width={524}
      fit="wrap"
      align="left"
    />,
    cells(view, color),
    <MainButton
      name="TakeGift"
      text="收下豪礼"
      y={-228}
      width={320}
      height={96}
      onPress={on(view, 'onClickReceiveBtn')}
    />,
    <Layout x={180} y={-224} anchorX={0} spacing={2}>
      <Label {...words} string="(" />
      {seconds}
      <Label {...words} string="秒)" />
    </Layout>,
  ];
}

/**
 * Takes the view because each prefab must bind the close button to its own instance.
 */
const frameOf = (view: NewComerGiftDialog) => ({
  title: '新手豪礼',
  width: 980,
  height: 630,
  onClose: on(view, 'onClickCloseBtn'),
});

export const giftDialog = prefab(NewComerGiftDialog, (view) => (
  <Dialog name="NewComerGiftDialog" {...frameOf(view)}>
    {contents(view, '#3b2a1d', <Label {...type.sum} ref={link(view, 'timerLabel')} />)}
  </Dialog>
));

export const festiveGiftDialog = prefab(NewComerGiftDialog, (view) => (
  <FestiveDialog name="NewNewComerGiftDialog" {...frameOf(view)}>
    {contents(view, '#fff4dc', <Digits font="reward" size={64} ref={link(view, 'timerLabel')} />)}
  </FestiveDialog>
));
