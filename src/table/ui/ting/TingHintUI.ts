import type { ClientRoomConfig } from '../../../core/config/remote/RemoteGameConfigData';
import { InputListenerEnum } from '../../../core/enums/InputListenerEnum';
import { ServerGameState } from '../../../core/enums/ServerGameState';
import { RoomUtil } from '../../../core/room/RoomUtil';
import { StringExtension } from '../../../core/util/StringExtension';
import { Component, type Label, type Node } from '../../../engine';
import type { RoomCmd } from '../../../net/messages';
import type { GameDataWrapper } from '../../data/GameDataWrapper';
import { playsWithProps } from '../offers/critCards';

/** What the hand waits for, in short: how many tiles would win and for how much, or which flowers are missing. */
export class TingHintUI extends Component {
  /** Opens the list of all winning tiles. */
  tingHint!: Node;
  huHintNode!: Node;
  waitTingState!: Node;
  maxHuNum!: Label;
  maxFanNum!: Label;
  /** Burns beside a hand that is worth waiting for. */
  flame!: Node;
  waitFlowerState!: Node;
  needHuaCountLabel!: Label;
  propsNode: Node | null = null;

  tingData: RoomCmd.TingCard[] | undefined;
  curMinePlay: boolean | undefined;

  refresh(round: GameDataWrapper): void {
    if (this.propsNode) this.propsNode.active = playsWithProps() ?? this.propsNode.active;
    // Between the rounds of friends, seats have points but no hands.
    const seat = round.state !== ServerGameState.ERROR && round.seats.find(({ isMine }) => isMine);
    // When the round ends the hands are laid open where the hint was.
    this.node.active = Boolean(seat) && round.state < ServerGameState.ROUND_END;
    if (!seat || !this.node.active) {
      this.tingHint.active = false;
      return;
    }
    this.tingData = seat.tingList;
    this.#refreshHint(seat.tingList);
    const isTurn = round.curSeat === seat.num && round.state === ServerGameState.CHU_PAI;
    // It lasts on while the discard is shown.
    this.#followTurn(isTurn && seat.hasDrawn);
    this.tingHint.active = seat.tingList.length > 0;
  }

  clickTing(): void {
    // Without the flowers there is nothing to show yet.
    if (this.waitFlowerState.active) return;
    appContext.listenerMgr.trigger(InputListenerEnum.SHOW_TING, this.tingData);
    appContext.statisticsMgr.sendEvent('听牌提示按钮_点击');
  }

  #refreshHint(waits: RoomCmd.TingCard[]): void {
    const { gameDataHelper } = gameContext;
    if (gameDataHelper.getIsWaitFlower()) {
      this.#show({ flowers: true });
      this.needHuaCountLabel.string = String(gameDataHelper.getWaitFlowerNum());
      return;
    }
    const room = settingsOf(RoomUtil.getRoomId());
    const summary = gameDataHelper.getTingTotalFanAndTotalCount(waits);
    if (!room || !summary) {
      this.#show({});
      return;
    }
    const [, left, best] = summary;
    const { tingHint = false, tingFlameCount = 0, tingFlameFan = 0 } = room;
    this.#show({ tiles: tingHint, flame: left > tingFlameCount || best > tingFlameFan });
    this.maxHuNum.string = String(left);
    this.maxFanNum.string = `${StringExtension.getCnSimpleNumber(best)}花`;
  }

  #show({ tiles = false, flowers = false, flame = false }): void {
    this.huHintNode.active = tiles || flowers;
    this.waitTingState.active = !flowers;
    this.waitFlowerState.active = flowers;
    this.flame.active = flame;
  }

  /** The list that was open belongs to the hand of before. */
  #followTurn(isOwnTurn: boolean): void {
    if (isOwnTurn === this.curMinePlay) return;
    this.curMinePlay = isOwnTurn;
    appContext.listenerMgr.trigger(InputListenerEnum.SHOW_TING);
  }
}

const settingsOf = (roomId: number): ClientRoomConfig | undefined =>
  appContext.configMgr.getRemoteGameConfigData()?.rooms?.find(({ id }) => Number(id) === roomId);
