/*
 * Fills the card with a user's data and turns presses into commands for the server. bindData
 * stores the seat, the user name and whether the card is the player's own, and the click methods
 * rely on these, so it has to run before they are of use. Whether somebody may be sent away is
 * worked out afresh at each question instead of being stored.
 */
import { GameModeEnum } from '../../../../core/enums/GameModeEnum';
import { ServerGameState } from '../../../../core/enums/ServerGameState';
import { UIEnum } from '../../../../core/enums/UIEnum';
import { BaseUI } from '../../../../core/ui/BaseUI';
import { type Face, showFace } from '../../../../core/ui/showFace';
import { StringExtension } from '../../../../core/util/StringExtension';
import { StringUtil } from '../../../../core/util/StringUtil';
import type { Label, Node, Sprite, SpriteFrame } from '../../../../engine';
import { winRateOf } from '../../../../hall/profile/winRate';
import type { UserCmd } from '../../../../net/messages';

/** The card of somebody at the table, with things to throw at them. The host of a friend room can send them away. */
export class OtherUserInfoDialog extends BaseUI implements Face {
  // Linked by the prefab.
  nameLabel!: Label;
  moneyLabel!: Label;
  roundsLabel!: Label;
  winRateLabel!: Label;
  avatar!: Sprite;
  sexSprite!: Sprite;
  /** For a man, and for a woman. */
  sexs: Array<SpriteFrame | null> = [];
  kickOutBtn: Node | null = null;

  defaultAvatar: SpriteFrame | null = null;
  avatarUrl: string | null = null;
  /**
   * The seat that a thrown prop is aimed at.
   */
  seatNum = 0;
  isMine = false;
  /**
   * Names the player in the kick-out command. It is not the nickname that the card shows, and
   * while it is empty that button does nothing.
   */
  userName = '';

  override onShow(): void {
    appContext.statisticsMgr.sendEvent('个人信息_显示');
  }

  override onClose(): void {
    appContext.statisticsMgr.sendEvent('个人信息_关闭');
  }

  bindData(user: UserCmd.User | null | undefined, seatNum: number, isMine: boolean): void {
    // Without a user nothing changes, so the card keeps what an earlier call has put there.
    if (!user) return;
    this.seatNum = seatNum;
    this.isMine = isMine;
    this.userName = user.username;
    this.nameLabel.string = StringUtil.formatNickname(user.nickname, 5);
    this.moneyLabel.string = StringExtension.getCnSimpleNumber(user.money);
    this.roundsLabel.string = String(user.roundCount);
    // winRateOf may give nothing, which is shown as 0%.
    this.winRateLabel.string = winRateOf(user) ?? '0%';
    // The codes begin at 1 and the pictures at 0: 1 gives the first, 2 the second. A missing sex
    // or 0 would give -1 and is raised to 0, so it shows the first as well.
    this.sexSprite.frame = this.sexs[Math.max((user.sex ?? 0) - 1, 0)] ?? null;
    this.bindHeadIcon(user.headIcon);
    this.showKickOutBtn();
  }

  bindHeadIcon(url: string): void {
    showFace(this, url);
  }

  /**
   * Sets the button for the moment of binding only; clickKickOut asks again when it is pressed.
   */
  showKickOutBtn(): void {
    if (this.kickOutBtn) this.kickOutBtn.active = this.#mayKickOut;
  }

  clickProp(_touch: unknown, prop: string): void {
    // The card closes whatever follows, even when the player has picked their own seat and gets
    // only the hint.
    this.clickClose();
    if (this.isMine) {
      appContext.uiMgr.showToast('不能给自己发表情哦~');
      return;
    }
    // The layout passes the code as text, but the command and the statistics take a number.
    const code = Number(prop);
    appContext.networkManager.send(appContext.cmdBuilder.createDoInterAction(code, this.seatNum));
    appContext.statisticsMgr.sendEvent('个人信息_点击表情', { code });
  }

  /** A round may have begun while the card was open. */
  clickKickOut(): void {
    if (!this.userName) return;
    if (this.#mayKickOut)
      appContext.networkManager.send(appContext.cmdBuilder.createKickOutPlayer(this.userName));
    this.clickClose();
  }

  clickClose(): void {
    appContext.uiMgr.hideUI(UIEnum.OTHER_USER_INFO_DIALOG);
  }

  /**
   * True for the host of a friend room, for somebody else's card, and outside a round. A round
   * counts from START_ROUND up to but not including ROUND_END, so the button is back as soon as
   * the round has ended. This relies on the numeric order of the states.
   */
  get #mayKickOut(): boolean {
    const { gameDataHelper } = gameContext;
    const state = gameDataHelper.getGameState();
    const isPlaying = state >= ServerGameState.START_ROUND && state < ServerGameState.ROUND_END;
    const isHost = gameDataHelper.getPlayMode() === GameModeEnum.FRIEND && gameDataHelper.isHost();
    return isHost && !this.isMine && !isPlaying;
  }
}

/**
 * Adds the dialog to the global Views interface under its own name; this is for the type checker
 * and does nothing at run time.
 */
declare global {
  interface Views {
    OtherUserInfoDialog: OtherUserInfoDialog;
  }
}
