import { HallStatisticEnum } from '../../core/analytics/HallStatisticEnum';
import { News } from '../../core/data/News';
import { DataEnum } from '../../core/enums/DataEnum';
import { GoodsEnum } from '../../core/enums/GoodsEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { awaitPicture } from '../../core/ui/awaitPicture';
import { loadFace } from '../../core/ui/showFace';
import { showTier } from '../../core/ui/showTier';
import { uiHelper } from '../../core/ui/uiHelper';
import { sideMargin } from '../../core/ui/widget/notch';
import { StringUtil } from '../../core/util/StringUtil';
import {
  Component,
  isValid,
  type Label,
  resources,
  type Sprite,
  SpriteFrame,
  type Widget,
} from '../../engine';
import type { UserCmd } from '../../net/messages';
import type { CheckUserInfo } from './CheckUserInfo';

/** How far the corner stands from the left edge, in design units; wide screens may have a notch there. */
const MARGIN = -12;
const WIDE_MARGIN = 55;

/** The player's corner of the hall: face and name. A press opens their card. */
export class HallPlayerInfo extends Component {
  checkUserInfo!: CheckUserInfo;
  playerNickName!: Label;
  playerSprite!: Sprite;
  /** A decoration over the usual ring. */
  iconBorder!: Sprite;
  /** The tier of the ranked season. */
  rankSpr!: Sprite;
  widget!: Widget;

  /** Code of the frame that shows; 0 for none. */
  headIconBorderCode = 0;

  readonly #user = new News<UserCmd.User>(DataEnum.USER);
  #avatar = '';

  override onLoad(): void {
    if (this.#user.value) this.refresh();
    else LogUtil.error('[HallPlayerInfo]用户数据为空');
  }

  override onEnable(): void {
    this.widget.left = sideMargin(MARGIN, WIDE_MARGIN);
  }

  override start(): void {
    this.checkUserInfo.check();
  }

  override update(): void {
    if (this.#user.arrived()) this.refresh();
  }

  clickPersonalInfo(): void {
    appContext.uiMgr.showUI(uiHelper.personalInfo);
    appContext.statisticsMgr.newUserEvent(HallStatisticEnum.HALL_AVATAR_CLICK);
  }

  refresh(): void {
    const user = this.#user.value;
    if (!user) return;
    this.playerNickName.string = StringUtil.formatNickname(user.nickname);
    this.#showAvatar(user.headIcon);
    for (const { type, code } of user.decorations) {
      if (type === GoodsEnum.AVATAR_FRAME) this.#showFrame(code);
    }
    showTier(this.rankSpr, uiHelper.qOnline ? user.qLevel : 0, 'hall');
  }

  #showAvatar(url: string): void {
    if (!StringUtil.isMeaningfulString(url) || url === this.#avatar) return;
    this.playerSprite.frame = null;
    this.#avatar = url;
    // The player may change it once more before it comes.
    const isWanted = () => url === this.#avatar && isValid(this.node);
    loadFace(url, isWanted, (picture) => {
      this.playerSprite.frame = picture;
      appContext.statisticsMgr.newUserEvent(HallStatisticEnum.HALL_AVATAR_SHOW_SUCCESS);
    });
  }

  #showFrame(code: number): void {
    const isWanted = awaitPicture(this.iconBorder);
    if (!code) {
      this.iconBorder.frame = null;
      this.headIconBorderCode = 0;
      return;
    }
    if (code === this.headIconBorderCode || appContext.configHelper.getGiftCheck()) return;
    const prop = appContext.configHelper.getPropConfigData(code);
    if (!prop?.resPath) return;
    const path = `${prop.resPath}${prop.image}_hall/spriteFrame`;
    const show = (error: unknown, picture: SpriteFrame | null) => {
      // The frame that shows stays until this one has come.
      if (!picture) return LogUtil.error('加载图片失败', path, error);
      if (!isWanted()) return;
      this.iconBorder.frame = picture;
      this.headIconBorderCode = code;
    };
    resources.load(path, SpriteFrame, null, show, isWanted);
  }
}
