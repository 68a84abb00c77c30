import { colours } from '../../../core/ui/kit/colours';
import { CommonTip } from '../../../core/ui/tip/CommonTip';
import { Label, link, on, prefab } from '../../../engine';
import { Panel, Row, Shade, TextButton } from './pieces';

export const commonTip = prefab(CommonTip, (tip) => (
  <node name="CommonTip">
    <Shade />
    <Panel name="Content">
      <Label name="Title" y={130} fontSize={34} color={colours.ink} ref={link(tip, 'title')} />
      <Label
        name="Message"
        y={45}
        width={500}
        fit="wrap"
        fontSize={28}
        color={colours.ink}
        ref={link(tip, 'msg')}
      />
      <Row name="Layout" y={-115}>
        <TextButton
          name="ButtonCancel"
          text="取消"
          look="second"
          onPress={on(tip, 'clickCancel')}
          nodeRef={link(tip, 'cancel')}
        />
        <TextButton
          name="ButtonConfirm"
          text="确定"
          onPress={on(tip, 'clickConfirm')}
          nodeRef={link(tip, 'confirm')}
        />
      </Row>
    </Panel>
  </node>
));
