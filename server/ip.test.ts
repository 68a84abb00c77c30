/*
 * Checks which address `ipOf` settles on for direct players, for proxies on this machine and for
 * IPv6 households. Each row gives the peer's address, the forwarding header and the expected
 * result.
 */
import type { IncomingMessage } from 'node:http';
import { expect, it } from 'vitest';
import { ipOf } from './ip';

it.each([
  ['a player', '203.0.113.1', undefined, '203.0.113.1'],
  ['a player who makes up a header', '203.0.113.1', '198.51.100.7', '203.0.113.1'],
  ['a proxy here', '127.0.0.1', '198.51.100.7, 203.0.113.1', '203.0.113.1'],
  ['a proxy here, at a socket for all addresses', '::ffff:127.0.0.1', '203.0.113.1', '203.0.113.1'],
  ['a proxy here that names nobody', '127.0.0.1', 'unknown', '127.0.0.1'],
  ['a household', '2001:db8:0:5:a:b:c:d', undefined, '2001:db8:0:5'],
  ['the same household', '::1', '2001:db8:0:5::1', '2001:db8:0:5'],
  ['another one', '2001:db8::1', undefined, '2001:db8:0:0'],
  ["a neighbour in the server's own network", '2001:db8:0:7:a:b:c:d', undefined, '2001:db8:0:7:a:b:c:d'],
])('knows %s', (_, remoteAddress, named, expected) => {
  // The server's own network is 2001:db8:0:7, so only the last row keeps its full address. A
  // missing header becomes the text "undefined", which is no address, so the peer counts.
  const request = {
    socket: { remoteAddress, localAddress: '2001:db8:0:7::1' },
    headers: { 'x-forwarded-for': named },
  };
  expect(ipOf(request as unknown as IncomingMessage)).toBe(expected);
});
