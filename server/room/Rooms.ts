import type { PartialMessage } from '@protobuf-ts/runtime';
import { OperateEnum } from '../../src/core/enums/OperateEnum';
import { PropCodeEnum } from '../../src/core/enums/PropCodeEnum';
import { CmdType } from '../../src/net/CmdType';
import { LoginCmdType } from '../../src/net/LoginCmdType';
import { GameCmd, RoomCmd } from '../../src/net/messages';
import { ResultCode } from '../../src/net/ResultCode';
import type { Account } from '../accounts';
import { type PlayerLink, packet } from '../links';
import { keepPace } from '../pace';
import { answered, type Call, Refusal, type Requests, silent } from '../requests';
import { modeOf, roomsOfMode, type Stakes, stakesOf } from '../rooms';
import type { GameServer } from '../server';
import { CoinTable } from './CoinTable';
import { roomItems, roomRecord } from './records';
import { reviveRequests } from './revive/reviveRequests';
import type { Player, Table } from './Table';

/** How long a player whose link is gone keeps the seat while no round runs, in ms. */
const SEAT_KEPT = 60_000;

export interface Place {
  table: Table;
  player: Player;
}

interface Stay {
  place?: Place;
  /** The room that the player may enter next. */
  chosen?: number;
  /** How the round ended that the player could not see to its end. */
  result?: string;
  /** Ends the time for which the seat is kept. */
  stopKeeping?: () => void;
}

/**
 * Who sits where, and what players ask at their tables.
 *
 *     hall: chooseRoom  →  the client opens /room  →  login  →  requests …  →  leaving frees the seat
 *     a link that breaks: linkClosed  →  gate login asks seatOf  →  login without a room id, into the same seat
 *
 * The server has checked who asks before any of this is called: `call.account` is the player of the link.
 */
export class Rooms {
  readonly #server: GameServer;
  /** Those at which people sit, or friends may come back to. */
  readonly tables = new Set<Table>();
  readonly #stays = new WeakMap<Account, Stay>();
  #lastId = 0;

  constructor(server: GameServer) {
    this.#server = server;
    // Beans come from many places, and the tables wait for them.
    server.accounts.onBeans = (account) => {
      const place = this.placeOf(account);
      if (place?.table.isBroke(place.player)) server.clock.after(0, () => place.table.endWait(place.player));
    };
  }

