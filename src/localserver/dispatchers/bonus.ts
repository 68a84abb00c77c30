/*
 * Answers the two bonus requests of the offline edition with fixed data, without reading the
 * packet or the round. The answers go into the containers under their `DataEnum` keys, and the
 * offers are also handed one by one to `bonusInfoHelper`.
 */
import { BonusCode } from '../../core/enums/BonusCode';
import { BonusGetTypeEnum } from '../../core/enums/BonusGetTypeEnum';
import { DataEnum } from '../../core/enums/DataEnum';
import { BonusCmd } from '../../net/messages';
import { store } from '../../net/store';
import { sharePictureAddress } from '../pictures';
import type { ILocalDispatcher } from './ILocalDispatcher';
import { OK } from './packets';

// Canned rewards, whatever was asked for.

const beans = (count: number) => ({ code: 1, count });
/**
 * Differs from `beans` only in its code: `diamonds(203)` gives `{ code: 2, count: 203 }`.
 */
const diamonds = (count: number) => ({ code: 2, count });

export class GetBonusInfoResultLocalDispatcher implements ILocalDispatcher {
  dispatch(): void {
    const { TEST_SHARE, TEST_VIDEO } = BonusCode;
    const { SHARE, VEDIO_AD } = BonusGetTypeEnum;
    const answer = BonusCmd.GetBonusInfoResult.create({
      ...OK,
      bonusInfo: [
        { code: TEST_SHARE, type: SHARE, award: [beans(200)], totalCount: 3, url: sharePictureAddress() },
        { code: TEST_VIDEO, type: VEDIO_AD, award: [diamonds(200)], leftCount: 2, totalCount: 3 },
      ],
    });
    store(DataEnum.GET_BONUS_INFO_RESULT, answer);
    // Goes through the created message, so the helper gets the same entries as the container.
    for (const info of answer.bonusInfo) appContext.bonusInfoHelper.addBonusInfo(info);
  }
}

export class AcqBonusAwardResultLocalDispatcher implements ILocalDispatcher {
  dispatch(): void {
    // Both kinds of prop come in one answer, whichever bonus was asked for.
    const unreceivedProps = { props: [beans(200), diamonds(203)] };
    store(DataEnum.ACQ_BONUS_AWARD_RESULT, BonusCmd.AcqBonusAwardResult.create({ ...OK, unreceivedProps }));
  }
}
