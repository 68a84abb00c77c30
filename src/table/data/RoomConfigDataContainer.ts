/*
 * Decodes the bytes of a room's stakes and keeps the resulting message; null is logged and
 * ignored.
 */
import { RootDataContainer } from '../../core/data/RootDataContainer';
import { LogUtil } from '../../core/log/LogUtil';
import { RoomCmd } from '../../net/messages';

/** Takes bytes and holds the stakes of the room, a `RoomData`. */
export class RoomConfigDataContainer extends RootDataContainer {
  override write(bytes: Uint8Array | null, time: number): void {
    if (!bytes) {
      LogUtil.log('[RoomConfigDataContainer]roomData of null:', bytes);
      return;
    }
    // Comes before decoding, so it runs even for bytes that cannot be read; those never reach
    // `super.write`.
    this.invalidate(time);
    try {
      const data = RoomCmd.RoomData.fromBinary(bytes);
      LogUtil.log('decode roomData:', data);
      super.write(data, time);
    } catch (error) {
      console.error('decode room config data failed:\n', error);
    }
  }
}
