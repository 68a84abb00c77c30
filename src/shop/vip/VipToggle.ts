import { LogUtil } from '../../core/log/LogUtil';
import { Component, type Node, type Toggle } from '../../engine';
import type { GameCmd } from '../../net/messages';

type Config = GameCmd.VipConfigData;

/** In place of the level to keep, before the player has looked at any. */
export const NO_LEVEL = -1;

/** The tab of a level. */
export class VipToggle extends Component {
  toggle!: Toggle;

  config: Config | null = null;
  #onSelect: ((config: Config) => void) | null = null;

  /** At first the player's own level is chosen and brought into view; later the one that they were looking at. */
  bindData(
    config: Config | null,
    onSelect: (config: Config) => void,
    scrollTo: (tab: Node) => void,
    keptLevel: number,
  ): void {
    if (!config) {
      LogUtil.error('[VipToggle] VipConfigData of null');
      return;
    }
    this.config = config;
    this.#onSelect = onSelect;
    const isFirst = keptLevel === NO_LEVEL;
    if (config.level !== (isFirst ? appContext.userHelper.getCurVipLevel() : keptLevel)) return;
    onSelect(config);
    if (isFirst && config.level !== 0) scrollTo(this.node);
    this.toggle.isChecked = true;
  }

  clickToggle(): void {
    if (!this.config) LogUtil.error('[VipToggle] VipConfigData of null');
    else if (this.toggle.isChecked) {
      appContext.statisticsMgr.sendEvent('vip界面_点击特权', { vipLevel: this.config.level });
      this.#onSelect?.(this.config);
    }
  }
}
