/*
 * Lays out the table of the wheel's odds, with the heading outside the scroll view so that it
 * stays put while the rows move. Heading and rows come from the same function and so share their
 * columns.
 */
import { Dialog, Surface, type } from '../../core/ui/kit';
import { Label, Layout, type Node, on, prefab, ScrollView } from '../../engine';
import { HallLuckyTurntableRuleDialog } from './HallLuckyTurntableRuleDialog';

/**
 * Written out by hand, not taken from the server's record. The chances add up to 100%, which a
 * changed row has to keep.
 */
const ODDS = [
  ['200000金豆', '28.12%'],
  ['300000金豆', '18.34%'],
  ['600000金豆', '18.34%'],
  ['1200000金豆', '7.33%'],
  ['2000000金豆', '4.89%'],
  ['10钻石', '12.22%'],
  ['20钻石', '7.09%'],
  ['30钻石', '3.67%'],
];

const WIDTH = 600;

const row = ([prize, chance]: string[], look: 'head' | 'row'): Node => (
  <Surface look={look} width={WIDTH} height={50}>
    <Label {...(look === 'head' ? type.light : type.body)} fontSize={24} string={prize} x={-140} />
    <Label {...(look === 'head' ? type.light : type.body)} fontSize={24} string={chance} x={150} />
  </Surface>
);

/**
 * Eight rows of 50 with gaps of 2 take 414, just within the 420 of the scroll view; a ninth would
 * need scrolling.
 */
export const turntableRuleDialog = prefab(HallLuckyTurntableRuleDialog, (view) => (
  <Dialog
    name="HallLuckyTurntableRuleDialog"
    width={720}
    height={650}
    title="转盘规则"
    onClose={on(view, 'clickCloseDialog')}
  >
    <Label {...type.body} string="1.转盘奖励概率公式如下:" x={-WIDTH / 2 + 8} anchorX={0} y={236} />
    <node y={184}>{row(['奖励', '概率'], 'head')}</node>
    <ScrollView y={-54} width={WIDTH} height={420}>
      <Layout direction="column" spacing={2}>
        {ODDS.map((odds) => row(odds, 'row'))}
      </Layout>
    </ScrollView>
  </Dialog>
));
