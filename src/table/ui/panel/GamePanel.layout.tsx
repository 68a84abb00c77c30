import { prefab } from '../../../engine';
import { GoodStartOpener } from '../../../roundend/dragonStart/GoodStartOpener';
import { SmallSettlementOpener } from '../../../roundend/smallSettlement/SmallSettlementOpener';
import { tableEffects } from '../../effects/tableEffects';
import { chat } from '../chat/chat.layout';
import { invitation } from '../friends/friends.layout';
import { cards, firstRecharge, piggyBank, roundTask, talk } from '../menu/sides.layout';
import { kongs, offers } from '../offers/offers.layout';
import { players } from '../seats/players.layout';
import { sichuanDisplays } from '../sichuan/sichuan.layout';
import { corner } from '../status/corner.layout';
import { doubled } from '../status/doubled.layout';
import { hint, waits } from '../ting/waits.layout';
import { autoPlay, matching } from './covers.layout';
import { GamePanel } from './GamePanel';

/**
 * What lies over the table. Places count from the middle of the screen, as the tiles do; only what stands beside the
 * table keeps to an edge. The own hand and the discards stay free.
 */
const layOut = (isRanked: boolean) => (panel: GamePanel) => (
  <node name="GamePanel" use={[new GoodStartOpener(), new SmallSettlementOpener()]}>
    {matching(panel)}
    {!isRanked && invitation(panel)}
    {players(panel, isRanked)}
    {hint(panel)}
    {waits(panel)}
    {doubled(panel)}
    {isRanked && sichuanDisplays(panel)}
    {tableEffects(panel.playerInfos?.playerInfoList)}
    {chat(panel)}
    {autoPlay(panel)}
    {offers({ hint: panel.tingHintUI?.node })}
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
