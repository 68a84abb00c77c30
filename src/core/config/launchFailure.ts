import { host } from '../../engine';

/** Says that the game cannot start, and offers to try again. It comes before there is anything to draw a dialog with. */
export function reportLaunchFailure(): void {
  host.offerRestart('加载资源失败,点击确认重试');
}
