/*
 * Shows the face and frame of the user given to `show`, which `PlayerInfo` calls on every update.
 * The remembered user name and frame code keep repeated calls from loading the same frame again. A
 * new user gets the default frame first, then the one among their decorations.
 */
import { GoodsEnum } from '../../../core/enums/GoodsEnum';
import { LogUtil } from '../../../core/log/LogUtil';
import { type Face, showFace } from '../../../core/ui/showFace';
import { Component, isValid, resources, type Sprite, SpriteFrame } from '../../../engine';
import type { UserCmd } from '../../../net/messages';

/** A player's face and the frame around it. Both are fetched, and only when they change. */
export class PlayerPicture extends Component implements Face {
  avatar!: Sprite;
  defaultAvatar: SpriteFrame | null = null;
  iconBorder!: Sprite;
  defaultIconBorder: SpriteFrame | null = null;

  avatarUrl: string | null = null;
  #username = '';
  #frameCode = 0;

  show(user: UserCmd.User | undefined): void {
    showFace(this, user?.headIcon);
    if (user && user.username !== this.#username) {
      this.#username = user.username;
      // The frame of whoever sat here before.
      this.#showFrame(0);
    }
    for (const { type, code } of user?.decorations ?? []) {
      if (type === GoodsEnum.AVATAR_FRAME && code !== this.#frameCode) this.#showFrame(code);
    }
  }

  #showFrame(code: number): void {
    // Noted before loading, so that the next call does not start the same load again, even after a
    // failure.
    this.#frameCode = code;
    if (!code) {
      this.iconBorder.frame = this.defaultIconBorder;
      return;
    }
    const prop = appContext.configHelper.getPropConfigData(code);
    if (!prop?.resPath || appContext.configHelper.getCheck()) return;
    // Loads may finish out of order: if code 7 arrives after 9 was asked for, it is dropped.
    const isWanted = () => code === this.#frameCode && isValid(this.iconBorder);
    const show = (error: unknown, picture: SpriteFrame | null) => {
      if (error) LogUtil.error('加载头像框失败', error);
      if (picture && isWanted()) this.iconBorder.frame = picture;
    };
    resources.load(`${prop.resPath}${prop.image}_room/spriteFrame`, SpriteFrame, null, show, isWanted);
  }
}
