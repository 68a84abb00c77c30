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
import { askForRound, isBroke } from './roomFit';

/** Seconds in which the server has to make its offers. */
const PATIENCE = 5;

const OFFERS = [UIEnum.BENEFIT_DIALOG, UIEnum.BANKRUPTCY_GIFT_BAG_DIALOG];

/**
 * For a player who cannot pay for any room. The server answers the request for a round with what may help: free
 * beans, a pack to buy, or both. `goOn` runs once the player has got some.
 */
export function askForRelief(goOn: (() => void) | null = null): void {
  const { uiMgr } = appContext;
  const onHelped = () => {
    // Both offers may be open: the other one must not stay over the next table.
    if (!isBroke()) for (const offer of OFFERS) uiMgr.hideUI(offer);
    goOn?.();
  };
  const bind =
    <Offer>(offer: Offer) =>
    (dialog: BaseUI & { bindData(offer: Offer): void }) => {
      dialog.bindData(offer);
      dialog.bindRewardCallback(onHelped);
    };
  // The press must not go unanswered.
  let missing = 0;
  const onMissing = () => {
    if (++missing === OFFERS.length && isBroke())
      uiMgr.showToast('您的金豆不足，请在大厅获取足够金豆后再进行游戏');
  };
  askForRound(OneMoreRoundTypeEnum.HONG_ZHONG);
  awaitOffer<HallCmd.PushHousingReliefFundInfo>(DataEnum.PUSH_HOUSING_RELIEF_FUND_INFO, (relief) => {
    if (relief && relief.leftCount > 0) uiMgr.showUI(UIEnum.BENEFIT_DIALOG, bind(relief), BonusCode.BENEFIT);
    else onMissing();
  });
  awaitOffer<BonusCmd.PushLimitPropsGiftInfo>(DataEnum.PUSH_LIMIT_PROPS_GIFT_INFO_RESULT, (gift) => {
    if (gift) LogUtil.log('settlement gift type', gift.giftType);
    if (gift?.giftType === GiftBagTypeEnum.BANKRUPTCY)
      uiMgr.showUI(UIEnum.BANKRUPTCY_GIFT_BAG_DIALOG, bind(gift));
    else onMissing();
  });
}

/** Null when none has come. Offers carry no result; what has one stands for a wait that has failed. */
function awaitOffer<Offer extends object>(dataKey: string, take: (offer: Offer | null) => void): void {
  NetTaskHelper.executeNetTaskWithoutLoading<Offer & Reply>(dataKey, PATIENCE, null, (offer) =>
    take(offer?.result ? null : offer),
  );
}
