import { readEnvironment } from '../server/environment';
import type { Settings } from '../server/settings';

/**
 * The settings of `npm start` with these variables, pop-ups and ranked season included, for the tests of a player's
 * journey. Only the players are not kept on the disk.
 *
 *     await inHall({ ...startSettings({ USER_TAG: 'B' }), money: 1000 });
 */
export function startSettings(environment: Record<string, string> = {}): Settings {
  const { data, ...settings } = readEnvironment(environment).settings;
  // What the environment leaves open must not wipe a test's own choice, such as its seed.
  const chosen = Object.entries(settings).filter(([, value]) => value !== undefined);
  return { isQuiet: false, ...Object.fromEntries(chosen) };
}
