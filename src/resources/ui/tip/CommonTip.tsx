/*
 * Lays out a small dialog with a title, a message and two buttons. The links hand these parts to
 * `CommonTip`, and each press goes back to a method of it.
 */
import { Dialog, MainButton, SecondButton, type } from '../../../core/ui/kit';
import { CommonTip } from '../../../core/ui/tip/CommonTip';
import { Label, Layout, link, on, prefab } from '../../../engine';

/**
 * Title and message have no text here, so it must come through the linked labels.
 */
export const commonTip = prefab(CommonTip, (tip) => (
  <Dialog name="CommonTip" size="small">
    <Label name="Title" {...type.head} y={125} ref={link(tip, 'title')} />
    <Label name="Message" {...type.body} fontSize={28} y={38} width={540} fit="wrap" ref={link(tip, 'msg')} />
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
