import type { IDataContainer } from '../../core/data/IDataContainer';
import { RootDataContainer } from '../../core/data/RootDataContainer';
import { LogUtil } from '../../core/log/LogUtil';
import { RoomCmd } from '../../net/messages';

/** Takes bytes, holds the round as the server sees it, a `GameData`, and hands it on to the view model. */
export class GameDataContainer extends RootDataContainer {
  constructor(
    dataKey: string,
    private readonly wrapper: IDataContainer,
  ) {
    super(dataKey);
  }

  /** Empty bytes say that nothing has changed. */
  override write(bytes: Uint8Array | null, time: number): void {
    if (!bytes?.length) return;
    this.invalidate(time);
    try {
      const data = RoomCmd.GameData.fromBinary(bytes);
      LogUtil.log('decode gamedata:', data);
      super.write(data, time);
      this.wrapper.write(data, time);
    } catch (error) {
      console.error('decode game data failed:\n', error);
    }
  }

  override clear(): void {
    super.clear();
    this.wrapper.clear();
  }
}
