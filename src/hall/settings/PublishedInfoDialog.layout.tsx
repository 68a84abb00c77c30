/*
 * Shows the publishing data as rows of a caption and a value, with fixed advice and the version
 * below. The rows come from a list that is read once, when the module loads. The version label
 * gets no text here; it is linked so that the dialog can fill it in.
 */
import { colours, Dialog, Line, Surface, type } from '../../core/ui/kit';
import { Label, Layout, link, on, prefab } from '../../engine';
import { PublishedInfoDialog } from './PublishedInfoDialog';
import { publishing } from './publishing';

const advice =
  '抵制不良游戏，拒绝盗版游戏. 注意自我保护，谨防受骗上当.\n适度游戏益脑，沉迷游戏伤身. 合理安排时间，享受健康生活.';

/**
 * An empty value keeps its row and shows 未设置 in the softer ink. Six rows take 6 * 40 + 5 * 6 = 270
 * of the panel's 310; a seventh would need 316.
 */
const lines: ReadonlyArray<[what: string, text: string]> = [
  ['游戏名：', publishing.title],
  ['著作权人：', publishing.rightsHolder],
  ['审批文号：', publishing.approvalNumber],
  ['出版单位：', publishing.publisher],
  ['著作权登记号：', publishing.copyrightNumber],
  ['出版物号：', publishing.publicationNumber],
];

export const publishedInfoDialog = prefab(PublishedInfoDialog, (dialog) => (
  <Dialog name="PublishedInfoDialog" title="出版信息" onClose={on(dialog, 'clickClose')}>
    <Surface y={46} width={780} height={310}>
      <Layout direction="column" spacing={6}>
        {lines.map(([what, text]) => (
          <node width={700} height={40}>
            <Label {...type.body} fontSize={24} x={-70} anchorX={1} color={colours.inkSoft} string={what} />
            <Label
              {...type.body}
              fontSize={24}
              x={-60}
              anchorX={0}
              width={400}
              align="left"
              fit="shrink"
              color={text ? colours.ink : colours.inkSoft}
              string={text || '未设置'}
            />
          </node>
        ))}
      </Layout>
    </Surface>
    <Label {...type.note} y={-150} lineHeight={32} string={advice} />
    <Line y={-196} />
    <Label {...type.note} y={-222} ref={link(dialog, 'versionLabel')} />
  </Dialog>
));
