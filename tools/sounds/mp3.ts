import { createMp3Encoder } from 'wasm-media-encoders';
import type { Sound } from '../../src/resources/sounds/signal';

type Encoder = Awaited<ReturnType<typeof createMp3Encoder>>;
type Settings = Parameters<Encoder['configure']>[0];

const encoder = await createMp3Encoder();

export function mp3({ rate, channels }: Sound, bitrate: 32 | 64): Buffer {
  encoder.configure({ sampleRate: rate, channels: channels.length, bitrate } as Settings);
  // The encoder hands out parts of its own memory, so they are copied.
  return Buffer.concat([Buffer.from(encoder.encode(channels)), Buffer.from(encoder.finalize())]);
}
