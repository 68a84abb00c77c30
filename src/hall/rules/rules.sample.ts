/*
 * Opens the rule dialogs in set states for the gallery: the lessons one by one, and the details on
 * the rules or the patterns.
 */
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import type { Samples } from '../../gallery/samples';
import { ChooseRoomRuleCodeEnum } from './ChooseRoomRuleCodeEnum';

/**
 * Pages count from 0 but the sample names from 1, so the name ending in 2 turns to page 1.
 */
const lesson = (page: number) => () =>
  appContext.uiMgr.showUI(UIEnum.CHOOSE_ROOM_SIMPLE_RULE_DIALOG, (dialog) => dialog.pageView.turnTo(page, 0));

export default {
  ChooseRoomSimpleRuleDialog: lesson(0),
  ...Object.fromEntries([1, 2, 3, 4].map((page) => [`ChooseRoomSimpleRuleDialog-${page + 1}`, lesson(page)])),
  ChooseRoomDetailRuleDialog: () =>
    open(UIEnum.CHOOSE_ROOM_DETAIL_RULE_DIALOG, [ChooseRoomRuleCodeEnum.SI_HONG_ZHONG]),
  'ChooseRoomDetailRuleDialog-patterns': () =>
    appContext.uiMgr.showUI(UIEnum.CHOOSE_ROOM_DETAIL_RULE_DIALOG, (dialog) => {
      // Comes before bindData, which reads the topic from the tabs.
      dialog.basicFanToggle.isChecked = true;
      dialog.bindData(ChooseRoomRuleCodeEnum.LIU_HONG_ZHONG);
    }),
} satisfies Samples;
