import type { Feature } from './feature';

const acknowledge = () => ({ code: 0 });
const noSubscription = () => ({ data: false });

/** What the client tells of itself is only acknowledged, or it would keep it for ever. */
export const reports: Feature = {
  services: {
    'quib/': acknowledge,
    'share/up': acknowledge,
    'real/event': () => ({}),
    subscribe: noSubscription,
    'subscribe/': noSubscription,
  },
};
