import { deflateSync, inflateSync } from 'node:zlib';
import type { IMessageType, PartialMessage } from '@protobuf-ts/runtime';
import { Cmd } from '../src/net/messages';
import type { Account } from './accounts';

export const LINK_PATHS = ['/gate', '/hall', '/room'] as const;
export type LinkPath = (typeof LINK_PATHS)[number];

/** What the client's end of a link is told. */
export interface LinkHandlers {
  onFrame(frame: Uint8Array): void;
  /** `crashed`: the link broke off instead of being closed. */
  onClose(crashed: boolean): void;
  /** Whether nobody has been there for some seconds. Left out within one process. */
  isSilent?(): boolean;
}

/** The client's end of a link. */
export interface Link {
  send(frame: Uint8Array): void;
  close(): void;
}

/** The server's end of a link. */
export interface PlayerLink {
  readonly path: LinkPath;
  /** Name under which the client reached the server: addresses in answers are built from it. */
  readonly host: string;
  /** Tells apart where players come from: see `ipOf`. */
  readonly ip: string;
  /** Who is logged in here. The only source for "who asks": packets are never believed. */
  account: Account | null;
  /** The time of the gate login that led here; 0 when the address doesn't say. */
  gateLogin: number;
  /** The day of the last login to the hall here; 0 before it. */
  hallDay: number;
  readonly open: boolean;
  /** The client has been out of reach for some seconds, or its page hidden: nobody is there. */
  readonly isSilent: boolean;
  /**
   * Sends packets together in one frame; the client takes one frame each time it draws. It keeps only the last
   * value of each code, so one frame never holds a code twice.
   */
  send(...packets: Cmd.Packet[]): void;
  close(): void;
}

const FRAME_LIMIT = 64 * 1024;

/** Where the gate, or the hall, sends the client next. */
export function addressOf(path: LinkPath, { host, gateLogin }: PlayerLink) {
  return `ws://${host}${path}?gateLogin=${gateLogin}`;
}

export function packet<T extends object>(
  code: number,
  type: IMessageType<T>,
  fields: PartialMessage<T>,
): Cmd.Packet {
  return { type: code, content: type.toBinary(type.create(fields)) };
}

export function encodeGroup(packet: Cmd.Packet[], sentAt: number) {
  // A copy, as the original would keep its block of 16 KB for as long as the frame waits to be sent.
  return new Uint8Array(deflateSync(Cmd.PacketGroup.toBinary({ packet, sentAt }), { level: 1 }));
}

/** Throws on anything that is no packet, and stops inflating what grows too large. */
export function decodePacket(frame: Uint8Array) {
  return Cmd.Packet.fromBinary(inflateSync(frame, { maxOutputLength: FRAME_LIMIT }));
}
