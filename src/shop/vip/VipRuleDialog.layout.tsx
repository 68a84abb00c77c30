/*
 * Lays out the VIP rules as one wrapped rich text in a dialog. The rules are joined with line
 * breaks, so each starts on its own line, and `stress` wraps the key phrases in a colour tag.
 */
import { Dialog, type } from '../../core/ui/kit';
import { on, prefab, RichText } from '../../engine';
import { VipRuleDialog } from './VipRuleDialog';

const stress = (words: string) => `<color=#c2560c>${words}</color>`;

const rules = [
  `1. 充值可获得${stress('VIP经验')}，累计经验达标即可提升VIP等级。`,
  `2. 每消费${stress('1元')}，可获得${stress('100点')}VIP经验。`,
  '3. 每级都有新特权，高等级特权替换低等级特权，不叠加。',
  `4. VIP等级${stress('只升不降')}。`,
  '5. VIP经验自本功能上线之日起累计，如有疑问请联系客服。',
];

export const vipRuleDialog = prefab(VipRuleDialog, (view) => (
  <Dialog name="VipRuleDialog" title="VIP规则" height={500} onClose={on(view, 'clickClose')}>
    <RichText
      {...type.body}
      y={-14}
      width={740}
      fit="wrap"
      align="left"
      lineHeight={56}
      string={rules.join('\n')}
    />
  </Dialog>
));
