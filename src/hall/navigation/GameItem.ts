import { type GameItemData, GameItemType } from '../../core/config/remote/NavigateConfigContainer';
import { AudioEnum } from '../../core/enums/AudioEnum';
import { MoreGameItem } from './MoreGameItem';

/** A game's tile that also serves lists for returning players, and makes its own click. No layout has it. */
export class GameItem extends MoreGameItem {
  override onClick(): void {
    appContext.audioManager.setAudioWityEnum(AudioEnum.CLICK);
    super.onClick();
  }

  protected override pictureOf(game: GameItemData): string | undefined {
    return game.type === GameItemType.OLD_BACK ? game.oldBackImgUrl : super.pictureOf(game);
  }
}
