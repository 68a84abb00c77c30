import { LoginDataKey } from '../core/enums/LoginDataKey';
import { RechargeLabelEnum } from '../core/enums/RechargeLabelEnum';
import { SceneEnum } from '../core/enums/SceneEnum';
import { UIEnum } from '../core/enums/UIEnum';
import { LogUtil } from '../core/log/LogUtil';
import { uiHelper } from '../core/ui/uiHelper';
import { PlatformUtil } from '../core/util/PlatformUtil';
import { type Bundle, bundles, Prefab, resources } from '../engine';
import type { GateCmd, HallCmd } from '../net/messages';
import { ServerType } from '../net/ServerType';
import { stored } from '../net/store';
import { welcomeGiftView } from '../rewards/welcomeGift/showWelcomeGift';

interface Destination {
  scene: SceneEnum;
  view: UIEnum;
  /** Wait for the player behind the view. */
  dialogs: readonly UIEnum[];
}

/**
 * Where the player will be when the bar is full. The handler of the login's result decides on its own, by the same
 * facts: a newcomer goes straight to a first game, unless the newcomers' gift waits in the hall. Only the hall knows
 * who is one; for all others, the gate's answer is enough.
 */
export function findDestination(): Destination {
  LogUtil.log('加载初始资源');
  const hall = { scene: SceneEnum.HALL, view: UIEnum.HALL_PANEL, dialogs: [] };
  if (PlatformUtil.isNativeAndroid) return hall;

  const hallLogin = stored<HallCmd.HallLoginResult>(LoginDataKey.HALL_LOGIN_RESULT);
  const gateLogin = stored<GateCmd.GateLoginResult>(LoginDataKey.GATE_LOGIN_RESULT);
  const switches = appContext.configMgr.getRemoteGameConfigData();
  const isNewPlayer =
    gateLogin?.activeLabel === RechargeLabelEnum.NEW_USER && hallLogin?.user?.roundCount === 0;
  const isInvited = Boolean(appContext.sdk.getPlatformTempData()?.inviteCode);
  const isFirstGame = isNewPlayer && !isInvited && switches?.newComerGiftSwitch === false;

  const isInRound = !hallLogin && gateLogin?.targetServerInfo?.type === ServerType.Room;

  if (isInRound || isFirstGame) {
    const scene = appContext.configHelper.getPlayEnterRoom();
    LogUtil.log('loadpanel preload scene', scene);
    return { scene, view: uiHelper.getGamePanel(), dialogs: [] };
  }
  if (!isNewPlayer) return hall;
  return { ...hall, dialogs: [welcomeGiftView(), UIEnum.ACQUIRE_UNRECEIVED_PROPS_DIALOG] };
}

/** Fetches a view without a question to anybody. The promise also ends well when that fails. */
export async function preloadView(
  name: UIEnum,
  onProgress: ((finished: number, total: number) => void) | null = null,
): Promise<void> {
  const row = appContext.configHelper.getUIConfig(name);
  if (!row) return;
  const path = row.url + row.name;
  try {
    const bundle = row.bundle ? await loadBundle(row.bundle) : resources;
    await new Promise<void>((resolve, reject) =>
      bundle.load(path, Prefab, onProgress, (error) => (error ? reject(error) : resolve())),
    );
    LogUtil.log('预加载', path);
  } catch (error) {
    LogUtil.error(error);
  }
}

function loadBundle(name: string): Promise<Bundle> {
  return new Promise((resolve, reject) =>
    bundles.load(name, (error, bundle) => (bundle ? resolve(bundle) : reject(error))),
  );
}
