/*
 * Gallery samples that store a made-up player and then open one of the two cards.
 */
import { DataEnum } from '../../core/enums/DataEnum';
import { SexEnum } from '../../core/enums/SexEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import type { Samples } from '../../gallery/samples';
import { UserCmd } from '../../net/messages';
import { store } from '../../net/store';

function showCard(view: UIEnum, sex: SexEnum): void {
  // From these counts winRateOf makes "44.15%", and qLevel 6 passes the ranked card's check for at
  // least 1.
  const record = { money: 1_286_000, roundCount: 342, winCount: 151, qLevel: 6 };
  store(DataEnum.USER, UserCmd.User.create({ nickname: '清风徐来水波不兴', sex, ...record }));
  appContext.uiMgr.showUI(view);
}

export default {
  PersonalInfoDialog: () => showCard(UIEnum.PERSONAL_INFO_DIALOG, SexEnum.NAN),
  RankPersonalInfoDialog: () => showCard(UIEnum.RANK_PERSONAL_INFO_DIALOG, SexEnum.NV),
} satisfies Samples;
