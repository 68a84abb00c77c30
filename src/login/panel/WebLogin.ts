import { SceneEnum } from '../../core/enums/SceneEnum';
import { Component, type EditBox, scenes } from '../../engine';
import { debugLogin } from '../debugLogin';

/** For developers, before the start: logs in as the account that is typed. No layout has it. */
export class WebLogin extends Component {
  account!: EditBox;

  clickLogin(): void {
    debugLogin.openId = this.account.string;
    scenes.load(SceneEnum.START, (error) => error && console.error(error));
  }
}
