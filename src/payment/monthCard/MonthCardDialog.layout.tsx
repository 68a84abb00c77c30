/*
 * Builds the month card dialog, with the discount and the buy button on the left and one row for
 * each privilege on the right. `link` and the `ref` callbacks fill the fields of `MonthCardDialog`
 * as the nodes are made. The rows follow the order of `pictures`, which has to match the order of
 * the texts in `linesOf`.
 */
import { Dialog, MainButton, Surface, type } from '../../core/ui/kit';
import { frame, Label, Layout, link, type Node, on, prefab, Sprite } from '../../engine';
import { Showcase } from '../offers/offerPieces';
import { MonthCardDialog } from './MonthCardDialog';

/** One for each line. */
const pictures = [
  'hzfk',
  'prop/5102',
  'jd',
  'privilege/check-in',
  'privilege/relief',
  'zp',
  'privilege/win-bonus',
  'prop/3301',
];

/**
 * Uses `line`, a const that is declared further down, so this callback must not run before the
 * module has been evaluated.
 */
export const monthCardDialog = prefab(MonthCardDialog, (view) => (
  <Dialog name="MonthCardDialog" size="large" title="尊贵月卡" onClose={on(view, 'clickClose')}>
    <Showcase colour="blue" x={-300} y={-16} width={450} height={550}>
      <Sprite frame={frame('offer/month-card')} y={84} scale={1.05} />
      <Surface
        look="plaque"
        y={-118}
        width={330}
        height={58}
        active={false}
        nodeRef={link(view, 'discountNode')}
      >
        <Label {...type.caption} fontSize={28} color="#ffdd56" ref={link(view, 'discountLabel')} />
      </Surface>
      <MainButton
        name="BuyButton"
        text="立即开通"
        y={-204}
        width={330}
        height={104}
        onPress={on(view, 'clickBuy')}
      />
    </Showcase>
    <Layout x={236} y={-16} direction="column" spacing={3}>
      {pictures.map((picture) => line(view, picture))}
    </Layout>
  </Dialog>
));

/**
 * Pushes a row and its label together, so both have the same index. With fewer pictures than
 * texts, `update` would find no label for the last text and throw.
 */
const line = (view: MonthCardDialog, picture: string): Node => (
  <Surface look="row" width={580} height={66} nodeRef={(row) => view.descriptionRows.push(row)}>
    <Sprite frame={frame(picture)} x={-244} width={60} height={60} />
    <Label
      {...type.body}
      fontSize={28}
      x={-196}
      anchorX={0}
      ref={(label) => view.descriptionLabels.push(label)}
    />
  </Surface>
);
