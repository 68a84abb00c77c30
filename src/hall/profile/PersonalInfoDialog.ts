/*
 * Fills the player's card from the stored user record when it loads, and reports what is done with
 * it to the statistics. Name, figures and face are written once; only the real-name corner is
 * looked at again, whenever the card is enabled or resumed.
 */
import { HallStatisticEnum } from '../../core/analytics/HallStatisticEnum';
import { storedFlag } from '../../core/data/storedFlag';
import { DataEnum } from '../../core/enums/DataEnum';
import { LocalStorageEnum } from '../../core/enums/LocalStorageEnum';
import { SexEnum } from '../../core/enums/SexEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { BaseUI } from '../../core/ui/BaseUI';
import { showFace } from '../../core/ui/showFace';
import { uiHelper } from '../../core/ui/uiHelper';
import { open } from '../../core/ui/views';
import { StringExtension } from '../../core/util/StringExtension';
import { StringUtil } from '../../core/util/StringUtil';
import { host, type Label, type Node, type Sprite, type SpriteFrame } from '../../engine';
import type { UserCmd } from '../../net/messages';
import { stored } from '../../net/store';
import { winRateOf } from './winRate';

/** The player's own card, as things stood when it opened. */
export class PersonalInfoDialog extends BaseUI {
  // Linked by the prefab.
  img!: Sprite;
  userName!: Label;
  totalCount!: Label;
  winRate!: Label;
  /** The way to the real-name form, and the mark of a player who has filled it in. */
  auth!: Node;
  hasAuth!: Node;
  moneyLabel!: Label;
  /** The unit of the beans. */
  danWeiLabel: Label | null = null;
  sexSprite!: Sprite;
  /** For a man, and for a woman. */
  sexSpiteFrame: Array<SpriteFrame | null> = [];

  /**
   * Stays null when the store holds no user, so a subclass has to test it.
   */
  protected user: UserCmd.User | null = null;

  override onLoad(): void {
    const user = stored<UserCmd.User>(DataEnum.USER);
    // Without a record the labels keep the texts of the layout.
    if (!user) {
      LogUtil.error('[PersonalInfoDialog] user of null');
      return;
    }
    this.user = user;
    this.userName.string = StringUtil.formatNickname(user.nickname, 5);
    this.totalCount.string = String(user.roundCount);
    // winRateOf may give nothing, and then the rate reads as zero.
    this.winRate.string = winRateOf(user) ?? '0.00%';
    // Figure and unit come apart because they may have labels of their own. On a card without a
    // unit label the unit is dropped.
    const [figure, unit] = StringExtension.getCnSimpleNumberSplice(user.money);
    this.moneyLabel.string = figure;
    if (this.danWeiLabel) this.danWeiLabel.string = unit;
    // Any value other than NV, even a missing one, gives the first frame.
    this.sexSprite.frame = this.sexSpiteFrame[user.sex === SexEnum.NV ? 1 : 0];
    showFace({ avatar: this.img, defaultAvatar: null, avatarUrl: null }, user.headIcon);
  }

  override onShow(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior('personal_info_show');
  }

  override onEnable(): void {
    this.#showRealName();
  }

  /**
   * The stored flag may have changed while something else lay over the card.
   */
  override onResume(): void {
    this.#showRealName();
  }

  onClickAuthenticate(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior('personal_info_click_auth');
    appContext.statisticsMgr.newUserEvent(HallStatisticEnum.HALL_AVATAR_CLICK_AUTH);
    // Only gives the bare argument below a name.
    const canClose = true;
    open(UIEnum.AUTHENTICATION_TIP, [canClose]);
  }

  onClickClose(): void {
    // The same key with which HallPlayerInfo opens the card, so it closes whichever form of it is
    // in use.
    appContext.uiMgr.hideUI(uiHelper.personalInfo);
    appContext.statisticsMgr.addQuibIndividualBehavior('personal_info_close');
    appContext.statisticsMgr.newUserEvent(HallStatisticEnum.HALL_AVATAR_CLOSE);
  }

  /** Only the app asks for real names; other hosts know them themselves. */
  #showRealName(): void {
    // Where nobody asks, both nodes are hidden. Otherwise the stored flag chooses: the mark if it
    // is set, the button if not.
    const isAsked = host.isNative && appContext.authenticationSwitch;
    const isKnown = storedFlag(LocalStorageEnum.HAS_AUTHENTICATED);
    this.auth.active = isAsked && !isKnown;
    this.hasAuth.active = isAsked && isKnown;
  }
}

/**
 * Merges into the global Views, so that the type of this dialog can be found by its name.
 */
declare global {
  interface Views {
    PersonalInfoDialog: PersonalInfoDialog;
  }
}
