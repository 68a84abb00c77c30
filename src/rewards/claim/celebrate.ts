import type { Effect } from '../../engine';

/** Plays the burst with which a reward appears, and then the light that stays behind it. */
export function celebrate({ popupAni1, popupAni2 }: { popupAni1?: Effect; popupAni2?: Effect }): void {
  if (!popupAni1 || !popupAni2) {
    LogUtil.error('anim error!');
    return;
  }
  popupAni1.onComplete(() => {
    popupAni2.node.active = true;
  });
  popupAni1.play(0, 'animation');
}
