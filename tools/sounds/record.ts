/** Records effects, music and voices as MP3 files. */
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { effects } from '../../src/resources/sounds/effects';
import { tunes } from '../../src/resources/sounds/music';
import { level, type Sound } from '../../src/resources/sounds/signal';
import { spokenWords } from '../../src/resources/sounds/spokenWords';
import { Studio } from '../../src/resources/sounds/studio';
import { cachedContent, emptyFolder, hash, sources } from '../art/cache';
import { mp3 } from './mp3';
import { say } from './speech';

/** The highest sample of each kind: effects and voices are played twice as loud as recorded, music softer. */
const peaks = { effect: 0.34, voice: 0.4, music: 0.8 };

/**
 * An MP3 file begins and ends with a silence whose length is up to the decoder. So a tune's file holds so many
 * seconds of its end before it and of its beginning after it: any stretch of the tune's length then goes round.
 */
const MARGIN = 0.25;

function withMargins({ rate, channels }: Sound): Sound {
  const margin = MARGIN * rate;
  const widen = (tune: Float32Array) =>
    new Float32Array(tune.length + 2 * margin).map((_, i) => tune[(i - margin + tune.length) % tune.length]);
  return { rate, channels: channels.map(widen) };
}

export async function recordSounds(): Promise<void> {
  const folder = emptyFolder('src/generated/sounds');
  const write = (path: string, content: Buffer) => {
    mkdirSync(dirname(folder + path), { recursive: true });
    writeFileSync(`${folder}${path}.mp3`, content);
  };
  const tools = hash(...sources('tools/sounds'));

  for (const [path, spoken] of Object.entries(spokenWords)) {
    const record = async () => {
      const sound = await say(spoken);
      level(sound.channels, peaks.voice);
      return mp3(sound, 32);
    };
    write(path, await cachedContent(tools + JSON.stringify(spoken), 'mp3', record));
  }

  for (const [path, { seconds, room = 0, play }] of Object.entries(effects)) {
    const studio = new Studio(seconds, 32_000, 1, room);
    play(studio);
    const sound = studio.render();
    level(sound.channels, peaks.effect);
    write(path, mp3(sound, 64));
  }

  const score = hash(
    ...[
      'resources/sounds/music',
      'resources/sounds/studio',
      'resources/sounds/signal',
      'core/util/thrown',
    ].flatMap((file) => sources(`src/${file}.ts`)),
  );
  const rounds: Record<string, { start: number; end: number }> = {};
  for (const [path, { seconds, compose }] of Object.entries(tunes)) {
    const record = async () => {
      const sound = compose();
      level(sound.channels, peaks.music);
      return mp3(withMargins(sound), 64);
    };
    write(path, await cachedContent(tools + score + path, 'mp3', record));
    rounds[path] = { start: MARGIN, end: MARGIN + seconds };
  }
  writeFileSync(`${folder}rounds.json`, JSON.stringify(rounds));
}
