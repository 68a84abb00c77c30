import { instantiate, type Node, opacityOf, Prefab, resources, tween } from '../../../engine';
import { LogUtil } from '../../log/LogUtil';
import { Toast } from './Toast';

/** Seconds of the way in and of the way out, and between them. */
const FADE = 0.3;
const STAY = 2;
/** How far a toast rises as it comes. */
const RISE = 150;

/** Toasts stand in no line and no stack; several overlap. */
export function showToast(text: string, parent: Node | null): void {
  resources.load(Toast.Path, Prefab, null, (error, prefab) => {
    if (error) {
      LogUtil.error('load toast error:', error);
      return;
    }
    const node = parent && instantiate(prefab);
    if (!node) return;
    parent.addChild(node);
    node.setPosition(0, 0, 0);
    node.getComponent(Toast)?.bindData(text);

    const opacity = opacityOf(node);
    opacity.value = 0;
    tween(opacity)
      .to(FADE, { value: 255 }, { easing: 'fade' })
      .delay(STAY)
      .to(FADE, { value: 0 }, { easing: 'fade' })
      .call(() => node.destroy())
      .start();
    tween(node).by(FADE, { y: RISE }, { easing: 'fade' }).start();
  });
}
