import type { MessageType } from '@protobuf-ts/runtime';
import type { IDataContainer } from '../../core/data/IDataContainer';
import { LogUtil } from '../../core/log/LogUtil';
import { host } from '../../engine';
import type { Cmd } from '../messages';

export interface IDispatcher {
  readonly cmdType: number;
  /** The decoded message, or null when there is none. */
  dispatch(packet: Cmd.Packet | null | undefined): object | null;
}

/** Stores the messages of one command code. Subclasses spread parts of the message into further containers. */
export class BaseDispatcher<T extends object = object> implements IDispatcher {
  constructor(
    readonly cmdType: number,
    protected readonly container: IDataContainer<T> | null,
    /** None for codes whose packets say all by arriving. */
    private readonly decoder: MessageType<T> | null,
  ) {}

  dispatch(packet: Cmd.Packet | null | undefined): T | null {
    const message = this.#store(packet);
    if (message) this.followUp(message);
    return message;
  }

  /** What a message brings about beyond its own container. */
  protected followUp(_message: T): void {}

  #store(packet: Cmd.Packet | null | undefined): T | null {
    if (!packet) return null;
    try {
      const message = packet.content && this.decoder ? this.decoder.fromBinary(packet.content) : null;
      LogUtil.log('receive cmd:', packet.type, withoutToken(message));
      if (message) this.container?.write(message, host.now());
      return message;
    } catch (error) {
      LogUtil.error(`decode failed:${this.cmdType}\n`, error);
      return null;
    }
  }
}

/** The log may end up in files, where no session token belongs. */
function withoutToken(message: object | null): object | null {
  if (!message || !('token' in message)) return message;
  const { token, ...rest } = message;
  return rest;
}
