/*
 * Speaks words with eSpeak NG and returns them as one channel of floating-point samples; one
 * speech worker, started at the first call, serves all later ones.
 */
import startSpeech from '@echogarden/espeak-ng-emscripten';
import type { Sound } from '../../src/resources/sounds/signal';
import type { Spoken } from '../../src/resources/sounds/spokenWords';

let starting: ReturnType<typeof start> | undefined;
const start = async () => new (await startSpeech()).eSpeakNGWorker();

/** For machines without a Chinese voice of their own. */
export async function say({ words, speaker }: Spoken): Promise<Sound> {
  // Keeps the promise, not the worker, so calls that overlap share one start.
  starting ??= start();
  const voice = await starting;
  voice.set_voice(speaker === 'nan' ? 'cmn+m3' : 'cmn+f2');
  voice.set_rate(175);
  const said: number[] = [];
  voice.synthesize(words, (samples) => {
    // Scales 16-bit samples to -1 up to just below 1: -16384 becomes -0.5.
    for (const sample of samples ?? []) said.push(sample / 0x8000);
    return false;
  });
  return { rate: voice.get_samplerate(), channels: [Float32Array.from(said)] };
}
