import { prefab } from '../../engine';
import { tableEffects } from '../../table/effects/tableEffects';
import { GamePanel } from '../../table/ui/GamePanel';
import { corner } from './corner';
import { autoPlay, matching } from './covers';
import { kongs, offers } from './offers';
import { players } from './players';
import { hint, waits } from './waits';

/** What lies over the table. The hand at the lower edge and the discards in the middle stay free. */
export const gamePanel = prefab(GamePanel, (panel) => (
  <node name="GamePanel">
    {matching(panel)}
    {players(panel)}
    {hint(panel)}
    {waits()}
    {tableEffects()}
    {autoPlay(panel)}
    {offers()}
    {kongs()}
    {corner(panel)}
  </node>
));
