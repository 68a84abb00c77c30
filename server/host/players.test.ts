/*
 * Checks that the pair of id and key keeps naming the same player, and that a pair unlike those
 * `enter` makes, or on a guest's name, opens nothing.
 */
import { expect, it } from 'vitest';
import { post, startServer } from '../testing';

it('a player who has closed the account, or comes to another server, begins anew as the same one', () => {
  const { server } = startServer();
  const pair = post(server, 'host/enter');
  const account = server.hostPlayers.find(pair.openId, pair.openKey);
  if (account) server.deleteAccount(account);
  expect(post(server, 'auth/qq', pair).data.username).toBe(pair.openId);
  // Same name, but a new account object: nothing of the deleted one is taken over.
  expect(server.hostPlayers.find(pair.openId, pair.openKey)).not.toBe(account);
  expect(post(startServer().server, 'host/enter', pair)).toEqual(pair);
});

it.each([
  ["a guest's name", (guest: string) => ({ openId: guest, openKey: 'a'.repeat(32) })],
  ['a key that could be guessed', () => ({ openId: 'u1234567890', openKey: '1' })],
  ['a name of another form', () => ({ openId: '__proto__', openKey: 'a'.repeat(32) })],
])('nobody gets in with %s', (_, pairFor) => {
  const { server } = startServer();
  const pair = pairFor(post(server, 'auth/login').data.username);
  expect(post(server, 'auth/qq', pair).result).toBe(400);
  // `enter` does not refuse a bad pair; it registers a new player and returns another pair.
  expect(post(server, 'host/enter', pair)).not.toEqual(pair);
});
