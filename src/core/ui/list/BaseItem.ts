import { Component } from '../../../engine';

/** One cell of a `BaseItemList`. Subclasses fill their labels in `bindData` and call this one. */
export class BaseItem<T = unknown> extends Component {
  _data: T | null = null;

  get data(): T | null {
    return this._data;
  }

  bindData(data: T): void {
    this._data = data;
  }

  /** Shows or hides the mark of the chosen cell. */
  select(_isSelected: boolean): void {}
}
