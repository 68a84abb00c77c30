import { onTestFailed, vi } from 'vitest';
import { createWatchedServer, type TestSettings, type WatchedServer } from '../../server/testing';
import { SceneEnum } from '../../src/core/enums/SceneEnum';
import { loadSheet, resetScenes, type SheetManifest, setResources } from '../../src/engine';
import { HeadlessApp } from '../../src/engine/headless';
import { LoadPanel } from '../../src/login/LoadPanel';
import { NativeLogUtil } from '../../src/platform/log/NativeLogUtil';
import { resources } from '../../src/resources';
import { registerBundles } from '../../src/resources/bundles';
import { registerScenes } from '../../src/scene';
import { texts } from './finger';
import { clientTime, linkTo } from './memorySocket';
import './modules';

const sheets = import.meta.glob<SheetManifest>('../../src/generated/art/*.json', {
  eager: true,
  import: 'default',
});

const { log } = console;

interface Together {
  app: HeadlessApp;
  server: WatchedServer;
}

/**
 * The whole client without a screen and a game server, in one process and on one stepped clock:
 *
 *     const { app, server } = await startTogether({ money: 1000 });
 *     await app.run(20, () => scenes.current === SceneEnum.HALL);
 *
 * The start scene is open and the login about to begin. `lines` is what the console got.
 *
 * Given what an earlier call returned, the page is loaded anew: the same device, server and time.
 */
export async function startTogether(settings: TestSettings = {}, before?: Together, host = before?.app.host) {
  if (before) leavePage();
  // A wait that has run out only tells that nothing came.
  else onTestFailed(() => log('On the screen:', texts().join(' · ')));
  resetScenes();
  const app = new HeadlessApp(host);
  const server =
    before?.server ?? createWatchedServer({ seed: 1, scheduler: clientTime, isQuiet: true, ...settings });
  vi.stubGlobal('fetch', fetchFrom(server));
  const lines: unknown[][] = [];
  for (const level of ['log', 'info', 'warn', 'error'] as const) {
    vi.spyOn(console, level).mockImplementation((...values) => void lines.push([level, ...values]));
  }
  // The game would take the console over, and turn each line into text.
  vi.spyOn(NativeLogUtil.prototype, 'reWriteLog').mockImplementation(() => {});

  for (const sheet of Object.values(sheets)) await loadSheet(sheet, '');
  setResources(resources);
  registerBundles();
  registerScenes();
  LoadPanel.isLoading = true;
  await app.loadScene(SceneEnum.START);
  appContext.networkManager.openSocket = linkTo(server);
  return { app, server, lines };
}

function leavePage(): void {
  const { networkManager } = appContext;
  networkManager.closeGate();
  networkManager.closeHall();
  networkManager.closeRoom();
}

/** Addresses that name no machine lie on the server, as they do for the page that it serves. */
function fetchFrom(server: WatchedServer): typeof fetch {
  return async (input, init) => {
    const request =
      input instanceof Request ? input : new Request(new URL(`${input}`, 'http://localhost'), init);
    const { pathname, search, host } = new URL(request.url);
    const answer = server.http(request.method, pathname + search, await request.text(), host);
    return new Response(answer.body as BodyInit, answer);
  };
}
