import { News } from '../../core/data/News';
import { AnimationState } from '../../core/enums/AnimationState';
import { AudioEnum } from '../../core/enums/AudioEnum';
import { DataEnum } from '../../core/enums/DataEnum';
import { DirectionEnum } from '../../core/enums/DirectionEnum';
import { GameListenerEnum } from '../../core/enums/GameListenerEnum';
import { InputListenerEnum } from '../../core/enums/InputListenerEnum';
import { LoginDataKey } from '../../core/enums/LoginDataKey';
import { OperateEnum } from '../../core/enums/OperateEnum';
import { ServerGameState } from '../../core/enums/ServerGameState';
import { SHOWN } from '../../core/enums/shownTimes';
import { TableEffectTypeEnum } from '../../core/enums/TableEffectTypeEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { Component, host, type Node, type Prefab, stopTweens, tween } from '../../engine';
import type { RoomCmd } from '../../net/messages';
import type { GameDataWrapper } from '../data/GameDataWrapper';
import type { SeatDataWrapper } from '../data/SeatDataWrapper';
import { type HandHints, HandRow, hasToDiscard, showTing } from './HandRow';
import type { MineHandCard } from './MineHandCard';
import type { MineHandCardAnim } from './MineHandCardAnim';

/** Half a turn of the hand when the deal ends. */
const FLIP_SECONDS = 0.2;
/** Milliseconds after which a discard that has changed nothing is given up. Flowers may keep the server that long. */
const LOST = 6000;
/** Milliseconds that a player needs to see a drawn tile. What was decided sooner was not meant for it. */
const GLANCE = 200;

/**
 * The player's own tiles. They follow each round record; a tap raises a tile, a tap on the raised tile or a drag
 * discards it. It is gone at once, and comes back if the server has not taken it.
 */
export class MineHandCards extends Component {
  // Linked by the scene.
  mjPrefab!: Prefab<MineHandCard>;
  anim!: MineHandCardAnim;
  /** Shown during a round. */
  container!: Node;

  /** The raised tiles after the last tap. */
  selectedCards: MineHandCard[] = [];
  /** The hand that was laid out last. */
  preCards: readonly number[] = [];
  /** The tile that was sent as a discard and is hidden, until the server's hand has changed too. */
  playedCard: MineHandCard | null = null;
  playedCardsCount = 0;
  /** At 1 the tiles lie as dealt: what is new waits until the deal has turned them over. */
  receivedFirstStateCardListTime = 0;
  gameDataRefreshTime = 0;

  readonly #row = new HandRow();
  #rounds!: News<GameDataWrapper>;
  #logins!: News<unknown>;
  #lostAt = 0;
  /** Since when the hand has been on the screen as it is, with all that it offers, by the host's `elapsed`. */
  #seenAt: number | undefined;
  #isOffered = false;

  /** From the left; the last is the place of a drawn tile. Empty while the pool has the tiles. */
  get cardList(): readonly MineHandCard[] {
    return this.#row.cards;
  }

  get selectCardLength(): number {
    return this.selectedCards.length;
  }

  override onLoad(): void {
    this.#rounds = new News<GameDataWrapper>(DataEnum.GAME_DATA_WRAPPER).keptIn(this, 'gameDataRefreshTime');
    this.#logins = new News(LoginDataKey.ROOM_LOGIN_RESULT);
  }

  override onEnable(): void {
    const { listenerMgr } = appContext;
    listenerMgr.add(InputListenerEnum.CLICK_CARD, this, this.clickCard);
    listenerMgr.add(InputListenerEnum.PLAY_CARD, this, this.playCard);
    listenerMgr.add(InputListenerEnum.RESET_ALL_CARD, this, this.resetAllCard);
    listenerMgr.add(GameListenerEnum.MINE_FA_PAI_ANIMATION, this, this.faPaiAnimation);
    listenerMgr.add(GameListenerEnum.MINE_FAN_ZHUAN_ANIMATION, this, this.playFaPaiEndAnimation);
    listenerMgr.add(GameListenerEnum.RECOVERY_CARD_POOL, this, this.putCardPool);
    this.receivedFirstStateCardListTime = 0;
  }

  override start(): void {
    this.#row.take(this.mjPrefab, this.container);
  }

