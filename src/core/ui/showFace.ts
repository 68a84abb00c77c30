import { isValid, remote, type Sprite, type SpriteFrame } from '../../engine';
import { LogUtil } from '../log/LogUtil';
import { StringExtension } from '../util/StringExtension';

/** Pixels of a side on a 4K display, in a player's card. Faces are drawn nowhere larger. */
const LARGEST = 384;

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
  loadFace(url, isWanted, (picture) => {
    face.avatar.frame = picture;
  });
}

/** Hands on a player's picture if it is still wanted when it comes. */
export function loadFace(url: string, isWanted: () => boolean, show: (picture: SpriteFrame) => void): void {
  remote.load<SpriteFrame>(url, { ext: '.jpg', isWanted, longest: LARGEST }, (error, picture) => {
    if (error) LogUtil.error('加载头像失败', error);
    if (picture && isWanted()) show(picture);
  });
}
