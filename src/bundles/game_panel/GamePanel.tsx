import { prefab } from '../../engine';
import { tableEffects } from '../../table/effects/tableEffects';
import { GamePanel } from '../../table/ui/GamePanel';
import { corner } from './corner';
import { autoPlay, matching } from './covers';
import { doubled } from './doubled';
import { invitation } from './friends';
import { kongs, offers } from './offers';
import { players } from './players';
import { cards, firstRecharge, piggyBank, roundTask, talk } from './sides';
import { hint, waits } from './waits';

/**
 * What lies over the table. Places count from the middle of the screen, as the tiles do; only what stands beside the
 * table keeps to an edge. The own hand and the discards stay free.
 */
const layOut = (isRanked: boolean) => (panel: GamePanel) => (
  <node name="GamePanel">
    {matching(panel)}
    {!isRanked && invitation(panel)}
    {players(panel, isRanked)}
    {hint(panel)}
    {waits()}
    {doubled(panel)}
    {tableEffects()}
    {autoPlay(panel)}
    {offers()}
    {kongs()}
    {cards()}
    {talk()}
    {roundTask(panel)}
    {piggyBank(panel)}
    {firstRecharge()}
    {corner(panel)}
  </node>
);

export const gamePanel = prefab(GamePanel, layOut(false));
export const rankGamePanel = prefab(GamePanel, layOut(true));
