import { Cmd } from '../messages';

/** Turns requests into bytes and bytes into what the server sent together. */
export interface ICmdCodec {
  encode(packet: Cmd.Packet | null | undefined): Uint8Array | null;
  /** Throws on bytes that hold no packets. */
  decode(bytes: Uint8Array | null | undefined): Cmd.PacketGroup | null;
}

export class PacketGroupCodec implements ICmdCodec {
  encode(packet: Cmd.Packet | null | undefined): Uint8Array | null {
    return Cmd.Packet.is(packet) ? Cmd.Packet.toBinary(packet) : null;
  }

  decode(bytes: Uint8Array | null | undefined): Cmd.PacketGroup | null {
    return bytes ? Cmd.PacketGroup.fromBinary(bytes) : null;
  }
}
