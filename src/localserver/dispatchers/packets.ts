/*
 * Holds the shared success result and decodes a packet's content into a typed message; missing
 * content gives a message of default values.
 */
import type { IMessageType } from '@protobuf-ts/runtime';
import type { Cmd } from '../../net/messages';
import { ResultCode } from '../../net/ResultCode';

/** No answer of the offline server fails. */
export const OK = { result: { code: ResultCode.OK } };

export const readRequest = <T extends object>(type: IMessageType<T>, { content }: Cmd.Packet): T =>
  type.fromBinary(content ?? new Uint8Array());
