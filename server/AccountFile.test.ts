/*
 * Checks that what players have been given or promised reaches accounts.json and is found there by
 * the next server. Most tests use `startServer` within this process, with a clock they move by
 * hand; a restart is then just a second server on the same folder, and what it knows is what was
 * saved. `startProcess` runs a real process instead, where signals, the lock on the folder or
 * limits of the system matter. `failDisk` stands for a disk that refuses to write.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, mkdtempSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, relative } from 'node:path';
import { text as readAll } from 'node:stream/consumers';
import { beforeEach, expect, onTestFinished, test } from 'vitest';
import { ReviveGiftCode } from '../src/core/enums/ReviveGiftCode';
import { ServerGameState } from '../src/core/enums/ServerGameState';
import { LoginCmdType } from '../src/net/LoginCmdType';
import { HallCmd } from '../src/net/messages';
import { NotSaved } from './AccountFile';
import type { Feature } from './feature';
import { beans } from './rewards/goods';
import { owns } from './rewards/lastingGoods';
import { ruin, sitDown } from './room/testing';
import { enterHall, gateLogin, newPlayer, post, startServer, TestLink } from './testing';

/**
 * Changes with each test, which is why `file` is a function and not a constant.
 */
let data: string;
const file = () => join(data, 'accounts.json');

// Vitest calls the returned function after the test, so each test starts with an empty folder of
// its own.
beforeEach(() => {
  data = mkdtempSync(join(tmpdir(), 'players-'));
  return () => rmSync(data, { recursive: true, force: true });
});

/**
 * With --eval there is no script path, so the first argument of its own is argv[1]. Messages go to
 * stderr, which leaves stdout to the address alone.
 */
const SERVE = `
  import { serve } from './server/serve';
  const settings = { data: process.argv[1], print: console.error };
  console.log((await serve(settings, Number(process.argv[2]))).url);
`;

/** A server in a process of its own, once it is open or has ended. `limits` are those of a shell. */
async function startProcess({ folder = data, port = '0', limits = '' } = {}) {
  const node = [process.execPath, '--import=tsx', '--input-type=module', '--eval', SERVE, folder, port];
  // The shell sets the limit and is then replaced by node through exec, so a signal sent to the
  // child reaches the server itself. The second 'sh' only fills $0; "$@" begins after it.
  const [command, ...args] = limits ? ['sh', '-c', `ulimit ${limits}; exec "$@"`, 'sh', ...node] : node;
  // Under a limit, the cache of compiled files would get stumps.
  const child = spawn(command, args, { env: { ...process.env, ...(limits && { TSX_DISABLE_CACHE: '1' }) } });
  // Also after a failed test, no server stays behind.
  onTestFinished(() => void child.kill('SIGKILL'));
  const printed = readAll(child.stderr);
  // Listened for from the start: an exit that came before the listener would leave `stop` waiting
  // forever.
  const ended = once(child, 'exit');
  // Whichever comes first. If the process ends without opening, this is its exit code and signal
  // as text, such as "1,", and so holds no http.
  const url = String(await Promise.race([once(child.stdout, 'data'), ended])).trim();
  return {
    url,
    /** All of it, when the process has ended. */
    printed,
    ask: async (service: string, body = {}) =>
      (await fetch(`${url}api/${service}`, { method: 'POST', body: JSON.stringify(body) })).json(),
    // Resolves to the pair of exit code and signal, once the process has really ended.
    stop: (signal: NodeJS.Signals) => child.kill(signal) && ended,
  };
}

/**
 * Asks a fresh server rather than the file, so it also shows that the file can be read.
 */
const savedNames = () => startServer({ data }).server.accounts.all.map(({ username }) => username);

/** Windows knows neither `ulimit` nor signals. */
const isWindows = process.platform === 'win32';

test('a purchase outlives a process that is killed as soon as it has confirmed it', async () => {
  const { ask, stop } = await startProcess();
  const pair = await ask('host/enter', {});
  const session = (await ask('auth/qq', pair)).data;
  const order = { username: pair.openId, authCode: pair.openKey, openKey: pair.openKey, rechargeCode: '101' };
  const { orderNo } = JSON.parse((await ask('recharge/create/10/1', order)).data).newOrder;
  expect(await ask('host/pay', { ...pair, n: 60 })).toEqual({ errorMsg: '' });
  // SIGKILL leaves no time for a last save, so the payment must have been on the disk before it
  // was confirmed.
  await stop('SIGKILL');

  // The file must not hold key or token as they are, yet the new server has to accept both below.
  for (const secret of [pair.openKey, session.token])
    expect(readFileSync(file(), 'utf8')).not.toContain(secret);
  const { server, time } = startServer({ data });
  expect(post(server, 'host/enter', pair)).toEqual(pair);
  expect(gateLogin(server, time, session).result?.code).toBe(0);
  const [account] = server.accounts.all;
  const checked = JSON.parse(post(server, 'recharge/check', { username: pair.openId, orderNo }).data);
  // Paid goods wait as a grant until they are taken. The 60 paid then count double on top of 50,
  // which makes 170.
  server.grants.take(account, checked.unreceivedPropsList[0].id);
  expect(account).toMatchObject({ secondMoney: 50 + 2 * 60, vipCurLevel: 1 });
  expect(JSON.parse(post(server, 'recharge/create/10/1', order).data).newOrder.orderNo).not.toBe(orderNo);
}, 60_000);

