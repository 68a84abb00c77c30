import { RootDataContainer } from '../../core/data/RootDataContainer';
import { GameModeEnum } from '../../core/enums/GameModeEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { HallCmd } from '../../net/messages';

const modesWithRooms: Readonly<Record<number, string>> = {
  [GameModeEnum.XUE_LIU_CHENG_HE]: 'decode xue liu mode result',
  [GameModeEnum.LIU_GE_HONG_ZHONG]: 'decode liu ge hong zhong mode result',
  [GameModeEnum.WU_HONG_ZHONG]: 'decode wu hong zhong mode mode result',
};

/** Takes the chosen play mode and holds its list of rooms, a `ClassicModeData`. */
export class ChoosePlayModeDataContainer extends RootDataContainer {
  /** A mode without rooms, or with unreadable ones, leaves those of the mode before. */
  override write(playMode: HallCmd.PlayMode | null, time: number): void {
    this.invalidate(time);
    const logText = modesWithRooms[playMode?.code ?? 0];
    if (!playMode || !logText) return;
    try {
      const rooms = HallCmd.ClassicModeData.fromBinary(playMode.data);
      LogUtil.info(logText, rooms);
      super.write(rooms, time);
    } catch (error) {
      console.error('decode playmode failed:\n', error);
    }
  }
}
