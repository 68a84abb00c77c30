/** The console's lines on their way into the log files of an app shell. Web pages write no files, so none are kept. */
export class NativeLogUtil {
  getLogCount(): number {
    return 0;
  }

  getWriteLogStr(): string {
    return '';
  }

  clearLog(): void {}
}
