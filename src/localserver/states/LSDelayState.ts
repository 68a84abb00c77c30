import { LSGameStateCodeEnum } from '../LSGameStateCodeEnum';
import type { LSGameStateData } from '../LSGameStateData';
import { LSTableStateAdapter } from './LSTableStateAdapter';

/** Waits for as long as the state before has asked, and goes where it has said. */
export class LSDelayState extends LSTableStateAdapter {
  readonly code = LSGameStateCodeEnum.DELAY;

  initialize({ round }: LSGameStateData): void {
    this.log('delay state');
    this.timeout = round.delayTime;
  }

  finish({ round }: LSGameStateData): LSGameStateCodeEnum {
    return round.delayState;
  }
}
