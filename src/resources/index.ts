import { type BundleContents, JsonAsset } from '../engine';
import { tableCalls } from '../table/effects/calls';
import interaction from './config/interaction.json';
import { sounds } from './sounds';
import { findSprite } from './sprites';
import { ui } from './ui';

/** Each file is fetched when it is first asked for. */
const json = (load: () => Promise<{ default: unknown }>) => async () => new JsonAsset((await load()).default);

const config: BundleContents['assets'] = {
  'config/game': json(() => import('./config/game.json')),
  'config/ui': json(() => import('./config/ui.json')),
  'config/fan': json(() => import('./config/fan.json')),
  'config/userConfig': json(() => import('./config/userConfig.json')),
  // The voices need it from the start.
  'config/interaction': new JsonAsset(interaction),
  'config/PropConfig': json(() => import('./config/PropConfig.json')),
  'config/share': json(() => import('./config/share.json')),
  'config/rank': json(() => import('./config/rank.json')),
};

/** What is always at hand: `setResources(resources)` before the first scene. Each kind of asset has its own table. */
export const resources: BundleContents = {
  assets: { ...config, ...sounds, ...ui, ...tableCalls },
  find: findSprite,
};
