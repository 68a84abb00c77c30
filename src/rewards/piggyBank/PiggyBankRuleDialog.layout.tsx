/*
 * Lays out the piggy bank's rules as a column of paragraphs in a dialog whose close button calls
 * the view.
 */
import { Dialog, Paragraph } from '../../core/ui/kit';
import { Layout, on, prefab } from '../../engine';
import { PiggyBankRuleDialog } from './PiggyBankRuleDialog';

/**
 * Fixed texts with their numbers written in, so moving a rule means renumbering by hand.
 */
const RULES = [
  '1、胡牌、打完一局、领取幸运暴击，都会往存钱罐里存入金豆。这些金豆由系统赠送，不从您的输赢中扣除。',
  '2、今天存入的金豆，过了零点就可以领取。',
  '3、每一格每天可领取一次，没有领取的金豆会留在罐里。',
];

export const piggyBankRuleDialog = prefab(PiggyBankRuleDialog, (view) => (
  <Dialog
    name="PiggyBankRuleDialog"
    width={800}
    height={380}
    title="存钱罐规则"
    onClose={on(view, 'clickClose')}
  >
    <Layout direction="column" spacing={22} y={-12}>
      {RULES.map((rule) => (
        <Paragraph text={rule} width={690} />
      ))}
    </Layout>
  </Dialog>
));
