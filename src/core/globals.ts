import type { BackpackModule } from '../shop/backpack/BackpackModule';
import type { ShopModule } from '../shop/store/ShopModule';
import type { GameContext } from '../table/GameContext';
import type { AppContext } from './AppContext';
import type { LogUtil as Logger } from './log/LogUtil';

/**
 * What all code, hot-fix scripts included, reaches by name. They are real properties of the global object, and
 * scripts may replace their members at run time.
 */
declare global {
  var appContext: AppContext;
  /** The table's root; stays readable after its scene has gone. */
  var gameContext: GameContext;
  var LogUtil: typeof Logger;
  var shopModule: ShopModule;
  var backpackModule: BackpackModule;
}
