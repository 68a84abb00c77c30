import { countRound } from '../settlement/countRound';

/** Counts a step on the way to a task's prize, for new players and for the videos. */
export function countTaskStep(step: 'display' | 'click_receive' | 'click_close' | 'success'): void {
  countRound(`round_task_video_${step}_round_`);
  appContext.statisticsMgr.addQuibVideoDataEvent(`round_task_video_${step}`);
}
