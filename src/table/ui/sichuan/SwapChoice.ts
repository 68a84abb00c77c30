import { DataEnum } from '../../../core/enums/DataEnum';
import { InputListenerEnum } from '../../../core/enums/InputListenerEnum';
import { ServerGameState } from '../../../core/enums/ServerGameState';
import { type Button, Component, type Label, type Node } from '../../../engine';
import { serverTime } from '../../../net/serverTime';
import { stored } from '../../../net/store';
import type { GameDataWrapper } from '../../data/GameDataWrapper';

/** Confirms the three tiles that the player has raised for the swap, and counts the seconds left to do so. */
export abstract class SwapChoice extends Component {
  // Linked by the prefab.
  content!: Node;
  countdownLabel!: Label;
  confirmButton!: Button;
  /** Of the countdown: with three tiles raised, and with fewer. */
  fonts: readonly string[] = [];

  /** When the countdown reaches 0, by `serverTime`. */
  endTime = 0;

  override onEnable(): void {
    const { listenerMgr } = appContext;
    listenerMgr.add(InputListenerEnum.SELECT_HUAN_SAN_ZHANG_CARD_LIST, this, this.styleButton);
    listenerMgr.add(InputListenerEnum.ENTER_HUAN_SAN_ZHANG_STATE, this, this.show);
    this.countdownLabel.letterSpacing = -10;
    this.#startCountdown();
  }

  override onDisable(): void {
    appContext.listenerMgr.removeAll(this);
  }

  override update(): void {
    const seconds = String(Math.floor(Math.max(0, this.endTime - serverTime()) / 1000));
    if (this.countdownLabel.string !== seconds) this.countdownLabel.string = seconds;
  }

  abstract updateSelf(round: GameDataWrapper): void;

  show(): void {
    if (this.#startCountdown()) this.content.active = true;
  }

  hide(): void {
    this.content.active = false;
  }

  styleButton(lacksTiles: boolean): void {
    this.confirmButton.interactable = !lacksTiles;
    this.countdownLabel.font = this.fonts[Number(lacksTiles)];
  }

  clickHuanSanZhang(): void {
    appContext.statisticsMgr.newUserEvent('对局_换三张_点击换三张');
    appContext.listenerMgr.trigger(InputListenerEnum.CLICK_HUAN_SAN_ZHANG_CONFIRM);
  }

  /** The player has yet to set three tiles aside. */
  protected isAsked({ state, seats }: GameDataWrapper): boolean {
    const seat = seats.find(({ isMine }) => isMine);
    return state === ServerGameState.HUAN_SAN_ZHANG && seat !== undefined && seat.exchangeCards.length !== 3;
  }

  /** False without a round. */
  #startCountdown(): boolean {
    const round = stored<GameDataWrapper>(DataEnum.GAME_DATA_WRAPPER);
    if (round) this.endTime = round.sentAt + round.countdown * 1000;
    return round !== null;
  }
}
