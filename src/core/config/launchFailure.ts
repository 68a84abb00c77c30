import { host, NoWebGL2Error } from '../../engine';

/** Says that the game cannot start, and offers to try again. It comes before there is anything to draw a dialog with. */
export function reportLaunchFailure(cause?: unknown): void {
  const cannotDraw = cause instanceof NoWebGL2Error;
  host.offerRestart(cannotDraw ? '本游戏需要 WebGL 2，当前浏览器或设备不支持' : '加载资源失败,点击确认重试');
}
