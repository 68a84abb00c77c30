import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { afterEach, describe, expect, test, vi } from 'vitest';
import { LoadStatics } from '../../src/core/LoadStatics';
import { forgetSheets, loadSheets } from '../../src/core/ui/kit/sheets';
import {
  Button,
  bundles,
  frames,
  Label,
  type Node,
  remote,
  resetScenes,
  root,
  scenes,
  setResources,
} from '../../src/engine';
import { boxOnScreen } from '../../src/engine/2d/boxOnScreen';
import { director } from '../../src/engine/director';
import { HeadlessApp, HeadlessHost, settled } from '../../src/engine/headless';
import { firstSheets } from '../../src/firstSheets';
import { openGallery } from '../../src/gallery';
import { loadSamples } from '../../src/gallery/samples';
import { resources } from '../../src/resources';
import { registerBundles } from '../../src/resources/bundles';
import viewTable from '../../src/resources/config/ui.json';
import { registerScenes } from '../../src/scene';
import { displays, menuOf } from '../minigame/displays';
import './modules';

/** Rows of the table behind which there is no view. */
const unbuilt: string[] = ['NewYearActivityDialog', 'DeskTopEnterDialog'];
const REPEATS = 20;
/** The mini-game host's, which covers most on the smallest phone. */
const menu = menuOf(displays.small);

const samples = await loadSamples();
setFlagsFromString('--expose-gc');
const collectGarbage: () => void = runInNewContext('gc');

/** The empty gallery on a page that has just started: a view finds no sheet that it has not asked for. */
async function freshGallery() {
  resetScenes();
  forgetSheets();
  for (const { bundle } of viewTable) bundles.remove(bundle);
  setResources(resources);
  registerBundles();
  registerScenes();
  const app = new HeadlessApp(Object.assign(new HeadlessHost(), { windowSize: displays.small, menu }));
  const logged: string[] = [];
  vi.stubGlobal('fetch', async () => new Response('{}'));
  for (const level of ['log', 'info', 'warn'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation((...values) => void logged.push(values.join(' ')));
  // A sample may replace these for good; spied on, they are put back after the test.
  vi.spyOn(LoadStatics, 'isWechat', 'get');
  vi.spyOn(remote, 'load');
  await loadSheets(...firstSheets);
  await openGallery('');
  scenes.node?.find('stage')?.destroyChildren();
  // The offline server says so whenever it moves for the player, who in a sample never does.
  const faults = () => [
    ...logged.filter((line) => line !== 'Timeout!'),
    ...app.errors.map(({ where, error }) => `${where}: ${error}`),
  ];
  return { app, faults };
}

const openViews = () => [...appContext.uiMgr._uiMap.values()].flat();

/** Buttons and texts of which the menu hides a piece. What takes touches on the whole screen doesn't mind. */
function underMenu(view: Node): string[] {
  return [...view.walk()].flatMap((node) => {
    const label = node.getComponent(Label);
    if (!node.activeInHierarchy || !(label || node.getComponent(Button))) return [];
    const { left, top, width } = boxOnScreen(node);
    return left > 0 && left + width > menu.left && top < menu.top + menu.height
      ? [`${label?.string ?? node.name}`]
      : [];
  });
}

/** Only the mini-game has any. */
const videosIn = (view: Node): string[] =>
  [...view.walk()]
    .map((node) => node.getComponent(Label)?.string ?? '')
    .filter((text) => text.includes('视频'));

/** Shows the sample for so many seconds and closes all that it has opened. Gives the nodes that the view had. */
async function openAndClose(app: HeadlessApp, name: string, seconds: number): Promise<Array<WeakRef<Node>>> {
  const scenery = new Set(scenes.node?.children);
  let isSet = false;
  const view = () => openViews().find(({ data, node }) => data.name === name && node.activeInHierarchy);
  // A sample may wait for frames, and for modules, which come in real time.
  const frameUntilShown = () => app.run(0.5, () => isSet && Boolean(view()));
  const setUp = async () => {
    await samples[name]();
    isSet = true;
  };
  await Promise.all([setUp(), vi.waitUntil(frameUntilShown, { timeout: 60_000, interval: 1 })]);
  await app.run(seconds, undefined, 0.1);
  expect(underMenu(view()?.node ?? root), "under the host's menu").toEqual([]);
  expect(videosIn(view()?.node ?? root), 'videos on a web page').toEqual([]);
  const nodes = [...(view()?.node.walk() ?? [])].map((node) => new WeakRef(node));

  for (const { data, ui } of openViews()) appContext.uiMgr.hideUI(data.name, ui);
  expect(await app.run(5, () => openViews().length === 0 && Boolean(gallery?.isShown), 0.1)).toBe(true);
  // Some samples put a table behind their view.
  for (const node of [...(scenes.node?.children ?? [])]) if (!scenery.has(node)) node.destroy();
  return nodes;
}

/** What is there once all that was under way has ended. */
async function stock(app: HeadlessApp) {
  await app.run(12, undefined, 0.5);
  return {
    nodes: [...root.walk()].length,
    components: director.liveComponents,
    // A texture notes each picture that shows it.
    pictures: [...frames.values()].reduce((sum, { texture }) => sum + texture.listenerCount('update'), 0),
  };
}

/** A listener, timer or tween that was left behind holds on to its view, whichever list it stands in. */
async function stillHeld(views: Array<Array<WeakRef<Node>>>): Promise<number> {
  vi.clearAllMocks();
  await settled();
  collectGarbage();
  return views.filter((nodes) => nodes.some((node) => node.deref())).length;
}

afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

describe("opens with the sheets of its own bundle, clear of the host's menu, speaks of no video, closes, and leaves nothing behind", () => {
  test.each(viewTable.map(({ name }) => name).filter((name) => !unbuilt.includes(name)))(
    '%s',
    async (name) => {
      expect(Object.keys(samples)).toContain(name);
      const { app, faults } = await freshGallery();
      await openAndClose(app, name, 3);
      expect(faults()).toEqual([]);

      const before = await stock(app);
      const closed: Array<Array<WeakRef<Node>>> = [];
      for (let i = 0; i < REPEATS; i++) closed.push(await openAndClose(app, name, 0.2));
      expect(await stock(app)).toEqual(before);
      // The game may remember its latest view and the compiler an odd one. What leaks adds up.
      expect(await stillHeld(closed), 'closed views that are still held').toBeLessThan(REPEATS / 2);
      expect(faults()).toEqual([]);
    },
  );
});
