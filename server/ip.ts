import type { IncomingMessage } from 'node:http';
import { isIP, isIPv6 } from 'node:net';

const LOOPBACK = /^(127\.|::1$)/;

/**
 * Tells apart whom requests come from. A proxy on this machine brings those of everybody, and names each at the end of
 * a header; from anywhere else that header may say what it likes.
 */
export function ipOf({ socket, headers }: IncomingMessage): string {
  const peer = plain(socket.remoteAddress);
  const named = plain(String(headers['x-forwarded-for']).split(',').at(-1));
  const address = LOOPBACK.test(peer) && isIP(named) ? named : peer;
  const household = householdOf(address);
  // Friends who play in the server's own network are told apart.
  return household === householdOf(plain(socket.localAddress)) ? address : household;
}

/** A socket for both kinds of addresses writes the old ones in the new way. */
const plain = (address = '') => address.trim().replace(/^::ffff:(?=.*\.)/i, '');

/** An IPv6 household has a whole network of addresses, named by the first four of the eight groups. */
function householdOf(address: string): string {
  if (!isIPv6(address)) return address;
  const [start, end = []] = address.split('::').map((part) => part.split(':'));
  const zeros = Array(Math.max(0, 8 - start.length - end.length)).fill('0');
  return [...start, ...zeros, ...end].slice(0, 4).join(':');
}
