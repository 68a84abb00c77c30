/*
 * Lays out the rules of the god of wealth as a dialog with one line of rich text for each entry of
 * a fixed list.
 */
import { Dialog, type } from '../../core/ui/kit';
import { Layout, on, prefab, RichText } from '../../engine';
import { BaiCaiShenRuleDialog } from './BaiCaiShenRuleDialog';

/**
 * The numbering and the limit of 5 are part of the strings, so neither follows a change in the
 * list or in an answer.
 */
const RULES = [
  '<color=#64686f>1、</color><color=#f67400>每天最多</color><color=#64686f>可拜财神</color><color=#f67400>领取5次奖励</color>',
  '<color=#64686f>2、</color><color=#64686f>活动时间，</color><color=#f67400>拜财神次数越多，可提升财神等级</color>',
  '<color=#64686f>3、</color><color=#f67400>财神升级越高，可领取的奖励越多</color>',
];

export const baiCaiShenRuleDialog = prefab(BaiCaiShenRuleDialog, (view) => (
  <Dialog
    name="BaiCaiShenRuleDialog"
    width={780}
    height={340}
    title="活动规则"
    onClose={on(view, 'clickClose')}
  >
    <Layout direction="column" across="start" spacing={26} y={-12}>
      {RULES.map((rule) => (
        <RichText {...type.body} fontSize={28} string={rule} />
      ))}
    </Layout>
  </Dialog>
));
