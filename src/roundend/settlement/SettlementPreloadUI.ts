import { DataEnum } from '../../core/enums/DataEnum';
import { RechargeLabelEnum } from '../../core/enums/RechargeLabelEnum';
import { LoadStatics } from '../../core/LoadStatics';
import { prefetchView } from '../../core/ui/prefetchView';
import { Component } from '../../engine';
import type { HallCmd } from '../../net/messages';
import { stored } from '../../net/store';
import { newcomerView } from '../../rewards/newcomer/newcomerViews';

/** After their first round, newcomers meet their seven days in the hall: that dialog is fetched meanwhile. */
export class SettlementPreloadUI extends Component {
  override start(): void {
    const extra = stored<HallCmd.HallLoginExtraData>(DataEnum.HALL_LOGIN_EXTRA_DATA);
    if (LoadStatics.activeLabel !== RechargeLabelEnum.NEW_USER || !extra?.hasNewcomersLimitLuxuryGift) return;
    prefetchView(newcomerView());
  }
}
