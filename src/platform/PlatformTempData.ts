import type { FriendPaymentData } from './FriendPaymentData';

/** How the game was opened, and by whose link. The host updates it at each return to the foreground. */
export class PlatformTempData {
  /** The parameters of the page's address. */
  luanchArgs: Map<string, string | undefined> = new Map();

  /** The player whose link was opened. */
  userName: string | null = null;
  shareType: string | null = null;
  /** The player came through an ad. */
  weixinadinfo: string | null = null;
  /** When the host last said something of all this, in milliseconds. */
  timestamp = 0;
  friendPaymentData: FriendPaymentData | null = null;
  politeInviteCode: string | null = null;
  scene: unknown = null;

  // What the sharer's rewarded video carried.
  shareValue: unknown = null;
  rewardValue: unknown = null;
  videoAdUnitId: string | null = null;

  /** The name of the sharer's room. */
  sceneId: string | null = null;
  inviteUserId: string | null = null;
  /** The click on an ad; reports on new players carry it. */
  wxgamecid: string | null = null;

  #inviteCode: string | null = null;
  /** Rooms that have not answered a player with this invitation. */
  #failures = 0;

  /**
   * Leads to a friend's table, or is no code when the link names no room: of that the player is told. Also the dialog
   * for joining one puts its code here.
   */
  get inviteCode(): string | null {
    return this.#inviteCode;
  }

  set inviteCode(text: string | null) {
    this.#inviteCode = text === null ? null : (roomNumberIn(text) ?? '?');
    this.#failures = 0;
  }

  clearInviteCode(): void {
    this.inviteCode = null;
  }

  /** The hall follows the invitation in its next frame, as if the link had just been opened. */
  followAgain(): void {
    this.timestamp++;
  }

  /** The room has not answered, but refused nobody: the invitation is followed again, though not for ever. */
  renewInvitation(): void {
    this.followAgain();
    this.#failures++;
    if (this.#failures === 3) this.clearInviteCode();
  }

  clearInvitePaymentCode(): void {
    this.friendPaymentData = null;
  }

  clearPoliteInviteCode(): void {
    this.politeInviteCode = null;
  }
}

const DIGITS = 6;

/** Anybody can write a link, and chat programs add words to it: "１２３４５６，快来". */
const roomNumberIn = (text: string): string | undefined =>
  text
    .normalize('NFKC')
    .match(/\d+/g)
    ?.find((digits) => digits.length === DIGITS);

export const isInviteCode = (code: string): boolean => roomNumberIn(code) === code;
