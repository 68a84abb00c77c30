import type { IMessageType, PartialMessage } from '@protobuf-ts/runtime';
import type { Cmd, SharedCmd } from '../src/net/messages';
import { ResultCode } from '../src/net/ResultCode';
import type { Account } from './accounts';
import { type PlayerLink, packet } from './links';
import type { GameServer } from './server';

/** Thrown by a request that is refused; the text is shown to the player. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly code: number = ResultCode.FAILED,
  ) {
    super(message);
  }
}

/** A player on this server. */
export interface Who {
  server: GameServer;
  account: Account;
}

/** One request of a player on its way to an answer. */
export interface Call extends Who {
  link: PlayerLink;
  /** Pushes that the answer relies on go in front of it, what follows from it behind, all in one frame. */
  before: Cmd.Packet[];
  after: Cmd.Packet[];
}

/** Gives the answer, when the request has one. */
type Handler = (call: Call, content: Uint8Array) => Cmd.Packet | null;

/** Request handlers by command code. Each area of the game has a table of its own; the server joins them. */
export type Requests = Record<number, Handler>;

/**
 * A request that is answered with the next higher code. `handle` returns the fields of the answer, which is OK
 * unless it says otherwise, or throws a `Refusal`.
 *
 *     [CmdType.READY]: answered(CmdType.READY, RoomCmd.Ready, RoomCmd.ReadyResult, ({ account }, { ready }) => { … })
 */
export function answered<Q extends object, A extends { result?: SharedCmd.MsgResult }>(
  code: number,
  question: IMessageType<Q>,
  answer: IMessageType<A>,
  handle: (call: Call, request: Q) => PartialMessage<A> | undefined,
): Handler {
  return (call, content) => {
    const request = question.fromBinary(content);
    let fields: PartialMessage<A>;
    try {
      const result = { code: ResultCode.OK, msg: '' };
      fields = { result, ...handle(call, request) } as PartialMessage<A>;
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      fields = { result: { code: error.code, msg: error.message } } as PartialMessage<A>;
    }
    return packet(code + 1, answer, fields);
  };
}

/** The OK answer to a request that has not been made, as the hall login sends some along. */
export function unasked<A extends { result?: SharedCmd.MsgResult }>(
  code: number,
  answer: IMessageType<A>,
  fields: PartialMessage<A>,
): Cmd.Packet {
  return packet(code, answer, { result: { code: ResultCode.OK }, ...fields });
}

/** A request that the client does not wait for: it shows only in what the table sends next. */
export function silent<Q extends object>(
  question: IMessageType<Q>,
  handle: (call: Call, request: Q) => void,
): Handler {
  return (call, content) => {
    handle(call, question.fromBinary(content));
    return null;
  };
}
