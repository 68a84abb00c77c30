import type { Cmd } from '../../net/messages';
import type { LSGameData } from '../LSGameData';

/** Plays the server's part for one request: it writes the answer into its container, or the move into the round. */
export interface ILocalDispatcher {
  readonly cmdType?: number;
  /** There is no round before the first matching. `arg` is what the sender gave beside the packet. */
  dispatch(packet: Cmd.Packet, round: LSGameData | undefined, arg?: unknown): void;
}
