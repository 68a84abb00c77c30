import { vi } from 'vitest';
import { createServer, type GameServer } from '../../server/server';
import type { Settings } from '../../server/settings';
import { registerBundles } from '../../src/bundles';
import { SceneEnum } from '../../src/core/enums/SceneEnum';
import { LoadStatics } from '../../src/core/LoadStatics';
import { loadSheet, resetScenes, type SheetManifest, setResources } from '../../src/engine';
import { HeadlessApp, HeadlessHost } from '../../src/engine/headless';
import { LoadPanel } from '../../src/login/LoadPanel';
import { resources } from '../../src/resources';
import { registerScenes } from '../../src/scene';
import { clientTime, linkTo } from './memorySocket';

const sheets = import.meta.glob<SheetManifest>('../../src/generated/art/*.json', {
  eager: true,
  import: 'default',
});

// To fetch a module takes real time, for which the game's does not wait. So everything is here beforehand.
import.meta.glob(['../../src/{bundles,resources,scene}/**/*.{ts,tsx,json}', '!**/*.test.*'], { eager: true });

/**
 * The whole client without a screen and a game server, in one process and on one stepped clock:
 *
 *     const { app, server } = await startTogether({ money: 1000 });
 *     await app.run(20, () => scenes.current === SceneEnum.HALL);
 *
 * The start scene is open and the login about to begin. `entries` is the device's storage: hand on that of an earlier
 * client, `app.host.entries`, to come back as the same player. `lines` is what the console got.
 */
export async function startTogether(settings: Settings = {}, entries = new Map<string, string>()) {
  resetScenes();
  const app = new HeadlessApp(new HeadlessHost(undefined, entries));
  const server = createServer({ seed: 1, scheduler: clientTime, ...settings });
  vi.stubGlobal('fetch', fetchFrom(server));
  const lines: unknown[][] = [];
  for (const level of ['log', 'info', 'warn', 'error'] as const) {
    vi.spyOn(console, level).mockImplementation((...values) => void lines.push([level, ...values]));
  }

  for (const sheet of Object.values(sheets)) await loadSheet(sheet, '');
  setResources(resources);
  registerBundles();
  registerScenes();
  LoadStatics.init();
  LoadPanel.isLoading = true;
  await app.loadScene(SceneEnum.START);
  appContext.networkManager.openSocket = linkTo(server);
  return { app, server, lines };
}

/** Addresses that name no machine lie on the server, as they do for the page that it serves. */
function fetchFrom(server: GameServer): typeof fetch {
  return async (input, init) => {
    const request =
      input instanceof Request ? input : new Request(new URL(`${input}`, 'http://localhost'), init);
    const { pathname, search, host } = new URL(request.url);
    const answer = server.http(request.method, pathname + search, await request.text(), host);
    return new Response(answer.body as BodyInit, answer);
  };
}
