import type { PropConfigData } from '../../core/config/PropConfigData';
import type { PropPathEnum } from '../../core/enums/PropPathEnum';
import { awaitPicture } from '../../core/ui/awaitPicture';
import type { Label, Sprite, SpriteFrame } from '../../engine';

/** The row of a prop. Where the server knows more props than this client, the log says which. */
export function propConfigOf(code: number): PropConfigData | null {
  const config = appContext.configHelper.getPropConfigData(code);
  if (!config) console.error('缺少道具配置', code);
  return config;
}

/** Name and picture of a decoration; neither for an unknown one. Cells are reused, so a late picture may be dropped. */
export function showDecoration(
  config: PropConfigData | null,
  name: Label,
  picture: Sprite,
  folder: PropPathEnum,
): void {
  const isWanted = awaitPicture(picture);
  name.string = config?.name ?? '';
  if (!config) {
    picture.frame = null;
    return;
  }
  const show = (frame: SpriteFrame) => {
    if (isWanted()) picture.frame = frame;
  };
  backpackModule.getSpriteFrameByUrl(`${folder}${config.image}/spriteFrame`, show, isWanted);
}
