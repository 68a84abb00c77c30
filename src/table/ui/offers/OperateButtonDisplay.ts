import { QuibNewUserEventCodeEnum } from '../../../core/analytics/QuibEventEnum';
import { RoundStatisticsEnum } from '../../../core/analytics/RoundStatisticsEnum';
import { News } from '../../../core/data/News';
import { AnimationState } from '../../../core/enums/AnimationState';
import { DataEnum } from '../../../core/enums/DataEnum';
import { InputListenerEnum } from '../../../core/enums/InputListenerEnum';
import { OperateEnum } from '../../../core/enums/OperateEnum';
import { SeatStateEnum } from '../../../core/enums/SeatStateEnum';
import { LoadStatics } from '../../../core/LoadStatics';
import { Component, Effect, type Label, type Layout, type Node } from '../../../engine';
import type { RoomCmd } from '../../../net/messages';
import { fromTingTile } from '../../../rules/redDragon';
import type { Card2D } from '../../cards/Card2D';
import type { GameDataWrapper } from '../../data/GameDataWrapper';
import type { SeatDataWrapper } from '../../data/SeatDataWrapper';
import type { CritHuButton } from './CritHuButton';
import { canCrit } from './critCards';

/** Wins that are counted one by one for each stay at a table. */
const COUNTED_WINS = 10;
/** Seconds for which a further win is shown before the crit card takes it. */
const AUTO_CRIT = 0.8;

/**
 * What the player may do with a tile: a button for each offer of the server. A press is sent at once, and the
 * buttons go with the offer, when the next round record comes.
 */
export class OperateButtonDisplay extends Component {
  // Linked by the prefab. A panel without a preview has neither `card2D` nor `fanLabel`.
  layout: Layout | null = null;
  peng!: Node;
  gang!: Node;
  guo!: Node;
  hu!: Node;
  /** The winning button with its preview. */
  huNode!: Node;
  huShowNode: Node | null = null;
  card2D: Card2D | null = null;
  fanLabel: Label | null = null;
  critButton: CritHuButton | null = null;

  /** The offers as they were last drawn. */
  keepOperateList: RoomCmd.OperateData[] = [];
  firstPengCount = 0;
  firstGangCount = 0;
  huCount = 0;
  autoCritHuTimer = 0;
  gameDataRefreshTime = 0;

  #rounds!: News<GameDataWrapper>;

  override onLoad(): void {
    this.#rounds = new News<GameDataWrapper>(DataEnum.GAME_DATA_WRAPPER).keptIn(this, 'gameDataRefreshTime');
  }

  override update(): void {
    // The record is looked at once the new tile lies in the hand.
    if (gameContext.animationStateMgr.animationState === AnimationState.BU_HUA) return;
    if (this.#rounds.arrived()) this.#follow(this.#rounds.value);
  }

  /** A player who has won goes on winning by themselves, and a crit card goes into each of these wins. */
  override lateUpdate(dt: number): void {
    const isArmed = canCrit() && gameContext.gameDataHelper.getMineSeatData()?.isHu;
    if (!isArmed || !this.huNode.active) {
      this.autoCritHuTimer = 0;
      return;
    }
    this.autoCritHuTimer += dt;
    if (this.autoCritHuTimer <= AUTO_CRIT) return;
    this.autoCritHuTimer = 0;
    appContext.networkManager.send(appContext.cmdBuilder.createUseCritCard());
  }

  // Presses

  clickPeng(): void {
    this.#answer(OperateEnum.PENG);
    appContext.statisticsMgr.firstRoundSendEvent(`${RoundStatisticsEnum.CLICK_PENG}${this.firstPengCount++}`);
  }

  clickGang(): void {
    const seat = this.#ownSeat;
    if (!seat) return;
    appContext.statisticsMgr.firstRoundSendEvent(`${RoundStatisticsEnum.CLICK_GANG}${this.firstGangCount++}`);
    const tiles = seat.operateList.find(({ type }) => type === OperateEnum.GANG)?.cards ?? [];
    const send = (tile: number) => this.#answer(OperateEnum.GANG, tile);
    if (tiles.length > 1) {
      appContext.listenerMgr.trigger(InputListenerEnum.SHOW_GANG, tiles, send);
      this.#hide();
    } else if (tiles.length === 1) {
      appContext.listenerMgr.trigger(InputListenerEnum.HIDE_GANG_SELECT);
      send(tiles[0]);
    }
  }

  clickHu(): void {
    const { cmdBuilder, statisticsMgr, configMgr, sdk } = appContext;
    // The card is an answer by itself: it wins, for more.
    if (canCrit()) {
      appContext.networkManager.send(cmdBuilder.createUseCritCard());
      return;
    }
    statisticsMgr.addQuibIndividualBehavior('click_hu');
    const seat = this.#ownSeat;
    if (!seat) return;
    if (configMgr.getRemoteGameConfigData()?.enableVibrateShort) sdk.vibrateShort('heavy');
    this.#answer(seat.hasDrawn ? OperateEnum.ZI_MO : OperateEnum.HU);
    if (this.huCount < COUNTED_WINS) {
      statisticsMgr.firstRoundSendEvent(`${RoundStatisticsEnum.HU}${++this.huCount}`);
    }
    statisticsMgr.addQuibNewUserEvent(
      `${QuibNewUserEventCodeEnum.CLICK_HU_ROUND_}${LoadStatics.todayPlayedRound}`,
    );
  }

  clickGuo(): void {
    this.#answer(OperateEnum.PASS);
  }

  #answer(operation: OperateEnum, tile = 0): void {
    appContext.networkManager.send(appContext.cmdBuilder.createOperate(operation, tile));
  }

