/*
 * Checks the recycling list, the plain list and the pop-up queue against an interface that is
 * built afresh before each test. The recycling list is moved on by stepping frames and judged by
 * the records its active cells show inside the window. The plain list is judged by its labels and
 * by which rows were told that they are selected. The pop-up test keeps the callbacks of each
 * entry and calls them by hand, waiting in between because the queue moves on in promise
 * callbacks.
 */
import { beforeEach, expect, test } from 'vitest';
import { Label, link, type Node, prefab, root, ScrollView, sizeOf } from '../../../engine';
import { settled } from '../../../engine/headless';
import { startInterface, type TestInterface } from '../testing/startInterface';
import { BaseItem } from './BaseItem';
import { BaseItemList } from './BaseItemList';
import { BaseReuseItem } from './BaseReuseItem';
import { BaseReuseList } from './BaseReuseList';
import { PopUIManager } from './PopUIManager';

let app: TestInterface;

beforeEach(() => {
  app = startInterface();
});

class Cell extends BaseReuseItem<number> {}

const cell = prefab(Cell, () => <node width={200} height={100} />);

/** 600 × 400 with cells of 200 × 100: four rows of three are seen. */
function grid(): BaseReuseList<number> {
  const list = new BaseReuseList<number>();
  Object.assign(list, {
    itemPrefab: cell,
    viewSize: { width: 600, height: 400 },
    itemSize: { width: 200, height: 100 },
  });
  root.addChild(
    <ScrollView width={600} height={400} use={[list]}>
      <node nodeRef={link(list, 'content')} />
    </ScrollView>,
  );
  return list;
}

const numbers = (count: number) => Array.from({ length: count }, (_, i) => i);
const steps = (count: number) => {
  for (let i = 0; i < count; i++) app.step();
};

/** The records in the window, in their places, as the player sees them. */
function seenIn(list: BaseReuseList<number>): number[] {
  // A cell's origin is its middle, so 50 more is its upper edge. With the content at 250, the
  // third row has its edge at 200 and a top of -50: still partly seen. A top of exactly -100 is
  // just out.
  return list.itemList
    .map((item) => ({ item, top: -(item.node.y + 50) - list.content.y }))
    .filter(({ item, top }) => item.node.active && top > -100 && top < 400)
    .map(({ item }) => item.getData() as number);
}

test('a long list has only the cells that its window needs, and follows any jump', () => {
  const list = grid();
  list.initData(numbers(40));
  // Forty records in rows of three make 14 rows, the last with one cell, of 100 each.
  expect(sizeOf(list.content).height).toBe(1400);
  steps(14);
  expect(list.itemList).toHaveLength(14);
  steps(9);
  // Nine more steps add one cell: five rows of three are enough, since a window of four rows can
  // cut through five.
  expect(list.itemList).toHaveLength(15);
  expect(seenIn(list)).toEqual(numbers(12));

  list.content.y = 1000;
  steps(12);
  expect(list.curRow).toBe(9);
  // At 1000 the eleventh row is at the top, which starts with record 30; only ten records are left
  // from there.
  expect(seenIn(list)).toEqual(numbers(40).slice(30));

  // Between two rows nothing may move to and fro.
  list.content.y = 250;
  steps(12);
  const { curRow } = list;
  // At 250 the window cuts through rows 2 to 6, counted from 0, which hold records 6 to 20.
  expect(seenIn(list)).toEqual(numbers(21).slice(6));
  steps(3);
  expect(list.curRow).toBe(curRow);
});

test('newer records keep the place in the list unless there are more or fewer', () => {
  const list = grid();
  list.initData(numbers(2));
  list.refreshData(numbers(40));
  steps(15);
  expect(seenIn(list)).toEqual([0, 1]);
  list.refreshData(numbers(40));
  list.content.y = 500;
  steps(9);
  list.refreshData(numbers(40).map((n) => n + 100));
  // The same count keeps the offset of 500, so row 5 stays on top: record 15, now 115.
  expect(seenIn(list)[0]).toBe(115);
  list.refreshData(numbers(30));
  expect(seenIn(list)).toEqual(numbers(12));
  list.refreshData(null);
  expect(seenIn(list)).toEqual([]);
});

test('a short list makes cells as it needs them and marks the touched one', () => {
  const chosen: string[] = [];
  class Row extends BaseItem<string> {
    label!: Label;
    override bindData(data: string) {
      super.bindData(data);
      this.label.string = data;
    }
    override select(isSelected: boolean) {
      if (isSelected) chosen.push(this.data as string);
    }
  }
  const row = prefab(Row, (item) => (
    <node width={50} height={50}>
      <Label ref={link(item, 'label')} />
    </node>
  ));
  const list = new BaseItemList<string>();
  list.itemPrefab = row;
  root.addChild(<node use={[list]} nodeRef={link(list, 'contentParent')} />);
  const texts = () =>
    list.lastItems.filter((item) => item?.node.active).map((item) => (item as Row).label.string);

  list.refreshList(['a', 'b', 'c']);
  list.refreshList([null, 'd']);
  // A null record leaves its cell as it was, so the first still says "a"; the third cell is
  // hidden.
  expect(texts()).toEqual(['a', 'd']);
  app.press(list.lastItems[1]?.node as Node);
  list.selectFirst();
  list.clear();
  list.selectFirst();
  expect(chosen).toEqual(['d', 'a']);
  list.refreshList(['e']);
  expect(texts()).toEqual(['e']);
  expect(list.contentParent.children).toHaveLength(3);
});

test('pop-ups follow each other until one of them ends the row', async () => {
  const popUps = new PopUIManager();
  const shown: string[] = [];
  const calls: Array<() => void> = [];
  const add = (name: string) =>
    popUps.addTask((goOn, stopAll) => {
      shown.push(name);
      calls.push(name === 'last' ? stopAll : goOn);
    });
  for (const name of ['first', 'last', 'never']) add(name);
  expect(shown).toEqual(['first']);
  calls[0]();
  await settled();
  calls[1]();
  await settled();
  add('later');
  add('after it');
  // The refusal of "last" has dropped "never" and freed the place, so "later" starts at once and
  // "after it" waits.
  expect(shown).toEqual(['first', 'last', 'later']);

  // A pop-up that outlives its row lets nobody into the next one.
  popUps.stop();
  popUps.next();
  add('fresh');
  add('waits');
  // This belongs to "later", whose row was replaced by the stop, so "waits" must not start yet.
  calls[2]();
  await settled();
  expect(shown.slice(3)).toEqual(['fresh']);
  calls[3]();
  await settled();
  expect(shown.slice(3)).toEqual(['fresh', 'waits']);
});
