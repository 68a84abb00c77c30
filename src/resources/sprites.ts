import { loadSheets } from '../core/ui/kit/sheets';
import { type AssetSource, frames } from '../engine';

/**
 * Pictures that are asked for by a path, which holds the code of a prop or the name of a tier. Several sizes share
 * one drawing: the view gives it its room.
 */
const families: ReadonlyArray<[path: RegExp, sheet: string, frame: string]> = [
  [/^texture\/prop\/(?:big|mid|small)\/(\d+)$/, 'decorations', 'prop/$1'],
  [/^texture\/prop\/(?:big|mid|small)\/([a-z_]+)$/, 'icons', '$1'],
  [/^texture\/decoration\/avatar_frame\/(\d+)_(?:hall|room)$/, 'frames', 'frame/$1'],
  [/^texture\/rank\/[023]\/rank(\d)$/, 'rank-$1', 'rank-large/$1'],
  [/^texture\/rank\/1\/rank(\d)$/, 'ranks', 'rank/$1'],
];

const ending = '/spriteFrame';

/** For the resources bundle: `resources.load('texture/prop/mid/3101/spriteFrame', SpriteFrame, …)`. */
export function findSprite(path: string): AssetSource | undefined {
  if (!path.endsWith(ending)) return undefined;
  const name = path.slice(0, -ending.length);
  const family = families.find(([pattern]) => pattern.test(name));
  if (!family) return undefined;
  const [pattern, sheet, picture] = family;
  return async () => {
    await loadSheets(name.replace(pattern, sheet));
    const found = frames.get(name.replace(pattern, picture));
    if (!found) throw new Error(`nobody has drawn "${name}"`);
    return found;
  };
}
