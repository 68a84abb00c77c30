/*
 * Lays out the task dialog: a line of text, three stage cards and a progress bar beneath them.
 * Building a stage also registers its item with the view, which later binds the server's stages to
 * these items by position. The bar's fill, marker and count are linked for refreshProgress to
 * move.
 */
import { MainButton, Rays, Surface, type } from '../../core/ui/kit';
import { frame, Label, link, type Node, on, part, prefab, Sprite } from '../../engine';
import { BannerDialog } from './BannerDialog';
import { RoundTaskDialog } from './RoundTaskDialog';
import { RoundTaskInfoItem } from './RoundTaskInfoItem';

/**
 * Length of the fill. The track is 12 wider, which leaves 6 at either end.
 */
const BAR = 880;
/** Of the stages, from the middle. */
const PLACES = [-300, 0, 300];

export const roundTaskDialog = prefab(RoundTaskDialog, (view) => (
  <BannerDialog
    view={view}
    name="RoundTaskDialog"
    title="对局任务"
    width={1060}
    height={600}
    onClose={on(view, 'clickClose')}
  >
    <Label {...type.body} y={218} string="六红中场连续对局，金豆越领越多" />
    {bar(view)}
    {PLACES.map((x, i) => stage(view, x, i))}
  </BannerDialog>
));

/**
 * The fill is anchored at its left end, x -440, so it grows to the right and its children count
 * from there. A stage at x -300 thus lies 140 along the 880, a share of about 0.16; the others lie
 * at 0.5 and 0.84.
 */
const bar = (view: RoundTaskDialog): Node => (
  <Sprite name="Bar" frame={frame('bar/track')} y={-160} width={BAR + 12} height={36}>
    <Sprite
      frame={frame('bar/fill')}
      x={-BAR / 2}
      anchorX={0}
      width={BAR}
      height={24}
      fill={0}
      ref={link(view, 'progress')}
    >
      <node name="Marker" nodeRef={link(view, 'progressBar')}>
        <Sprite frame={frame('bar/marker')} y={-34} angle={180} />
        <Label {...type.sum} fontSize={30} y={-80} ref={link(view, 'curPlayCount')} />
      </node>
    </Sprite>
  </Sprite>
);

const stage = (view: RoundTaskDialog, x: number, size: number): Node =>
  part(RoundTaskInfoItem, (item) => {
    // The items must be added from left to right, since the first one gets the stage with the
    // fewest rounds.
    view.taskList.push(item);
    item.avaliableFrames = [frame(`task/prize-${size}`)];
    item.unAvaliableFrames = [frame(`task/taken-${size}`)];
    // Button and received mark start hidden, so an item shows just its hint until data is bound.
    return (
      <Surface name={`Stage${size + 1}`} look="card" x={x} y={32} width={264} height={300}>
        <Rays y={50} scale={0.42} nodeRef={link(item, 'awardSpine')} />
        <Sprite y={62} scale={0.84} ref={(sprite) => item.awardSprites.push(sprite)} />
        <Label {...type.sum} y={-48} ref={link(item, 'award')} />
        <Label {...type.note} y={-104} string="完成对局即可领取" nodeRef={link(item, 'hintNode')} />
        <MainButton
          name="GainButton"
          text="领取"
          y={-106}
          width={210}
          height={76}
          active={false}
          onPress={on(item, 'clickGain')}
          nodeRef={link(item, 'gainBtn')}
        />
        <Sprite frame={frame('mark/received')} y={44} active={false} nodeRef={link(item, 'gainedNode')} />
        <Surface look="plaque" y={-190} width={96} height={50}>
          <Label {...type.light} ref={link(item, 'round')} />
        </Surface>
      </Surface>
    );
  });
