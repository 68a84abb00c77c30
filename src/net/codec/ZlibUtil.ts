import { Gunzip, Unzlib, zlibSync } from 'fflate';
import { LogUtil } from '../../core/log/LogUtil';

/** Far more than any answer needs. */
const INFLATED_LIMIT = 1024 * 1024;
/** Bytes inflated at a time. They unfold to a thousand times as many at most, so a bomb is stopped early. */
const STEP = 4096;
/** The length of nothing at all, compressed. From less the library makes nothing without complaint. */
const SHORTEST = 8;

/** Each frame is a zlib stream of its own, at the fastest level. Both ways yield null for what fails. */
export const ZlibUtil = {
  encode(bytes: Uint8Array): Uint8Array | null {
    try {
      const frame = zlibSync(bytes, { level: 1 });
      // The library notes the level differently; servers expect the header that zlib itself writes for it.
      frame[1] = 0x01;
      return frame;
    } catch (error) {
      LogUtil.info(error);
      return null;
    }
  },

  /** Takes gzip streams as well. */
  decode(frame: Uint8Array): Uint8Array | null {
    try {
      return inflate(frame);
    } catch (error) {
      LogUtil.error(error);
      return null;
    }
  },
};

function inflate(frame: Uint8Array): Uint8Array {
  if (frame.length < SHORTEST) throw new Error(`${frame.length} bytes are no compressed frame`);
  const parts: Uint8Array[] = [];
  let size = 0;
  const Stream = frame[0] === 0x1f ? Gunzip : Unzlib;
  const stream = new Stream((part) => {
    size += part.length;
    if (size > INFLATED_LIMIT)
      throw new Error(`${frame.length} bytes inflate to more than ${INFLATED_LIMIT}`);
    parts.push(part);
  });
  let at = 0;
  do {
    const next = at + STEP;
    stream.push(frame.subarray(at, next), next >= frame.length);
    at = next;
  } while (at < frame.length);
  return parts.length === 1 ? parts[0] : join(parts, size);
}

function join(parts: Uint8Array[], size: number): Uint8Array {
  const whole = new Uint8Array(size);
  let at = 0;
  for (const part of parts) {
    whole.set(part, at);
    at += part.length;
  }
  return whole;
}
