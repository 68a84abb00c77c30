import { loadSheets } from '../../core/ui/kit';
import type { BundleContents } from '../../engine';
import { effectPrefabs } from './prefab';
import { roomScenePrefabs } from './room_scene_prefab';
import { commonTip } from './tip/CommonTip';
import { explainTip } from './tip/ExplainTip';
import { gameLogicTip } from './tip/GameLogicTip';
import { toast } from './tip/Toast';
import { warningTip } from './tip/WarningTip';

/** Comes when the player first looks for a room. */
async function chooseRoomPanel() {
  const [panel] = await Promise.all([import('./panel/ChooseRoomPanel'), loadSheets('rooms')]);
  return panel.chooseRoomPanel;
}

/** The tips come with the first page: a tip that had to be fetched could not report a lost connection. */
export const ui: BundleContents['assets'] = {
  'ui/tip/CommonTip': commonTip,
  'ui/tip/ExplainTip': explainTip,
  'ui/tip/GameLogicTip': gameLogicTip,
  'ui/tip/Toast': toast,
  'ui/tip/WarningTip': warningTip,
  'ui/panel/ChooseRoomPanel': chooseRoomPanel,
  ...effectPrefabs,
  ...roomScenePrefabs,
};
