import { DirectionEnum } from '../../../core/enums/DirectionEnum';
import { GameModeEnum } from '../../../core/enums/GameModeEnum';
import { SeatStateEnum } from '../../../core/enums/SeatStateEnum';
import { ServerGameState, ServerTableState } from '../../../core/enums/ServerGameState';
import { UIEnum } from '../../../core/enums/UIEnum';
import { RoomUtil } from '../../../core/room/RoomUtil';
import { uiHelper } from '../../../core/ui/uiHelper';
import { StringExtension } from '../../../core/util/StringExtension';
import { StringUtil } from '../../../core/util/StringUtil';
import { Component, type Label, type Node, sizeOf } from '../../../engine';
import type { RoomCmd, UserCmd } from '../../../net/messages';
import { SeatDataWrapper } from '../../data/SeatDataWrapper';
import type { SeatWrapper } from '../../data/SeatWrapper';
import type { ChatShow } from '../chat/ChatShow';
import type { PlayerDingQue } from '../sichuan/PlayerDingQue';
import type { PlayerPicture } from './PlayerPicture';
import { Purse } from './Purse';

/** What a seat shows before there is a round. */
const idle = new SeatDataWrapper();

const { WAIT_RECHARGE, GIVE_UP, HU_PAI } = SeatStateEnum;

/** Milliseconds. No call of a round takes so long. */
const LONGEST_CALL = 2800;
/** … nor do the payments that follow the last discard, kind after kind. */
const LAST_CALLS = 8000;

/** A player beside the table: face, name and beans, and what is to be known about their seat. */
export class PlayerInfo extends Component {
  // Linked by the prefab; a mark that is missing is left out.
  dir: DirectionEnum = DirectionEnum.NONE;
  picture!: PlayerPicture;
  nickname: Label | null = null;
  /** Beans. */
  playerMoney!: Label;
  /** Points among friends. */
  integral: Label | null = null;
  bankMark: Node | null = null;
  readySign: Node | null = null;
  hostSign: Node | null = null;
  /** How the round has ended for the seat. */
  settleMark: Node | null = null;
  /** Among friends: the server plays for the player. */
  autoPlaySign: Node | null = null;
  bankruptcy: Node | null = null;
  waitingRecharge: Node | null = null;
  bankerPlayCardTip: Node | null = null;
  /** Lights up while it is the seat's turn. */
  avatarFlashSpine: Node | null = null;
  playerDingQue: PlayerDingQue | null = null;
  /** Between these the void suit flies in, within `playerInfo`. */
  dingQueStartPos: Node | null = null;
  dingQueFinishPos: Node | null = null;
  playerInfo: Node | null = null;
  chat: ChatShow | null = null;

  seat: SeatWrapper | null = null;
  user: UserCmd.User | undefined;
  seatData: SeatDataWrapper = idle;
  /** The beans that show. */
  coin = -1;
  readonly purse = new Purse();
  readonly points = new Purse();
  #name = '';

  // What `picture` holds, by the names under which scripts look for it here.
  get avatar() {
    return this.picture.avatar;
  }

  get defaultAvatar() {
    return this.picture.defaultAvatar;
  }

  get avatarUrl() {
    return this.picture.avatarUrl;
  }

  get iconBorder() {
    return this.picture.iconBorder;
  }

  get defaultIconBorder() {
    return this.picture.defaultIconBorder;
  }

  get seatDir(): DirectionEnum {
    return this.dir;
  }

  get seatNum(): number {
    return this.seat?.seatNumber ?? 0;
  }

  /** Runs in every frame, so all that costs something waits for a change. */
  updateSelf(seat: SeatWrapper, round?: SeatDataWrapper): void {
    this.showPlayer(seat, round);
    this.#showFriendSigns(seat);
    this.showRound();
    // Nobody has any before the round is known.
    const points = this.points.count(round && seat.user?.username, this.seatData.integral, longestCall());
    if (this.integral) this.integral.string = String(points);
  }

  updateChatMsg(message: RoomCmd.BTextMsg): void {
    this.chat?.show(message, this.user?.sex);
  }

  /** The card from which something can be thrown at the player. */
  clickPlayer(): void {
    if (!RoomUtil.getCurRoomConfig()?.ableOperateInterAction) return;
    appContext.uiMgr.showUI(UIEnum.OTHER_USER_INFO_DIALOG, (card) =>
      card.bindData(this.user, this.seatNum, this.seat?.isMine ?? false),
    );
  }

