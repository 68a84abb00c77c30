import { Component, type Node } from '../../../engine';

/** Chooses between two sets of icons, as the remote configuration says. */
export class NewIconSwitcher extends Component {
  /** A layout whose icons are drawn only once leaves both out. */
  oldIcons: Node | null = null;
  newIcons: Node | null = null;

  override start(): void {
    const isNew = Boolean(appContext.configMgr.getRemoteGameConfigData()?.newIconsSwitch);
    if (this.newIcons) this.newIcons.active = isNew;
    if (this.oldIcons) this.oldIcons.active = !isNew;
  }
}
