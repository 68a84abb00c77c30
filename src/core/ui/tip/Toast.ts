import { Component, type Label } from '../../../engine';

/** A line of text that comes and goes over everything else. `showToast` of the UI manager makes them. */
export class Toast extends Component {
  static readonly Path = 'ui/tip/Toast';

  label!: Label;

  bindData(text: string): void {
    this.label.string = text;
  }
}
