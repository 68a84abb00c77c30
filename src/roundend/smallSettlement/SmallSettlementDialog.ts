/*
 * Fills the view for a player who is out of a round: the sum in beans, the tiles, the name and the
 * face. onShow reports the display before it reads the stored round, then hands the own seat to
 * the tile card and draws the name from the user container that onLoad fetched. The way back to
 * the hall runs through leaveSettlement, and disabling the view clears the relief data from the
 * shared repository.
 */
import { QuibVideoDataEnum } from '../../core/analytics/QuibEventEnum';
import { RoundStatisticsEnum } from '../../core/analytics/RoundStatisticsEnum';
import type { IDataContainer } from '../../core/data/IDataContainer';
import { DataEnum } from '../../core/enums/DataEnum';
import { GameModeEnum } from '../../core/enums/GameModeEnum';
import { RoomUtil } from '../../core/room/RoomUtil';
import { BaseUI } from '../../core/ui/BaseUI';
import { showFace } from '../../core/ui/showFace';
import { StringExtension } from '../../core/util/StringExtension';
import type { Label, Sprite, SpriteFrame } from '../../engine';
import type { UserCmd } from '../../net/messages';
import { stored } from '../../net/store';
import type { GameDataWrapper } from '../../table/data/GameDataWrapper';
import { leaveSettlement } from '../popUps/leaveSettlement';
import { beansOf } from '../settlement/beans';
import { countRound } from '../settlement/countRound';
import type { SmallSettlementHuCard } from './SmallSettlementHuCard';

/** How the round has ended for a player who has given it up, while the others play on. */
export class SmallSettlementDialog extends BaseUI {
  // Linked by the prefab.
  avatar!: Sprite;
  defaultAvatar: SpriteFrame | null = null;
  jinDouLabel!: Label;
  huCard!: SmallSettlementHuCard;
  nickname!: Label;

  avatarUrl: string | null = null;
  userContainer: IDataContainer<UserCmd.User> | null = null;

  override onLoad(): void {
    this.userContainer = appContext.dataRep.getContainer(DataEnum.USER);
  }

  override onShow(): void {
    const { statisticsMgr } = appContext;
    statisticsMgr.uploadNewUserRound();
    statisticsMgr.sendEvent(RoundStatisticsEnum.SMALL_SETTLEMENT_DIALOG_SHOW_SUCCESS);
    statisticsMgr.addQuibIndividualBehavior('smallSettlement_dialog_show');
    countRound('small_settlement_success_round_');
    const round = stored<GameDataWrapper>(DataEnum.GAME_DATA_WRAPPER);
    // The reports above have gone out by now. Without a stored round, beans, tiles and name simply
    // stay as they were.
    if (!round) return;
    const own = round.seats.find(({ isMine }) => isMine);
    // No seat may be marked as the player's own. The sum is then taken over an empty list, and
    // bindData below returns without touching the tiles.
    this.#showBeans(beansOf(own?.eventRecord ?? []));
    this.huCard.bindData(own);
    this.#showPlayer();
    // The display of the dragon start counts in every mode but the one in which
    // SmallSettlementMagicCard hides the button for it.
    if (RoomUtil.getPlayMode(RoomUtil.getRoomId()) !== GameModeEnum.WU_HONG_ZHONG) {
      statisticsMgr.addQuibVideoDataEvent(QuibVideoDataEnum.SETTLEMENT_HZMJ_START_ROUND_DISPLAY);
    }
  }

  /** The offer of relief belongs to this round's end. */
  override onDisable(): void {
    appContext.dataRep.clearContainer(DataEnum.PUSH_HOUSING_RELIEF_FUND_INFO);
  }

  override onClose(): void {
    countRound('close_small_settlement_round_');
  }

  /** The change of scene takes the settlement along. */
  clickReturnHall(): void {
    appContext.statisticsMgr.sendEvent(RoundStatisticsEnum.SMALL_SETTLEMENT_DIALOG_CLICK_RETURN_HALL);
    appContext.statisticsMgr.addQuibIndividualBehavior('smallSettlement_dialog_click_returnHall');
    leaveSettlement(() => gameContext.cmdHelper.leaveRoom());
  }

  #showBeans(beans: number): void {
    // A sum of exactly 0 gets the 'lose' font, because the test asks for more than zero.
    this.jinDouLabel.font = beans > 0 ? 'win' : 'lose';
    this.jinDouLabel.string = StringExtension.getCnSimpleNumber(beans);
  }

  #showPlayer(): void {
    const user = this.userContainer?.read();
    // An empty user container leaves face and name as they are.
    if (!user) return;
    showFace(this, user.headIcon);
    this.nickname.string = StringExtension.getSubStrString(user.nickname, 4);
  }
}

/**
 * Both view names map to the one class, so a change to its fields or methods has to suit both
 * prefabs.
 */
declare global {
  interface Views {
    SmallSettlementDialog: SmallSettlementDialog;
    RankSmallSettlementDialog: SmallSettlementDialog;
  }
}
