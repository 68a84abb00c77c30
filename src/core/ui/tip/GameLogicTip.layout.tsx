import { Button, Label, Layout, link, on, prefab, TouchArea } from '../../../engine';
import { MainButton, Panel, PopIn, SecondButton, Shade, type } from '../kit';
import { wholeScreen } from '../wholeScreen';
import { GameLogicTip } from './GameLogicTip';

/** Touches go no further than the tip, also where it neither dims the screen nor closes when one lands beside it. */
export const gameLogicTip = prefab(GameLogicTip, (tip) => (
  <node name="GameLogicTip">
    <TouchArea use={[wholeScreen()]} />
    <Shade nodeRef={link(tip, 'blackBackGroud')} />
    <Button use={[wholeScreen()]} onPress={on(tip, 'clickClose')} nodeRef={link(tip, 'backgroundClickBtn')} />
    <Panel
      name="Content"
      size="small"
      onClose={on(tip, 'clickClose')}
      closeRef={link(tip, 'closeBtn')}
      use={[new TouchArea(), new PopIn()]}
    >
      <Label
        {...type.body}
        string="是否解散牌桌并返回大厅？"
        y={50}
        width={500}
        fit="wrap"
        ref={link(tip, 'content')}
      />
      <Layout y={-105} spacing={40}>
        <SecondButton text="取消" onPress={on(tip, 'clickCancel')} nodeRef={link(tip, 'cancelBtn')} />
        <MainButton text="确定" onPress={on(tip, 'clickConfirm')} nodeRef={link(tip, 'confirmBtn')} />
      </Layout>
    </Panel>
  </node>
));
