/*
 * Plays whole starts of the client against a release server that is a mere record of files, and
 * looks at what scripts did to a global `greeter`, what was kept on the device, what was requested
 * and what was logged. Each test fills `files`, calls `start` with the wanted names, and may start
 * again: the storage of `core` lasts through the starts of one test, while `start` renews the
 * greeter and the list of requests. Scripts are signed with a key made for this run.
 */
import { utils } from '@noble/ed25519';
import { beforeEach, expect, test, vi } from 'vitest';
import { publicKeyOf, signScript } from '../../../../tools/sign-script';
import { startCore } from '../../../core/testing';
import { remote } from '../../../engine';
import { settled } from '../../../engine/headless';
import { EvalScriptHelper } from './EvalScriptHelper';

const privateKey = utils.randomSecretKey();

/** A manager as the client has many: its method stands on the prototype, and scripts may replace it. */
class Greeter {
  name = 'Ann';
  greet() {
    return `hello ${this.name}`;
  }
}

/** Replaces the method by one that adds the word. */
const patch = (word: string) => `
  before = greeter.greet();
  constructor() { var before = this.before; greeter.greet = function() { return before + " ${word}" } }`;

let core: ReturnType<typeof startCore>;
/** The release server's files by name. */
let files: Record<string, unknown>;
let requests: string[];
/**
 * Not typed as a list, since the configuration may hold anything here.
 */
let wanted: unknown;
let settings: Record<string, unknown> | null;
let greeter: Greeter;

beforeEach(() => {
  core = startCore();
  files = {};
  requests = [];
  settings = {
    releaseFileDownloadRoot: 'https://files',
    versionLabel: '1.2',
    hotFixPublicKey: publicKeyOf(privateKey),
  };
  // Both are functions that read the variables when called, so a test can change `settings` or
  // `wanted` between two starts.
  Object.assign(core.app, {
    configMgr: {
      getGameConfigData: () => settings,
      getRemoteGameConfigData: () => ({ evalConfigVersion: wanted }),
    },
  });
  remote.fetch = async (url) => {
    requests.push(url);
    // Takes the name from between the last slash and `.json?t=`. A name without a file fails as a
    // download would.
    const file = files[/([^/]*)\.json\?t=\d+$/.exec(url)?.[1] ?? ''];
    if (file === undefined) throw new Error('404');
    return typeof file === 'string' ? file : JSON.stringify(file);
  };
});

/** One start of the client, up to the last download. */
async function start(...names: unknown[]): Promise<void> {
  wanted = names;
  // A new one for each start: a patch sits on the old instance, so a changed greeting shows that a
  // script ran in this start.
  greeter = new Greeter();
  vi.stubGlobal('greeter', greeter);
  requests = [];
  new EvalScriptHelper().hotFixScript();
  // Kept scripts have run by now, but downloads end later.
  await settled();
}

/**
 * Undefined means that the entry is gone; an empty list means that it is there and holds no
 * script.
 */
const stored = () => {
  const scripts = core.stored('eval_config') as string | undefined;
  return scripts === undefined ? undefined : Object.keys(JSON.parse(scripts));
};
const errors = () => vi.mocked(console.error).mock.calls.map(([, text]) => String(text));

test('a script is downloaded, run and kept, and runs at the next start before anything is loaded', async () => {
  files.a = signScript(patch('again'), privateKey);
  await start('a');
  expect(greeter.greet()).toBe('hello Ann again');
  expect(requests).toEqual([expect.stringMatching(/^https:\/\/files\/configs\/1\.2\/A\/a\.json\?t=\d+$/)]);

  // Not awaited yet: `start` runs without a break up to its first `await`, so the next line sees
  // what the kept script did before a download could end.
  const next = start('a');
  expect(greeter.greet()).toBe('hello Ann again');
  await next;
  expect(requests).toEqual([]);
  expect(errors()).toEqual([]);
});

// The second start drops `a` as its name is not listed. The third lists nothing, which removes
// both entries instead of writing empty ones.
test('a script that is no longer wanted goes', async () => {
  files = { a: signScript(patch('a'), privateKey), b: signScript(patch('b'), privateKey) };
  await start('a', 'b');
  expect(stored()).toEqual(['a', 'b']);
  await start('b');
  expect(stored()).toEqual(['b']);
  expect(greeter.greet()).toBe('hello Ann b');
  await start();
  expect(stored()).toBeUndefined();
  expect(core.stored('eval_config_signature')).toBeUndefined();
});

