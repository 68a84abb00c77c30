import { Label, Layout, link, type Node, on, part, prefab } from '../../../engine';
import { Dialog, MainButton, Ribbon, SecondButton, type } from '../kit';
import { CommonTip } from './CommonTip';
import { TitleRibbon } from './TitleRibbon';

export const commonTip = prefab(CommonTip, (tip) => (
  <Dialog name="CommonTip" size="small">
    {title(tip)}
    <Label name="Message" {...type.body} fontSize={28} y={48} width={540} fit="wrap" ref={link(tip, 'msg')} />
    <Layout name="Layout" y={-105} spacing={40}>
      <SecondButton
        name="ButtonCancel"
        text="取消"
        onPress={on(tip, 'clickCancel')}
        nodeRef={link(tip, 'cancel')}
      />
      <MainButton
        name="ButtonConfirm"
        text="确定"
        onPress={on(tip, 'clickConfirm')}
        nodeRef={link(tip, 'confirm')}
      />
    </Layout>
  </Dialog>
));

function title(tip: CommonTip): Node {
  return part(TitleRibbon, (title) => (
    <node y={196}>
      <Ribbon
        text=""
        nodeRef={link(title, 'ribbon')}
        labelRef={(label) => {
          title.label = label;
          tip.title = label;
        }}
      />
    </node>
  ));
}