test('a folder has one server, and a killed one leaves nothing in the way', async () => {
  const first = await startProcess();
  const { username } = (await first.ask('auth/login')).data;
  const { port } = new URL(first.url);
  // One rival names the folder by a relative path, the other wants the same port as well. Both
  // must still be told about the folder.
  const others = await Promise.all([startProcess({ folder: relative('.', data) }), startProcess({ port })]);
  for (const { url, printed } of others) {
    expect(url).not.toContain('http');
    expect(await printed).toContain('Another server keeps its players in');
  }

  await first.stop('SIGKILL');
  // Half a file, as a server leaves it that is killed while it writes. The next one has to start
  // regardless and clear it away.
  writeFileSync(`${file()}.tmp`, '{"format":1,"acc');
  expect((await startProcess()).url).toContain('http');
  expect([savedNames(), existsSync(`${file()}.tmp`)]).toEqual([[username], false]);
}, 120_000);

test.skipIf(isWindows)(
  'closing the terminal saves',
  async () => {
    const { ask, stop } = await startProcess();
    const { openId } = await ask('host/enter');
    // Code 0 without a signal means that the server caught SIGHUP and ended by itself; otherwise
    // this would be null and 'SIGHUP'.
    expect(await stop('SIGHUP')).toEqual([0, null]);
    expect(savedNames()).toEqual([openId]);
  },
  60_000,
);

test.skipIf(isWindows)(
  'a disk that takes only a part of the file costs nobody who has been let in',
  async () => {
    // Limits the size of any file the server writes. The value has to let the first player through
    // and stop the growing file before the sixtieth.
    const { ask, stop, printed } = await startProcess({ limits: '-f 16' });
    const answers = [];
    for (let i = 0; i < 60; i++) answers.push(await ask('auth/login'));
    await stop('SIGKILL');
    // The second number shows that the limit was really met; without it the rest would prove
    // nothing.
    expect([answers[0].result, answers[59].result]).toEqual([0, 400]);
    // A refused login has no username and adds nothing here, so exactly those who were let in must
    // be in the file.
    expect(savedNames()).toEqual(answers.flatMap(({ data }) => data?.username ?? []));
    // The dot matches no line break, so this allows a single line, however many logins were
    // refused.
    expect(await printed).toMatch(/^The players cannot be saved.*\n$/);
    expect(existsSync(`${file()}.tmp`)).toBe(false);
  },
  60_000,
);

