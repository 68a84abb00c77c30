/*
 * Measures loudness as the highest absolute sample, where 1 is full scale. One test listens at the
 * point where the game hands its voices over for playing, the other renders a tone through the
 * limiter offline.
 */
import { expect, it } from 'vitest';
import { limiterOf } from '../../src/engine/limiter';
import { spokenWords } from '../../src/resources/sounds/spokenWords';
import { openGame } from './openGame';

it('plays no voice louder than the speakers can', async () => {
  const game = await openGame();
  await game.reads('快速开始');
  const peaks = await game.page.evaluate(async (paths) => {
    const peaks: number[] = [];
    const played = new Promise<void>((done) => {
      // Replaces playback, so it must be in place before the first setAudio. push returns the new
      // length, which ends the promise with the last path. A sound without samples counts as 0 and
      // fails the lower bound.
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

it('plays several calls at once without distortion, and a single sound as loud as it is', async () => {
  const { page } = await openGame();
  const peakOf = async (volume: number, limiter: typeof limiterOf) => {
    // One channel, one second long: 48,000 samples at 48,000 a second. A sine swings between -1
    // and 1, so the gain is also the peak to expect.
    const context = new OfflineAudioContext(1, 48_000, 48_000);
    const gain = context.createGain();
    const tone = context.createOscillator();
    gain.gain.value = volume;
    tone.connect(gain).connect(limiter(context));
    tone.start(0.1);
    const samples = (await context.startRendering()).getChannelData(0);
    return samples.reduce((high, sample) => Math.max(high, Math.abs(sample)), 0);
  };
  const peaks: number[] = [];
  // Both functions travel to the page as source text, so neither may use a name from outside its
  // own body.
  for (const volume of [0.1, 0.7, 4]) peaks.push(await page.evaluate(`(${peakOf})(${volume}, ${limiterOf})`));
  expect(peaks[0]).toBeCloseTo(0.1, 2);
  expect(peaks[1]).toBeCloseTo(0.7, 1);
  expect(peaks[2]).toBeLessThan(1);
});
