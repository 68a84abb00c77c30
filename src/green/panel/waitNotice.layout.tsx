/*
 * Builds the notices that WaitNotice switches between: a turning tile while players are sought,
 * the choice made for the player, and a line for one who is broke. All three begin inactive and
 * are linked to the component, whose updateSelf turns them on. The tiles and the suit picture of
 * the choice share the spot at x -222, so just one of them may be active at a time.
 */
import { PopIn, ProgressBar, Surface, type } from '../../core/ui/kit';
import { turningTile } from '../../core/ui/TurningTile';
import { Label, link, type Node, part, Sprite } from '../../engine';
import { ABOVE_HAND } from '../../table/ui/panel/edge';
import { TileFace } from '../../table/ui/TileFace';
import type { GreenGamePanel } from './GreenGamePanel';
import { WaitNotice } from './WaitNotice';

export function waitNotice(panel: GreenGamePanel): Node {
  return part(WaitNotice, (notice) => {
    // The caller gets only the node back, so the component reaches the panel through this field.
    panel.waitNotice = notice;
    return (
      <node name="Notice">
        <Surface
          look="plaque"
          y={98}
          width={430}
          height={210}
          active={false}
          nodeRef={link(notice, 'matching')}
        >
          <node y={32} scale={0.9}>
            {turningTile()}
          </node>
          <Label {...type.head} color="#fff4dc" y={-52} string="正在寻找牌友…" />
        </Surface>
        {choice(notice)}
        <Surface look="glass" y={-290} width={560} height={70} active={false} nodeRef={link(notice, 'broke')}>
          <Label {...type.light} fontSize={26} string="本局已破产，下一局若没有金豆会再送您" />
        </Surface>
      </node>
    );
  });
}

/** Where the text begins, beside the picture. */
const TEXT = { x: -100, anchorX: 0 };

/**
 * The tiles are built from left to right, and WaitNotice binds tile i to card i in that order. The
 * bar spans x -102 to 312, about from where the text begins (-100) to where the time ends (310).
 */
const choice = (notice: WaitNotice): Node => (
  <Surface
    look="plaque"
    y={ABOVE_HAND + 72}
    width={700}
    height={160}
    active={false}
    nodeRef={link(notice, 'choice')}
    use={[new PopIn()]}
  >
    <node x={-222} nodeRef={link(notice, 'tiles')}>
      {[-1, 0, 1].map((place) => (
        <TileFace x={68 * place} width={66} cardRef={(card) => notice.cards.push(card)} />
      ))}
    </node>
    <Sprite x={-222} ref={link(notice, 'suit')} />
    <Label {...type.head} {...TEXT} y={40} fontSize={36} color="#ffe7a3" ref={link(notice, 'title')} />
    <Label {...type.light} x={310} anchorX={1} y={38} color="#ffe7a3" ref={link(notice, 'timeLabel')} />
    <Label {...type.light} {...TEXT} y={-4} fontSize={26} ref={link(notice, 'text')} />
    <ProgressBar x={105} y={-45} width={414} height={20} fillRef={link(notice, 'timeBar')} />
  </Surface>
);
