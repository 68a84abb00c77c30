import { BonusGetTypeEnum } from '../../core/enums/BonusGetTypeEnum';
import { DataEnum } from '../../core/enums/DataEnum';
import { Component, isValid, type Label, type Sprite, type SpriteFrame } from '../../engine';
import type { BonusCmd, GameCmd } from '../../net/messages';
import { store, stored } from '../../net/store';
import { showCards } from './propCards';

/** A row that gives a card for a video or a share. The props centre's own layout has none. */
export class VideoPropsItem extends Component {
  propsSprite!: Sprite;
  propsLabel!: Label;
  leftCountLabel!: Label;
  buttonSprite!: Sprite;
  /** For a video and for a share; then both in grey. */
  buttonSpriteFrames: Array<SpriteFrame | null> = [];

  propsCode = 0;
  bonusInfo: BonusCmd.BonusInfo | null = null;

  bindData(propsCode: number, info: BonusCmd.BonusInfo, image: SpriteFrame | null): void {
    const { bonusInfoHelper } = appContext;
    bonusInfoHelper.addBonusInfo(info);
    this.propsCode = propsCode;
    this.bonusInfo = bonusInfoHelper.bonusInfoByCode(info.code) ?? info;
    const { type, leftCount, totalCount, award } = this.bonusInfo;
    const look = Number(type === BonusGetTypeEnum.SHARE) + (leftCount > 0 ? 0 : 2);
    this.buttonSprite.frame = this.buttonSpriteFrames[look];
    this.leftCountLabel.string = `今日可领次数${leftCount}/${totalCount}次`;
    if (award.length > 0) showCards(this.propsLabel, award[0]);
    this.propsSprite.frame = image;
  }

  clickGain(): void {
    const { bonusInfoHelper, configHelper, statisticsMgr, uiMgr } = appContext;
    if (!this.bonusInfo || this.bonusInfo.leftCount <= 0) {
      uiMgr.showToast('今日次数已用完');
      return;
    }
    const detail = { prop: configHelper.getPropConfigName(this.propsCode) };
    statisticsMgr.sendEvent('道具中心_点击视频', detail);
    bonusInfoHelper.acquireBonusInfoAaward(this.bonusInfo.code, ({ unreceivedProps }) => {
      if (!unreceivedProps) {
        uiMgr.showToast('缺少奖励数据~');
        return;
      }
      statisticsMgr.sendEvent('道具中心_获得奖励_视频', detail);
      if (isValid(this)) this.#countOff();
    });
  }

  /** Shows one claim less at once, and asks how many there really are. */
  #countOff(): void {
    const data = stored<GameCmd.GetPropStoreDataResult>(DataEnum.GET_PROP_STORE_DATA_RESULT);
    const info = data?.propStoreData.find(({ propsType }) => propsType === this.propsCode)?.bonusInfo;
    if (info) info.leftCount--;
    store(DataEnum.GET_PROP_STORE_DATA_RESULT, data);
    appContext.networkManager.send(appContext.cmdBuilder.createGetPropStoreData());
  }
}
