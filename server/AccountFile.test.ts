import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { beforeEach, expect, onTestFinished, test } from 'vitest';
import { ServerGameState } from '../src/core/enums/ServerGameState';
import { beans } from './rewards/goods';
import { owns } from './rewards/lastingGoods';
import { sitDown } from './room/testing';
import { enterHall, gateLogin, post, startServer } from './testing';

let data: string;
const file = () => join(data, 'accounts.json');

beforeEach(() => {
  data = mkdtempSync(join(tmpdir(), 'players-'));
  return () => rmSync(data, { recursive: true, force: true });
});

const SERVE = `
  import { listen } from './server/front';
  import { createServer } from './server/server';
  console.log((await listen(createServer({ data: process.argv[1] }), 0)).url);
`;

test('a purchase outlives a process that is killed as soon as it has confirmed it', async () => {
  const child = spawn(process.execPath, ['--import=tsx', '--input-type=module', '--eval', SERVE, data]);
  onTestFinished(() => void child.kill('SIGKILL'));
  const url = String(await once(child.stdout, 'data')).trim();
  const ask = async (service: string, body: object) =>
    (await fetch(`${url}api/${service}`, { method: 'POST', body: JSON.stringify(body) })).json();

  const pair = await ask('host/enter', {});
  const session = (await ask('auth/qq', pair)).data;
  const order = { username: pair.openId, authCode: pair.openKey, openKey: pair.openKey, rechargeCode: '101' };
  const { orderNo } = JSON.parse((await ask('recharge/create/10/1', order)).data).newOrder;
  expect(await ask('host/pay', { ...pair, n: 60 })).toEqual({ errorMsg: '' });
  child.kill('SIGKILL');
  await once(child, 'exit');

  for (const secret of [pair.openKey, session.token])
    expect(readFileSync(file(), 'utf8')).not.toContain(secret);
  const { server, time } = startServer({ data });
  expect(post(server, 'host/enter', pair)).toEqual(pair);
  expect(gateLogin(server, time, session).result?.code).toBe(0);
  const [account] = server.accounts.all;
  const checked = JSON.parse(post(server, 'recharge/check', { username: pair.openId, orderNo }).data);
  server.grants.take(account, checked.unreceivedPropsList[0].id);
  expect(account).toMatchObject({ secondMoney: 50 + 2 * 60, vipCurLevel: 1 });
  expect(JSON.parse(post(server, 'recharge/create/10/1', order).data).newOrder.orderNo).not.toBe(orderNo);
}, 60_000);

test('goods, day counts and claims are there after a restart, and nothing is paid again', () => {
  const first = startServer({ data });
  const { account } = enterHall(first.server, first.time);
  const nonce = first.server.nonces.present(account, 'test');
  const give = () => first.server.grants.give(account, [beans(7), { code: 4102 }]);
  const { id } = first.server.nonces.use(account, 'test', nonce, give);
  first.server.grants.take(account, id);
  first.server.dayCounts.add(account, 'test');
  first.time.step(1000);

  const { server } = startServer({ data });
  const [again] = server.accounts.all;
  expect(server.nonces.use(again, 'test', nonce, give).id).toBe(id);
  server.grants.take(again, id);
  expect(again.money).toBe(50_007);
  expect([owns({ server, account: again }, 4102), server.dayCounts.get(again, 'test')]).toEqual([true, 1]);
  expect(server.grants.give(again, [beans(1)]).id).not.toBe(id);
  const newcomer = server.accounts.register();
  expect([newcomer.username, newcomer.accountId]).not.toContainEqual(
    expect.toBeOneOf([again.username, again.accountId]),
  );
});

test('what a round changes is saved although the player asks nothing, and the bots are not', () => {
  const me = sitDown({ data });
  me.until(({ state }) => state === ServerGameState.BETWEEN_ROUND);
  me.time.step(1000);
  expect(startServer({ data }).server.accounts.all).toMatchObject([
    { roundCount: 1, money: me.account.money },
  ]);
});

test('a deleted account leaves nothing behind', () => {
  const { server, time, account, link, login } = sitDown({ data });
  server.deleteAccount(account);
  time.step(1000);
  expect([link.closed, server.rooms.tables.size]).toEqual([true, 0]);
  expect(readFileSync(file(), 'utf8')).not.toContain(account.username);
  expect(gateLogin(server, time, login).result?.code).toBe(400);
});

test('a payment that cannot be saved is not confirmed', () => {
  const { server } = startServer({ data });
  const pair = post(server, 'host/enter');
  const [account] = server.accounts.all;
  server.orders.create(account, 101);
  rmSync(data, { recursive: true });
  expect(post(server, 'host/pay', { ...pair, n: 60 }).errorMsg).not.toBe('');
});

test.each([
  '',
  '{"format":1,"accounts":[{"user',
  'null',
  '{"format":2,"accounts":[]}',
  '{"format":1,"accounts":[{}]}',
])('the file %j stops the start and stays as it is', (text) => {
  writeFileSync(file(), text);
  expect(() => startServer({ data })).toThrow(`${file()} cannot be read`);
  expect(readFileSync(file(), 'utf8')).toBe(text);
});
