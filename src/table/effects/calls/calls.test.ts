/*
 * Checks that each key of EffectSpinePathEnum leads to a drawing that loadCalls can build and
 * move, and that brushWords holds the characters of all three word lists.
 */
import { expect, it } from 'vitest';
import { brushWords } from '../../../../art/words';
import { startInterface } from '../../../core/ui/testing/startInterface';
import { Node } from '../../../engine';
import { EffectSpineNameEnum } from '../EffectSpineNameEnum';
import { EffectSpinePathEnum } from '../EffectSpinePathEnum';
import { loadCalls } from './calls';
import { cards, often, rare } from './words';

it('everything that is called at the table can be drawn, from its first moment to its last', async () => {
  const app = startInterface();
  for (const [key, path] of Object.entries(EffectSpinePathEnum)) {
    const calls = await loadCalls(path);
    const call = calls.find(EffectSpineNameEnum[key as keyof typeof EffectSpineNameEnum]);
    // A name missing from the loaded calls leaves move undefined, and the expectation below then
    // names the key.
    const move = call?.draw?.(new Node());
    for (const share of [0, 0.5, 1]) move?.(share * (call?.seconds ?? 0));
    expect(move, key).toBeDefined();
  }
  expect(app.errors).toEqual([]);
});

it('the drawing tools know every character of it', () => {
  // Entries of often are pairs of text and look; the other lists hold plain texts.
  const texts = [
    Object.values(often).map(([text]) => text),
    Object.values(rare),
    Object.values(cards),
  ].flat();
  expect([...texts.join('')].filter((sign) => !brushWords.includes(sign))).toEqual([]);
});
