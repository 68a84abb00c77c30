/*
 * Shows one sample on a bare stage, or a grid of buttons when the name matches no sample.
 * openGallery gathers the samples, loads a scene made for the purpose, waits for the config and
 * only then runs the chosen function. A node it returns goes on the stage; otherwise the sample
 * has opened its view through uiMgr.
 */
import { GameListenerEnum } from '../core/enums/GameListenerEnum';
import { loadFirstLook, SecondButton } from '../core/ui/kit';
import { UIManagerState } from '../core/ui/UIData';
import { Label, Layout, Node, ScrollView, scenes } from '../engine';
import { persistentRoot } from '../scene/start/root';
import { teaHouse } from '../scene/teaHouse';
import { loadSamples } from './samples';

declare global {
  /** For the tool that takes the pictures. */
  var gallery: { readonly names: string[]; readonly isShown: boolean } | undefined;
}

/** Shows one view alone, with its sample data; without a name, the list of all. */
export async function openGallery(name: string): Promise<void> {
  const [samples] = await Promise.all([loadSamples(), loadFirstLook()]);
  const names = Object.keys(samples).sort();
  let isReady = false;
  globalThis.gallery = {
    names,
    get isShown() {
      // A sample may return while uiMgr still works through its queue, so both must be done. If a
      // sample throws, isReady stays false and this never turns true.
      return isReady && !isOpening();
    },
  };
  const stage = new Node('stage');
  scenes.register('gallery', async () => ({ default: () => [persistentRoot(), teaHouse(), stage] }));
  await new Promise<void>((resolve, reject) =>
    scenes.load('gallery', (error) => (error ? reject(error) : resolve())),
  );
  await loadViewTable();
  const shown = await (samples[name] ?? (() => contents(names)))();
  if (shown instanceof Node) stage.addChild(shown);
  isReady = true;
}

/** Whether a view is still on its way. */
function isOpening(): boolean {
  const { uiMgr } = appContext;
  return uiMgr.state !== UIManagerState.IDLE || uiMgr._uiQueue.length > 0;
}

/** Views open by name only once their table is there. */
function loadViewTable(): Promise<void> {
  const { configHelper, listenerMgr } = appContext;
  return new Promise((resolve) => {
    // Listen before init starts, or an event sent during init would be missed and the promise
    // would never settle.
    listenerMgr.addOnce(GameListenerEnum.GAME_LAUNCH_CONFIG_LOADED, appContext, resolve);
    configHelper.init();
  });
}

function contents(names: string[]): Node {
  const open = (name: string) => () => {
    // Changing the search reloads the page, so no state carries over from one sample to the next.
    location.search = `?view=${name}`;
  };
  return (
    <ScrollView width={1240} height={690}>
      <Layout direction="grid" spacing={14} padding={10}>
        {names.map((name) => (
          <SecondButton
            width={230}
            height={60}
            fontSize={20}
            text={name}
            ref={(button) => button.addPress(open(name))}
          />
        ))}
        {names.length === 0 && <Label string="no samples yet" />}
      </Layout>
    </ScrollView>
  );
}