  /** Shows the void suit that the seat has just chosen. */
  flyInDingQue(): void {
    const { seatData, dingQueStartPos: start, dingQueFinishPos: finish } = this;
    const isChosen =
      gameContext.gameDataHelper.getGameState() === ServerGameState.DING_QUE && seatData.queType;
    if (isChosen && start && finish) this.playerDingQue?.flyIn(seatData, start.position, finish.position);
  }

  protected showPlayer(seat: SeatWrapper, round: SeatDataWrapper = idle): void {
    this.seat = seat;
    this.user = seat.user;
    this.seatData = round;
    this.picture.show(seat.user);
    this.#showName(seat.user?.nickname ?? '');
    // What the player takes renews only their own record, not the seat's.
    const owned = (seat.isMine ? appContext.userHelper.money : undefined) ?? seat.user?.money ?? 0;
    // No win is called out for whoever has nothing: they have been helped, and play on with that.
    const isHelped = this.coin === 0 && gameContext.gameDataHelper.getGameState() < ServerGameState.ROUND_END;
    const money = this.purse.count(seat.user?.username, owned, isHelped ? 0 : longestCall());
    if (money === this.coin) return;
    this.coin = money;
    this.playerMoney.string = StringExtension.getCnSimpleNumber(money);
  }

  /** Of wide letters there is room for fewer: smaller ones could not be read on a phone. */
  #showName(name: string): void {
    if (!this.nickname || name === this.#name) return;
    this.#name = name;
    const { width } = sizeOf(this.nickname.node);
    for (const characters of [4, 3, 2]) {
      this.nickname.string = StringUtil.formatNickname(name, characters);
      if (this.nickname.measure().width <= width) return;
    }
  }

  protected showRound(): void {
    const { gameDataHelper } = gameContext;
    const { seatData } = this;
    const state = gameDataHelper.getGameState();
    show(this.bankMark, seatData.isBanker);
    this.playerDingQue?.updateSelf(seatData, state);
    const standing = seatData.seatState.find((state) => state === WAIT_RECHARGE || state === GIVE_UP);
    show(this.waitingRecharge, Boolean(seatData.user) && standing === WAIT_RECHARGE);
    show(this.bankruptcy, false);
    show(this.bankerPlayCardTip, this.#beginsRound(state));
    const isTurn = state >= ServerGameState.ROUNDING && seatData.num === gameDataHelper.getCurSeat();
    show(this.avatarFlashSpine, isTurn);
  }

  /** The banker discards first; new players may not know. */
  #beginsRound(state: ServerGameState): boolean {
    const { isMine, isBanker, seatState } = this.seatData;
    if (!isMine || !isBanker || state !== ServerGameState.CHU_PAI) return false;
    return gameContext.gameDataHelper.getGameDataLastCard() === -1 && !seatState.includes(HU_PAI);
  }

  #showFriendSigns({ ready, master }: SeatWrapper): void {
    const mode = gameContext.gameDataHelper.getPlayMode();
    if (!mode) return;
    const isFriends = mode === GameModeEnum.FRIEND;
    this.playerMoney.node.active = !isFriends;
    show(this.integral?.node, isFriends);
    show(this.readySign, isFriends && ready && isBetweenRounds());
    show(this.hostSign, isFriends && master);
    // Above the sign of who is ready, but below the host's.
    if (this.settleMark) this.settleMark.y = isFriends && master ? -10 : 23;
    show(this.autoPlaySign, isFriends && this.seatData.tempLeave && !isBetweenRounds());
  }
}

/** How long a payment may be known before it has been called out; 0 outside a round. */
function longestCall(): number {
  const state = gameContext.gameDataHelper.getGameState();
  if (state < ServerGameState.ROUNDING || state > ServerGameState.BETWEEN_ROUND) return 0;
  // By then all has been called out: what changes now was taken there.
  if (appContext.uiMgr.isDialogShow(uiHelper.settlement)) return 0;
  return state < ServerGameState.ROUND_END ? LONGEST_CALL : LAST_CALLS;
}

function isBetweenRounds(): boolean {
  const { gameDataHelper } = gameContext;
  const table = gameDataHelper.getTableState();
  if (table === ServerTableState.WAITING || table === ServerTableState.MATCHING) return true;
  const round = gameDataHelper.getGameState();
  const isOver = round === ServerGameState.ROUND_END || round === ServerGameState.BETWEEN_ROUND;
  return table === ServerTableState.GAMING && isOver;
}

export function show(node: Node | null | undefined, isShown: boolean): void {
  if (node) node.active = isShown;
}
