import { BonusGetTypeEnum } from '../../src/core/enums/BonusGetTypeEnum';
import { GameModeEnum } from '../../src/core/enums/GameModeEnum';
import { RoundTaskAwardStatusEnum } from '../../src/core/enums/RoundTaskAwardStatusEnum';
import { CmdType } from '../../src/net/CmdType';
import { RoomCmd } from '../../src/net/messages';
import { accountState } from '../accountState';
import type { Feature } from '../feature';
import { answered, Refusal, type Who } from '../requests';
import { beans } from '../rewards/goods';
import { modeOf } from '../rooms';

const PURPOSE = 'round task';
/** After a video. */
const MULTIPLE = 5;

const stages = [
  { stage: 1, rounds: 3, prize: 50_000 },
  { stage: 2, rounds: 8, prize: 100_000 },
  { stage: 3, rounds: 15, prize: 200_000 },
];

const tasksOf = accountState('roundTasks', () => ({ day: 0, rounds: 0, taken: [] as number[] }));
/** The day before. Its prizes can be claimed until the player is back in the hall. */
const lastTasksOf = accountState('lastRoundTasks', () => ({ rounds: 0, taken: [] as number[] }));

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
          grant: claim(who, stage, acqType === 1 ? MULTIPLE : 1),
        }));
        if (claimed.stage !== stage) throw new Refusal('奖励已失效，请重新打开');
        return { unreceivedProps: claimed.grant, ...listOf(who) };
      },
    ),
  },

  onSettled(who, { stakes }) {
    if (modeOf(stakes.roomId) === GameModeEnum.LIU_GE_HONG_ZHONG) today(who).rounds++;
  },

  /** Whoever goes back to the hall keeps the stages that were reached, and begins the next one anew. */
  hallPushes(who) {
    const tasks = today(who);
    lastTasksOf(who.account).rounds = 0;
    tasks.rounds = stages.filter(({ rounds }) => rounds <= tasks.rounds).at(-1)?.rounds ?? 0;
  },
};

function today({ server, account }: Who) {
  const tasks = tasksOf(account);
  const day = server.clock.today();
  if (tasks.day !== day) {
    const { rounds, taken } = tasks;
    Object.assign(lastTasksOf(account), { rounds, taken });
    Object.assign(tasks, { day, rounds: 0, taken: [] });
  }
  return tasks;
}

/** The day whose prize for the stage can be claimed now. */
const dayDue = (who: Who, { stage, rounds }: (typeof stages)[number]) =>
  [today(who), lastTasksOf(who.account)].find((day) => day.rounds >= rounds && !day.taken.includes(stage));

function listOf(who: Who) {
  const played = today(who);
  const { AVALIABLE_GAINED, AVALIABLE_NOT_GAIN, NOT_AVAILABLE } = RoundTaskAwardStatusEnum;
  const taskInfo = stages.map((entry) => {
    const { stage, rounds, prize } = entry;
    const undue = played.taken.includes(stage) ? AVALIABLE_GAINED : NOT_AVAILABLE;
    return {
      stage,
      gameTaskCount: rounds,
      playerGameCount: played.rounds,
      status: dayDue(who, entry) ? AVALIABLE_NOT_GAIN : undue,
      acqAward: [beans(prize)],
      multiple: MULTIPLE,
      acqType: BonusGetTypeEnum.VEDIO_AD,
    };
  });
  return { taskInfo, nonceCode: who.server.nonces.present(who.account, PURPOSE) };
}

function claim(who: Who, number: number, multiple: number) {
  const stage = stages.find(({ stage }) => stage === number);
  const day = stage && dayDue(who, stage);
  if (!day) throw new Refusal(today(who).taken.includes(number) ? '奖励已领取' : '任务尚未完成');
  day.taken.push(number);
  return who.server.grants.give(who.account, [beans(multiple * stage.prize)]);
}
