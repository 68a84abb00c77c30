/*
 * Lays out a question over the whole screen, with its shade, text and buttons linked to
 * `GameLogicTip`. A press on the background or the corner button calls `clickClose`, while the two
 * text buttons have methods of their own.
 */
import { colours } from '../../../core/ui/kit/colours';
import { GameLogicTip } from '../../../core/ui/tip/GameLogicTip';
import { attach, Button, Label, link, on, prefab, TouchArea, Widget } from '../../../engine';
import { CloseButton, Panel, Row, Shade, TextButton } from './pieces';

/**
 * A function, since two nodes use it and each needs a widget of its own.
 */
const wholeScreen = () => attach(Widget, { top: 0, bottom: 0, left: 0, right: 0 });

/**
 * The order counts: the panel comes after the full-screen button, and its own touch area before
 * its buttons, so that a press beside them meets the panel and does not close the tip.
 */
export const gameLogicTip = prefab(GameLogicTip, (tip) => (
  <node name="GameLogicTip">
    <TouchArea use={[wholeScreen()]} />
    <Shade nodeRef={link(tip, 'blackBackGroud')} />
    <Button use={[wholeScreen()]} onPress={on(tip, 'clickClose')} nodeRef={link(tip, 'backgroundClickBtn')} />
    <Panel name="Content">
      <TouchArea width={620} height={400} />
      <Label
        string="是否解散牌桌并返回大厅？"
        y={50}
        width={500}
        fit="wrap"
        fontSize={30}
        color={colours.ink}
        ref={link(tip, 'content')}
      />
      <Row y={-110}>
        <TextButton
          text="取消"
          look="second"
          onPress={on(tip, 'clickCancel')}
          nodeRef={link(tip, 'cancelBtn')}
        />
        <TextButton text="确定" onPress={on(tip, 'clickConfirm')} nodeRef={link(tip, 'confirmBtn')} />
      </Row>
      <CloseButton x={290} y={180} onPress={on(tip, 'clickClose')} nodeRef={link(tip, 'closeBtn')} />
    </Panel>
  </node>
));
