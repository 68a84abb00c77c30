/*
 * Walks the node tree as it stands right after the start, and checks each frame and letter found
 * there against the panel's own sheets and character set.
 */
import { expect, it } from 'vitest';
import { Label, root, Sprite } from '../../src/engine';
import { panelSheets } from '../../src/firstSheets';
import { panelCharacters } from '../../tools/art/characters';
import { startTogether } from './startTogether';

const sheets = import.meta.glob<{ frames: object }>('../../src/generated/art/*.json', { eager: true });

it('the loading panel shows whole before the other pictures and letters have come', async () => {
  await startTogether();
  const nodes = [...root.walk()];
  const pictures = nodes.flatMap((node) => node.getComponent(Sprite)?.frame?.name ?? []);
  const letters = nodes.flatMap((node) => [...(node.getComponent(Label)?.string ?? '')]);
  const first = panelSheets.flatMap((name) =>
    Object.keys(sheets[`../../src/generated/art/${name}.json`].frames),
  );
  // Without this, a tree with nothing in it would pass the two checks below.
  expect(pictures).toContain('logo');
  // The frame `white` may show without being in a panel sheet.
  expect(pictures.filter((name) => name !== 'white' && !first.includes(name))).toEqual([]);
  expect(letters.filter((letter) => !panelCharacters().includes(letter))).toEqual([]);
});
