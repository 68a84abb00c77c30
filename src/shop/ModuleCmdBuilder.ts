import type { MessageType, PartialMessage } from '@protobuf-ts/runtime';
import { Cmd } from '../net/messages';
import { logRequest } from '../net/requestLog';

/** Builds the requests of a module that keeps its command codes to itself. Whoever asks for one sends it. */
export class ModuleCmdBuilder {
  packet(type: number, content: Uint8Array): Cmd.Packet {
    return Cmd.Packet.create({ type, content });
  }

  protected request<T extends object>(type: number, message: MessageType<T>, fields: PartialMessage<T>) {
    const record = message.create(fields);
    logRequest(type, record);
    return this.packet(type, message.toBinary(record));
  }
}
