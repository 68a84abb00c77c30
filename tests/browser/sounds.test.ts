import { expect, it } from 'vitest';
import { spokenWords } from '../../src/resources/sounds/spokenWords';
import { openGame } from './openGame';

it('plays no voice louder than the speakers can', async () => {
  const game = await openGame();
  await game.reads('快速开始');
  const peaks = await game.page.evaluate(async (paths) => {
    const peaks: number[] = [];
    const played = new Promise<void>((done) => {
      engine.effects.playOnce = ({ samples }, volume = 1) => {
        const highest = samples
          ?.getChannelData(0)
          .reduce((high, sample) => Math.max(high, Math.abs(sample)), 0);
        if (peaks.push((highest ?? 0) * volume) === paths.length) done();
      };
    });
    for (const path of paths) appContext.audioManager.setAudio(path);
    await played;
    return peaks;
  }, Object.keys(spokenWords));
  expect(Math.max(...peaks)).toBeLessThan(1);
  expect(Math.min(...peaks)).toBeGreaterThan(0.5);
});
