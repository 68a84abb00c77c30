import { RoundStatisticsEnum } from '../../../core/analytics/RoundStatisticsEnum';
import { ServerGameState } from '../../../core/enums/ServerGameState';
import { UIEnum } from '../../../core/enums/UIEnum';
import { loadSheets } from '../../../core/ui/kit/sheets';
import { prefetchView } from '../../../core/ui/prefetchView';
import { bundles, host } from '../../../engine';
import { TableStateAdapter } from './TableStateAdapter';

/** The first turn begins. */
export class RoundingState extends TableStateAdapter {
  readonly code = ServerGameState.ROUNDING;

  override initialize(): void {
    appContext.statisticsMgr.firstRoundSendEvent(RoundStatisticsEnum.ENTER_PLAYING);
    host.setTimer(preloadComeback, 1000);
    host.setTimer(preloadRareCalls, 5000);
  }
}

/** Whoever goes broke sees the offer to come back at once, so it is fetched before. */
function preloadComeback(): void {
  const view = appContext.configHelper.getUIConfig(UIEnum.RETURN_TO_JIANG_HU_DIALOG);
  if (view && !bundles.get(view.bundle)) prefetchView(UIEnum.RETURN_TO_JIANG_HU_DIALOG);
}

/** A call must not come late. What fails now is fetched again when such a pattern is won. */
function preloadRareCalls(): void {
  loadSheets('calls-rare').catch(() => {});
}
