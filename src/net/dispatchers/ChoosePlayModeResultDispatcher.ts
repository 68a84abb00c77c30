import { DataEnum } from '../../core/enums/DataEnum';
import { host } from '../../engine';
import type { Cmd, HallCmd } from '../messages';
import { isOk } from '../ResultCode';
import { store } from '../store';
import { BaseDispatcher } from './BaseDispatcher';

export class ChoosePlayModeResultDispatcher extends BaseDispatcher<HallCmd.ChoosePlayModeResult> {
  /** An unreadable answer is stored as none, so that whoever waits for the play mode stops waiting. */
  override dispatch(packet: Cmd.Packet | null | undefined): HallCmd.ChoosePlayModeResult | null {
    const message = super.dispatch(packet);
    this.container?.write(message, host.now());
    return message;
  }

  protected override followUp(message: HallCmd.ChoosePlayModeResult): void {
    if (isOk(message)) store(DataEnum.CHOOSE_PLAY_MODE_DATA, message.playMode);
  }
}