  override update(): void {
    // What the last frame has laid out is drawn by now.
    if (!this.#isHeld) this.#seenAt ??= host.elapsed();
    this.checkRefreshCards();
    if (!this.playedCard || host.elapsed() < this.#lostAt) return;
    this.playedCard.setActive(true);
    this.playedCard = null;
  }

  override onDisable(): void {
    appContext.listenerMgr.removeAll(this);
  }

  // The records

  /** The tiles lie as dealt, until the deal has turned them over. */
  get #isHeld(): boolean {
    return this.receivedFirstStateCardListTime === 1;
  }

  checkRefreshCards(): void {
    if (this.#isHeld || !this.#rounds.arrived()) return;
    const round = this.#rounds.value;
    if (!round) return;
    const { state } = round;
    // From then on it lies open on the table, as the others do.
    const isOpened = state === ServerGameState.BETWEEN_ROUND;
    this.container.active = !isOpened;
    if (isOpened) {
      this.receivedFirstStateCardListTime = 0;
      this.playedCard = null;
      return;
    }
    // A link that broke may have taken the discard along.
    if (this.#logins.arrived()) this.playedCard = null;
    const seat = ownSeat(round);
    if (!seat) {
      this.refreshCards([]);
      return;
    }
    // The player was about to leave, and is still here.
    if (this.cardList.length === 0) this.#row.take(this.mjPrefab, this.container);
    // The first turn may offer a win with the tiles of the deal.
    const isOffered = seat.operateList.length > 0;
    if (isOffered && !this.#isOffered) this.#seenAt = undefined;
    this.#isOffered = isOffered;
    const isDeal = seat.firstCard.length > 0;
    const hand = isDeal && this.receivedFirstStateCardListTime < 1 ? seat.firstCard : seat.heldCards;
    if (isDeal) this.receivedFirstStateCardListTime++;
    this.refreshCards(
      hand,
      seat.queType,
      choicesOf(round, seat),
      seat.isHu,
      seat.flowers,
      seat.buHua,
      isDeal,
    );
    // The deal brings the tiles out one by one.
    if (state === ServerGameState.FA_PAI) for (const card of this.cardList) card.setActive(false);
    // A deal that the table missed while it opened must not hold the hand for the whole round.
    if (this.#isHeld)
      this.scheduleOnce(() => this.#isHeld && this.playFaPaiEndAnimation(), SHOWN.deal / 1000);
  }

  /** Shows a hand. Flowers that it replaced are played one after the other first, unless the deal replaced them. */
  refreshCards(
    hand: readonly number[],
    _queType = 0,
    choices: readonly RoomCmd.TingData[] = [],
    isHu = false,
    flowers: readonly number[] = [],
    buHua: readonly number[] = [],
    isDeal = false,
  ): void {
    const { animationStateMgr } = gameContext;
    const redraw: Redraw = { hand, before: this.preCards, hints: { choices, opensList: true, isHu } };
    if (buHua.length > 0 && !isDeal) this.#replaceFlowers(redraw, flowers, buHua);
    else if (animationStateMgr.animationState !== AnimationState.BU_HUA) this.#finish(redraw);
  }

  /** The hand as it is now, whatever the deal held back. */
  showNewestCard(): void {
    const round = this.#rounds.value;
    const seat = round && ownSeat(round);
    if (!seat) return;
    // The first turn may have begun meanwhile. Nobody would end the replacement of flowers that the hand has missed.
    gameContext.animationStateMgr.stopAnimation(AnimationState.BU_HUA);
    this.refreshCards(seat.heldCards, seat.queType, choicesOf(round, seat), seat.isHu);
  }

  /** Each replaced flower comes in as a drawn tile and joins the row of flowers; the last tile stays. */
  #replaceFlowers(redraw: Redraw, flowers: readonly number[], buHua: readonly number[]): void {
    const { hand, hints } = redraw;
    const step = 0.5 / gameContext.timeScale;
    const earlier = flowers.slice(0, Math.max(flowers.length - buHua.length, 0));
    this.unscheduleAll();
    buHua.forEach((flower, i) => {
      appContext.listenerMgr.trigger(
        GameListenerEnum.PLAY_GAME_2D_EFFECT,
        TableEffectTypeEnum.BU_HUA,
        DirectionEnum.BOTTOM,
      );
      const shown = {
        ...redraw,
        hand: [...hand.slice(0, -1), flower],
        hints: { ...hints, opensList: false },
      };
      this.scheduleOnce(() => this.#layOut(shown, [...earlier, ...buHua.slice(0, i + 1)]), i * step);
    });
    this.scheduleOnce(() => {
      gameContext.animationStateMgr.stopAnimation(AnimationState.BU_HUA);
      this.#finish(redraw, flowers);
    }, buHua.length * step);
    this.playedCard = null;
    this.preCards = hand;
  }

  #finish(redraw: Redraw, flowers?: readonly number[]): void {
    const { hand, before } = redraw;
    // Flowers that are still to come in belong to an older hand.
    this.unscheduleAll();
    this.#layOut(redraw, flowers);
    const { playedCard, cardList } = this;
    const isDiscard = hasToDiscard(before) && hand.length === before.length - 1;
    // The drawn tile itself leaves no gap; what the server discarded for the player is not known.
    if (isDiscard && playedCard && playedCard !== cardList.at(-1)) {
      this.anim.playCleanCard(playedCard, before[before.length - 1], cardList);
    }
    // A record that leaves the hand as it was came before the server took the discard.
    if (String(hand) === String(before)) playedCard?.setActive(false);
    else {
      this.playedCard = null;
      this.#seenAt = undefined;
    }
    this.preCards = [...hand];
  }

  #layOut({ hand, before, hints }: Redraw, flowers?: readonly number[]): void {
    const isGained = !hasToDiscard(before) && hasToDiscard(hand) && hand.length === before.length + 1;
    const announce = flowers && (() => showFlowers(flowers));
    this.#row.layOut(hand, hints, isGained ? (card) => card.playGainAnim(announce, this) : undefined);
    this.checkHighlight();
  }

  // The deal

  /** Some tiles stand up; the last one answers. */
  faPaiAnimation(seconds: number, first: number, last: number, done?: () => void): void {
    const cards = this.cardList.slice(first, last + 1);
    cards.forEach((card, i) => {
      card.setActive(true);
      card.playFaPaiAnimation(seconds, i === cards.length - 1 ? done : undefined);
    });
    // The deal goes on without the tiles of a player who is leaving.
    if (cards.length === 0) done?.();
  }

  /** The hand turns its back, and shows itself sorted and with its flowers replaced. */
  playFaPaiEndAnimation(): void {
    stopTweens(this.container);
    tween(this.container)
      .set({ eulerAngles: { x: 0 } })
      .by(FLIP_SECONDS, { eulerAngles: { x: 180 } })
      .call(() => {
        this.receivedFirstStateCardListTime = 2;
        this.showNewestCard();
      })
      .by(FLIP_SECONDS, { eulerAngles: { x: -180 } })
      .call(() => void appContext.listenerMgr.trigger(GameListenerEnum.START_ROUND_BU_CARDS_END))
      .start();
  }

  // The player's touches

  /** A tap raises a tile or lowers it; in the player's turn the second tap discards it. */
  clickCard(card: MineHandCard, touchedAt = Infinity): void {
    appContext.audioManager.setAudioWityEnum(AudioEnum.CLICK);
    const round = this.#rounds.value;
    if (!round) return;
    if (card.select && this.#mayDiscard(round, touchedAt)) this.#discard(card, round);
    else card.setSelect(!card.select);
    showTing(card.select ? card.discardTing?.tingCard : undefined);
    this.checkHuanSanZhang(card);
    this.#select(this.cardList.filter(({ select }) => select));
    this.checkHighlight();
  }

  /**
   * A tile was dragged onto the table. Players take it while the others play, and decide when they let it go; but not to
   * waive a win or a kong that was offered meanwhile.
   */
  playCard(card: MineHandCard, letGoAt = Infinity, touchedAt = Infinity): void {
    const round = this.#rounds.value;
    if (round && this.#mayDiscard(round, this.#isOffered ? touchedAt : letGoAt)) this.#discard(card, round);
  }

  resetAllCard(): void {
    for (const card of this.cardList) card.select = false;
    this.checkHighlight();
  }

  /** At most one tile is raised by taps. */
  checkHuanSanZhang(clicked: MineHandCard): void {
    if (this.cardList.filter(({ select }) => select).length <= 1) return;
    for (const card of this.cardList) if (card !== clicked) card.select = false;
  }

  /** In the player's turn the table marks the tiles that are like the raised one. */
  checkHighlight(): void {
    const isTurn = gameContext.gameDataHelper.isPlayerGamingTurn();
    const raised = isTurn ? this.cardList.filter(({ select }) => select).at(-1) : undefined;
    appContext.listenerMgr.trigger(GameListenerEnum.CHOOSE_CARD, raised?.value ?? -1);
  }

  /** The player leaves the room. */
  putCardPool(): void {
    this.unscheduleAll();
    gameContext.animationStateMgr.stopAnimation(AnimationState.BU_HUA);
    this.#row.giveBack();
    this.selectedCards = [];
    this.playedCard = null;
    this.preCards = [];
  }

  // The swap of three tiles, which no room plays yet

  clickHuanSanZhang(): void {
    const { selectedCards } = this;
    if (selectedCards.length !== 3) {
      LogUtil.error('选牌不足三张');
      return;
    }
    const tiles = selectedCards.map(({ value }) => value);
    appContext.networkManager.send(appContext.cmdBuilder.createHuanSanZhang(tiles));
  }

  /** Raises the tiles that are recommended. */
  liftHuanSanZhangCard(tiles: readonly number[]): void {
    const cards = this.#find(tiles);
    for (const card of cards) card.select = true;
    this.#select(cards);
  }

  /** The tiles that came sink into the hand. */
  huanSanZhangAnimation(): void {
    this.resetAllCard();
    const tiles = gameContext.gameDataHelper.getMineSeatData()?.huanSanZhangIn ?? [];
    for (const card of this.#find(tiles)) card.playHuanSanZhangAnimation();
  }

  /** One tile of the hand for each code. */
  #find(tiles: readonly number[]): MineHandCard[] {
    const missing = [...tiles];
    return this.cardList.filter(({ node, value }) => {
      const at = node.active ? missing.indexOf(value) : -1;
      if (at >= 0) missing.splice(at, 1);
      return at >= 0;
    });
  }

  /**
   * It is the player's turn, there is a tile too many, which they had seen when they decided, none is on its way,
   * nothing has been won yet, and nobody plays for the player.
   */
  #mayDiscard(round: GameDataWrapper, decidedAt: number): boolean {
    const seat = ownSeat(round);
    if (!seat || seat.isHu || seat.tempLeave || !isChoosing(round, seat) || !seat.hasDrawn || this.playedCard)
      return false;
    return hasToDiscard(this.preCards) && decidedAt >= (this.#seenAt ?? Infinity) + GLANCE;
  }

  #discard(card: MineHandCard, { state }: GameDataWrapper): void {
    const { networkManager, cmdBuilder } = appContext;
    // Whoever discards waives what the drawn tile offers.
    if (state === ServerGameState.MO_PAI) networkManager.send(cmdBuilder.createOperate(OperateEnum.PASS));
    networkManager.send(cmdBuilder.createPlayCard(card.value));
    card.select = false;
    card.setActive(false);
    this.playedCard = card;
    this.#lostAt = host.elapsed() + LOST;
    this.playedCardsCount++;
    appContext.statisticsMgr.firstRoundSendEvent(`操作_点击出牌${this.playedCardsCount}`);
  }

  #select(cards: MineHandCard[]): void {
    this.selectedCards = cards;
    appContext.listenerMgr.trigger(InputListenerEnum.SELECT_HUAN_SAN_ZHANG_CARD_LIST, cards.length < 3);
  }
}

interface Redraw {
  hand: readonly number[];
  /** The hand that stood there. */
  before: readonly number[];
  hints: HandHints;
}

const ownSeat = (round: GameDataWrapper) => round.seats.find(({ isMine }) => isMine);

/** The player may discard. */
const isChoosing = ({ state, curSeat }: GameDataWrapper, { num }: SeatDataWrapper): boolean =>
  curSeat === num && (state === ServerGameState.CHU_PAI || state === ServerGameState.MO_PAI);

/** The discards that leave the hand ready, while the player chooses one. */
const choicesOf = (round: GameDataWrapper, seat: SeatDataWrapper): readonly RoomCmd.TingData[] =>
  isChoosing(round, seat) ? seat.discardTingList : [];

function showFlowers(flowers: readonly number[]): void {
  appContext.listenerMgr.trigger(GameListenerEnum.HUA_CARD_SHOW_LIST, [flowers, DirectionEnum.BOTTOM]);
}
