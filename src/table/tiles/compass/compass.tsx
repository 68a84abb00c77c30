/*
 * Puts the compass together and links its lights and digits to the components that drive them.
 * TableDir turns the Winds node, so the digits lie beside it, not in it, and keep facing the
 * player. They start hidden, until a countdown comes.
 */
import { attach, link, type Node } from '../../../engine';
import { Node3D } from '../../../engine/3d';
import type { GameLogic } from '../../GameLogic';
import { CompassBody, CompassLight, CountdownDigits, countdownTextures } from '../../models/compass';
import { DirAnimation } from './DirAnimation';
import { TableCountDown } from './TableCountDown';
import { TableDir } from './TableDir';

/** The compass with its lights in the middle of the table, and the countdown, which always faces the player. */
export function compass(logic: GameLogic): Node {
  const winds = new TableDir();
  const blinking = new DirAnimation();
  const countdown = attach(TableCountDown, { frameGroup: countdownTextures });
  // Neither view looks for rounds by itself: both wait for their bindData to be called.
  logic.tableDir = winds;
  logic.tableCountDown = countdown;
  return (
    <Node3D name="Compass" use={[countdown]}>
      <Node3D name="Winds" use={[winds, blinking]}>
        <CompassBody />
        <CompassLight wind={0} nodeRef={link(winds, 'east')} ref={link(blinking, 'dirNode')} />
        <CompassLight wind={1} nodeRef={link(winds, 'south')} />
        <CompassLight wind={2} nodeRef={link(winds, 'west')} />
        <CompassLight wind={3} nodeRef={link(winds, 'north')} />
      </Node3D>
      <CountdownDigits active={false} ref={link(countdown, 'renderer')} />
    </Node3D>
  );
}
