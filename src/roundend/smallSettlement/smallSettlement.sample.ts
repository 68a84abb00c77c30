/*
 * Puts both small settlement views into the gallery with made-up data. Each entry runs
 * giveUpRound, which ends a round, stores the answers a server would send and then opens the view.
 * tellTier adds the level result shortly after.
 */
import { BonusGetTypeEnum } from '../../core/enums/BonusGetTypeEnum';
import { DataEnum } from '../../core/enums/DataEnum';
import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import type { BaseUI } from '../../core/ui/BaseUI';
import type { Samples } from '../../gallery/samples';
import { RoomCmd, UserCmd } from '../../net/messages';
import { store } from '../../net/store';
import { PengGangType } from '../../rules/enums/PengGangType';
import { endRound } from '../settlement/settlement.sample';

async function giveUpRound(view: UIEnum): Promise<void> {
  // Awaited, so that the round is in place before the view opens and reads it. The negative score
  // brings up the 'lose' font.
  await endRound({
    cards: [11, 12, 13, 25, 26, 38, 41],
    pengGangList: [
      { type: PengGangType.PENG, card: 22, source: 2 },
      { type: PengGangType.GANG_AN, card: 35, source: 1 },
    ],
    eventRecord: [{ settlementRecord: [{ score: -12_345_000 }] }],
  });
  // Eight characters, twice the limit of 4 that the dialog passes on, so the shortening can be
  // seen.
  store(DataEnum.USER, UserCmd.User.create({ nickname: '清风徐来水波不兴' }));
  // With leftCount above 0 the button for the dragon stays visible, whatever the magic card says.
  store(
    DataEnum.GET_START_WITH_LAI_ZI_INFO_RESULT,
    RoomCmd.GetStartWithLaiZiInfoResult.create({
      magicCardInfo: {},
      laiZiCardBonus: { type: BonusGetTypeEnum.VEDIO_AD, leftCount: 5 },
    }),
  );
  // One round of three is played, so the task is shown under way.
  const task = {
    gameTaskCount: 3,
    playerGameCount: 1,
    acqAward: [{ code: PropCodeEnum.GOLDEN_EGG, count: 50_000 }],
  };
  store(DataEnum.GET_ROUND_TASK_INFO_RESULT, RoomCmd.GetRoundTaskInfoResult.create({ taskInfo: [task] }));
  appContext.configMgr.getRemoteGameConfigData = () => ({ roundTaskSwitch: true }) as never;
  appContext.uiMgr.showUI(view, (dialog: BaseUI) => dialog.scheduleOnce(tellTier, 0.1));
}

export default {
  SmallSettlementDialog: () => giveUpRound(UIEnum.SMALL_SETTLEMENT_DIALOG),
  RankSmallSettlementDialog: () => giveUpRound(UIEnum.RANK_SMALL_SETTLEMENT_DIALOG),
} satisfies Samples;

function tellTier(): void {
  // Equal scores before and after show a level that this round did not move.
  const tier = {
    currentLevel: 3,
    nextLevelScore: 150,
    levelScoreBeforeSettlement: 80,
    levelScoreAfterSettlement: 80,
  };
  store(DataEnum.GET_QUALIFYING_LEVEL_INFO_RESULT, tier);
}
