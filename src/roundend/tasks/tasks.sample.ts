/*
 * Opens the round task dialogs with made-up data for the gallery. One list of three stages, one
 * for each status, feeds both the task dialog and the award dialogs.
 */
import { BonusGetTypeEnum } from '../../core/enums/BonusGetTypeEnum';
import { DataEnum } from '../../core/enums/DataEnum';
import { RoundTaskAwardStatusEnum } from '../../core/enums/RoundTaskAwardStatusEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import { beans } from '../../gallery/sampleGoods';
import type { Samples } from '../../gallery/samples';
import { store } from '../../net/store';

const { AVALIABLE_GAINED, AVALIABLE_NOT_GAIN, NOT_AVAILABLE } = RoundTaskAwardStatusEnum;
/**
 * With 10 rounds played, the stages at 3 and 8 are reached and the one at 15 is not. The prizes
 * double: 50,000, 100,000 and 200,000 beans.
 */
const taskInfo = [AVALIABLE_GAINED, AVALIABLE_NOT_GAIN, NOT_AVAILABLE].map((status, i) => ({
  stage: i + 1,
  gameTaskCount: [3, 8, 15][i],
  playerGameCount: 10,
  status,
  acqAward: [beans(50_000 * 2 ** i)],
  multiple: 5,
  acqType: BonusGetTypeEnum.VEDIO_AD,
}));

export default {
  RoundTaskDialog: () => {
    // The result is stored before the dialog opens, so that it is there to be read.
    store(DataEnum.GET_ROUND_TASK_INFO_RESULT, { taskInfo, nonceCode: 'sample' });
    open(UIEnum.ROUND_TASK_DIALOG);
  },
  RoundTaskClearDialog: () => open(UIEnum.ROUND_TASK_CLEAR_DIALOG, [1, 3, beans(50_000)]),
  // The second stage is the one that is reached but not yet taken.
  AcqRoundTaskAwardDialog: () => open(UIEnum.ACQ_ROUND_TASK_AWARD_DIALOG, [taskInfo[1], 'sample']),
  AcqRoundTaskAwardDialogOld: () => open(UIEnum.ACQ_ROUND_TASK_AWARD_DIALOG_OLD, [taskInfo[1], 'sample']),
} satisfies Samples;
