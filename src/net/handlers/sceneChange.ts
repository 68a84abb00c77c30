import { SceneEnum } from '../../core/enums/SceneEnum';
import { LoadStatics } from '../../core/LoadStatics';
import { host } from '../../engine';
import { LoadPanel } from '../../login/LoadPanel';

/** A load that never reports back must not shut the player out for longer than this. */
const PATIENCE = 5000;

/** While the loading bar runs or a scene is on its way, login results wait. */
export function isSceneChanging(): boolean {
  return LoadPanel.isLoading || LoadStatics.isLoadingScene;
}

/** Only the newest change may end the wait. */
let newest: object | null = null;

/** To the present scene as well: another one may still be on its way, and must not open over it. */
export function changeScene(scene: string, onLaunched: () => void): void {
  const change = {};
  newest = change;
  LoadStatics.isLoadingScene = true;
  const release = () => {
    if (newest === change) LoadStatics.isLoadingScene = false;
  };
  const timer = host.setTimer(release, PATIENCE);
  // A table waits for its pictures, and meanwhile the hall must not look as if it could be used.
  appContext.loaderMgr.loadScene(scene, scene !== SceneEnum.HALL, () => {
    host.clearTimer(timer);
    release();
    onLaunched();
  });
}
