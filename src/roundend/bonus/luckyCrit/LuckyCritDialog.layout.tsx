/*
 * Builds both looks of the lucky crit dialog for one view class. The looks differ in name, poster
 * and the font of the sum. All else is shared, so the class finds the same linked labels and nodes
 * in either.
 */
import { Dialog, PictureButton, type } from '../../../core/ui/kit';
import { GiftCheckSwticher } from '../../../core/ui/widget/GiftCheckSwticher';
import { frame, Label, link, type Node, on, prefab, Sprite } from '../../../engine';
import { vipLine } from '../../../payment/offers/offerPieces';
import { BESIDE, BeanSum, Poster } from '../../../payment/offers/poster';
import { closeButton, receiveButton, sumAndButton } from '../bonus.layout';
import { LuckyCritDialog } from './LuckyCritDialog';

/**
 * The first call chooses the look and gives back the function that `prefab` wants.
 */
const luckyCrit = (isNew: boolean) => (view: LuckyCritDialog) => (
  <Dialog name={isNew ? 'NewLuckyCritDialog' : 'LuckyCritDialog'} title="幸运暴击">
    {isNew ? (
      <Poster theme="red" picture="bonus/cat" motto="好运连连" />
    ) : (
      <Poster theme="plum" picture="bonus/egg" motto="金蛋开花" />
    )}
    <Label {...type.head} fontSize={34} x={BESIDE} y={176} string="手气正旺，额外奖励！" />
    {vipLine(view, { x: BESIDE, y: 20 })}
    {piggyBank(view)}
    {sumAndButton(
      view,
      <BeanSum x={BESIDE} y={86} font={isNew ? 'reward' : 'win'} labelRef={link(view, 'jinDouLabel')} />,
      receiveButton(view, '免费领取'),
    )}
    {closeButton(view)}
  </Dialog>
);

/**
 * `setAward` writes the label, or switches the whole node off when nothing is saved. As a
 * constant, this has to be set before a dialog is built, though `luckyCrit` may name it earlier.
 */
const piggyBank = (view: LuckyCritDialog): Node => (
  <PictureButton
    name="PiggyBank"
    picture="panel/inset"
    x={BESIDE}
    y={-56}
    width={400}
    height={96}
    onPress={on(view, 'clickPiggyBank')}
    nodeRef={link(view, 'piggyBankNode')}
    use={[new GiftCheckSwticher()]}
  >
    <Sprite frame={frame('hall/piggy-bank')} x={-140} />
    <Label {...type.body} fontSize={23} lineHeight={33} x={44} ref={link(view, 'piggyBankLabel')} />
  </PictureButton>
);

export const luckyCritDialog = prefab(LuckyCritDialog, luckyCrit(false));
export const newLuckyCritDialog = prefab(LuckyCritDialog, luckyCrit(true));
