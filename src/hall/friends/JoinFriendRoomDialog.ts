import { DataEnum } from '../../core/enums/DataEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';
import { colours } from '../../core/ui/kit/colours';
import { color, isValid, type Label } from '../../engine';
import { logInToFriendRoom, preloadRoom } from '../../net/friendRoom';
import type { HallCmd } from '../../net/messages';
import { NetTaskHelper } from '../../net/NetTaskHelper';
import { isOk } from '../../net/ResultCode';

const DIGITS = 6;
/** Silence refuses nobody. */
const NO_ANSWER = '尚未收到答复，删去末位再输一次即可重试';
const placeholderColor = color(colours.inkSoft);
const digitColor = color(colours.ink);

/** A number pad. The sixth digit leads to the friend's table. */
export class JoinFriendRoomDialog extends BaseUI {
  // Linked by the prefab.
  inputLabel!: Label;

  readonly emptyText = '请输入房间号';
  showText = this.emptyText;
  loadCount = 0;
  readonly totalPreloadCount = 2;

  /** Answers don't say which number they are for, so only one is asked for at a time; the newest comes next. */
  #isAsking = false;
  #nextCode: string | null = null;

  override start(): void {
    super.start();
    this.onClickClear();
  }

  onClickNum(_touch: unknown, digit: string): void {
    if (this.#digits.length >= DIGITS) return;
    this.#type(this.#digits + digit);
    this.handleRoomInviteCode();
  }

  onClickDelete(): void {
    this.#type(this.#digits.slice(0, -1));
  }

  onClickClear(): void {
    this.#type('');
  }

  onClickClose(): void {
    appContext.uiMgr.hideUI(UIEnum.JOIN_FRIEND_ROOM_DIALOG);
  }

  refreshView(): void {
    this.inputLabel.string = this.showText;
    this.inputLabel.color = this.#digits ? digitColor : placeholderColor;
  }

  handleRoomInviteCode(): void {
    if (this.#digits.length === DIGITS) this.enterRoom(this.#digits);
  }

  enterRoom(code: string): void {
    // Nor do they say who has asked: an invitation that still waits would take this answer for its own.
    appContext.sdk.getPlatformTempData()?.clearInviteCode();
    this.preloadScenes(() => {
      if (this.#isAsking) this.#nextCode = code;
      else if (isValid(this.node)) this.#lookUp(code);
    });
  }

  preloadScenes(done: () => void): void {
    preloadRoom(this, done);
  }

  get #digits(): string {
    return this.showText === this.emptyText ? '' : this.showText;
  }

  #type(digits: string): void {
    this.showText = digits || this.emptyText;
    this.refreshView();
  }

  #lookUp(code: string): void {
    this.#isAsking = true;
    this.#nextCode = null;
    appContext.networkManager.send(appContext.cmdBuilder.createGetFriendRoomServer(Number(code)));
    NetTaskHelper.executeNetTask<HallCmd.GetFriendRoomServerResult>(
      DataEnum.GET_FRIEND_ROOM_SERVER_RESULT,
      null,
      (reply) => {
        this.#isAsking = false;
        if (this.#nextCode) this.#lookUp(this.#nextCode);
        else this.#follow(reply, code);
      },
      false,
    );
  }

  /** The dialog stays until the table takes its place. */
  #follow(reply: HallCmd.GetFriendRoomServerResult | null, code: string): void {
    if (reply?.url && isOk(reply)) {
      const launch = appContext.sdk.getPlatformTempData();
      if (launch) launch.inviteCode = code;
      logInToFriendRoom(reply.url);
      return;
    }
    const reason = !reply ? NO_ANSWER : isOk(reply) ? '房间不存在' : reply.result?.msg;
    if (reason) appContext.uiMgr.showToast(reason);
    if (reply) this.onClickClose();
  }
}

declare global {
  interface Views {
    JoinFriendRoomDialog: JoinFriendRoomDialog;
  }
}
