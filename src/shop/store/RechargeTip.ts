import { StringExtension } from '../../core/util/StringExtension';
import { Component, Label } from '../../engine';

/** Puts on its label what the operator has to say about paying, if anything. */
export class RechargeTip extends Component {
  override start(): void {
    const tip = appContext.configMgr.getRemoteGameConfigData()?.rechargeTip;
    const label = this.getComponent(Label);
    if (label) label.string = StringExtension.validString(tip) ? tip : '';
  }
}
