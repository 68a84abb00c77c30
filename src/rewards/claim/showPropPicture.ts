import type { PropConfigData } from '../../core/config/PropConfigData';
import { LogUtil } from '../../core/log/LogUtil';
import { awaitPicture } from '../../core/ui/awaitPicture';
import { resources, type Sprite, SpriteFrame } from '../../engine';

/** The sizes in which decorations are drawn. */
type Size = 'big' | 'mid' | 'small';

/** From here on codes belong to decorations, whose pictures are fetched when they are needed. */
const DECORATIONS = 3000;

/** Shows a prop's picture. One that arrives when the sprite already belongs to another prop is dropped. */
export function showPropPicture(sprite: Sprite, { code, image }: PropConfigData, size: Size = 'small'): void {
  const isWanted = awaitPicture(sprite);
  sprite.frame = null;
  if (code < DECORATIONS) {
    sprite.frame = appContext.spriteManager.getSpriteFrameByName(image);
    return;
  }
  const show = (error: unknown, frame: SpriteFrame | null) => {
    if (error) LogUtil.error('缺少道具图片', image, error);
    else if (isWanted()) sprite.frame = frame;
  };
  resources.load(`texture/prop/${size}/${image}/spriteFrame`, SpriteFrame, null, show, isWanted);
}
