import { type BundleContents, JsonAsset } from '../engine';
import { tableCalls } from '../table/effects/calls';
import fan from './config/fan.json';
import game from './config/game.json';
import interaction from './config/interaction.json';
import props from './config/PropConfig.json';
import rank from './config/rank.json';
import share from './config/share.json';
import views from './config/ui.json';
import userConfig from './config/userConfig.json';
import { sounds } from './sounds';
import { findSprite } from './sprites';
import { ui } from './ui';

/** They come with the script: nothing asks for one of them a second time. */
const config: BundleContents['assets'] = {
  'config/game': new JsonAsset(game),
  'config/ui': new JsonAsset(views),
  'config/fan': new JsonAsset(fan),
  'config/userConfig': new JsonAsset(userConfig),
  'config/interaction': new JsonAsset(interaction),
  'config/PropConfig': new JsonAsset(props),
  'config/share': new JsonAsset(share),
  'config/rank': new JsonAsset(rank),
};

/** What is always at hand: `setResources(resources)` before the first scene. Each kind of asset has its own table. */
export const resources: BundleContents = {
  assets: { ...config, ...sounds, ...ui, ...tableCalls },
  find: findSprite,
};
