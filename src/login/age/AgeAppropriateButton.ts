import { UIEnum } from '../../core/enums/UIEnum';
import { Component } from '../../engine';

/** Opens the notice on the age that the game is for. */
export class AgeAppropriateButton extends Component {
  clickButton(): void {
    appContext.uiMgr.showUI(UIEnum.AGE_APPROPRIATE_DIALOG);
    appContext.statisticsMgr.addQuibIndividualBehavior('age_appropriate_button_click');
  }
}
