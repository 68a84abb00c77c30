/*
 * Checks that variables are read into settings, that these reach the login, the account and the
 * client's configuration, and that wrong values are refused by name.
 */
import { expect, test } from 'vitest';
import { versionLabel } from '../src/resources/config/game.json';
import { readEnvironment } from './environment';
import { newPlayer, startServer } from './testing';

test('the environment reaches the players', () => {
  // `RANKED` is given beside `OFFLINE` to show that it overrides the unranked default of offline
  // play. `BEANS` of 0 must count as a value, not as unset.
  const environment = {
    OFFLINE: '1',
    RANKED: '1',
    USER_TAG: 'B',
    BEANS: '0',
    SWITCHES: '{"vipSwitch":false}',
  };
  // Replaces the folder `data`, which the reader fills in when `DATA_DIR` is unset.
  const { server, time } = startServer({ ...readEnvironment(environment).settings, data: undefined });
  expect(newPlayer(server, time)).toMatchObject({ needGreenVersion: true, qOnline: true, serverTag: 'B' });
  expect(server.accounts.all).toMatchObject([{ money: 0, secondMoney: 50 }]);
  const { body } = server.http('GET', `/configs/${versionLabel}/B/gameConfig.json`);
  // One switch is changed and another keeps its value, so `SWITCHES` adds to the configuration and
  // does not replace it.
  expect(JSON.parse(new TextDecoder().decode(body))).toMatchObject({
    vipSwitch: false,
    friendModeSwitch: true,
  });
});

test.each([
  [{}, true],
  [{ RANKED: '0' }, false],
  [{ OFFLINE: '1' }, false],
])('with %j, play is ranked: %s', (environment, qOnline) => {
  expect(readEnvironment(environment).settings.qOnline).toBe(qOnline);
});

test.each([
  ['PORT', '70000', 'a whole number from 0 to 65535'],
  ['BEANS', '1.5', 'a whole number'],
  ['SEED', '-1', 'a whole number'],
  ['SPEED', '0', 'a number from 0.1'],
  ['SPEED', 'fast', 'a number'],
  ['DEBUG_IDS', 'no', '1 or 0'],
  ['USER_TAG', 'C', 'A or B'],
  ['SWITCHES', '[1]', 'a JSON object'],
  ['SWITCHES', '{vipSwitch}', 'a JSON object'],
])('%s=%s is refused', (name, text, takes) => {
  // `toThrow` looks for a part of the message, so a case may give just the start of what the
  // variable takes.
  expect(() => readEnvironment({ [name]: text })).toThrow(`${name} must be ${takes}`);
});
