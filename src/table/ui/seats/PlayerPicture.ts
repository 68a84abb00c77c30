import { GoodsEnum } from '../../../core/enums/GoodsEnum';
import { LogUtil } from '../../../core/log/LogUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { Component, isValid, remote, resources, type Sprite, SpriteFrame } from '../../../engine';
import type { UserCmd } from '../../../net/messages';

/** A player's face and the frame around it. Both are fetched, and only when they change. */
export class PlayerPicture extends Component {
  avatar!: Sprite;
  defaultAvatar: SpriteFrame | null = null;
  iconBorder!: Sprite;
  defaultIconBorder: SpriteFrame | null = null;

  /** Of the face that shows, or is on its way. */
  avatarUrl: string | null = null;
  #frameCode = 0;

  show(user: UserCmd.User | undefined): void {
    this.#showFace(user?.headIcon ?? '');
    for (const { type, code } of user?.decorations ?? []) {
      if (type === GoodsEnum.AVATAR_FRAME && code !== this.#frameCode) this.#showFrame(code);
    }
  }

  #showFace(url: string): void {
    if (url === this.avatarUrl) return;
    this.avatarUrl = url;
    this.avatar.frame = this.defaultAvatar;
    if (!StringUtil.isMeaningfulString(url)) return;
    remote.load<SpriteFrame>(url, { ext: '.jpg' }, (error, picture) => {
      if (error) LogUtil.error('加载头像失败', error);
      // Somebody else may sit here by now.
      if (picture && url === this.avatarUrl && isValid(this.avatar)) this.avatar.frame = picture;
    });
  }

  #showFrame(code: number): void {
    this.#frameCode = code;
    if (!code) {
      this.iconBorder.frame = this.defaultIconBorder;
      return;
    }
    const prop = appContext.configHelper.getPropConfigData(code);
    if (!prop?.resPath || appContext.configHelper.getCheck()) return;
    resources.load(`${prop.resPath}${prop.image}_room/spriteFrame`, SpriteFrame, null, (error, picture) => {
      if (error) LogUtil.error('加载头像框失败', error);
      if (picture && code === this.#frameCode && isValid(this.iconBorder)) this.iconBorder.frame = picture;
    });
  }
}
