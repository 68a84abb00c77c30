import { director, instantiate, type Node, opacityOf, Prefab, resources, tween } from '../../../engine';
import { LogUtil } from '../../log/LogUtil';
import { Toast } from './Toast';

/** Seconds of the way in and of the way out, and the least between them. */
const FADE = 0.3;
const STAY = 2;
/** Characters that are read in a second. */
const PACE = 6;
/** How far a toast rises as it comes, and for each one that comes after it. */
const RISE = 150;
const STEP = 64;

/** Toasts wait for nothing: the newest stands below the others, and only takes the place of one that says the same. */
export function showToast(text: string, parent: Node | null): void {
  resources.load(Toast.Path, Prefab, null, (error, prefab) => {
    if (error) {
      LogUtil.error('load toast error:', error);
      return;
    }
    const node = parent && instantiate(prefab);
    if (!node) return;
    parent.children.find((other) => other.getComponent(Toast)?.label.string === text)?.destroy();
    parent.addChild(node);
    node.setPosition(0, 0, 0);
    node.getComponent(Toast)?.bindData(text);

    const opacity = opacityOf(node);
    opacity.value = 0;
    const life = tween(opacity)
      .to(FADE, { value: 255 }, { easing: 'fade' })
      .delay(Math.max(STAY, text.length / PACE))
      .to(FADE, { value: 0 }, { easing: 'fade' })
      .call(() => node.destroy());
    const { frame } = director;
    // Until a new table can be drawn, which takes a slow phone seconds, the last picture stays on the screen.
    const isDrawn = () => director.drawnFrame > frame;
    appContext.taskManager.executeTask(isDrawn, () => life.start(), 0);
    [...parent.children].reverse().forEach((toast, place) => {
      tween(toast)
        .to(FADE, { y: RISE + place * STEP }, { easing: 'fade' })
        .start();
    });
  });
}
