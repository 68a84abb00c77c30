import { resources, type Sprite, SpriteFrame } from '../../engine';
import { LogUtil } from '../log/LogUtil';
import { awaitPicture } from './awaitPicture';

/** The folder of each size in which the tiers' emblems are drawn. */
const folders = { large: 0, row: 1, profile: 2, hall: 3 } as const;

/**
 * Shows the emblem of a tier of the ranked season as soon as it has arrived, unless the sprite belongs to another tier
 * by then. A tier that does not exist has none.
 */
export function showTier(sprite: Sprite, level: number, size: keyof typeof folders): void {
  const isWanted = awaitPicture(sprite);
  const tier = appContext.configHelper.getRankConfigData(level);
  if (!tier) {
    sprite.frame = null;
    return;
  }
  const path = `texture/rank/${folders[size]}/${tier.image}/spriteFrame`;
  const show = (error: unknown, picture: SpriteFrame | null) => {
    if (error) LogUtil.error('加载段位图片失败', path, error);
    if (picture && isWanted()) sprite.frame = picture;
  };
  resources.load(path, SpriteFrame, null, show, isWanted);
}
