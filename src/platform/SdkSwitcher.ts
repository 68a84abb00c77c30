import { Component } from '../engine';

/** Hides its node, once, on hosts that must not show it. No layout has either kind. */
abstract class SdkSwitcher extends Component {
  #isValid = false;

  protected abstract get isAllowed(): boolean;

  override onLoad(): void {
    this.#isValid = true;
  }

  override onEnable(): void {
    if (!this.#isValid) return;
    this.#isValid = false;
    if (!this.isAllowed) this.node.active = false;
  }
}

/** For what tells of rewards. */
export class BonusInfoSwitcher extends SdkSwitcher {
  protected override get isAllowed(): boolean {
    return appContext.sdk.bonusInfoSwitch;
  }
}

/** For ways to other mini programs. */
export class NavigateSwitcher extends SdkSwitcher {
  protected override get isAllowed(): boolean {
    return appContext.sdk.navigateSwitch;
  }
}
