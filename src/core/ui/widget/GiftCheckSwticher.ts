import { Component } from '../../../engine';

/** Hides what sells something while a store reviews the game. */
export class GiftCheckSwticher extends Component {
  check = false;

  override onEnable(): void {
    this.check = appContext.configHelper.getGiftCheck();
    this.node.active = !this.check;
  }
}