  /** These codes are accepted on /room only. */
  readonly requests: Requests = {
    ...reviveRequests((account) => this.placeOf(account)),
    [CmdType.PLAY_CARD]: silent(RoomCmd.PlayCard, (call, { card }) => {
      this.#answer(call, OperateEnum.PLAY_CARD, card);
    }),
    [CmdType.OPERATE]: silent(RoomCmd.Operate, (call, { type, value }) => {
      this.#answer(call, type, value);
    }),
    [CmdType.USE_CRIT_CARD]: silent(GameCmd.UseCritCard, (call) => this.#winWithCritCard(call)),
    [CmdType.CANCEL_TEMP_LEAVE]: silent(RoomCmd.CancelTempLeave, ({ account }) => {
      const place = this.placeOf(account);
      place?.table.takeOver(place.player);
    }),
    [CmdType.ONE_MORE_ROUND]: silent(RoomCmd.OneMoreRound, (call, { type }) => this.#playAgain(call, type)),
    [CmdType.LEAVE_ROOM]: answered(CmdType.LEAVE_ROOM, RoomCmd.LeaveRoom, RoomCmd.LeaveRoomResult, (call) => {
      const { server, account } = call;
      const place = this.placeOf(account);
      place?.table.brokePlayers.giveUp(place.player);
      if (place?.table.isBound(place.player)) throw new Refusal('正在进行对局，不能退出游戏哦~');
      this.standUp(account);
      if (place?.table.round)
        for (const feature of server.features) feature.onLeft?.(call, place.table.stakes);
    }),
  };

  /** The room in which this player has a seat to come back to, or null. */
  seatOf(account: Account): number | null {
    const place = this.placeOf(account);
    return place?.table.awaits(place.player) ? place.table.stakes.roomId : null;
  }

  /** The player may enter this room; the hall has compared the beans with its limits. */
  chooseRoom(account: Account, roomId: number) {
    this.#stayOf(account).chosen = roomId;
  }

  /** Seats the player and tells the table, or throws a `Refusal`. The same login sent again changes nothing. */
  login(call: Call, request: RoomCmd.RoomLogin) {
    const { account, link, after } = call;
    const stay = this.#stayOf(account);
    const { chosen } = stay;
    stay.chosen = undefined;
    if (chosen !== undefined && this.seatOf(account) === null) this.standUp(account);
    let place = this.placeOf(account);
    if (!place) {
      const table = this.#tableFor(call, request, chosen);
      if (table.people.length > 0) keepPace(call, table);
      place = this.#sitDown(account, link, table);
    }
    place.player.link = link;
    place.table.hear(place.player);
    // Whoever comes back to the table sees how the round has ended.
    stay.result = undefined;
    // What the player was offered or given may have been lost with the last link.
    const { brokePlayers } = place.table;
    brokePlayers.collect(place.player);
    after.push(...brokePlayers.offerTo(place.player));
    return this.#entryOf(place);
  }

  /** Anything has come on a player's link to a table. */
  hear(link: PlayerLink) {
    const place = link.account && this.placeOf(link.account);
    if (place?.player.link === link) place.table.hear(place.player);
  }

  /** A logged-in link has gone, whoever closed it. */
  linkClosed(link: PlayerLink) {
    const { account } = link;
    const place = account && this.placeOf(account);
    if (!place || place.player.link !== link) return;
    place.player.link = null;
    // Friends' tables look themselves who is there. The end of a round for beans is still to be told.
    if (!place.table.isForBeans || place.table.isBound(place.player)) return;
    if (place.table.round) return this.#keepSeat(place);
    // The client comes straight back, and still waits for a game in this room.
    this.chooseRoom(account, place.table.stakes.roomId);
    this.standUp(account);
  }

  /** How a round ended that the player could not see to its end; told once. */
  takeResult(account: Account) {
    const place = this.placeOf(account);
    if (place && !place.player.link && !place.table.awaits(place.player)) this.standUp(account);
    const stay = this.#stayOf(account);
    const { result = '' } = stay;
    stay.result = undefined;
    return result;
  }

  placeOf(account: Account): Place | undefined {
    return this.#stayOf(account).place;
  }

  tableOf(account: Account): Table | undefined {
    return this.placeOf(account)?.table;
  }

  #stayOf(account: Account): Stay {
    const stay = this.#stays.get(account) ?? {};
    this.#stays.set(account, stay);
    return stay;
  }

  /** Those who have not left the table. */
  #peopleAt(table: Table): Player[] {
    return table.people.filter((player) => this.placeOf(player.account)?.player === player);
  }

  newTableId() {
    return ++this.#lastId;
  }

