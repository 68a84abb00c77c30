/*
 * Tests the server in two ways: most tests call `server.http` directly and need no network, while
 * the last two listen on a real port. Several of them share one server over a temporary `dist`
 * folder; the others create their own with different settings. The last test crashes the shared
 * server, after the other tests that use it have run.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { connect } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { deflateSync } from 'node:zlib';
import { expect, test } from 'vitest';
import { WebSocket } from 'ws';
import { CmdType } from '../src/net/CmdType';
import { Cmd } from '../src/net/messages';
import { versionLabel } from '../src/resources/config/game.json';
import { BuiltPage } from './BuiltPage';
import { listen } from './front';
import { createServer } from './server';

const folder = mkdtempSync(join(tmpdir(), 'page-'));
mkdirSync(join(folder, 'dist/assets'), { recursive: true });
// Lies next to `dist`, not in it, so a path that climbs out of the served folder would find a real
// file here.
writeFileSync(join(folder, 'secret.txt'), 'secret');
writeFileSync(join(folder, 'dist/index.html'), '<!doctype html><title>The game</title>');
// 11 characters 500 times make the 5500 that the network test counts after unpacking, and text so
// repetitive is worth compressing.
writeFileSync(join(folder, 'dist/assets/main.js'), 'let a = 1;\n'.repeat(500));

const server = createServer({ files: join(folder, 'dist') });
const text = (path: string, method = 'GET') => new TextDecoder().decode(server.http(method, path).body);

test('serves the page and its files', () => {
  const page = server.http('GET', '/?view=Hall');
  // `no-cache` lets a browser keep the page but makes it ask before each use; `immutable` spares
  // it that question for the assets.
  expect(page.headers['content-security-policy']).toContain("script-src 'self';");
  expect(page.headers['cache-control']).toBe('no-cache');
  expect(server.http('GET', '/assets/main.js').headers['cache-control']).toContain('immutable');
  expect(server.http('POST', '/').status).toBe(405);
});

// Each path would go wrong in its own way: plain or encoded dots, slashes and backslashes, an
// absolute path, a broken escape, a zero byte, a folder, a file with a slash after it, and a name
// of 400 characters. All must end as an ordinary 404, not as an exception from decoding or from
// the file system.
test.each([
  '/../secret.txt',
  '/%2e%2e/secret.txt',
  '/assets/..%2f..%2fsecret.txt',
  '/..%5csecret.txt',
  `/${folder}/secret.txt`,
  '/%',
  '/%00',
  '/assets',
  '/index.html/',
  `/${'long'.repeat(100)}`,
])('%s leads nowhere', (path) => {
  expect(server.http('GET', path).status).toBe(404);
});

// Without a real question mark the code arrives as part of the path. The redirect turns it into a
// query and keeps the text that follows it, encoded again because a header cannot carry such
// characters: `/？inviteCode=268513，快来` leads to `/?inviteCode=268513` and the encoded rest.
test.each(['？', '&', ''])('an invitation with "%s" for its question mark leads to the game', (mark) => {
  const { status, headers } = server.http('GET', `/${encodeURI(`${mark}inviteCode=268513，快来`)}`);
  expect([status, headers.location]).toEqual([302, `/?inviteCode=268513${encodeURI('，快来')}`]);
});

test('serves the last whole build, whatever becomes of its folder', () => {
  const root = mkdtempSync(join(tmpdir(), 'build-'));
  const at = (name: string) => join(root, name);
  // Each build has a page with its title as the text and a script named after it, so the answers
  // show which builds are still served.
  const build = (title: string) =>
    new Map([
      [at('index.html'), Buffer.from(title)],
      [at(`${title}.js`), Buffer.from('')],
    ]);
  // The statuses of the page, the old script and the new script, in this order.
  const answers = (page: BuiltPage) => {
    const server = createServer({ files: page });
    return ['/?inviteCode=1', '/old.js', '/new.js'].map((path) => server.http('GET', path).status);
  };

  const first = new BuiltPage(root);
  // With nothing built yet the page is unavailable for now, 503, while a script is simply unknown,
  // 404.
  expect(answers(first)).toEqual([503, 404, 404]);
  // The test has written no file so far: this build is known only from the map passed here.
  first.renew(build('old'));
  expect(answers(first)).toEqual([200, 200, 404]);

  for (const [file, body] of build('old')) writeFileSync(file, body);
  const next = new BuiltPage(root);
  // The folder goes right after the constructor has run, so whatever `next` serves it must have
  // read by then.
  rmSync(root, { recursive: true });
  expect(answers(next)).toEqual([200, 200, 404]);
  next.renew(build('new'));
  // The old script stays after a newer build, so that a page opened earlier can still load what it
  // refers to.
  expect(answers(next)).toEqual([200, 200, 200]);
  expect(String(next.serve('/', 'localhost')?.body)).toBe('new');
});

test.each(['A', 'B'])('every document that the configuration of tag %s names is there', (tag) => {
  const config = JSON.parse(text(`/configs/${versionLabel}/${tag}/gameConfig.json?t=1`));
  for (const key of ['noticeConfigVersion', 'shareConfigVersion', 'navigateConfigVersion']) {
    // The configuration gives names such as `abc-0123abcd`, and each must lead to a document that
    // parses.
    expect(config[key]).toMatch(/^[a-z]+-[0-9a-f]{8}$/);
    expect(JSON.parse(text(`/configs/${versionLabel}/${tag}/${config[key]}.json?t=1`))).toBeTypeOf('object');
  }
});

test('a login with a code works only where it is allowed', () => {
  const login = (server: ReturnType<typeof createServer>) =>
    JSON.parse(
      new TextDecoder().decode(
        server.http('POST', '/api/auth/login', JSON.stringify({ authCode: 'tester' })).body,
      ),
    );
  // The refusal is a `result` within the JSON answer.
  expect(login(server).result).toBe(400);
  const open = createServer({ debugIds: true, account: { tester: { money: 7 } } });
  expect(login(open).data.username).toBe('tester');
  // The second login must find the account again; the money set at the start is still 7 after
  // both.
  expect(login(open).data.username).toBe('tester');
  expect(open.accounts.find('tester')?.money).toBe(7);
});

// Each row holds the title, whether the second login should get the first guest's account, the
// port it asks on, and its body. Browsers send a host's cookies to all its ports, so the server
// itself must tell 8080 from 9000.
test.each([
  ['a browser that has lost its storage knows its guest', true, 8080, { isNew: false }],
  ['so it does not on another port', false, 9000, { isNew: false }],
  ['nor after a logout', false, 8080, { isNew: true }],
  ['nor for a link, which brings no text of its own', false, 8080, {}],
])('%s', (_, isKnown, port, question) => {
  const server = createServer();
  const ask = (service: string, body: object, port: number, cookies?: string) =>
    server.http('POST', `/api/auth/${service}`, JSON.stringify(body), `localhost:${port}`, cookies);
  const login = (...request: [body: object, port: number, cookies?: string]) =>
    JSON.parse(new TextDecoder().decode(ask('login', ...request).body)).data;
  const guest = login({}, 8080);
  // A browser sends back only the name and value, so the attributes after the first semicolon are
  // cut off.
  const [cookie] = ask('remember', guest, 8080).headers['set-cookie'].split(';');
  // Two cookies with similar names come first, so the server has to pick out its own.
  const next = login(question, port, `login=x; login-80=y; ${cookie}`);
  expect(next.username === guest.username).toBe(isKnown);
});

test.each(['auth/qq', 'auth/remember', 'host/enter', 'host/pay', 'recharge/create/1/1', 'recharge/check'])(
  'what is no plain record is refused by %s',
  (service) => {
    // Turning this object into a string throws a TypeError, because its `toString` is no function.
    // It survives JSON, so a client can really send it.
    const odd = { toString: 1 };
    const bodies = [odd, [odd], null, 1].map((value) => JSON.stringify(value));
    // The last two bodies are a record whose fields hold the odd object, and text that is no
    // complete JSON.
    bodies.push(JSON.stringify({ username: odd, openId: odd, rechargeCode: odd }), '{');
    for (const body of bodies) expect(server.http('POST', `/api/${service}`, body).status).toBe(200);
  },
);

test('outlives clients that break off while they are refused', async () => {
  // Port 0 lets the system choose a free one; `front.port` tells which.
  const front = await listen(server, 0);
  const request =
    'GET /other HTTP/1.1\r\nHost: localhost\r\nConnection: Upgrade\r\nUpgrade: websocket\r\n\r\n';
  try {
    for (let i = 0; i < 10; i++) {
      const client = connect(front.port, '127.0.0.1');
      // Waits until the request has been written; a reset before that could keep it from ever
      // reaching the server.
      await new Promise((sent) => client.write(request, sent));
      // Sends a reset instead of an orderly end, so the server may fail while it writes its
      // refusal. A socket error that nobody listens for would end the whole process.
      client.resetAndDestroy();
    }
    expect((await fetch(front.url)).status).toBe(200);
  } finally {
    await front.close();
  }
});

test('answers over the network, and only to pages of its own', async () => {
  const front = await listen(server, 0);
  const host = `127.0.0.1:${front.port}`;
  try {
    const list = await (await fetch(`${front.url}configs/${versionLabel}/pip.txt`)).json();
    // The addresses in the list are built from the host that the client asked, here with the port
    // chosen above.
    expect(list).toMatchObject({ pserver: `ws://${host}/gate`, authUrl: `http://${host}/api/auth/login` });
    const script = await fetch(`${front.url}assets/main.js`);
    expect(script.headers.get('content-encoding')).toBe('gzip');
    // `fetch` has unpacked the body, so this is the full length.
    expect(await script.text()).toHaveLength(5500);

    const statusFrom = async (origin: string) =>
      (await fetch(`${list.rechargeUrl}/handle`, { method: 'POST', headers: { origin }, body: '{}' })).status;
    // The page's own origin, a foreign one, and the `null` that browsers send for pages without an
    // origin of their own.
    const origins = [`http://${host}`, 'http://elsewhere.example', 'null'];
    expect(await Promise.all(origins.map(statusFrom))).toEqual([200, 403, 403]);

    // Browsers let any page open a WebSocket to any host, so the server has to check the origin
    // itself.
    await expect(open(new WebSocket(list.pserver, { origin: 'http://elsewhere.example' }))).rejects.toThrow(
      '403',
    );
    await expect(open(new WebSocket(`ws://${host}/other`))).rejects.toThrow('404');

    const gate = await open(new WebSocket(list.pserver, { origin: `http://${host}` }));
    // Listens before anything is sent, so the answer cannot be missed.
    const answered = new Promise((resolve) => gate.once('message', resolve));
    // The text frame must neither be answered nor close the link: the heartbeat after it still
    // gets its answer.
    gate.send('text is dropped');
    gate.send(deflateSync(Cmd.Packet.toBinary({ type: CmdType.HEARTBEAT_REQUEST })));
    expect(await answered).toBeInstanceOf(Buffer);

    const closed = new Promise((resolve) => gate.once('close', resolve));
    server.crash();
    // 1006 is what a client reports when the connection ends without a close frame.
    expect(await closed).toBe(1006);
  } finally {
    await front.close();
  }
});

/**
 * Settles with whichever comes first. A refused handshake arrives as an `error` whose message
 * holds the HTTP status, which the tests above look for.
 */
function open(socket: WebSocket) {
  return new Promise<WebSocket>((resolve, reject) => {
    socket.once('open', () => resolve(socket));
    socket.once('error', reject);
  });
}
