/*
 * Looks up the name and description of a prop when it is bound, and opens the bubble with them at
 * the touched point. It listens to its node only while enabled.
 */
import { Component, type Touch2D, touchAreaOf } from '../../../engine';
import { UIEnum } from '../../enums/UIEnum';
import { LogUtil } from '../../log/LogUtil';
import { StringExtension } from '../../util/StringExtension';

/** Put on the icon of a prop, it explains the prop when touched. */
export class ExplainTouchpad extends Component {
  nameStr = '';
  descriptionStr = '';

  bindData(propCode: number): void {
    const prop = appContext.configHelper.getPropConfigData(propCode);
    if (!prop) {
      // The texts of an earlier prop stay in place here.
      LogUtil.info(`缺少道具配置${propCode}`);
      return;
    }
    this.nameStr = prop.name;
    this.descriptionStr = prop.description;
  }

  override onEnable(): void {
    touchAreaOf(this.node).listeners.on('start', this.explain, this);
  }

  override onDisable(): void {
    touchAreaOf(this.node).listeners.off('start', this.explain, this);
    appContext.uiMgr.hideUI(UIEnum.EXPLAIN_TIP);
  }

  explain(touch: Touch2D): void {
    const { nameStr, descriptionStr } = this;
    const { uiMgr } = appContext;
    // The bubble lets touches through, so one may arrive here while it still stands.
    if (uiMgr.isTipShow(UIEnum.EXPLAIN_TIP)) return;
    if (!StringExtension.validString(nameStr) || !StringExtension.validString(descriptionStr)) return;
    uiMgr.showUI(UIEnum.EXPLAIN_TIP, (tip) => tip.bindData(touch.uiLocation, nameStr, descriptionStr));
  }
}
