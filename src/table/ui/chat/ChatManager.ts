import { News } from '../../../core/data/News';
import { DataEnum } from '../../../core/enums/DataEnum';
import { Component, instantiate, type Node, type Prefab, type SpriteFrame, sizeOf } from '../../../engine';
import type { RoomCmd } from '../../../net/messages';
import type { PlayerInfos } from '../seats/PlayerInfos';
import { BaseInteractionItem } from './BaseInteractionItem';

/** Shows what the players say, and what they throw at each other. The player's own come back from the server too. */
export class ChatManager extends Component {
  // Linked by the prefab.
  infos!: PlayerInfos;
  /** A thrown prop. */
  interactionMsg!: Prefab;
  /** Where props start and land: bottom, right, top, left. */
  interactionMsgNodeArr: Node[] = [];

  readonly msgQueue: RoomCmd.BTextMsg[] = [];
  readonly interQueue: RoomCmd.BInterAction[] = [];

  #texts!: News<RoomCmd.BTextMsg>;
  #throws!: News<RoomCmd.BInterAction>;

  override onLoad(): void {
    appContext.chatMgr = this;
    this.#texts = new News(DataEnum.B_TEXT_MSG, -1);
    this.#throws = new News(DataEnum.B_INTER_ACTION, -1);
  }

  override update(): void {
    const thrown = take(this.#throws, DataEnum.B_INTER_ACTION, this.interQueue);
    if (thrown && !appContext.cmdRouter.isCatchingUp) {
      this.sendInteractionPropMsg(thrown.fromSeatNum, thrown.toSendSeatNum, thrown.interActionCode);
    }
    const text = take(this.#texts, DataEnum.B_TEXT_MSG, this.msgQueue);
    if (text) this.infos.refreshMsg(text);
  }

  /** What was said at this table is not for the next one. */
  override onDestroy(): void {
    appContext.dataRep.clearContainer(DataEnum.B_TEXT_MSG);
    appContext.dataRep.clearContainer(DataEnum.B_INTER_ACTION);
    if (appContext.chatMgr === this) appContext.chatMgr = null;
  }

  sendInteractionPropMsg(fromSeat: number, toSeat: number, code: number): void {
    const [start, end] = [fromSeat, toSeat].map((seat) => {
      const anchor = this.interactionMsgNodeArr[(gameContext.gameDataHelper.getDirBySeatNum(seat) ?? 0) - 1];
      return anchor && sizeOf(this.node).toLocal(anchor.worldPosition);
    });
    const node = start && end && instantiate(this.interactionMsg);
    if (!node) return;
    const item = node.getComponent(BaseInteractionItem);
    if (item) {
      this.node.addChild(node);
      item.bindData(start, end, code);
    } else node.destroy();
  }

  /** The chat has no pictures of its own to say something with. */
  findSpriteFrameByCode(_code: unknown): SpriteFrame | null {
    return null;
  }
}

/** Moves what has arrived from its container to the queue, and gives the oldest of that. */
function take<T>(news: News<T>, dataKey: DataEnum, queue: T[]): T | undefined {
  const message = news.arrived() && news.value;
  if (!message) return undefined;
  queue.push(message);
  appContext.dataRep.clearContainer(dataKey);
  return queue.shift();
}
