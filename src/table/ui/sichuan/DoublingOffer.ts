import type { DataEnum } from '../../../core/enums/DataEnum';
import type { ServerGameState } from '../../../core/enums/ServerGameState';
import { UIEnum } from '../../../core/enums/UIEnum';
import { Component, type Node } from '../../../engine';
import type { Cmd } from '../../../net/messages';
import { NetTaskHelper } from '../../../net/NetTaskHelper';
import type { GameDataWrapper } from '../../data/GameDataWrapper';
import type { SeatDataWrapper } from '../../data/SeatDataWrapper';

/** Asks whether the player raises the stakes: not at all, double, or for a card or diamonds fourfold. */
export abstract class DoublingOffer extends Component {
  // Linked by the prefab.
  content!: Node;

  /** Diamonds that the fourfold stake costs. */
  zuanShi = 30;

  protected abstract readonly phase: ServerGameState;
  protected abstract readonly resultKey: DataEnum;
  /** 0 while the seat has not answered. */
  protected abstract answerOf(seat: SeatDataWrapper): number;
  protected abstract createRequest(answer: number): Cmd.Packet;

  abstract clickBuJiaBei(): void;
  abstract clickJiaBei(): void;
  abstract clickSuperJiaBei(): void;

  updateSelf({ state, seats }: GameDataWrapper): void {
    const seat = seats.find(({ isMine }) => isMine);
    if (state === this.phase && seat && !this.answerOf(seat)) this.show();
    else this.hide();
  }

  show(): void {
    this.content.active = true;
  }

  hide(): void {
    this.content.active = false;
  }

  protected answer(answer: number, behaviour: string): void {
    appContext.statisticsMgr.addQuibIndividualBehavior(behaviour);
    appContext.networkManager.send(this.createRequest(answer));
    NetTaskHelper.executeNetTask(this.resultKey);
  }

  /** Diamonds are spent only after a question. Whoever has too few hears so from the server. */
  protected answerSuper(answer: number, hasCard: boolean): void {
    const { statisticsMgr, userHelper, networkManager, uiMgr } = appContext;
    statisticsMgr.addQuibIndividualBehavior('click_chaojijiabei');
    const send = () => {
      networkManager.send(this.createRequest(answer));
      // Whatever the server has to say is shown here, once.
      const tell = (message?: string) => message && uiMgr.showToast(message);
      NetTaskHelper.executeNetTask(this.resultKey, null, (reply) => tell(reply?.result?.msg), false);
    };
    if (hasCard || (userHelper.sceondMoney ?? 0) < this.zuanShi) {
      send();
      return;
    }
    const question = `是否使用${this.zuanShi}钻石购买超级加倍卡`;
    uiMgr.showConfirmCancelTip('', question, send, () => uiMgr.hideUI(UIEnum.COMMON_TIP));
  }
}
