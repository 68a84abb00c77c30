import { DataEnum } from '../../core/enums/DataEnum';
import { Component, host, type Label } from '../../engine';
import type { RoomCmd } from '../../net/messages';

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
    if (infos && infos.timestamp > this.#timestamp) {
      this.#timestamp = infos.timestamp;
      // The time has been running while the dialog was loaded.
      const age = host.now() - infos.timestamp;
      this.#end = host.elapsed() + 1000 * (infos.read()?.leftTime ?? 0) - age;
    }
    const left = Math.ceil((this.#end - host.elapsed()) / 1000);
    this.label.string = left > 0 ? `${left}秒后普通开局` : '';
  }
}
