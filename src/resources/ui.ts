import { loadSheets } from '../core/ui/kit';
import { commonTip } from '../core/ui/tip/CommonTip.layout';
import { explainTip } from '../core/ui/tip/ExplainTip.layout';
import { gameLogicTip } from '../core/ui/tip/GameLogicTip.layout';
import { toast } from '../core/ui/tip/Toast.layout';
import { warningTip } from '../core/ui/tip/WarningTip.layout';
import type { BundleContents } from '../engine';
import { effectPrefabs } from '../table/effects/effectPrefabs';
import { roomScenePrefabs } from '../table/scene/scenePrefabs';

/** Comes when the player first looks for a room. */
async function chooseRoomPanel() {
  const [panel] = await Promise.all([import('../hall/rooms/ChooseRoomPanel.layout'), loadSheets('rooms')]);
  return panel.chooseRoomPanel;
}

/** The tips come with the first page: a tip that had to be fetched could not report a lost connection. */
export const ui: BundleContents['assets'] = {
  'ui/tip/CommonTip': commonTip,
  'ui/tip/ExplainTip': explainTip,
  'ui/tip/GameLogicTip': gameLogicTip,
  'ui/tip/Toast': toast,
  'ui/tip/WarningTip': warningTip,
  'ui/tip/AuthenticationTip': async () =>
    (await import('../login/realName/AuthenticationTip.layout')).authenticationTip,
  LogController: async () => (await import('../platform/log/viewer/LogController.layout')).logController,
  'ui/panel/ChooseRoomPanel': chooseRoomPanel,
  ...effectPrefabs,
  ...roomScenePrefabs,
};
