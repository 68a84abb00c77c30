import type { BundleContents } from '../../engine';
import { flyingBeans } from './prefab/JinDouFeiEffect';
import { roomScenePrefabs } from './room_scene_prefab';
import { commonTip } from './tip/CommonTip';
import { explainTip } from './tip/ExplainTip';
import { gameLogicTip } from './tip/GameLogicTip';
import { toast } from './tip/Toast';
import { warningTip } from './tip/WarningTip';

/** They come with the first page: a tip that had to be fetched could not report a lost connection. */
export const ui: BundleContents['assets'] = {
  'ui/tip/CommonTip': commonTip,
  'ui/tip/ExplainTip': explainTip,
  'ui/tip/GameLogicTip': gameLogicTip,
  'ui/tip/Toast': toast,
  'ui/tip/WarningTip': warningTip,
  'ui/prefab/JinDouFeiEffect': flyingBeans,
  ...roomScenePrefabs,
};
