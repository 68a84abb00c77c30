export interface HttpAnswer {
  status: number;
  headers: Record<string, string>;
  body: Uint8Array;
  /** The body as the build has compressed it. */
  brotli?: Uint8Array;
}

const encoder = new TextEncoder();

export function textAnswer(status: number, text: string, headers: Record<string, string> = {}): HttpAnswer {
  return {
    status,
    headers: { 'content-type': 'text/plain; charset=utf-8', 'cache-control': 'no-store', ...headers },
    body: encoder.encode(text),
  };
}

export function jsonAnswer(value: unknown, headers: Record<string, string> = {}): HttpAnswer {
  const type = { 'content-type': 'application/json; charset=utf-8' };
  return textAnswer(200, JSON.stringify(value), { ...type, ...headers });
}

/** A plain name, an IPv4 or a bracketed IPv6 address, with or without a port. */
export function isPlainHost(host: string) {
  return /^([a-z0-9.-]+|\[[0-9a-f:.]+\])(:\d{1,5})?$/i.test(host);
}
