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
import type { Place, Rooms } from './api';
import { CoinTable } from './CoinTable';
import { roomItems, roomRecord } from './records';
import { reviveRequests } from './revive/reviveRequests';
import type { Table } from './Table';

/** How long the settlement takes to close before the next table opens, in ms. */
const SETTLEMENT_CLOSES = 300;

export function createRooms(server: GameServer): Rooms {
  return new LocalRooms(server);
}

/** Who sits where, and what players ask at their tables. */
class LocalRooms implements Rooms {
  readonly #server: GameServer;
  readonly tables = new Set<Table>();
  readonly #places = new Map<Account, Place>();
  /** The room that a player may enter next. */
  readonly #chosen = new WeakMap<Account, number>();
  /** How rounds ended for players who were not there to see it. */
  readonly #results = new WeakMap<Account, string>();
  /** Ends the time for which a seat is kept. */
  readonly #keptSeats = new WeakMap<Place, () => void>();
  #lastId = 0;

  constructor(server: GameServer) {
    this.#server = server;
    // Beans come from many places, and the tables wait for them.
    server.accounts.onBeans = (account) => {
      const place = this.#places.get(account);
      if (place?.table.isBroke(place.player)) server.clock.after(0, () => place.table.endWait(place.player));
    };
  }

  readonly requests: Requests = {
    ...reviveRequests((account) => this.#places.get(account)),
    [CmdType.PLAY_CARD]: silent(RoomCmd.PlayCard, (call, { card }) => {
      this.#answer(call, OperateEnum.PLAY_CARD, card);
    }),
    [CmdType.OPERATE]: silent(RoomCmd.Operate, (call, { type, value }) => {
      this.#answer(call, type, value);
    }),
    [CmdType.USE_CRIT_CARD]: silent(GameCmd.UseCritCard, (call) => this.#winWithCritCard(call)),
    [CmdType.CANCEL_TEMP_LEAVE]: silent(RoomCmd.CancelTempLeave, ({ account }) => {
      const place = this.#places.get(account);
      place?.table.takeOver(place.player);
    }),
    [CmdType.ONE_MORE_ROUND]: silent(RoomCmd.OneMoreRound, (call, { type }) => this.#playAgain(call, type)),
    [CmdType.LEAVE_ROOM]: answered(
      CmdType.LEAVE_ROOM,
      RoomCmd.LeaveRoom,
      RoomCmd.LeaveRoomResult,
      ({ account }) => {
        const place = this.#places.get(account);
        place?.table.brokePlayers.giveUpIfLate(place.player);
        if (place?.table.isBound(place.player)) throw new Refusal('正在进行对局，不能退出游戏哦~');
        this.standUp(account);
      },
    ),
  };

  seatOf(account: Account) {
    const place = this.#places.get(account);
    return place?.table.awaits(place.player) ? place.table.stakes.roomId : null;
  }

  chooseRoom(account: Account, roomId: number) {
    this.#chosen.set(account, roomId);
  }

  login(call: Call, request: RoomCmd.RoomLogin) {
    const { account, link, after } = call;
    const chosen = this.#chosen.get(account);
    this.#chosen.delete(account);
    if (chosen !== undefined && this.seatOf(account) === null) this.standUp(account);
    let place = this.#places.get(account);
    // The table for the next round was ready, but the link had gone.
    if (place?.table.isForBeans && place.player.waitStart) place = this.#changeTable(place, link);
    if (!place) {
      const table = this.#tableFor(call, request, chosen);
      if (table.people.length > 0) keepPace(call, table);
      place = this.#sitDown(account, link, table);
    }
    place.player.link = link;
    // Whoever comes back to the table sees how the round has ended.
    this.#results.delete(account);
    // What the player was offered or given may have been lost with the last link.
    const { brokePlayers } = place.table;
    brokePlayers.collect(place.player);
    after.push(...brokePlayers.offerTo(place.player));
    return this.#entryOf(place);
  }

  linkClosed(link: PlayerLink) {
    const { account } = link;
    const place = account && this.#places.get(account);
    if (!place || place.player.link !== link) return;
    place.player.link = null;
    if (place.table.isBound(place.player)) return;
    if (place.table.round || place.table.awaits(place.player)) return this.#keepSeat(place);
    // The client comes straight back, and still waits for a game in this room.
    this.chooseRoom(account, place.table.stakes.roomId);
    this.standUp(account);
  }

  takeResult(account: Account) {
    const place = this.#places.get(account);
    if (place && !place.player.link && !place.table.awaits(place.player)) this.standUp(account);
    const result = this.#results.get(account) ?? '';
    this.#results.delete(account);
    return result;
  }

  placeOf(account: Account) {
    return this.#places.get(account);
  }

  tableOf(account: Account) {
    return this.#places.get(account)?.table;
  }

  newTableId() {
    return ++this.#lastId;
  }

  #tableFor(call: Call, request: RoomCmd.RoomLogin, chosen: number | undefined): Table {
    const special = this.#server.merged((feature) => feature.tables)[chosen ?? request.roomId ?? 0];
    if (special) return special(call, request, chosen !== undefined);
    const stakes = stakesOf(chosen ?? 0);
    // Whoever names no room comes back to a table, which a new start of the server has not kept.
    if (!stakes) throw new Refusal(request.roomId ? '请先选择房间' : '本桌已结束，请返回大厅');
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
    this.#places.set(account, place);
    return place;
  }

  standUp(account: Account) {
    const place = this.#places.get(account);
    if (!place) return;
    const { table, player } = place;
    this.#places.delete(account);
    table.leave(player);
    if ([...this.#places.values()].some((other) => other.table === table)) return;
    if (this.tables.delete(table)) table.close();
  }

  /** The round is over: those who lost their link are told, unless they come back to the table itself. */
  roundEnded(table: Table) {
    for (const [account, place] of this.#places) {
      if (place.table !== table || place.player.link) continue;
      const beans = table.gainOf(place.player) - table.stakes.roundTicket;
      const outcome = `${beans < 0 ? '输掉' : '赢得'}${Math.abs(beans)}金豆`;
      if (table.isForBeans) this.#results.set(account, `您离开后，系统代您打完了对局，${outcome}`);
      this.#keepSeat(place);
    }
  }

  /** The client comes straight back to the table when it has lost its link, and may ask for the next round there. */
  #keepSeat(place: Place) {
    const { table, player } = place;
    const free = () => {
      const isGone = !player.link && !table.isBound(player);
      if (isGone && this.#places.get(player.account) === place) this.standUp(player.account);
    };
    this.#keptSeats.get(place)?.();
    this.#keptSeats.set(place, this.#server.clock.after(table.seatKept, free));
  }

  #answer({ account }: Call, type: number, tile = 0, isCrit = false): boolean {
    const place = this.#places.get(account);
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
    const place = this.#places.get(account);
    place?.table.brokePlayers.giveUpIfLate(place.player);
    if (!place?.table.round || place.table.isBound(place.player) || place.player.waitStart) return;
    const { table, player } = place;
    if (!table.isForBeans) return;
    if (!nextRoom(table.stakes, account.money)) {
      link.send(
        ...server.features.flatMap((feature) => feature.onNextRoundRefused?.(call, table.stakes) ?? []),
      );
      return;
    }

    for (const feature of server.features) feature.onNextRound?.(call, type);
    player.waitStart = true;
    table.showSeatsTo(player);
    this.#server.clock.pause(SETTLEMENT_CLOSES, () => {
      const { link } = player;
      if (this.#places.get(account) !== place || !link) return;
      const next = this.#changeTable(place, link);
      const entry = this.#entryOf(next);
      const enterTable = packet(CmdType.ENTER_TABLE_RESULT, RoomCmd.EnterTableResult, entry);
      // Only the answer to a login tells the client about a room.
      const enterRoom = packet(LoginCmdType.ROOM_LOGIN_RESULT, RoomCmd.RoomLoginResult, entry);
      link.send(...(next.table.stakes === table.stakes ? [] : [enterRoom]), enterTable);
    });
  }

  #changeTable({ table, player: { account } }: Place, link: PlayerLink): Place {
    this.standUp(account);
    return this.#sitDown(
      account,
      link,
      this.#coinTable(nextRoom(table.stakes, account.money) ?? table.stakes),
    );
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
