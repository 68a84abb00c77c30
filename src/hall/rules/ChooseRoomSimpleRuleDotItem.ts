import { Component, type Node } from '../../engine';

/** Lights up while its page shows. */
export class ChooseRoomSimpleRuleDotItem extends Component {
  yellowDot!: Node;

  setDotShow(isOn: boolean): void {
    this.yellowDot.active = isOn;
  }
}