// The store ends as an empty object, not as undefined: `hotFixScript` writes what it keeps before
// the downloads begin, and a refused script is not added to it.
test.each([
  ['no signature', () => ({ config: patch('bad') })],
  ['a signature by another key', () => signScript(patch('bad'), utils.randomSecretKey())],
  ['a signature of another text', () => ({ ...signScript(patch('good'), privateKey), config: patch('bad') })],
  ['a signature that is none', () => ({ config: patch('bad'), signature: 'zz' })],
])('a script with %s neither runs nor stays', async (_, file) => {
  files.a = file();
  await start('a');
  expect(greeter.greet()).toBe('hello Ann');
  expect(stored()).toEqual([]);
  expect(errors()).toEqual(['远程配置-Eval-验证失败 a']);
});

test.each([
  ['an empty key', { hotFixPublicKey: '' }],
  ['no key', {}],
  ['a key of zeros', { hotFixPublicKey: '00'.repeat(32) }],
])('with %s nothing runs', async (_, changes) => {
  files.a = signScript(patch('bad'), privateKey);
  // Keeps the script under the good key first, so that the second start finds it in the store and
  // has to refuse it there too.
  await start('a');
  settings = changes;
  await start('a');
  expect(greeter.greet()).toBe('hello Ann');
  expect(stored()).toEqual([]);
});

test('a kept script that was tampered with is downloaded again', async () => {
  files.a = signScript(patch('again'), privateKey);
  await start('a');
  // Changes the text alone and leaves its signature. The check then fails, the name stays among
  // the pending ones, and the download brings back the signed text.
  core.app.sdk.setStorageSync('eval_config', JSON.stringify({ a: patch('bad') }));
  const next = start('a');
  expect(greeter.greet()).toBe('hello Ann');
  await next;
  expect(greeter.greet()).toBe('hello Ann again');
});

// The error of `a` ends in `runHotFixScript`, so the script is saved like one that worked. `lost`
// has no file and is logged as a failed download, without touching what the others stored.
test('a failing script is logged, stays, and stops no other', async () => {
  files = { a: signScript('x = nobody.call();', privateKey), b: signScript(patch('b'), privateKey) };
  await start('a', 'b', 'lost');
  expect(greeter.greet()).toBe('hello Ann b');
  expect(stored()).toEqual(['a', 'b']);
  expect(errors()).toEqual([
    expect.stringContaining("Cannot read property 'call' of undefined"),
    '远程配置-Eval-下载失败 lost',
  ]);
});

// A download whose `config` is falsy clears the whole store, so `a` goes as well, though it ran
// from there in the same start.
test('a file without a script empties the store', async () => {
  files = { a: signScript(patch('a'), privateKey), b: { config: '' } };
  await start('a');
  await start('a', 'b');
  expect(stored()).toBeUndefined();
  expect(errors()).toEqual(['远程配置-Eval-下载失败 b']);
});

test('a name that is listed twice runs once from the store and once from the server', async () => {
  files.a = signScript('a = runs.push("a")', privateKey);
  const runs: string[] = [];
  vi.stubGlobal('runs', runs);
  await start('a');
  await start('a', 'a');
  // One run in the first start and two in the second: the kept script takes one `a` off the
  // pending names, and the other is downloaded. The single request is that of the second start,
  // which began a new list.
  expect(runs).toHaveLength(3);
  expect(requests).toHaveLength(1);
});

test.each([
  ['nonsense', 'not json'],
  ['null', 'null'],
  ['a list', '["a"]'],
])('a store of %s counts as empty', async (_, text) => {
  core.app.sdk.setStorageSync('eval_config', text);
  files.a = signScript(patch('a'), privateKey);
  // Names that are not texts are passed over, so 5 and null lead to no download and no error.
  await start('a', 5, null);
  expect(greeter.greet()).toBe('hello Ann a');
  expect(stored()).toEqual(['a']);
});

test.each([undefined, 'a', { a: 1 }])('a list of scripts that is %j names none', async (list) => {
  core.app.sdk.setStorageSync('eval_config', '{"a":""}');
  // Set directly, as `start` would wrap the value in a list.
  wanted = list;
  new EvalScriptHelper().hotFixScript();
  await settled();
  expect([stored(), requests]).toEqual([undefined, []]);
});

test('a full device stops neither scripts nor the start', async () => {
  files.a = signScript(patch('again'), privateKey);
  // The first write comes before the downloads are started. Were its error not caught, the script
  // would not even be fetched.
  core.app.sdk.setStorageSync = () => {
    throw new Error('full');
  };
  await start('a');
  expect(greeter.greet()).toBe('hello Ann again');
});
