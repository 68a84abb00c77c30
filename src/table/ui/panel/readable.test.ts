/*
 * Checks that no label found under the root comes out below 11 pixels on a screen of 667 by 375.
 * `written` turns a font size into screen pixels, and `tooSmall` keeps the text beside the size,
 * so that a failure shows which words are affected. Long names and large sums strain the labels,
 * and both lists of waits are opened in turn.
 */
import { expect, it } from 'vitest';
import { InputListenerEnum } from '../../../core/enums/InputListenerEnum';
import { RoomIdEnum } from '../../../core/enums/RoomIdEnum';
import { ServerTableState } from '../../../core/enums/ServerGameState';
import { Label, type Node, root, screen, sizeOf } from '../../../engine';
import { manyWaits, waits } from '../sampleRound';
import { startPanel } from '../testing';

/** The least that iOS asks for, in CSS pixels. */
const LEAST = 11;

/** How high a text is on the screen, and what it says. */
function written(label: Label): [pixels: number, text: string] {
  const size = sizeOf(label.node);
  const { width } = label.measure();
  // Shrinking to fit costs height too: a text 200 wide in a width of 150 counts at 0.75. The `||
  // 1` prevents a division by zero for an empty text.
  const shrink = label.fit === 'shrink' ? Math.min(1, (size.givenWidth ?? width) / (width || 1)) : 1;
  // One unit of height taken to world space, so that the scales of parent nodes count.
  const unit = size.toWorld({ x: 0, y: 1 }).y - size.toWorld({ x: 0, y: 0 }).y;
  return [label.fontSize * unit * shrink * screen.scale, label.string];
}

const tooSmall = (node: Node) =>
  node
    .getComponentsInChildren(Label)
    .map(written)
    .filter(([pixels]) => pixels < LEAST);

const rich = { nickname: 'swimming woman', money: 99_995_000 };

it.each([
  ['for beans', { tableType: RoomIdEnum.SIX_HONG_ZHONG_XIN_SHOU, settings: { propCenterSwitch: true } }],
  ['among friends', { tableType: RoomIdEnum.FRIEND_FIELD }],
  ['in the season', { isRanked: true }],
])('writes nothing %s that is too small to read on a phone', (_, room) => {
  const table = startPanel(room);
  screen.resize(667, 375);
  table.sit(
    ServerTableState.GAMING,
    [1, 2, 3, 4].map((i) => ({ user: { ...rich, username: i === 1 ? 'me' : `bot${i}` } })),
  );
  table.step(0.1);
  table.tell({ leftCount: 38 }, ...[1, 2, 3, 4].map(() => ({ integral: -12_345 })));
  table.step(0.5);
  expect(tooSmall(root)).toEqual([]);
  for (const list of [waits, manyWaits]) {
    table.app.listenerMgr.trigger(InputListenerEnum.SHOW_TING, list);
    table.step(0.5);
    expect(tooSmall(root)).toEqual([]);
  }
});
