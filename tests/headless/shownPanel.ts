/*
 * Describes the panel over the table as a few lines of text, once from the nodes of the client and
 * once from the round on the server, so that a test can compare the two lists directly. Both
 * functions write the same lines in the same order and finish the players' lines through the
 * shared describe. A change to the wording or order on one side therefore has to be made on the
 * other. Seats are listed from the player's own onwards.
 */
import { isFlower } from '../../server/room/round/tiles';
import type { GameServer } from '../../server/server';
import { OperateEnum } from '../../src/core/enums/OperateEnum';
import { ServerGameState } from '../../src/core/enums/ServerGameState';
import { StringExtension } from '../../src/core/util/StringExtension';
import { StringUtil } from '../../src/core/util/StringUtil';
import type { Node } from '../../src/engine';
import { GamePanel } from '../../src/table/ui/panel/GamePanel';
import { seen } from './finger';

/**
 * Button names and the operations they stand for. Both sides walk through this object, so its
 * order is the order of the offers in either text.
 */
const buttons = { Peng: OperateEnum.PENG, Gang: OperateEnum.GANG, Hu: OperateEnum.HU, Guo: OperateEnum.PASS };

/**
 * A missing node counts as hidden, and so does an active one below a hidden parent.
 */
const isShown = (node: Node | null) => node?.activeInHierarchy ?? false;

/** What the panel over the table tells: the wall, the offers, then each player from the own seat on. */
export function shownPanel(): string[] {
  const panel = seen('GamePanel')?.getComponent(GamePanel);
  if (!panel) throw new Error('there is no panel');
  const { leftCardUI, huaCounter, playerInfos, tempLeaveUI } = panel;
  return [
    `tiles ${leftCardUI?.leftCount.string}, flowers ${huaCounter?.leftCount.string}`,
    `offers ${Object.keys(buttons).filter((name) => seen(name, 'Offers'))}`,
    `away ${isShown(tempLeaveUI?.node ?? null)}`,
    ...(playerInfos?.playerInfoList ?? []).map((info) =>
      describe(
        String(info.nickname?.string),
        info.playerMoney.string,
        isShown(info.bankMark),
        isShown(info.avatarFlashSpine),
      ),
    ),
  ];
}

/** The same as the server holds it; empty while there is no round. */
export function heldPanel(server: GameServer): string[] {
  const account = server.accounts.find(appContext.userHelper.myUserName ?? '');
  const table = account && server.rooms.tableOf(account);
  const round = table?.round;
  if (!round) return [];
  // Seat numbers start at 1 and list places at 0, hence own - 1. The view is that of the first
  // person at the table.
  const [own] = round.people;
  const { offers, isAway } = round.seats[own - 1];
  // The server tells a win by a drawn tile from one by a discard, but the panel has a single Hu
  // button for both.
  const isOffered = (type: OperateEnum) =>
    offers.some(
      (offer) => offer.type === type || (type === OperateEnum.HU && offer.type === OperateEnum.ZI_MO),
    );
  const shown = round.seats.reduce((sum, { flowers }) => sum + flowers.length, 0);
  const isPlayed = round.state < ServerGameState.ROUND_END;
  // Flowers are left out of the tile count and get a number of their own, 20 less those laid out:
  // with 3 on the table it says 17. Until the state has passed 100 it says 0.
  return [
    `tiles ${round.wall.filter((tile) => !isFlower(tile)).length}, flowers ${round.state > 100 ? 20 - shown : 0}`,
    `offers ${Object.entries(buttons)
      .filter(([, type]) => isOffered(type))
      .map(([name]) => name)}`,
    `away ${isPlayed && isAway}`,
    ...[0, 1, 2, 3].map((turn) => {
      // Walks around the table from the own seat. For seat 3 the places are 2, 3, 0 and 1.
      const { number, account } = table.players[(own - 1 + turn) % 4];
      // Name and beans go through the client's own formatting, because the panel shows them
      // shortened.
      return describe(
        StringUtil.formatNickname(account.nickname),
        StringExtension.getCnSimpleNumber(account.money),
        number === round.banker.number,
        round.state >= ServerGameState.ROUNDING && number === round.turn.number,
      );
    }),
  ];
}

const describe = (name: string, beans: string, isBanker: boolean, isTurn: boolean) =>
  `${name} ${beans}${isBanker ? ', banker' : ''}${isTurn ? ', turn' : ''}`;
