/*
 * The developer components are run on a test table with the real `fan.json`, and judged by what
 * they log. `logOf` mutes one log level, puts the components on a node, lets two seconds pass and
 * returns the logged calls. The first test thus holds the rules to all the cases; the second
 * breaks two rules on purpose to see that differences are reported.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { LogUtil } from '../../../core/log/LogUtil';
import { attach, type Component, Effect, Node, root } from '../../../engine';
import rows from '../../../resources/config/fan.json';
import { patterns } from '../../../rules/fan/patterns';
import { startTable } from '../../testing';
import { CardHelpTest } from './CardHelpTest';
import { fanCases } from './fanCases';
import { HuTestRunner } from './HuTestRunner';
import { TestEffectTime } from './TestEffectTime';

let table: ReturnType<typeof startTable>;

beforeEach(() => {
  table = startTable();
  // A pattern without a row gives undefined, which is what leads to the NaN sums in the cases.
  const getFanConfig = (code: number) => rows.find(({ type }) => type === code);
  table.app.configMgr.getConfig = () => ({ getFanConfig }) as never;
});
afterEach(() => vi.restoreAllMocks());

/** What the components log within two seconds on a node. */
function logOf(level: 'log' | 'error', ...components: Component[]): unknown[][] {
  // The spy has to be in place before the node joins the tree, as `TestEffectTime` logs as soon as
  // it is enabled.
  const log = vi.spyOn(LogUtil, level).mockImplementation(() => {});
  const node = new Node('check');
  for (const component of components) node.addComponent(component);
  root.addChild(node);
  table.step(2);
  return log.mock.calls;
}

it('finds no difference in any case, and has cases for every pattern', () => {
  const lines = logOf('log', new CardHelpTest());
  // Nine concealed kong rows, then the two discard lists, whose first logged value is the list
  // itself. Any further line would be a difference.
  expect(lines.map(([first]) => first)).toEqual([...Array(9).fill('AnGangLog'), expect.any(Array), []]);
  expect(new Set(fanCases.flatMap(({ expected }) => expected.fanArr)).size).toBe(
    Object.keys(patterns).length,
  );
});

it('logs each case that the rules get wrong, and goes on', () => {
  const check = new CardHelpTest();
  check.operationHelper.checkPeng = () => false;
  check.fanHelper.checkFan = () => ({ maxFan: 11, fanArr: [11], sum: 20 });
  const lines = logOf('log', check).map(([first]) => String(first));
  // Five pung rows expect true, so only these differ from a constant false.
  expect(lines.filter((line) => line === 'PengLog')).toHaveLength(5);
  // The faked answer is right for the first case, MEN_QING with 20, so the first report is that of
  // the second case, with tile 13. The `s` flag lets the dots run across lines.
  expect(lines.find((line) => line.startsWith('cards:'))).toMatch(
    /targetNum:SAN_WAN.*queType:TONG.*actualResultsum:20.*expectationResultfanArr:BIAN_ZHANG,MEN_QING$/s,
  );
});

it('times the win test and an effect', () => {
  expect(logOf('log', new HuTestRunner())).toEqual([[0]]);
  const spine = new Effect();
  root.addChild(new Node('effect')).addComponent(spine);
  spine.play(0, 'animation');
  const lines = logOf('error', attach(TestEffectTime, { spine }));
  expect(lines.map(([label]) => label)).toEqual(['开始时间', '结束时间', '总时间']);
  // With 0 digits, anything less than half a second away from 1 passes.
  expect(lines[2][1]).toBeCloseTo(1, 0);
});
