/*
 * Draws one winning tile with its fan and the number left below it. The layout only links the
 * labels and the card to the item, which fills them when the list is refreshed.
 */
import { fonts, type } from '../../../core/ui/kit';
import { Label, Layout, link, prefab } from '../../../engine';
import { TileFace } from '../../../table/ui/TileFace';
import { TingUIItem } from '../../../table/ui/ting/TingUIItem';

/**
 * Numbers are larger and coloured so they stand out from the small units beside them.
 */
const number = { ...type.body, fontFamily: fonts.title, color: '#c2560c' };
const unit = { ...type.note, fontSize: 18 };

/** A tile that would win, on paper. */
export const waitCell = prefab(TingUIItem, (item) => (
  <node name="Wait" width={110} height={170}>
    <TileFace y={22} width={86} cardRef={link(item, 'card')} />
    <Layout y={-62} spacing={1}>
      <Label {...number} fontSize={23} letterSpacing={-2} ref={link(item, 'fanLabel')} />
      <Label {...unit} string="番" />
      <node width={5} />
      <Label {...number} fontSize={23} ref={link(item, 'leftCountLabel')} />
      <Label {...unit} string="张" />
    </Layout>
  </node>
));
