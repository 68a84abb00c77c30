/*
 * Checks the built client, both as files on disk and as a page in the browser. The first tests
 * read the build that is already in the build folder, so it must exist before they run. The one
 * that builds anew works in a temporary copy, and the last two serve files through BuiltPage and
 * swap them with `renew` while a page is open.
 */
import {
  cpSync,
  existsSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  utimesSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { expect, it, onTestFinished } from 'vitest';
import { BuiltPage } from '../../server/BuiltPage';
import { buildClient, buildFolder } from '../../server/build';
import { filesIn } from '../../server/files';
import { openGame } from './openGame';

it.each([
  ['a library', 'Mathew Groves'],
  ['a library that a library brings', 'Arnout Kazemier'],
  ['a library that comes late', 'three.js authors'],
  ['code that a library has borrowed', 'Copyright 2008 Google Inc.'],
  ['a font', 'The MaShanZheng Project Authors'],
  ['the emoji', 'Copyright (c) Microsoft Corporation'],
])('ships the page with the notice of %s', (_, holder) => {
  expect(readFileSync(`${buildFolder}/NOTICES.txt`, 'utf8')).toContain(holder);
});

it('names no file in its scripts that it leaves out', () => {
  const scripts = readdirSync(`${buildFolder}/assets`).filter((name) => name.endsWith('.js'));
  const named = scripts.flatMap((name) =>
    [...readFileSync(`${buildFolder}/assets/${name}`, 'utf8').matchAll(/"(assets\/[^"]+)"/g)].map(
      ([, file]) => file,
    ),
  );
  // Guards the next check, which would pass on an empty list if the pattern matched nothing.
  expect(named.length).toBeGreaterThan(100);
  expect(named.filter((file) => !existsSync(`${buildFolder}/${file}`))).toEqual([]);
});

it('stays whole while the next one is built, and leaves its files to the pages that are open', async () => {
  // Other tests play in the build that is there.
  const folder = mkdtempSync(join(tmpdir(), 'build-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  cpSync(buildFolder, folder, { recursive: true });
  // Stands for a file of an earlier build, which an open page may still ask for.
  const old = `${folder}/assets/old.js`;
  writeFileSync(old, '');
  let isBuilding = true;
  // The flag falls on failure too, so the loop below ends and `await building` reports the error.
  const building = buildClient(folder).finally(() => {
    isBuilding = false;
  });
  while (isBuilding) {
    expect(existsSync(`${folder}/index.html`)).toBe(true);
    await setTimeout(10);
  }
  await building;
  expect(existsSync(old)).toBe(true);

  // The clock has been set back since, and the next build is another one.
  const later = new Date(Date.now() + 600_000);
  // Ten minutes ahead for all files but `old.js`, which is thereby the one left behind in time.
  // The next build should remove it and write the emptied index anew.
  for (const file of filesIn(folder)) if (file !== old) utimesSync(file, later, later);
  writeFileSync(`${folder}/index.html`, '');
  await buildClient(folder);
  expect([old, `${folder}/index.html`].map((file) => existsSync(file))).toEqual([false, true]);
});

it('leaves a page of the build before as it is, when a file of it fails to come', async () => {
  const files = new BuiltPage(buildFolder);
  const game = await openGame({ files });
  await game.reads('快速开始');
  const index = `${buildFolder}/index.html`;
  // Gives the script another name, as a new build would: index-abc.js becomes index-later.js.
  const later = readFileSync(index, 'utf8').replace(/(index-)[\w-]+(\.js)/, '$1later$2');
  files.renew(new Map([[index, Buffer.from(later)]]));
  // Counted from here on, after the page has opened, so any navigation is a reload.
  let loads = 0;
  game.page.on('request', (request) => request.isNavigationRequest() && loads++);
  await game.page.route(/setting_dialog\.bundle/, (route) => route.abort());
  await game.press('Setting');
  await game.reads('加载Bundle失败');
  await game.page.unroute(/setting_dialog\.bundle/);
  await game.press('确定');
  // Waits for a reload as well, so that an unwanted one fails at the count below and not by a
  // timeout.
  await Promise.race([game.reads('音 效'), game.page.waitForEvent('load')]);
  expect(loads).toBe(0);
});

it('opens by itself when it is built for the first time', async () => {
  // Nothing is there yet, so the server can show only its notice that the game is being built.
  const folder = '/not/built/yet';
  const files = new BuiltPage(folder);
  const game = await openGame({ files }, (game) => {
    game.load = () => game.visit();
  });
  await game.page.waitForSelector('text=正在构建游戏');
  // The finished build is handed over under the paths of the missing folder. The page must then
  // find the game without another visit from the test.
  files.renew(
    new Map(filesIn(buildFolder).map((file) => [file.replace(buildFolder, folder), readFileSync(file)])),
  );
  await game.reads('快速开始');
});
