/*
 * Checks what `TimeLimit` writes for a given time left, and that it hides its node at the end.
 */
import { expect, test } from 'vitest';
import { host, Label, root } from '../../../engine';
import { startInterface } from '../testing/startInterface';
import { TimeLimit } from './TimeLimit';

const second = 1000;
const minute = 60 * second;
const hour = 60 * minute;

// Without labels for days and hours, 2 hours and 5 minutes are told as 120 + 5 = 125 minutes.
test.each([
  { left: 25 * hour + minute + second, labels: 'DHMS', texts: ['1', '01', '01', '01'] },
  { left: 2 * hour + 5 * minute, labels: 'MS', texts: ['125', '00'] },
  { left: 26 * hour, labels: 'HM', texts: ['26', '00'] },
])('a time left is told in the units that have a label ($labels)', ({ left, labels, texts }) => {
  const app = startInterface();
  const limit = new TimeLimit();
  const written = [...labels].map((unit) => {
    const label = new Label();
    // Each letter completes a field's name, such as `timeLabelD`; units not named keep null. This
    // comes before `bindData`, which writes the labels at once.
    Object.assign(limit, { [`timeLabel${unit}`]: label });
    return label;
  });
  const node = root.addChild(<node use={[limit]} />);
  limit.bindData(host.now() + left);
  expect(written.map((label) => label.string)).toEqual(texts);
  expect(node.active).toBe(true);
  // One millisecond past the end, so that the time left is surely below zero.
  app.step((left + 1) / 1000);
  expect(node.active).toBe(false);
});

test.each([
  [1234, '23'],
  [456, '04'],
  [57, '57'],
  [3, '03'],
  [-20, '00'],
])('%i ms are %s hundredths', (left, text) => {
  startInterface();
  const limit = new TimeLimit();
  limit.millisecondLabel = new Label();
  root.addChild(<node use={[limit]} />);
  limit.bindData(host.now() + left);
  expect(limit.millisecondLabel.string).toBe(text);
});
