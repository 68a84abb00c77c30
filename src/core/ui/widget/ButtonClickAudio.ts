import { Component } from '../../../engine';
import { AudioEnum } from '../../enums/AudioEnum';

/** The sound of a press: buttons name `playAudio` beside their own handler. */
export class ButtonClickAudio extends Component {
  playAudio(): void {
    appContext.audioManager.setAudioWityEnum(AudioEnum.CLICK);
  }
}
