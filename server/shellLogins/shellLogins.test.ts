/*
 * Drives the phone and Huawei logins through HTTP posts, from sending a code to the session that
 * it brings. `startWithCarrier` puts two arrays in place of the carrier and the printer, so a test
 * can read the code that a player would see on the phone. The server runs on stepped time, so
 * codes age only when a test moves the clock.
 */
import { expect, it } from 'vitest';
import { post, startServer } from '../testing';

const PHONE = '13800138000';

function startWithCarrier() {
  const codes: string[] = [];
  const printed: string[] = [];
  const { server } = startServer({
    sendSms: (_number, code) => codes.push(code),
    print: (line) => printed.push(line),
  });
  const send = (number = PHONE) => post(server, `sms/send?phoneNumber=${number}`);
  // The default is worked out at each call, so `check()` takes the newest code sent by then.
  const check = (code = codes.at(-1), phoneNumber = PHONE) =>
    post(server, 'sms/check', { phoneNumber, code });
  return { server, codes, printed, send, check };
}

it('a phone leads to the same account each time, and neither number nor code is kept', () => {
  const { server, codes, printed, send, check } = startWithCarrier();
  send();
  const { username } = check().data;
  // No wait is needed here: using the first code has deleted its entry, and the 55-second pause
  // with it.
  send();
  expect(check().data.username).toBe(username);
  send('13900139000');
  expect(check(codes.at(-1), '13900139000').data.username).not.toBe(username);
  const kept = JSON.stringify([server.accounts.all, printed]);
  for (const secret of [PHONE, `"${codes[0]}"`]) expect(kept).not.toContain(secret);
});

// Each case spoils a code that was good. 301,000 ms is one second past its life of 300,000 ms, and
// five wrong guesses bring `triesLeft` from 5 to 0, so that even the right code is then refused.
it.each<[string, (sms: ReturnType<typeof startWithCarrier>) => unknown]>([
  ['has been used', ({ check }) => check()],
  ['is five minutes old', ({ server }) => server.clock.moveOn(301_000)],
  ['has been guessed at five times', ({ check }) => [1, 2, 3, 4, 5].map(() => check('wrong'))],
])('a code is refused when it %s', (_, spoil) => {
  const sms = startWithCarrier();
  sms.send();
  spoil(sms);
  expect(sms.check()).toEqual({ result: 400, errorMsg: '验证码已失效，请重新获取' });
});

it('sends no code to a wrong number, twice in a minute, or without a carrier', () => {
  const { send, codes } = startWithCarrier();
  // The first number fails the pattern because its second digit is 2, and the third call falls
  // within the pause of the second.
  expect([send('12800138000'), send(), send()].map(({ result }) => result)).toEqual([400, 0, 400]);
  expect(codes).toHaveLength(1);
  expect(post(startServer().server, `sms/send?phoneNumber=${PHONE}`).result).toBe(400);
});

it('believes a Huawei account only while debugging', () => {
  expect(post(startServer().server, 'auth/huawei', { openId: 'h1' }).result).toBe(400);
  expect(post(startServer({ debugIds: true }).server, 'auth/huawei', { openId: 'h1' }).result).toBe(0);
});
