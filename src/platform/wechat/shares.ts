import { BonusCode } from '../../core/enums/BonusCode';
import { LoadStatics } from '../../core/LoadStatics';
import { RoomUtil } from '../../core/room/RoomUtil';
import { host } from '../../engine';

/** Milliseconds away that count as a share where no strategy is known. */
const PLAIN_SHARE_TIME = 3000;
/** Milliseconds before the player is told why a share did not count. */
const TIP_DELAY = 800;

/** "&a=1&b=2"; what is undefined is left out. */
export const queryOf = (values: Record<string, unknown>): string =>
  Object.entries(values)
    .map(([name, value]) => (value === undefined ? '' : `&${name}=${value}`))
    .join('');

/** Every link names the player who has shared it. */
export const fromPlayer = (query: string): string =>
  (globalThis.appContext?.dataRep ? `&userName=${appContext.userHelper.myUserName}` : '') + query;

/** What a share for a reward tells of the video whose place it takes. */
export function videoQuery(code: BonusCode | undefined): string {
  const video = code === undefined ? null : appContext.bonusInfoHelper.getTecentShareParam(code);
  if (!video) return '';
  const { shareValue, rewardValue, videoAdUnitId } = video;
  const [inviteUserId, sceneId] = [appContext.userHelper.myUserName, RoomUtil.getCurrentRoomStr()];
  return queryOf({ shareValue, rewardValue, videoAdUnitId, inviteUserId, sceneId });
}

interface Verdicts {
  onSuccess(): void;
  onFailure: (() => void) | null;
  /** The player wants to share again; the key is that of the strategy. */
  onRetry(key: BonusCode): void;
}

/** The host never tells whether a share was sent. So it is judged by how long the player was away, and by chance. */
export function judgeShare(code: BonusCode | undefined, away: number, verdicts: Verdicts): void {
  const { configHelper, shareAdHelper } = appContext;
  const hasOwnStrategy = !LoadStatics.isGreenVersion && configHelper.newShareSwitchConfig;
  const key = (hasOwnStrategy ? code : undefined) ?? BonusCode.DEFAULT;
  const strategies = (shareAdHelper && configHelper.getShareStrategyArray(key)) || [];
  const failures = shareAdHelper?.getShareTime(key) ?? 0;
  const strategy = strategies[failures % strategies.length];
  if (!strategy) {
    (away > PLAIN_SHARE_TIME ? verdicts.onSuccess : verdicts.onFailure)?.();
  } else if (Math.random() > strategy.failChance && away > strategy.successTime) {
    verdicts.onSuccess();
    shareAdHelper.setShareTimes(key, 0);
  } else {
    verdicts.onFailure?.();
    shareAdHelper.setShareTimes(key, failures + 1);
    offerRetry(strategy.failTips, () => verdicts.onRetry(key));
  }
}

function offerRetry(tips: string[] | undefined, retry: () => void): void {
  if (!tips?.length) return;
  const { sdk } = appContext;
  const tip = tips[Math.round(Math.random() * (tips.length - 1))];
  sdk.showLoading('加载中', true);
  host.setTimer(() => {
    sdk.hideLoading();
    sdk.showModal('', tip, retry, null, true);
  }, TIP_DELAY);
}
