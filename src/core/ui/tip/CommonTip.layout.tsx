/*
 * Builds the tree of the question dialog and links its nodes to the fields of the component, whose
 * click methods receive the presses.
 */
import { Label, Layout, link, on, prefab } from '../../../engine';
import { Dialog, MainButton, Ribbon, SecondButton, type } from '../kit';
import { CommonTip } from './CommonTip';

/**
 * The ribbon starts without text, as binding the data sets its title, its width and whether it
 * shows.
 */
export const commonTip = prefab(CommonTip, (tip) => (
  <Dialog name="CommonTip" size="small">
    <Ribbon text="" y={196} nodeRef={link(tip, 'ribbon')} labelRef={link(tip, 'title')} />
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
