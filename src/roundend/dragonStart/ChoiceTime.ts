import { DataEnum } from '../../core/enums/DataEnum';
import { Component, type Label } from '../../engine';
import type { RoomCmd } from '../../net/messages';
import { serverTime } from '../../net/serverTime';

/** Says how long the table still waits for the player's choice of a start; nothing where none waits. */
export class ChoiceTime extends Component {
  label!: Label;

  /** Of the record that the time comes from. */
  #timestamp = 0;
  #end = 0;

  override update(): void {
    const infos = appContext.dataRep.getContainer<RoomCmd.GetStartWithLaiZiInfoResult>(
      DataEnum.GET_START_WITH_LAI_ZI_INFO_RESULT,
    );
    const info = infos?.read();
    if (infos && info && infos.timestamp > this.#timestamp) {
      this.#timestamp = infos.timestamp;
      // The time has been running while the dialog was loaded.
      this.#end = appContext.cmdRouter.sendTimeOf(info) + 1000 * info.leftTime;
    }
    const left = Math.ceil((this.#end - serverTime()) / 1000);
    this.label.string = left > 0 ? `${left}秒后普通开局` : '';
  }
}
