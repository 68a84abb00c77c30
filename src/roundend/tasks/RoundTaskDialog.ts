import { News } from '../../core/data/News';
import { DataEnum } from '../../core/enums/DataEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';
import { type Label, type Node, type Sprite, sizeOf } from '../../engine';
import type { RoomCmd } from '../../net/messages';
import { BannerManager } from '../../rewards/ads/BannerManager';
import { makeRoomForBanner } from '../../rewards/ads/makeRoomForBanner';
import { countTaskStep } from './countTaskStep';
import type { RoundTaskInfoItem } from './RoundTaskInfoItem';

type Stage = RoomCmd.RoundTaskInfo;

/** The marker keeps so far from the bar's left end, which is round. */
const MARKER_START = 25;

/** The prizes for rounds played, along a bar. It follows whatever the server says about them. */
export class RoundTaskDialog extends BaseUI {
  // Linked by the prefab.
  /** The bar; its places count from its left end. */
  progress!: Sprite;
  /** The marker on it. */
  progressBar!: Node;
  curPlayCount!: Label;
  taskList: RoundTaskInfoItem[] = [];
  content!: Node;
  bannerNode!: Node;

  #tasks!: News<RoomCmd.GetRoundTaskInfoResult>;

  override onLoad(): void {
    this.#tasks = new News(DataEnum.GET_ROUND_TASK_INFO_RESULT);
  }

  override onEnable(): void {
    countTaskStep('display');
  }

  override onShow(): void {
    appContext.statisticsMgr.sendEvent('对局任务_显示成功');
    makeRoomForBanner(this, 80, 0.9);
  }

  override onDisable(): void {
    countTaskStep('click_close');
    BannerManager.hideBannerAd();
  }

  override update(): void {
    const tasks = this.#tasks.arrived() && this.#tasks.value;
    if (!tasks) return;
    const stages = tasks.taskInfo.sort((a, b) => a.gameTaskCount - b.gameTaskCount);
    this.refreshProgress(stages);
    this.refreshTaskInfo(stages, tasks.nonceCode);
  }

  refreshProgress(stages: readonly Stage[]): void {
    if (stages.length === 0) {
      this.progress.fill = 0;
      return;
    }
    const bar = sizeOf(this.progress.node);
    const places = this.taskList.map(({ node }) => bar.toLocal(node.worldPosition).x / bar.width);
    const fill = fillOf(stages, places);
    this.progress.fill = fill;
    this.progressBar.setPosition(Math.min(Math.max(bar.width * fill, MARKER_START), bar.width), 0);
    this.curPlayCount.string = `${stages[0].playerGameCount}局`;
  }

  refreshTaskInfo(stages: readonly Stage[], nonceCode: string): void {
    for (const [i, item] of this.taskList.entries()) {
      if (stages[i]) item.bindData(stages[i], nonceCode);
      else item.clear();
    }
  }

  clickClose(): void {
    appContext.statisticsMgr.sendEvent('对局任务_点击关闭');
    appContext.uiMgr.hideUI(UIEnum.ROUND_TASK_DIALOG);
  }
}

/** The bar reaches the place of each stage with its last round. Stages without a place lie at the bar's end. */
export function fillOf(stages: readonly Stage[], places: readonly number[]): number {
  const next = stages.findIndex(({ gameTaskCount, playerGameCount }) => gameTaskCount > playerGameCount);
  if (next < 0) return 1;
  const passed = stages[next - 1]?.gameTaskCount ?? 0;
  const share = (stages[next].playerGameCount - passed) / (stages[next].gameTaskCount - passed);
  const from = next > 0 ? (places[next - 1] ?? 1) : 0;
  return from + share * ((places[next] ?? 1) - from);
}

declare global {
  interface Views {
    RoundTaskDialog: RoundTaskDialog;
  }
}
