/*
 * Gathers the keys of one part from all features and expects no repeats; a failure lists the
 * repeated keys.
 */
import { expect, test } from 'vitest';
import { features } from './features';

test.each(['requests', 'services', 'rewardPoints', 'tables'] as const)(
  'no two features have the same %s',
  (part) => {
    const keys = features.flatMap((feature) => Object.keys(feature[part] ?? {}));
    expect(keys.filter((key, i) => keys.indexOf(key) !== i)).toEqual([]);
  },
);
