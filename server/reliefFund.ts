import { BonusGetTypeEnum } from '../src/core/enums/BonusGetTypeEnum';
import { GameModeEnum } from '../src/core/enums/GameModeEnum';
import { CmdType } from '../src/net/CmdType';
import { type Cmd, HallCmd } from '../src/net/messages';
import type { Feature } from './feature';
import { packet } from './links';
import { answered, Refusal, type Requests, type Who } from './requests';
import { beans } from './rewards/goods';
import { privilegesOf } from './rewards/privileges';
import { modeOf, roomsOfMode } from './rooms';

const PURPOSE = 'relief fund';
const PER_DAY = 5;
/** After a video. */
const MULTIPLE = 2;
/** The beans open the cheapest room so many times. */
const ENTRIES = 10;

const awardOf = (who: Who, cheapest: { lower: number }) =>
  ENTRIES * cheapest.lower * privilegesOf(who).reliefMultiple;

/**
 * Tells a player who is too poor for every room of the mode about the fund. The client forgets it with the dialog that
 * shows it, so it is told anew each time. Empty for those who need nothing or have had their share of the day.
 */
export function reliefFund(who: Who, mode: GameModeEnum | undefined): Cmd.Packet[] {
  const { account } = who;
  const { dayCounts, nonces } = who.server;
  const [cheapest] = roomsOfMode(mode);
  const leftCount = PER_DAY - dayCounts.get(account, PURPOSE);
  if (!cheapest || account.money >= cheapest.lower || leftCount <= 0) return [];
  return [
    packet(CmdType.PUSH_HOUSING_RELIEF_FUND_INFO, HallCmd.PushHousingReliefFundInfo, {
      leftCount,
      totalCount: PER_DAY,
      moneyLowerLimit: cheapest.lower,
      roomId: cheapest.roomId,
      normalAward: [beans(awardOf(who, cheapest))],
      multiple: MULTIPLE,
      limitType: BonusGetTypeEnum.VEDIO_AD,
      nonceCode: nonces.present(account, PURPOSE),
    }),
  ];
}

const reliefRequests: Requests = {
  [CmdType.ACQ_HOUSING_RELIEF_FUND_INFO]: answered(
    CmdType.ACQ_HOUSING_RELIEF_FUND_INFO,
    HallCmd.AcqHousingReliefFundInfo,
    HallCmd.AcqHousingReliefFundInfoResult,
    ({ server, account }, { acqType, nonceCode, roomId }) => {
      const { dayCounts, grants, nonces } = server;
      const earn = () => {
        const [cheapest] = roomsOfMode(modeOf(roomId));
        if (!cheapest || account.money >= cheapest.lower) throw new Refusal('您的金豆充足，无需领取');
        if (dayCounts.get(account, PURPOSE) >= PER_DAY) throw new Refusal('今日次数用尽，请明天再来~');
        dayCounts.add(account, PURPOSE);
        return [beans((acqType === 1 ? MULTIPLE : 1) * awardOf({ server, account }, cheapest))];
      };
      // A player whose answer got lost is still poor and asks anew, with a new nonce.
      const unreceivedProps = nonces.use(account, PURPOSE, nonceCode, () =>
        grants.claim(account, PURPOSE, earn),
      );
      return { unreceivedProps };
    },
  ),
};

export const relief: Feature = {
  requests: reliefRequests,
  hallPushes: (who) => reliefFund(who, GameModeEnum.LIU_GE_HONG_ZHONG),
  onRoomRefused: (who, { roomId }) => reliefFund(who, modeOf(roomId)),
  onNextRoundRefused: (who, { roomId }) => reliefFund(who, modeOf(roomId)),
};
