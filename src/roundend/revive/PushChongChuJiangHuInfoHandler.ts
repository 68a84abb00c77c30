import type { BonusCode } from '../../core/enums/BonusCode';
import { PopUIEnum } from '../../core/enums/PopUIEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { RoomUtil } from '../../core/room/RoomUtil';
import { PopUIManager } from '../../core/ui/list/PopUIManager';
import type { RoomCmd } from '../../net/messages';
import { askForPoint, offerRelief } from '../relief/roomRelief';
import { ReviveHandler } from './ReviveHandler';
import { ReviveOffer } from './ReviveOffer';

type Comeback = RoomCmd.PushChongChuJiangHuInfo;
type Run = () => void;

/** Where the remote configuration lists nothing, or has not come yet: the table waits for the player all the same. */
const USUAL_OFFERS = [
  PopUIEnum.ROOM_RELIEF_DIALOG,
  PopUIEnum.REVIVE_CARD_DIALOG,
  PopUIEnum.CHONG_CHU_JIANG_HU,
];

/** Makes one offer after the other, as the remote configuration lists them for players of this kind. */
export class PushChongChuJiangHuInfoHandler extends ReviveHandler<Comeback> {
  /** A revive card has been used in this round: the next one has to wait for the next deal. */
  static isUserReviveCard = false;

  uiArray: PopUIEnum[] = [];
  chongChuJiangHuData: Comeback | null = null;

  #offer: ReviveOffer | null = null;

  /** Seconds until the comeback pack is gone. They pass whatever is shown meanwhile. */
  get leftTime(): number {
    return Math.max(0, (this.chongChuJiangHuData?.leftTime ?? 0) - (this.#offer?.age ?? 0));
  }

  /** In the push itself, as the offer goes by that. */
  set leftTime(seconds: number) {
    if (this.chongChuJiangHuData) this.chongChuJiangHuData.leftTime = seconds + (this.#offer?.age ?? 0);
  }

  protected present(comeback: Comeback, offer: ReviveOffer): void {
    this.chongChuJiangHuData = comeback;
    this.#offer = offer;
    this.uiArray = [...(appContext.configMgr.getUserPopConfigData()?.revivePopUIQueue ?? USUAL_OFFERS)];
    const offers = new PopUIManager();
    for (const entry of this.uiArray) offers.addTask((goOn, stop) => this.getTask(entry, goOn, stop));
  }

  /** An offer that calls neither function is the last one. */
  getTask(entry: PopUIEnum, goOn: Run, stop: Run): void {
    if (entry === PopUIEnum.ROOM_RELIEF_DIALOG) this.#offerRelief(goOn, stop);
    else if (entry === PopUIEnum.CHONG_CHU_JIANG_HU) this.#offerComeback(goOn);
    else if (entry === PopUIEnum.REVIVE_CARD_DIALOG) this.#offerCard(goOn);
    else LogUtil.log(`${entry} error!`);
  }

  /** Nobody who has taken it needs anything else. */
  #offerRelief(goOn: Run, stop: Run): void {
    const code = RoomUtil.getCurRoomConfig()?.reviveVideoBonusCode as BonusCode | undefined;
    const offer = this.#offer;
    if (!code || !offer || !appContext.userHelper.checkIsPopGift()) {
      goOn();
      return;
    }
    const onPoints = (points: unknown[]) => {
      if (offer !== ReviveOffer.current) return;
      const relief = points.length > 0 ? appContext.bonusInfoHelper.bonusInfoByCode(code) : null;
      if (!relief || relief.leftCount <= 0) goOn();
      else offerRelief(relief, goOn, stop, offer);
    };
    askForPoint(code, onPoints, () => onPoints([]));
  }

  #offerComeback(goOn: Run): void {
    const comeback = this.chongChuJiangHuData;
    if (!comeback) {
      goOn();
      return;
    }
    const seconds = Math.floor(this.leftTime);
    this.#offer?.showUI(UIEnum.RETURN_TO_JIANG_HU_DIALOG, (dialog) => {
      dialog.bindData(comeback, seconds);
      dialog.bindCloseCallback(goOn);
    });
  }

  #offerCard(goOn: Run): void {
    if (PushChongChuJiangHuInfoHandler.isUserReviveCard || appContext.userHelper.getReviveCard() <= 0) {
      goOn();
      return;
    }
    this.#offer?.showUI(UIEnum.REVIVE_CARD_DIALOG, (dialog) => {
      dialog.bindData();
      dialog.bindCloseCallback(goOn);
    });
  }
}
