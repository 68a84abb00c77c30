/*
 * Lays out the single gift dialog with two panels in the same frame, one for usual days and one
 * for activities. Each panel creates its own gift item, links its labels to that item and hands
 * the item to the dialog, which later binds just the one it shows. The chest with its amounts and
 * the buy button are shared builders, so both panels differ only in the labels they pass and in
 * the activity's extras.
 */
import { Countdown, Dialog, fonts, MainButton, Rays, Surface, type } from '../../../core/ui/kit';
import { frame, Label, Layout, link, type Node, on, part, prefab, Sprite } from '../../../engine';
import { SingleResurgenceDialog } from './SingleResurgenceDialog';
import { SingleResurgenceItem } from './SingleResurgenceItem';

/**
 * `usual` and `festive` are constants declared further down, so this builder can run only after
 * the module has finished loading.
 */
export const singleResurgenceDialog = prefab(SingleResurgenceDialog, (view) => {
  // The order must match `Title` in the dialog: place 0 is the title of the once in a lifetime
  // offer, place 1 the normal one.
  view.titleSpriteFrame = [frame('revive/title-first'), frame('revive/title')];
  return (
    <Dialog name="SingleResurgenceDialog" title="复活礼包" onClose={on(view, 'onClickClose')}>
      {usual(view)}
      {festive(view)}
    </Dialog>
  );
});

/**
 * Visible from the start, while the festive panel starts inactive; `bindData` of the dialog then
 * sets both.
 */
const usual = (view: SingleResurgenceDialog): Node => (
  <node name="Usual" nodeRef={link(view, 'originalNode')}>
    <Countdown x={-320} y={196} labelRef={link(view, 'timeLimit')} />
    <Label {...type.head} y={196} string="原地复活，继续赢！" />
    {part(SingleResurgenceItem, (item) => {
      // The item needs the dialog to announce an exchange and to close it, and the dialog needs
      // the item to bind the gift, so both references are set here.
      item.dialog = view;
      view.resurgenceItem = item;
      return (
        <node name="Gift">
          {goods(
            <Label {...type.sum} fontSize={48} ref={link(item, 'jinDouCount')} />,
            <Label {...type.body} ref={link(item, 'shieldCount')} />,
          )}
          {price(item)}
        </node>
      );
    })}
  </node>
);

/**
 * Its item links the three labels with activity amounts and leaves the usual ones null, which is
 * what the item checks before it writes.
 */
const festive = (view: SingleResurgenceDialog): Node => (
  <node name="Activity" active={false} nodeRef={link(view, 'newYearNode')}>
    <Countdown x={-320} y={196} labelRef={link(view, 'newYearTimeLimit')} />
    <Sprite y={186} frame={frame('revive/title')} ref={link(view, 'titleSprite')} />
    {part(SingleResurgenceItem, (item) => {
      item.dialog = view;
      view.newYearResurgenceItem = item;
      return (
        <node name="Gift">
          {goods(
            <Label {...type.sum} fontSize={48} ref={link(item, 'newYearjinDouCount')} />,
            <Label {...type.body} ref={link(item, 'newYearShieldCount')} />,
          )}
          <Surface look="plaque" x={190} y={-66} width={330} height={56}>
            <Layout spacing={10}>
              <Label {...type.light} string="再送" />
              <Label {...type.light} color="#ffe7a3" ref={link(item, 'extraJinDouLabel')} />
            </Layout>
          </Surface>
          {price(item)}
        </node>
      );
    })}
    <Label {...type.note} y={-236} ref={link(view, 'percentLabel')} />
  </node>
);

/**
 * Takes the labels ready made, because each panel has to link them to different fields of its
 * item.
 */
const goods = (beans: Node, shield: Node): Node => (
  <node name="Goods">
    <Rays x={-190} y={14} scale={0.62} />
    <Sprite frame={frame('revive/chest')} x={-190} y={16} />
    <Layout x={190} y={78} spacing={8}>
      <Sprite frame={frame('jd')} width={84} height={84} />
      {beans}
    </Layout>
    <Layout x={190} y={0} spacing={8}>
      <Sprite frame={frame('prop_shield')} width={64} height={64} />
      {shield}
    </Layout>
  </node>
);

/**
 * The label always shows the diamond cost that `bindPrice` writes, also when the press leads to a
 * payment.
 */
const price = (item: SingleResurgenceItem): Node => (
  <MainButton name="BuyButton" y={-164} width={330} height={104} onPress={on(item, 'clickBuyOrExchange')}>
    <Sprite frame={frame('gem')} x={-100} y={5} width={58} height={58} />
    <Label
      x={24}
      y={5}
      fontFamily={fonts.title}
      fontSize={40}
      color="#fffdf4"
      outline={{ color: '#9a4208', width: 2.8 }}
      ref={link(item, 'zuanShiCount')}
    />
  </MainButton>
);
