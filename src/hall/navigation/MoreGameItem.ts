/*
 * Shows one game's picture in a tile and opens that game's mini program on a touch. A null game
 * hides the tile; otherwise pictureOf picks the address, which a subclass can override.
 */
import { type GameItemData, GameItemType } from '../../core/config/remote/NavigateConfigContainer';
import { LogUtil } from '../../core/log/LogUtil';
import { BaseItem } from '../../core/ui/list/BaseItem';
import { StringUtil } from '../../core/util/StringUtil';
import { isValid, remote, type Sprite, type SpriteFrame } from '../../engine';

/** One game in the hall's drawer. */
export class MoreGameItem extends BaseItem<GameItemData | null> {
  jumpImg: Sprite | null = null;

  override bindData(game: GameItemData | null): void {
    super.bindData(game);
    this.node.active = game !== null;
    const address = game && this.pictureOf(game);
    const { jumpImg } = this;
    if (!jumpImg || !address || !StringUtil.isMeaningfulString(address)) return;
    // The tile may be bound to another game while a picture is on its way. Comparing the game
    // object keeps a late picture from landing on the wrong tile.
    const isWanted = () => isValid(this.node) && this.data === game;
    remote.load<SpriteFrame>(address, { ext: '.png', isWanted }, (error, picture) => {
      if (error) LogUtil.error('加载更多游戏Icon失败', error);
      else if (isWanted()) jumpImg.frame = picture;
    });
  }

  onClick(): void {
    const appId = this.data?.appId;
    if (appId && StringUtil.isMeaningfulString(appId)) appContext.sdk.navigateToMiniProgram(appId);
  }

  /**
   * A game without a type counts as HALL. Other types get no picture here, and then nothing is
   * loaded.
   */
  protected pictureOf({ type = GameItemType.HALL, imgUrl }: GameItemData): string | undefined {
    return type === GameItemType.HALL ? imgUrl : undefined;
  }
}
