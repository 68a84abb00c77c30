import { AppContext } from '../../core/AppContext';
import { SpriteManager } from '../../core/assets/SpriteManager';
import { DailyRestStorage } from '../../core/data/DailyRestStorage';
import { loadFirstLook } from '../../core/ui/kit';
import { interfaceLayers } from '../../core/ui/layers';
import { UIManager } from '../../core/ui/UIManager';
import { FitPad } from '../../core/ui/widget/FitPad';
import { frames, type Node } from '../../engine';
import { MiniProgramPayCheck } from '../../payment/orders/MiniProgramPayCheck';
import { AntiAddictManager } from '../../platform/AntiAddictManager';
import { LoadBannerWhenConfigLoadSuccess } from '../../rewards/ads/LoadBannerWhenConfigLoadSuccess';
import { HandCardPool } from '../../table/HandCardPool';

/**
 * What outlives every scene. It is the first node of the start scene, with `AppContext` as its first component: all
 * others rely on the global that it puts up when it loads.
 */
export function persistentRoot(): Node {
  const uiMgr = new UIManager();
  const antiAddictManager = new AntiAddictManager();
  const spriteManager = new SpriteManager();
  void showProps(spriteManager);
  const cardPool = new HandCardPool();
  return (
    <AppContext
      name="Root"
      uiMgr={uiMgr}
      antiAddictManager={antiAddictManager}
      spriteManager={spriteManager}
      cardPool={cardPool}
      use={[
        uiMgr,
        antiAddictManager,
        spriteManager,
        cardPool,
        new FitPad(),
        new DailyRestStorage(),
        new MiniProgramPayCheck(),
        new LoadBannerWhenConfigLoadSuccess(),
      ]}
    >
      {interfaceLayers(uiMgr)}
    </AppContext>
  );
}

/** They are among what every view may count on. Nobody needs them before the hall, so the start does not wait. */
async function showProps(spriteManager: SpriteManager): Promise<void> {
  await loadFirstLook();
  spriteManager.propSpriteArray = [...frames.values()];
}