  #tableFor(call: Call, request: RoomCmd.RoomLogin, chosen: number | undefined): Table {
    const special = this.#server.merged((feature) => feature.tables)[chosen ?? request.roomId ?? 0];
    if (special) return special(call, request, chosen !== undefined);
    const stakes = stakesOf(chosen ?? 0);
    // Whoever names no room comes back to a seat. It may have been given up, or lost with a new start of the server.
    if (!stakes) throw new Refusal(request.roomId ? '请先选择房间' : '座位已不再保留，请返回大厅');
    if (!admits(stakes, call.account.money)) throw new Refusal('您的金豆不符合该房间的要求');
    return this.#coinTable(stakes);
  }

  #coinTable(stakes: Stakes): Table {
    const filling = [...this.tables]
      .filter((table) => table instanceof CoinTable)
      .find((table) => table.stakes === stakes && table.takesNewcomers);
    return filling ?? new CoinTable(this.#server, stakes);
  }

  #sitDown(account: Account, link: PlayerLink, table: Table): Place {
    this.tables.add(table);
    const place = { table, player: table.join(account, link) };
    this.#stayOf(account).place = place;
    return place;
  }

  /** Frees the player's seat, if there is one. The last person to go closes a table for beans. */
  standUp(account: Account) {
    const place = this.placeOf(account);
    if (!place) return;
    const { table, player } = place;
    this.#stayOf(account).place = undefined;
    table.leave(player);
    if (table.isForBeans && this.#peopleAt(table).length === 0) this.close(table);
  }

  close(table: Table) {
    if (this.tables.delete(table)) table.close();
  }

  /** The round is over: those who lost their link are told, unless they come back to the table itself. */
  roundEnded(table: Table) {
    if (!table.isForBeans) return;
    for (const player of this.#peopleAt(table)) {
      if (player.link) continue;
      const beans = table.gainOf(player) - table.stakes.roundTicket;
      const outcome = `${beans < 0 ? '输掉' : '赢得'}${Math.abs(beans)}金豆`;
      this.#stayOf(player.account).result = `您离开后，系统代您打完了对局，${outcome}`;
      this.#keepSeat({ table, player });
    }
  }

  /** The client comes straight back to the table when it has lost its link, and may ask for the next round there. */
  #keepSeat({ table, player }: Place) {
    const stay = this.#stayOf(player.account);
    const free = () => {
      const isGone = !player.link && !table.isBound(player);
      if (isGone && stay.place?.player === player) this.standUp(player.account);
    };
    stay.stopKeeping?.();
    stay.stopKeeping = this.#server.clock.after(SEAT_KEPT, free);
  }

  #answer({ account }: Call, type: number, tile = 0, isCrit = false): boolean {
    const place = this.placeOf(account);
    return !!place?.table.answer(place.player, { type, tile, isCrit });
  }

  /** Using the card is itself the answer to an offered win. */
  #winWithCritCard(call: Call) {
    const { cards } = call.account;
    if (!cards[PropCodeEnum.CRIT_CARD] || !this.tableOf(call.account)?.isForBeans) return;
    // The card goes first: the record that shows the win shows the player's cards too.
    cards[PropCodeEnum.CRIT_CARD]--;
    if (!this.#answer(call, OperateEnum.HU, 0, true)) cards[PropCodeEnum.CRIT_CARD]++;
  }

  #playAgain(call: Call, type: number) {
    const { server, account, link } = call;
    const place = this.placeOf(account);
    place?.table.brokePlayers.giveUp(place.player);
    if (!place?.table.round || place.table.isBound(place.player)) return;
    const { stakes, isForBeans } = place.table;
    if (!isForBeans) return;
    const room = nextRoom(stakes, account.money);
    if (!room) {
      link.send(...server.features.flatMap((feature) => feature.onNextRoundRefused?.(call, stakes) ?? []));
      return;
    }

    for (const feature of server.features) feature.onNextRound?.(call, type);
    // This closes the client's settlement. The new table comes right behind, so that the last one isn't seen again.
    place.player.waitStart = true;
    place.table.showSeatsTo(place.player);
    this.standUp(account);
    const next = this.#sitDown(account, link, this.#coinTable(room));
    const entry = this.#entryOf(next);
    const enterTable = packet(CmdType.ENTER_TABLE_RESULT, RoomCmd.EnterTableResult, entry);
    // Only the answer to a login tells the client about a room.
    const enterRoom = packet(LoginCmdType.ROOM_LOGIN_RESULT, RoomCmd.RoomLoginResult, entry);
    link.send(...(room === stakes ? [] : [enterRoom]), enterTable);
  }

  #entryOf({ table, player }: Place) {
    const server = this.#server;
    const extraData = RoomCmd.RoomLoginExtraData.create({
      monthCardData: { hasMonthCard: false },
      ...server.merged((feature) => feature.roomData?.({ server, account: player.account })),
    });
    return {
      result: { code: ResultCode.OK, msg: '' },
      room: roomRecord(table.stakes),
      roomItems: roomItems(table.stakes),
      table: table.recordFor(player),
      extraData: RoomCmd.RoomLoginExtraData.toBinary(extraData),
    } satisfies PartialMessage<RoomCmd.RoomLoginResult>;
  }
}

function admits({ lower, upper }: Stakes, money: number) {
  return money >= lower && (upper === 0 || money <= upper);
}

/** The same room while the beans fit, else the best one that they are enough for. */
function nextRoom(stakes: Stakes, money: number): Stakes | undefined {
  if (admits(stakes, money)) return stakes;
  const reached = roomsOfMode(modeOf(stakes.roomId)).filter(({ lower }) => money >= lower);
  return reached.at(-1);
}
