import { RoundStatisticsEnum } from '../../core/analytics/RoundStatisticsEnum';
import { GameModeEnum } from '../../core/enums/GameModeEnum';
import { LocalStorageEnum } from '../../core/enums/LocalStorageEnum';
import { OneMoreRoundTypeEnum } from '../../core/enums/OneMoreRoundTypeEnum';
import { RoomUtil } from '../../core/room/RoomUtil';
import { BaseUI } from '../../core/ui/BaseUI';
import type { Node } from '../../engine';
import { leaveSettlement } from '../popUps/leaveSettlement';
import { reportNext } from '../settlement/reports';
import { askForRelief } from './relief';
import { isBroke, playOrChangeRoom, roomChoice } from './roomFit';

/** The way from the settlement into the next round. Starts with a red dragon are offered elsewhere. */
export class SettlementMagicCard extends BaseUI {
  magicCardNode: Node | null = null;
  hongZhongNode: Node | null = null;

  override start(): void {
    super.start();
    for (const node of [this.magicCardNode, this.hongZhongNode]) if (node) node.active = false;
    appContext.networkManager.send(appContext.cmdBuilder.createGetStartWithLaiZiInfo());
  }

  clickNext(): void {
    appContext.sdk.setStorageSync(LocalStorageEnum.USE_HONG_ZHONG_START, 0);
    reportNext();
    leaveSettlement(() => {
      const choice = roomChoice();
      if (!choice) return;
      const goOn = () => playOrChangeRoom(choice, OneMoreRoundTypeEnum.NEXT_SCENE);
      if (isBroke()) this.notEnoughBeans(goOn);
      else this.adjustWarmTip(goOn);
    });
  }

  /** `goOn` runs after the player has got beans. */
  notEnoughBeans(goOn: (() => void) | null = null): void {
    askForRelief(goOn);
  }

  /** Experienced players could start with a red dragon here. Only the plain start is on offer, so they take it. */
  adjustWarmTip(goOn: () => void): void {
    const hasDragons = RoomUtil.getPlayMode(RoomUtil.getRoomId()) !== GameModeEnum.WU_HONG_ZHONG;
    if (appContext.configHelper.getWarmTipSwitch() && hasDragons) this.clickNormal(goOn);
    else goOn();
  }

  clickNormal(goOn: () => void): void {
    const { statisticsMgr } = appContext;
    statisticsMgr.sendEvent(RoundStatisticsEnum.WARM_TIP_DIALOG_CLICK_NORMAL);
    statisticsMgr.addQuibIndividualBehavior('warm_tip_dialog_click_normal');
    statisticsMgr.addQuibIndividualBehavior('warm_tip_dialog_close');
    goOn();
  }

  clickHongZhongStart(): void {}

  clickMagicCard(): void {}
}
