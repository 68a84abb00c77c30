import { Component, type Label, type Node, sizeOf } from '../../../engine';

/** Makes a ribbon as wide as the title that it is given, and hides it without one. */
export class TitleRibbon extends Component {
  ribbon!: Node;
  label!: Label;

  override lateUpdate(): void {
    const { length } = this.label.string;
    this.ribbon.active = length > 0;
    sizeOf(this.ribbon).width = Math.max(300, 170 + length * 44);
  }
}
