import type { MessageType } from '@protobuf-ts/runtime';
import { LogUtil } from '../../core/log/LogUtil';

/** Decodes the record that a message carries as bytes; null when there is none or it is malformed. */
export function decodeExtra<T extends object>(
  type: MessageType<T>,
  bytes: Uint8Array | undefined,
  logText: string,
): T | null {
  if (!bytes?.length) return null;
  try {
    const record = type.fromBinary(bytes);
    LogUtil.log(logText, record);
    return record;
  } catch (error) {
    LogUtil.error(logText, error);
    return null;
  }
}
