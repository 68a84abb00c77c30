import {
  Component,
  loadSheet,
  type Node,
  resetScenes,
  root,
  type SheetManifest,
  setResources,
} from '../../../engine';
import { HeadlessApp } from '../../../engine/headless';
import { resources } from '../../../resources';
import viewTable from '../../../resources/config/ui.json';
import type { AppContext } from '../../AppContext';
import { BundleManager } from '../../assets/BundleManager';
import { LoaderManager } from '../../assets/LoaderManager';
import { ListenerManager } from '../../event/ListenerManager';
import { TaskManager } from '../../task/TaskManager';
import { interfaceLayers } from '../layers';
import { UIManager } from '../UIManager';

const sheets = import.meta.glob<SheetManifest>('../../../generated/art/*.json', {
  eager: true,
  import: 'default',
});

/** Steps the managers, as the composition root does in the game. */
class Ticker extends Component {
  override update(dt: number): void {
    appContext.taskManager.update(dt);
    appContext.uiMgr.update(dt);
  }
}

/**
 * The real interface without a screen and without the rest of the game: views open by name and answer to presses.
 * What else a view reaches through `appContext`, its test gives in `members`.
 *
 *     const app = startInterface({ dataRep });
 *     appContext.uiMgr.showUI(UIEnum.MAIL_DIALOG);
 *     await app.run(0.1);
 *     app.press('Dialog/MailDialog/Close');
 */
export function startInterface(members: Partial<Record<keyof AppContext, unknown>> = {}): TestInterface {
  resetScenes();
  for (const sheet of Object.values(sheets)) void loadSheet(sheet, '');
  setResources(resources);
  const app = new TestInterface();
  const uiMgr = new UIManager();
  globalThis.appContext = {
    uiMgr,
    taskManager: new TaskManager(),
    listenerMgr: new ListenerManager(),
    loaderMgr: new LoaderManager(),
    bundleMgr: new BundleManager(),
    configHelper: { getUIConfig, getGiftCheck: () => false },
    audioManager: { setAudioWityEnum() {} },
    cmdRouter: { isCatchingUp: false },
    ...members,
  } as unknown as AppContext;
  root.addChild(<node use={[uiMgr, new Ticker()]}>{interfaceLayers(uiMgr)}</node>);
  return app;
}

function getUIConfig(name: string) {
  const row = viewTable.find((view) => view.name === name);
  return row ? { ...row, type: Number(row.type), deleteBundleAfterClose: false } : null;
}

export class TestInterface extends HeadlessApp {
  /** A node by the names from the layer down, the first that fits: "Dialog/MailDialog". */
  find(path: string): Node {
    const found = root.children[0].find(path);
    if (!found) throw new Error(`there is no ${path}`);
    return found;
  }
}
