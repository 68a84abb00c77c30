/** The licence notices of all that a build ships and that others have made. */
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import type { Plugin } from 'vite';

const installed = (name: string) => `${import.meta.dirname}/../node_modules/${name}`;

/** Cut into our own fonts and picture sheets at install, so no import leads to them. */
const MATERIALS = [
  '@fontsource/ma-shan-zheng',
  '@fontsource/noto-sans-sc',
  '@fontsource/zcool-kuaile',
  '@iconify-json/fluent-emoji',
];

const MIT_TERMS = `Permission is hereby granted, free of charge, to any person obtaining a copy
of this software and associated documentation files (the "Software"), to deal
in the Software without restriction, including without limitation the rights
to use, copy, modify, merge, publish, distribute, sublicense, and/or sell
copies of the Software, and to permit persons to whom the Software is
furnished to do so, subject to the following conditions:

The above copyright notice and this permission notice shall be included in all
copies or substantial portions of the Software.

THE SOFTWARE IS PROVIDED "AS IS", WITHOUT WARRANTY OF ANY KIND, EXPRESS OR
IMPLIED, INCLUDING BUT NOT LIMITED TO THE WARRANTIES OF MERCHANTABILITY,
FITNESS FOR A PARTICULAR PURPOSE AND NONINFRINGEMENT. IN NO EVENT SHALL THE
AUTHORS OR COPYRIGHT HOLDERS BE LIABLE FOR ANY CLAIM, DAMAGES OR OTHER
LIABILITY, WHETHER IN AN ACTION OF CONTRACT, TORT OR OTHERWISE, ARISING FROM,
OUT OF OR IN CONNECTION WITH THE SOFTWARE OR THE USE OR OTHER DEALINGS IN THE
SOFTWARE.`;

const read = (file: string) => readFileSync(file, 'utf8');

/** Writes them into one file. The libraries are those whose code is in the build: nobody keeps a list. */
export const notices: Plugin = {
  name: 'notices',
  generateBundle(_, bundle) {
    const filesOf = new Map(MATERIALS.map((name): [string, string[]] => [name, []]));
    for (const file of Object.values(bundle).flatMap((part) =>
      part.type === 'chunk' ? part.moduleIds : [],
    )) {
      const name = /.*\/node_modules\/((@[^/]+\/)?[^/]+)\//.exec(file)?.[1];
      if (name && existsSync(file)) filesOf.set(name, [...(filesOf.get(name) ?? []), file]);
    }
    const all = [...filesOf.keys()].sort().map((name) => noticeOf(name, filesOf.get(name) ?? []));
    const source = ['This game contains the following works of others.', ...all].join(
      `\n\n${'='.repeat(80)}\n`,
    );
    this.emitFile({ type: 'asset', fileName: 'NOTICES.txt', source: `${source}\n` });
  },
};

function noticeOf(name: string, files: string[]): string {
  const folder = installed(name);
  const { version, license } = JSON.parse(read(`${folder}/package.json`));
  // Code that a library has borrowed has its notice at the head of its file, which the build drops.
  const heads = files.flatMap((file) => /^\/\/ Copyright.*(\n\/\/.*)*/.exec(read(file))?.[0] ?? []);
  const borrowed = heads.map((head) => head.replaceAll(/^\/\/ ?/gm, ''));
  return [`${name} ${version}, ${license}`, licenceIn(folder), ...borrowed].join('\n\n');
}

function licenceIn(folder: string): string {
  const file = readdirSync(folder).find((name) => /^licen[cs]e/i.test(name));
  if (file) return read(`${folder}/${file}`).trim();
  // A set of icons only names its author and licence.
  const { author, license } = JSON.parse(read(`${folder}/info.json`));
  if (license.spdx !== 'MIT') throw new Error(`${folder} has no licence text`);
  return `Copyright (c) ${author.name}, ${author.url}\n\n${MIT_TERMS}`;
}