  // Drawing

  #follow(round: GameDataWrapper | null): void {
    const seat = round?.seats.find(({ isMine }) => isMine);
    if (!round || !seat?.operateList.length) {
      appContext.listenerMgr.trigger(InputListenerEnum.HIDE_GANG_SELECT);
      this.#hide();
      this.keepOperateList = [];
    } else if (!this.compareOperateEqual(seat.operateList)) {
      this.keepOperateList = [...seat.operateList];
      this.#hide();
      this.#draw(seat, round.lastCard);
    }
  }

  /** Whether everything offered is already there, so that buttons under a finger stay as they are. */
  compareOperateEqual(offers: readonly RoomCmd.OperateData[]): boolean {
    const drawn = this.keepOperateList;
    if (drawn.length === 0 || offers.length === 0) return false;
    return offers.every(({ type }) => drawn.some((offer) => offer.type === type));
  }

  #draw(seat: SeatDataWrapper, lastCard: number): void {
    const types = seat.operateList.map(({ type }) => type);
    for (const type of types) {
      if (type === OperateEnum.PENG) reveal(this.peng);
      else if (type === OperateEnum.GANG) reveal(this.gang);
      else if (type === OperateEnum.PASS) reveal(this.guo);
      else if (type === OperateEnum.HU || type === OperateEnum.ZI_MO) {
        this.huNode.active = true;
        reveal(this.hu);
        this.setHuCardAndFan(seat, lastCard, type === OperateEnum.ZI_MO);
      }
    }
    if (!this.huNode.active) return;
    appContext.statisticsMgr.addQuibNewUserEvent(
      `${QuibNewUserEventCodeEnum.ENTER_HU_ROUND_}${LoadStatics.todayPlayedRound}`,
    );
  }

  #hide(): void {
    for (const node of [this.peng, this.gang, this.hu, this.guo, this.huNode]) node.active = false;
    this.autoCritHuTimer = 0;
  }

  /** The tile that wins, and what it is worth. */
  setHuCardAndFan(seat: SeatDataWrapper, lastCard: number, isSelfDrawn: boolean): void {
    if (!this.card2D || !this.fanLabel) return;
    const tile = (seat.hasDrawn && seat.heldCards.at(-1)) || lastCard;
    const wait = seat.tingList.filter(({ ting_Card }) => fromTingTile(ting_Card) === tile).at(-1);
    const totalFan = wait?.totalFan ?? 0;
    if (this.huShowNode) this.huShowNode.active = totalFan > 0;
    if (totalFan === 0) return;
    // All three others pay for a tile of the own draw, unless they have given up.
    const out = this.#rounds.value?.seats.filter(({ seatState }) =>
      seatState.includes(SeatStateEnum.GIVE_UP),
    );
    const fan = isSelfDrawn ? totalFan * (3 - (out?.length ?? 0)) : totalFan;
    const limit = gameContext.gameDataHelper.getRoomMaxFan();
    const shown = limit === -1 ? fan : Math.min(fan, limit);
    this.card2D.bindData(tile);
    this.fanLabel.string = `${shown}花`;
    this.critButton?.bindData(tile, shown);
  }

  get #ownSeat(): SeatDataWrapper | undefined {
    return this.#rounds.value?.seats.find(({ isMine }) => isMine);
  }
}

function reveal(button: Node): void {
  button.active = true;
  button.getComponent(Effect)?.play(0, 'animation');
}
