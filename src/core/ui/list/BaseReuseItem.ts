import { Component, type Node } from '../../../engine';

/** One cell of a `BaseReuseList`; it shows another record whenever its row is used again. */
export class BaseReuseItem<T = unknown> extends Component {
  _data: T | null = null;

  bindData(data: T): void {
    this._data = data;
  }

  getNode(): Node {
    return this.node;
  }

  getData(): T | null {
    return this._data;
  }
}
