import { Component, type Node } from '../../../engine';

/** Chooses between two sets of icons, as the remote configuration says. */
export class NewIconSwitcher extends Component {
  oldIcons!: Node;
  newIcons!: Node;

  override start(): void {
    const isNew = Boolean(appContext.configMgr.getRemoteGameConfigData()?.newIconsSwitch);
    this.newIcons.active = isNew;
    this.oldIcons.active = !isNew;
  }
}
