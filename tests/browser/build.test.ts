import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { expect, it } from 'vitest';
import { buildFolder } from '../../server/build';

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
  expect(named.length).toBeGreaterThan(100);
  expect(named.filter((file) => !existsSync(`${buildFolder}/${file}`))).toEqual([]);
});
