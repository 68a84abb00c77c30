/**
 * Records what the players call out, in `src/generated/voices`, for machines without a Chinese voice of their own.
 * `npm run generate` calls it; it does nothing when the words have not changed.
 */
import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import startSpeech from '@echogarden/espeak-ng-emscripten';
import { spokenWords } from '../src/resources/sounds/spokenWords';
import { hash, root } from './art/cache';

const folder = `${root}src/generated/voices/`;
const stampFile = `${folder}stamp`;
const stamp = hash(JSON.stringify(spokenWords), readFileSync(new URL(import.meta.url)));

if (!existsSync(stampFile) || readFileSync(stampFile, 'utf8') !== stamp) await recordAll();

async function recordAll(): Promise<void> {
  rmSync(folder, { recursive: true, force: true });
  mkdirSync(folder, { recursive: true });
  const { eSpeakNGWorker } = await startSpeech();
  const voice = new eSpeakNGWorker();
  for (const [path, { words, speaker }] of Object.entries(spokenWords)) {
    voice.set_voice(speaker === 'nan' ? 'cmn+m3' : 'cmn+f2');
    voice.set_rate(175);
    const parts: Buffer[] = [];
    voice.synthesize(words, (samples) => {
      // The speech library hands out parts of its own memory, so they are copied.
      if (samples)
        parts.push(Buffer.from(new Uint8Array(samples.buffer, samples.byteOffset, samples.byteLength)));
      return false;
    });
    writeFileSync(
      `${folder}${path.replaceAll('/', '-')}.wav`,
      wav(Buffer.concat(parts), voice.get_samplerate()),
    );
  }
  writeFileSync(stampFile, stamp);
}

/** One channel of 16-bit samples as a sound file. */
function wav(samples: Buffer, rate: number): Buffer {
  const head = Buffer.alloc(44);
  head.write('RIFF', 0);
  head.writeUInt32LE(36 + samples.length, 4);
  head.write('WAVEfmt ', 8);
  head.writeUInt32LE(16, 16);
  head.writeUInt16LE(1, 20);
  head.writeUInt16LE(1, 22);
  head.writeUInt32LE(rate, 24);
  head.writeUInt32LE(rate * 2, 28);
  head.writeUInt16LE(2, 32);
  head.writeUInt16LE(16, 34);
  head.write('data', 36);
  head.writeUInt32LE(samples.length, 40);
  return Buffer.concat([head, samples]);
}
