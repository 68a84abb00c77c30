import { createCipheriv, randomBytes } from 'node:crypto';

/** A number below 2 ** 32, which a few draws give away, or 128 bits in hex digits, which nothing does. */
export type Seed = number | string;

/** Every draw of the server. The same seed gives the same draws; without one, nobody can foretell them. */
export class Random {
  readonly #draw: () => number;

  constructor(readonly seed: Seed = newKey()) {
    this.#draw = typeof seed === 'number' ? mulberry32(seed) : keyStream(seed);
  }

  /** From 0 up to, but not including, 1. */
  next() {
    return this.#draw();
  }

  /** A whole number from `low` to `high`, both included. */
  between(low: number, high: number) {
    return low + Math.floor(this.next() * (high - low + 1));
  }

  pick<T>(list: readonly T[]) {
    return list[this.between(0, list.length - 1)];
  }

  /** A shuffled copy. */
  shuffle<T>(list: readonly T[]) {
    const mixed = [...list];
    for (let i = mixed.length - 1; i > 0; i--) {
      const j = this.between(0, i);
      [mixed[i], mixed[j]] = [mixed[j], mixed[i]];
    }
    return mixed;
  }

  /** For a generator whose draws can be repeated by themselves. It is as hard to find out as this one's own. */
  newSeed(): Seed {
    return typeof this.seed === 'number' ? this.between(0, 2 ** 32 - 1) : newKey();
  }
}

const newKey = () => randomBytes(16).toString('hex');

function mulberry32(seed: number) {
  let state = seed >>> 0;
  return () => {
    state = (state + 0x6d2b79f5) >>> 0;
    let t = state;
    t = Math.imul(t ^ (t >>> 15), t | 1);
    t ^= t + Math.imul(t ^ (t >>> 7), t | 61);
    return ((t ^ (t >>> 14)) >>> 0) / 2 ** 32;
  };
}

/** Six bytes for each draw, enough of them to deal a round. */
const ZEROS = new Uint8Array(6 * 200);

/** What AES makes of zeros: without the key, no part of it tells anything of the rest. */
function keyStream(key: string) {
  const cipher = createCipheriv('aes-128-ctr', Buffer.from(key, 'hex'), Buffer.alloc(16));
  let bytes = Buffer.alloc(0);
  return () => {
    if (bytes.length === 0) bytes = cipher.update(ZEROS);
    const draw = bytes.readUIntBE(0, 6) / 2 ** 48;
    bytes = bytes.subarray(6);
    return draw;
  };
}
