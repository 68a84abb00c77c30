import type { PropConfigData } from '../../core/config/PropConfigData';
import type { PropPathEnum } from '../../core/enums/PropPathEnum';
import { isValid, type Label, type Sprite, type SpriteFrame } from '../../engine';

/** The path that each sprite waits for. */
const wanted = new WeakMap<Sprite, string>();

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
  const path = config ? `${folder}${config.image}/spriteFrame` : '';
  wanted.set(picture, path);
  name.string = config?.name ?? '';
  if (!config) {
    picture.frame = null;
    return;
  }
  const isWanted = () => wanted.get(picture) === path && isValid(picture);
  const show = (frame: SpriteFrame) => {
    if (isWanted()) picture.frame = frame;
  };
  backpackModule.getSpriteFrameByUrl(path, show, isWanted);
}
