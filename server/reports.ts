import { CmdType } from '../src/net/CmdType';
import { GameCmd } from '../src/net/messages';
import type { Feature } from './feature';
import { answered } from './requests';

const acknowledge = () => ({ code: 0 });
const noSubscription = () => ({ data: false });

/** What the client tells of itself is only acknowledged, or it would keep it for ever. */
export const reports: Feature = {
  requests: {
    [CmdType.SEND_WORTH_READ_EVENT]: answered(
      CmdType.SEND_WORTH_READ_EVENT,
      GameCmd.SendWorthReadEvent,
      GameCmd.SendWorthReadEventResult,
      () => {},
    ),
  },
  services: {
    'quib/': acknowledge,
    'v1/ad-report/': acknowledge,
    'share/up': acknowledge,
    'real/event': () => ({}),
    subscribe: noSubscription,
    'subscribe/': noSubscription,
  },
};
