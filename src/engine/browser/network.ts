import type { HttpReply, Network, Socket } from '../hostNetwork';

/** Node speaks the same way, so tests without a screen use it too; they have no page to count addresses from. */
export const pageNetwork: Network = {
  request({ url, ...options }) {
    const controller = new AbortController();
    const address = new URL(url, globalThis.location?.href ?? 'http://localhost');
    const request = new Request(address, { ...options, cache: 'no-store', signal: controller.signal });
    return { reply: receive(request), abort: () => controller.abort() };
  },

  openSocket: (url) => new WebSocket(url) as Socket,
};

async function receive(request: Request): Promise<HttpReply> {
  const response = await fetch(request);
  return { ok: response.ok, status: response.status, text: await response.text() };
}
