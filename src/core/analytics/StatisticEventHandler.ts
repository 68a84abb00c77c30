import type { ICmdHandler } from '../../net/handlers/BaseCmdHandler';

/** Sends the waiting reports off from time to time. */
export class StatisticEventHandler implements ICmdHandler {
  /** Seconds of frames between two uploads; 0 turns them off. */
  autoUploadEventTime = 180;
  uploadEventTimer = 0;

  update(dt: number): void {
    if (this.autoUploadEventTime <= 0) return;
    if (this.uploadEventTimer < this.autoUploadEventTime) {
      this.uploadEventTimer += dt;
      return;
    }
    this.uploadEventTimer = 0;
    const { statisticsMgr } = appContext;
    statisticsMgr.uploadGoldEggFlowEventData();
    statisticsMgr.uploadOrderInsertDTOEventDataToList();
    statisticsMgr.uploadLabelExperienceRouteEventDataToList();
    statisticsMgr.uploadUserBehavior();
    statisticsMgr.uploadCommonQUIBEvent();
    statisticsMgr.uploadQuibNewUserEvent();
    statisticsMgr.uploadQuibVideoDataEvent();
    statisticsMgr.uploadQuibLoginTransformDataEvent();
  }
}
