import { loadFirstLook, loadSheets } from '../core/ui/kit';
import { commonTip } from '../core/ui/tip/CommonTip.layout';
import { explainTip } from '../core/ui/tip/ExplainTip.layout';
import { gameLogicTip } from '../core/ui/tip/GameLogicTip.layout';
import { toast } from '../core/ui/tip/Toast.layout';
import { warningTip } from '../core/ui/tip/WarningTip.layout';
import type { BundleContents, Prefab } from '../engine';
import { effectPrefabs } from '../table/effects/effectPrefabs';
import { roomScenePrefabs } from '../table/scene/scenePrefabs';

/** Comes when the player first looks for a room. */
async function chooseRoomPanel() {
  const [panel] = await Promise.all([import('../hall/rooms/ChooseRoomPanel.layout'), loadSheets('rooms')]);
  return panel.chooseRoomPanel;
}

/** Over the loading panel, a tip may come before its letters have. */
const whole = (load: () => Prefab | Promise<Prefab>) => () => loadFirstLook().then(load);

/** The tips come with the first page: a tip that had to be fetched could not report a lost connection. */
export const ui: BundleContents['assets'] = {
  'ui/tip/CommonTip': whole(() => commonTip),
  'ui/tip/ExplainTip': whole(() => explainTip),
  'ui/tip/GameLogicTip': whole(() => gameLogicTip),
  'ui/tip/Toast': whole(() => toast),
  'ui/tip/WarningTip': whole(() => warningTip),
  'ui/tip/AuthenticationTip': whole(
    async () => (await import('../login/realName/AuthenticationTip.layout')).authenticationTip,
  ),
  LogController: whole(
    async () => (await import('../platform/log/viewer/LogController.layout')).logController,
  ),
  'ui/panel/ChooseRoomPanel': chooseRoomPanel,
  ...effectPrefabs,
  ...roomScenePrefabs,
};
