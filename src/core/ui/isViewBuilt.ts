import type { Button } from '../../engine';
import type { UIEnum } from '../enums/UIEnum';
import { isBuilt } from './loadPrefab';

/**
 * Whether somebody has made the view yet. Until then, the button that leads to it is left out of its layout:
 *
 *     {isViewBuilt(UIEnum.MAIL_DIALOG) && <IconButton name="Mail" … />}
 */
export function isViewBuilt(name: UIEnum): boolean {
  const row = appContext.configHelper.getUIConfig(name);
  return row !== null && isBuilt({ bundle: row.bundle, url: row.url + row.name });
}

/** The `ref` of a button that also tells something, and so stays without its view: it only cannot be pressed. */
export const pressableWith = (view: UIEnum) => (button: Button) => {
  button.interactable = isViewBuilt(view);
};
