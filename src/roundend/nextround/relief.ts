import { BonusCode } from '../../core/enums/BonusCode';
import { DataEnum } from '../../core/enums/DataEnum';
import { GiftBagTypeEnum } from '../../core/enums/GiftBagTypeEnum';
import { OneMoreRoundTypeEnum } from '../../core/enums/OneMoreRoundTypeEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { LogUtil } from '../../core/log/LogUtil';
import type { BaseUI } from '../../core/ui/BaseUI';
import type { BonusCmd, HallCmd } from '../../net/messages';
import { NetTaskHelper } from '../../net/NetTaskHelper';
import type { Reply } from '../../net/ResultCode';
import { askForRound } from './roomFit';

/** Seconds in which the server has to make its offers. */
const PATIENCE = 5;

/**
 * For a player who cannot pay for any room. The server answers the request for a round with what may help: free
 * beans, a pack to buy, or both. `goOn` runs once the player has got some.
 */
export function askForRelief(goOn: (() => void) | null = null): void {
  const { uiMgr } = appContext;
  const bind =
    <Offer>(offer: Offer) =>
    (dialog: BaseUI & { bindData(offer: Offer): void }) => {
      dialog.bindData(offer);
      dialog.bindRewardCallback(goOn);
    };
  askForRound(OneMoreRoundTypeEnum.HONG_ZHONG);
  awaitOffer<HallCmd.PushHousingReliefFundInfo>(DataEnum.PUSH_HOUSING_RELIEF_FUND_INFO, (relief) => {
    if (relief.leftCount > 0) uiMgr.showUI(UIEnum.BENEFIT_DIALOG, bind(relief), BonusCode.BENEFIT);
  });
  awaitOffer<BonusCmd.PushLimitPropsGiftInfo>(DataEnum.PUSH_LIMIT_PROPS_GIFT_INFO_RESULT, (gift) => {
    LogUtil.log('settlement gift type', gift.giftType);
    if (gift.giftType === GiftBagTypeEnum.BANKRUPTCY)
      uiMgr.showUI(UIEnum.BANKRUPTCY_GIFT_BAG_DIALOG, bind(gift));
  });
}

/** Offers carry no result; what has one stands for a wait that has failed. */
function awaitOffer<Offer extends object>(dataKey: string, take: (offer: Offer) => void): void {
  NetTaskHelper.executeNetTaskWithoutLoading<Offer & Reply>(dataKey, PATIENCE, null, (offer) => {
    if (offer && !offer.result) take(offer);
  });
}
