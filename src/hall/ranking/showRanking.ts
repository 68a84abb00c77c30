import { DataEnum } from '../../core/enums/DataEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import { ask } from '../../net/ask';

/** The ranking panel shows what was last heard of the season, so that is asked for first. */
export function showRanking(): void {
  ask(appContext.cmdBuilder.createGetQualifyingInfo(), DataEnum.GET_QUALIFYING_INFO_RESULT, () =>
    open(UIEnum.RANKING_PANEL),
  );
}
