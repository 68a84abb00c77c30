/*
 * Counts a player's rounds of the day in one game mode and pays a prize at each of three stages.
 * The day counts hold all progress: one counter for rounds, raised by onSettled and cut back by
 * onLeft, and one for each stage that marks its prize as claimed. listOf shows both and hands out
 * the nonce that the next claim must bring.
 */
import { BonusGetTypeEnum } from '../../src/core/enums/BonusGetTypeEnum';
import { GameModeEnum } from '../../src/core/enums/GameModeEnum';
import { RoundTaskAwardStatusEnum as Status } from '../../src/core/enums/RoundTaskAwardStatusEnum';
import { CmdType } from '../../src/net/CmdType';
import { RoomCmd, UserCmd } from '../../src/net/messages';
import type { Feature } from '../feature';
import { answered, Refusal, type Who } from '../requests';
import { beans } from '../rewards/goods';
import { modeOf, type Stakes } from '../rooms';

const PLAYED = 'rounds for tasks';
/**
 * Names the nonce as it stands. With a stage number, as in "round task 2", it names both the grant
 * and the day count of that stage.
 */
const PURPOSE = 'round task';
/** After a video. */
const MULTIPLE = 5;

/**
 * Keep these in ascending order of rounds: onLeft takes the last stage reached as the highest.
 */
const stages = [
  { stage: 1, rounds: 3, prize: 50_000 },
  { stage: 2, rounds: 8, prize: 100_000 },
  { stage: 3, rounds: 15, prize: 200_000 },
];
type Stage = (typeof stages)[number];

/** Prizes for rounds with six red dragons, anew each day. */
export const roundTasks: Feature = {
  switches: { roundTaskSwitch: true },

  requests: {
    [CmdType.GET_ROUND_TASK_INFO]: answered(
      CmdType.GET_ROUND_TASK_INFO,
      RoomCmd.GetRoundTaskInfo,
      RoomCmd.GetRoundTaskInfoResult,
      listOf,
    ),
    [CmdType.ACQUIRE_ROUND_TASK_AWARD]: answered(
      CmdType.ACQUIRE_ROUND_TASK_AWARD,
      RoomCmd.AcquireRoundTaskAward,
      RoomCmd.AcquireRoundTaskAwardResult,
      (who, { acqType, nonceCode, stage }) => {
        const { server, account } = who;
        // A client that has lost an answer comes with the old code, but perhaps for another stage.
        const claimed = server.nonces.use(account, PURPOSE, nonceCode, () => ({
          stage,
          grant: claim(who, stage, acqType === 1),
        }));
        // A repeated code brings back the first result. Without this check, a code used for stage
        // 1 and sent again for stage 2 would be answered with the grant of stage 1.
        if (claimed.stage !== stage) throw new Refusal('奖励已失效，请重新打开');
        return { unreceivedProps: claimed.grant, ...listOf(who) };
      },
    ),
  },

  // The keys are the same purposes that claim uses, and the amounts are the plain prizes without
  // the multiple.
  unclaimed: (who) =>
    Object.fromEntries(
      stages
        .filter((entry) => statusOf(who, entry) === Status.AVALIABLE_NOT_GAIN)
        .map(({ stage, prize }) => [purposeOf(stage), [beans(prize)]]),
    ),

  onSettled({ server, account }, { stakes }) {
    if (hasTasks(stakes)) server.dayCounts.add(account, PLAYED);
  },

  /** The stages that were reached are kept, and the next one begins anew. */
  onLeft(who, stakes) {
    // Seven rounds fall back to 3, two to 0, and eight stay at 8. A stage that was reached can
    // thus still be claimed after leaving.
    const reached = stages.filter(({ rounds }) => rounds <= playedBy(who)).at(-1)?.rounds ?? 0;
    if (hasTasks(stakes)) who.server.dayCounts.set(who.account, PLAYED, reached);
  },
};

const hasTasks = ({ roomId }: Stakes) => modeOf(roomId) === GameModeEnum.LIU_GE_HONG_ZHONG;

const purposeOf = (stage: number) => `${PURPOSE} ${stage}`;

const playedBy = ({ server, account }: Who) => server.dayCounts.get(account, PLAYED);

function statusOf(who: Who, { stage, rounds }: Stage) {
  // This check comes first, because the rounds still reach the stage after its prize has been
  // claimed.
  if (who.server.dayCounts.get(who.account, purposeOf(stage)) > 0) return Status.AVALIABLE_GAINED;
  return playedBy(who) >= rounds ? Status.AVALIABLE_NOT_GAIN : Status.NOT_AVAILABLE;
}

function listOf(who: Who) {
  const taskInfo = stages.map((entry) => ({
    stage: entry.stage,
    gameTaskCount: entry.rounds,
    playerGameCount: playedBy(who),
    status: statusOf(who, entry),
    acqAward: [beans(entry.prize)],
    multiple: MULTIPLE,
    acqType: BonusGetTypeEnum.VEDIO_AD,
  }));
  return { taskInfo, nonceCode: who.server.nonces.present(who.account, PURPOSE) };
}

/**
 * The status is checked and the stage marked inside the grant's callback, so a refusal leaves the
 * counts alone. After a video, stage 1 pays 5 * 50,000 = 250,000. That amount replaces the props
 * and is not multiplied onto them, so claiming the same grant again does not raise it further.
 */
function claim(who: Who, number: number, hasWatched: boolean) {
  const { server, account } = who;
  const task = stages.find(({ stage }) => stage === number);
  if (!task) throw new Refusal('任务尚未完成');
  const grant = server.grants.claim(account, purposeOf(number), () => {
    const status = statusOf(who, task);
    if (status === Status.AVALIABLE_GAINED) throw new Refusal('奖励已领取');
    if (status === Status.NOT_AVAILABLE) throw new Refusal('任务尚未完成');
    server.dayCounts.add(account, purposeOf(number));
    return [beans(task.prize)];
  });
  // Midnight may have made a plain grant of a prize that is being claimed.
  if (hasWatched) grant.props = [UserCmd.Props.create(beans(MULTIPLE * task.prize))];
  return grant;
}
