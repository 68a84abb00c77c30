/*
 * Stores the player that comes with a claim, then lets the claim's type decide which message the
 * extra bytes are decoded as and which container takes the card. For other types the extra bytes
 * stay unread.
 */
import { AcqUnreceivedPropsExtraTypeEnum } from '../../core/enums/AcqUnreceivedPropsExtraTypeEnum';
import { DataEnum } from '../../core/enums/DataEnum';
import { HallCmd, UnreceivedCmd } from '../messages';
import { store } from '../store';
import { BaseDispatcher } from './BaseDispatcher';
import { decodeExtra } from './decodeExtra';

/** Claimed goods: the player owns more now, and some cards bring a record of their own. */
export class AcquireUnreceivedPropsDispatcher extends BaseDispatcher<UnreceivedCmd.AcqUnreceivedPropsResult> {
  protected override followUp({ user, type, extraData }: UnreceivedCmd.AcqUnreceivedPropsResult): void {
    if (user) store(DataEnum.USER, user);
    if (type === AcqUnreceivedPropsExtraTypeEnum.HONG_ZHONG_CARD) {
      const card = decodeExtra(HallCmd.LaiZiCardInfo, extraData, '解析红中卡额外数据');
      // Empty or malformed bytes decode to null, and the card stored before then stays in place.
      if (card) store(DataEnum.HONG_ZHONG_CARD_DATA, card);
    } else if (type === AcqUnreceivedPropsExtraTypeEnum.MONTH_CARD) {
      const card = decodeExtra(UnreceivedCmd.MonthCardData, extraData, '解析月卡额外数据');
      if (card) store(DataEnum.MONTH_CARD_DATA, card);
    }
  }
}
