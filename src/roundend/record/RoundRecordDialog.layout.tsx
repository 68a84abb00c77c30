/*
 * Draws the record of a round: the total and the ticket at the top, a head row, and a scrolling
 * list of payments. Rows and head take their horizontal places from the same X, so a column moves
 * as a whole. `list` creates the LaderboardList, gives it the row prefab and the sizes, and hands
 * it to both the dialog and the scroll view; the dialog's bindData fills it later. Two prefabs
 * come out of the one layout, differing in name alone.
 */
import { colours, Dialog, Surface, type } from '../../core/ui/kit';
import {
  frame,
  Label,
  link,
  type Node,
  on,
  prefab,
  RichText,
  ScrollView,
  Sprite,
  TouchArea,
} from '../../engine';
import { TileFace } from '../../table/ui/TileFace';
import { LaderboardList } from './LaderboardList';
import { RecordItem } from './RecordItem';
import { RoundRecordDialog } from './RoundRecordDialog';

const ROW = { width: 960, height: 76 };
/**
 * Five rows of 76 take 380, so a height of 410 also shows the edge of a sixth.
 */
const WINDOW = { width: ROW.width, height: 410 };
/** Where the columns stand. */
const X = { what: -452, tile: 26, hua: 136, score: 290, who: 416 };

const row = prefab(RecordItem, (item) => {
  // Text starts at -452 and may run 440 wide, to -12, which keeps it short of the tile column at
  // 26. Longer text shrinks.
  const left = { x: X.what, anchorX: 0, width: 440, align: 'left', fit: 'shrink' } as const;
  const figure = { bold: true, fontSize: 29, width: 124, fit: 'shrink' } as const;
  return (
    <Surface name="RecordItem" look="row" width={ROW.width} height={ROW.height - 2}>
      <Label {...type.body} {...left} y={14} ref={link(item, 'descriptionLabel')} />
      <Label {...type.note} {...left} y={-19} ref={link(item, 'reasonLabel')} />
      <TileFace x={X.tile} width={44} cardRef={link(item, 'card')} />
      <Label {...figure} x={X.hua} ref={link(item, 'huaLabel')} />
      <Sprite frame={frame('bean')} x={X.score - 62} width={34} height={34} nodeRef={link(item, 'bean')} />
      <Label {...figure} x={X.score + 22} align="left" ref={link(item, 'scoreLabel')} />
      <Label {...type.body} x={X.who} ref={link(item, 'positionLabel')} />
    </Surface>
  );
});

/**
 * The notice for an empty list starts inactive; the dialog's bindData switches it on when there
 * are no records.
 */
const record = (name: string) => (dialog: RoundRecordDialog) => (
  <Dialog
    name={name}
    title="对局流水"
    width={1060}
    height={640}
    onClose={on(dialog, 'clickClose')}
    onBackground={on(dialog, 'clickClose')}
    use={[new TouchArea()]}
  >
    <RichText
      bold
      fontSize={34}
      color={colours.ink}
      x={X.what}
      y={236}
      anchorX={0}
      ref={link(dialog, 'roundReward')}
    />
    <Label {...type.note} x={-X.what} y={232} anchorX={1} ref={link(dialog, 'ticketLabel')} />
    <Surface look="head" y={176} width={ROW.width} height={50}>
      <Label {...type.light} x={X.what} anchorX={0} string="类型" />
      <Label {...type.light} x={X.hua} string="花数" />
      <Label {...type.light} x={X.score - 16} string="输赢" />
      <Label {...type.light} x={X.who} string="对象" />
    </Surface>
    {list(dialog)}
    <Label
      {...type.head}
      color={colours.inkSoft}
      y={-50}
      string="本局还没有输赢"
      active={false}
      nodeRef={link(dialog, 'noRecords')}
    />
  </Dialog>
);

function list(dialog: RoundRecordDialog): Node {
  const rows = new LaderboardList();
  rows.itemPrefab = row;
  rows.itemSize = ROW;
  rows.viewSize = WINDOW;
  // The list is made in code and not by a tag with a ref, so the dialog's field has to be assigned
  // by hand. Without this bindData would find no list to fill.
  dialog.recordList = rows;
  return (
    <ScrollView name="Records" y={-60} {...WINDOW} use={[rows]}>
      <node nodeRef={link(rows, 'content')} />
    </ScrollView>
  );
}

export const roundRecordDialog = prefab(RoundRecordDialog, record('RoundRecordDialog'));
export const roundRecordInSettleDialog = prefab(RoundRecordDialog, record('RoundRecordInSettleDialog'));
