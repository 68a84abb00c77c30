/*
 * Lays out the choice between a start with a red dragon and a plain one, with the way to the magic
 * card and the time left below. Presses go to the click methods of the component, which also
 * changes the sign and the badge on the main button.
 */
import { Dialog, SecondButton, type } from '../../core/ui/kit';
import { Label, Layout, link, on, prefab } from '../../engine';
import { vipLine } from '../../payment/offers/offerPieces';
import { BESIDE, EarnButton, Poster } from '../../payment/offers/poster';
import { cardBadge, choiceTime, dragonSigns, magicCardButton } from './dragonStart.layout';
import { GoodStartHongZhongDialog } from './GoodStartHongZhongDialog';

/**
 * `confirmBtn` is the mark on the main button, not the button itself, so the component can swap
 * the sign and leave the text alone.
 */
export const goodStartHongZhongDialog = prefab(GoodStartHongZhongDialog, (view) => {
  // The component picks from this list by the places in DragonSign, so the order must stay free,
  // share, video.
  view.confirmBtnFrame = dragonSigns();
  return (
    <Dialog name="GoodStartHongZhongDialog" title="红中开局" onClose={on(view, 'clickClose')}>
      <Poster theme="red" picture="start/dragon" motto="红中百搭" />
      <Label {...type.head} fontSize={32} x={BESIDE} y={170} string="免费使用红中或好牌开局" />
      <Label {...type.note} fontSize={23} x={BESIDE} y={118} string="起手必有一张红中，胡牌快人一步" />
      {vipLine(view, { x: BESIDE, y: 80 })}
      <EarnButton
        name="ConfirmButton"
        text="红中开局"
        x={BESIDE}
        y={-10}
        width={380}
        height={112}
        onPress={on(view, 'clickYes')}
        markRef={link(view, 'confirmBtn')}
      >
        {cardBadge(link(view, 'leftDaysLabel'), { x: 130, y: 52, nodeRef: link(view, 'leftDaysInfo') })}
      </EarnButton>
      <Layout x={BESIDE} y={-156} spacing={36}>
        <SecondButton name="EnterButton" text="普通开局" width={240} onPress={on(view, 'clickNo')} />
        {magicCardButton({
          name: 'GodButton',
          onPress: on(view, 'clickGodCard'),
          nodeRef: link(view, 'godCard'),
        })}
      </Layout>
      {choiceTime({ x: BESIDE, y: -226 })}
    </Dialog>
  );
});
