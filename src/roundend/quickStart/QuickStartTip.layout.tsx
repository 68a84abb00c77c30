/*
 * Lays out the quick start tip: a shade, a panel with the message and one button, and an empty
 * node for the banner. Shade and banner stand outside the linked content node, so moving or
 * scaling the content leaves them in place.
 */
import { MainButton, Panel, PopIn, Shade, type } from '../../core/ui/kit';
import { link, on, prefab, RichText } from '../../engine';
import { QuickStartTip } from './QuickStartTip';

export const quickStartTip = prefab(QuickStartTip, (tip) => (
  <node name="QuickStartTip">
    <Shade />
    <node name="Content" nodeRef={link(tip, 'content')}>
      <Panel size="small" title="提示" onClose={on(tip, 'closeTip')} use={[new PopIn()]}>
        <RichText
          {...type.body}
          fontSize={24}
          y={42}
          width={556}
          fit="wrap"
          lineHeight={42}
          ref={link(tip, 'msg')}
        />
        <MainButton name="Confirm" text="快速开始" y={-105} width={260} onPress={on(tip, 'clickConfirm')} />
      </Panel>
    </node>
    <node name="Banner" y={-180} nodeRef={link(tip, 'bannerNode')} />
  </node>
));
