import { type Color, Component, color, type Label, type Node } from '../../../engine';
import { type LogData, LogType } from '../LogData';

const inks: Partial<Record<LogType, Color>> = {
  [LogType.WARN]: color('#df5400'),
  [LogType.ERROR]: color('#ff0000'),
};

/** So much fits into a row; the file has the rest. */
const LONGEST = 170;

/** One row of the log viewer. */
export class LogItem extends Component {
  logLabel!: Label;
  _data: LogData | null = null;
  _index = -1;

  bindData(index: number, _isSelected: boolean, line: LogData): void {
    this._index = index;
    this._data = line;
    this.logLabel.string = line.content.slice(0, LONGEST).replaceAll('\n', ' ');
    this.logLabel.color = inks[line.logType] ?? color('#000000');
  }

  // Nothing happens to a row that is pressed.
  click(): void {}
  select(_isSelected: boolean): void {}
  clickCallback(): void {}

  getIndex(): number {
    return this._index;
  }

  getNode(): Node {
    return this.node;
  }
}
