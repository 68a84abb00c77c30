import { LogUtil } from '../../core/log/LogUtil';
import { host } from '../../engine';
import { LogData, LogType } from './LogData';
import { logText } from './logText';

const outputs = [
  ['log', LogType.LOG, 'log'],
  ['warn', LogType.WARN, 'warn'],
  ['error', LogType.ERROR, 'error'],
  ['info', LogType.INFO, 'warn'],
] as const;

/** The console's lines on their way into the log files of an app shell. */
export class NativeLogUtil {
  allLogArray: LogData[] = [];
  /** The filter that was asked for last. */
  lastLogType: LogType = LogType.OTHER;

  /** From now on every line that is printed is kept too. Done twice, it still keeps each once. */
  reWriteLog(): void {
    LogUtil.log('reWriteLog 开始重写');
    for (const [name, type, shownAs] of outputs) {
      console[name] = (...values: unknown[]) => {
        const text = logText(values);
        this.addLog(new LogData(type, text));
        host.console[shownAs](text);
      };
    }
  }

  addLog(line: LogData): void {
    this.allLogArray.push(line);
  }

  getLogCount(): number {
    return this.allLogArray.length;
  }

  getLog(type: LogType = this.lastLogType): LogData[] {
    this.lastLogType = type;
    return type === LogType.OTHER ? this.allLogArray : this.getAimLog(type);
  }

  getAimLog(type: LogType): LogData[] {
    return type === LogType.ALL
      ? this.allLogArray
      : this.allLogArray.filter(({ logType }) => logType === type);
  }

  clearLog(): void {
    this.allLogArray = [];
  }

  /** Takes all lines out, as the text of a file. */
  getWriteLogStr(): string {
    const text = this.allLogArray.map(({ content }) => `${content}\n`).join('');
    this.clearLog();
    return text;
  }
}
