/**
 * Pairs a console line's text with its kind; as filters, `ALL` and `OTHER` let every line through.
 */
export const LogType = { OTHER: -1, ALL: 0, LOG: 1, WARN: 2, INFO: 3, ERROR: 4 } as const;
export type LogType = (typeof LogType)[keyof typeof LogType];

/** One line of the console. */
export class LogData {
  constructor(
    readonly logType: LogType,
    readonly content: string,
  ) {}
}