test('goods, day counts and claims are there after a restart, and nothing is paid again', () => {
  const first = startServer({ data });
  const { account } = enterHall(first.server, first.time);
  const nonce = first.server.nonces.present(account, 'test');
  const give = () => first.server.grants.give(account, [beans(7), { code: 4102 }]);
  const { id } = first.server.nonces.use(account, 'test', nonce, give);
  first.server.grants.take(account, id);
  first.server.dayCounts.add(account, 'test');
  // Moves the clock on so that the save that is due takes place.
  first.time.step(1000);

  const { server } = startServer({ data });
  const [again] = server.accounts.all;
  // The nonce was used before the restart, so `give` must not run again and the old grant comes
  // back. Taking that once more pays nothing: 50,007 holds the 7 beans once.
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
  // An array matches only at equal length, so one entry also proves that no bot was saved.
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

/** Nothing can be saved until the returned function is called. */
function failDisk() {
  // With the folder gone, writing fails, but its files are kept and return with it. A test has to
  // undo this before it reads them.
  renameSync(data, `${data}-away`);
  return () => renameSync(`${data}-away`, data);
}

test('a payment that cannot be saved is neither confirmed nor delivered, and can be made later', () => {
  const { server } = startServer({ data });
  const pair = post(server, 'host/enter');
  const [account] = server.accounts.all;
  server.orders.create(account, 101);
  const pay = () => [
    post(server, 'host/pay', { ...pair, n: 60 }).errorMsg,
    server.grants.waitingFor(account).length,
  ];
  const mend = failDisk();
  const refused = pay();
  mend();
  // The refused payment leaves nothing waiting, the second try delivers one grant, and a third is
  // confirmed without delivering another.
  expect([refused, pay(), pay()]).toEqual([
    ['服务器繁忙，请稍后再试', 0],
    ['', 1],
    ['', 1],
  ]);
});

test('a payment that fails halfway through its delivery leaves the player as before', () => {
  // Changes the account first and throws then, so there is something to take back.
  const clumsy: Feature = {
    onPaid: ({ account }) => {
      account.vipCurExp += 600;
      throw new Error('dropped');
    },
  };
  const { server } = startServer({ data, features: [clumsy] });
  const account = server.accounts.register();
  server.orders.create(account, 101);
  // A copy is needed, since `account` is the very object that the payment changes.
  const before = structuredClone(account);
  expect(() => server.orders.pay(account, 60)).toThrow('dropped');
  expect(account).toEqual(before);
});

test('a broke player whose payment could not be saved is still sold a revive', () => {
  const me = sitDown({ ...structuredClone(ruin), data });
  const { server, account, table } = me;
  // Lies there from before, and is no help on its way.
  server.grants.give(account, [beans(1)]);
  me.untilTurn();
  me.discard(28);
  me.until(() => table.isBroke(table.players[0]));
  server.orders.create(account, ReviveGiftCode.XIN_SHOU_REVIVE_A);
  const mend = failDisk();
  expect(() => server.orders.pay(account, 60)).toThrow(NotSaved);
  mend();
  // The failed payment must not count as help on its way, or the table would no longer offer the
  // revive.
  expect(table.brokePlayers.needsHelp(table.players[0])).toBe(true);
});

test('while nothing can be saved, only known players get in; afterwards all is saved unasked', () => {
  const lines: string[] = [];
  const { server, time } = startServer({ data, debugIds: true, print: (line) => lines.push(line) });
  const { account, username, token } = enterHall(server, time);
  const mend = failDisk();
  // Happens in memory alone for now; the 7 beans must turn up in the file at the end.
  server.accounts.pay(account, 7, 'test');
  const guest = post(server, 'auth/login');
  const known = [{ username, token }, post(server, 'auth/login', { authCode: username }).data];
  const logins = known.map((login) => gateLogin(server, time, login).result?.code);
  // A minute of failed saving, which may print its complaint only once.
  time.step(60_000);
  mend();
  time.step(1000);
  expect([guest.result, logins]).toEqual([400, [0, 0]]);
  expect(lines).toEqual([expect.stringContaining('cannot be saved'), 'The players are saved again']);
  expect(startServer({ data }).server.accounts.all).toMatchObject([{ username, money: 50_007 }]);
});

test.each(['before', 'after'])(
  'a page that a killed server let in gives way to a later one, also when it is back %s that',
  (when) => {
    const first = startServer({ data });
    const page = newPlayer(first.server, first.time);
    const { server, time } = startServer({ data });
    time.step(2000);
    // Enters the hall directly with the login that the page already holds, without passing the
    // gate again.
    const comeBack = ({ username, token, targetServerInfo }: typeof page) => {
      const hall = new TestLink(server, time, targetServerInfo?.url.replace('ws://localhost', '') ?? '');
      const login = { username, token };
      return hall.ask(LoginCmdType.HALL_LOGIN, HallCmd.HallLogin, login, HallCmd.HallLoginResult).result
        ?.code;
    };
    if (when === 'before') expect(comeBack(page)).toBe(0);
    const later = gateLogin(server, time, page);
    // The later login gets in, the old page is refused, and its attempt does not push the later
    // one out.
    expect([later, page, later].map(comeBack)).toEqual([0, 400, 0]);
  },
);

test('a copy that is put back lets everybody in who is in it, however often they have played since', () => {
  const first = startServer({ data });
  const login = post(first.server, 'auth/login').data;
  first.server.save();
  const copy = readFileSync(file());
  // The token stays the same over all these logins, so the older copy still knows it.
  for (let i = 0; i < 10; i++) expect(gateLogin(first.server, first.time, login).token).toBe(login.token);
  first.server.save();
  writeFileSync(file(), copy);
  const { server, time } = startServer({ data });
  expect(gateLogin(server, time, login).result?.code).toBe(0);
});

test('a swap of two players that was made by half stops the start, which names both and changes nothing', () => {
  const { server } = startServer({ data });
  const [old, recent] = [server.accounts.register(), server.accounts.register()];
  server.save();
  // `replace` with a string changes only the first match, which gives two accounts the same
  // username.
  const text = readFileSync(file(), 'utf8').replace(old.username, recent.username);
  writeFileSync(file(), text);
  const start = () => startServer({ data });
  for (const { nickname } of [old, recent]) expect(start).toThrow(`"${nickname}"`);
  expect(start).toThrow(`one username, "${recent.username}", for two players`);
  expect(readFileSync(file(), 'utf8')).toBe(text);
});

test('a mark that an editor has put before the text is no fault', () => {
  const { server } = startServer({ data });
  const { username } = server.accounts.register();
  server.save();
  // JSON.parse does not accept this character, so the server has to drop it before parsing.
  writeFileSync(file(), `\uFEFF${readFileSync(file(), 'utf8')}`);
  expect(savedNames()).toEqual([username]);
});

// From no text at all and a text cut short to valid JSON that is null, has another format number
// or holds an account without its fields. A start that went on with an empty list could overwrite
// the players.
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
