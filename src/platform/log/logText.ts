import { Component } from '../../engine';

const CIRCULAR = 'Circular reference detected, cannot convert to JSON';

/** What was printed, as one text. It never throws: a line of the log is not worth a failure. */
export function logText(values: readonly unknown[]): string {
  return values.map(textOf).join('');
}

function textOf(value: unknown): string {
  try {
    // As JSON an error is an empty record.
    if (value instanceof Error) return value.stack?.includes(value.message) ? value.stack : `${value}`;
    return typeof value === 'object' ? toJson(value) : String(value);
  } catch {
    return CIRCULAR;
  }
}

function toJson(record: object | null): string {
  const seen = new Set<object>();
  return JSON.stringify(record, (_key, value) => {
    if (typeof value === 'bigint') return String(value);
    if (typeof value !== 'object' || value === null) return value;
    // Through its node a component would bring the whole scene along.
    if (value instanceof Component || '_node' in value) return null;
    if (ArrayBuffer.isView(value)) return `${value.byteLength} bytes`;
    if (seen.has(value)) throw new Error(CIRCULAR);
    seen.add(value);
    return value;
  });
}
