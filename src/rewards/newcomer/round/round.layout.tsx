/*
 * Builds the card of the daily round task and wires its labels, button and finger to the
 * component's fields by name. The caller places the card through the node props and receives the
 * component through ref.
 */
import { Finger, PictureButton, Surface, type } from '../../../core/ui/kit';
import { frame, Label, Layout, link, type Node, type NodeProps, on, part } from '../../../engine';
import { amountType } from '../../welfare/pieces.layout';
import { NewcomersLimitLuxuryGiftRound } from './NewcomersLimitLuxuryGiftRound';

export const roundSection = (card: NodeProps, ref: (section: NewcomersLimitLuxuryGiftRound) => void): Node =>
  part(NewcomersLimitLuxuryGiftRound, (task) => {
    // Runs before the labels below are linked, so the caller should keep the component here and
    // call bindData later.
    ref(task);
    // The order counts: #showStatus uses the status number as index, so 0 gives play, 1 claim and
    // 2 claimed.
    task.buttonFrames = ['play', 'claim', 'claimed'].map((state) => frame(`newcomer/${state}`));
    return (
      <Surface name="RoundTask" {...card}>
        <Layout y={92} spacing={4}>
          <Label {...type.head} fontSize={28} string="今日对局" />
          <Label {...type.sum} ref={link(task, 'countLabel')} />
          <Label {...type.head} fontSize={28} string="局" />
        </Layout>
        <Label {...amountType} y={38} width={250} ref={link(task, 'awardLabel')} />
        <Label {...type.note} y={-6} ref={link(task, 'goPlayLabel')} nodeRef={link(task, 'goPlayNode')} />
        <PictureButton
          name="RoundTaskButton"
          picture="newcomer/play"
          y={-76}
          scale={0.9}
          onPress={on(task, 'clickBtn')}
          spriteRef={link(task, 'buttonSprite')}
        />
        <Finger x={96} y={-108} scale={0.8} active={false} nodeRef={link(task, 'finger')} />
      </Surface>
    );
  });
