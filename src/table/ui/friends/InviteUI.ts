/*
 * Decides whether the invitation is visible and writes its two texts, the room code and what the
 * next round waits for. updateInvite works all of it out afresh from the table it is given, the
 * stored friend table data and the player's own wish to play. It therefore has to be called after
 * each change of these.
 */
import { HallStatisticEnum } from '../../../core/analytics/HallStatisticEnum';
import { DataEnum } from '../../../core/enums/DataEnum';
import { LogUtil } from '../../../core/log/LogUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { Component, type Label } from '../../../engine';
import type { RoomCmd } from '../../../net/messages';
import { stored } from '../../../net/store';
import type { TableWrapper } from '../../data/TableWrapper';
import type { ReadyOperation } from './ReadyOperation';
import { isBetweenRounds, wantsToPlay } from './readyWhileSeen';

/** Between the rounds of friends: the code that lets others in, and whether everybody is ready. */
export class InviteUI extends Component {
  inputLabel!: Label;
  /** What the next round waits for. */
  stateLabel!: Label;
  /**
   * Set by the layout when it builds the buttons; until then updateInvite passes over it.
   */
  readyOperation: ReadyOperation | null = null;

  updateInvite(table: TableWrapper | null): void {
    const isWaiting =
      isBetweenRounds(table) && gameContext.gameDataHelper.isWaitStart() && !isAboutToBegin(table);
    this.node.active = isWaiting;
    this.#refreshCode();
    this.stateLabel.string = awaited(table);
    if (isWaiting) this.readyOperation?.bindData();
  }

  /** Players pass the code on themselves. */
  clickInvite(): void {}

  #refreshCode(): void {
    appContext.statisticsMgr.newUserEvent(HallStatisticEnum.HALL_FRIEND_MODE_INVITE_FRIEND);
    const friends = stored<RoomCmd.FriendTableData>(DataEnum.FRIEND_TABLE_DATA);
    if (!friends) return;
    LogUtil.log('inviteCode', friends.inviteCode);
    this.inputLabel.string = String(friends.inviteCode);
  }
}

/** Whoever is ready last shall not see the invitation for a moment. */
function isAboutToBegin(table: TableWrapper | null): boolean {
  const data = stored<RoomCmd.FriendTableData>(DataEnum.FRIEND_TABLE_DATA);
  // Three ready players don't count, as a fourth may still join. Without stored data nobody is
  // taken to be missing.
  return table?.seats.length === 4 && table.seats.every(({ ready }) => ready) && !data?.missingSeat.length;
}

function awaited(table: TableWrapper | null): string {
  // The player's own delay comes before that of others. wantsToPlay stays true while the page has
  // only held the readiness back, so whoever returns isn't asked to press again.
  if (gameContext.gameDataHelper.getMineSeat()?.awaited && !wantsToPlay()) return '好友在等您，请点击“准备”';
  const data = stored<RoomCmd.FriendTableData>(DataEnum.FRIEND_TABLE_DATA);
  const those = (seats: number[] = [], what: string) => {
    const players = table?.seats.filter(({ seatNumber }) => seats.includes(seatNumber)) ?? [];
    const names = players.map(({ master, user }) =>
      master ? '房主' : StringUtil.formatNickname(user?.nickname ?? ''),
    );
    // An empty list instead of an empty text lets the caller spread it away, so that no stray
    // comma is left.
    return names.length > 0 ? [names.join('、') + what] : [];
  };
  // Absent players are named before unready ones. If the host is missing and one friend isn't
  // ready, the host's part comes first, then a comma and the friend's.
  const waits = [...those(data?.missingSeat, '似乎不在'), ...those(data?.unreadySeat, '还没准备')];
  if (waits.length > 0) return `${waits.join('，')}，请稍候`;
  if (table?.seats.length === 1) return '等待好友加入，至少两人才能开局';
  return '全员准备后开局，空位稍后由电脑玩家补上';
}
