import { isValid, remote, type Sprite, type SpriteFrame } from '../../engine';
import { LogUtil } from '../log/LogUtil';
import { StringExtension } from '../util/StringExtension';

/** Where a player's face shows. */
export interface Face {
  avatar: Sprite;
  defaultAvatar: SpriteFrame | null;
  /** Of the picture that shows, or is on its way; null before the first one. */
  avatarUrl: string | null;
}

/** Shows the default face, and the player's own as soon as it has arrived. */
export function showFace(face: Face, url = ''): void {
  if (url === face.avatarUrl) return;
  face.avatarUrl = url;
  face.avatar.frame = face.defaultAvatar;
  if (!StringExtension.validString(url)) return;
  // Somebody else may be shown here before it comes.
  const isWanted = () => url === face.avatarUrl && isValid(face.avatar);
  remote.load<SpriteFrame>(url, { ext: '.jpg', isWanted }, (error, picture) => {
    if (error) LogUtil.error('加载头像失败', error);
    if (picture && isWanted()) face.avatar.frame = picture;
  });
}
