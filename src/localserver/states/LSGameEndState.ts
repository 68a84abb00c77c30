import { LSGameStateCodeEnum } from '../LSGameStateCodeEnum';
import type { LSGameStateData } from '../LSGameStateData';
import { LSTableStateAdapter } from './LSTableStateAdapter';

/** The round is over, and stays so until the player asks for another. */
export class LSGameEndState extends LSTableStateAdapter {
  readonly code = LSGameStateCodeEnum.END;

  initialize({ round }: LSGameStateData): void {
    this.log('enter game end state');
    this.writeGameData(round);
  }

  finish(): LSGameStateCodeEnum {
    return this.code;
  }
}
