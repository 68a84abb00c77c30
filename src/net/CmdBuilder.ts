/*
 * Turns method arguments into Cmd.Packet objects, which pair a numeric command code with an
 * optional protobuf body. A method with a message type hands code, type and fields to the request
 * function at the end, which fills a record, logs it and encodes it into the packet's content. The
 * packet, createCmd and createGetPropStoreData methods do without a message type. Sending is left
 * to the caller, and as the class keeps no state, calls can come in any order.
 */
import type { MessageType, PartialMessage } from '@protobuf-ts/runtime';
import { LogUtil } from '../core/log/LogUtil';
import { CmdType } from './CmdType';
import { MailCmdType } from './MailCmdType';
import {
  BonusCmd,
  CheckInCmd,
  Cmd,
  GameCmd,
  HallCmd,
  MailCmd,
  RedPointCmd,
  RoomCmd,
  UnreceivedCmd,
} from './messages';
import { logRequest } from './requestLog';

/**
 * Makes the requests to the hall and the rooms, ready to be sent:
 *
 *     appContext.networkManager.send(appContext.cmdBuilder.createPlayCard(41));
 *
 * Nonce codes and ids go back as the server gave them.
 */
export class CmdBuilder {
  /**
   * Bypasses request, so logRequest doesn't see this packet and nothing is encoded: content goes
   * in as the bytes it is, or is left out for a bare code.
   */
  packet(type: number, content?: Uint8Array): Cmd.Packet {
    return Cmd.Packet.create({ type, content });
  }

  /** A request that says all by its code. */
  createCmd(type: number): Cmd.Packet {
    // Only the code is logged, as there is no record to give to logRequest.
    LogUtil.log('send cmd type: ', type);
    return this.packet(type);
  }

  // ---- Hall, play modes and rooms ----

  createChoosePlayMode(code: number) {
    return request(CmdType.CHOOSE_PLAY_MODE, HallCmd.ChoosePlayMode, { code });
  }

  /**
   * Even without fields, request encodes a record, one of default values, and sets content from
   * it; createCmd passes no content at all.
   */
  createLeavePlayMode() {
    return request(CmdType.LEAVE_PLAY_MODE, HallCmd.LeavePlayMode);
  }

  /**
   * A call such as createChooseRoom(7) puts hasUsedLaiZiCard into the record as false, so a caller
   * has to pass true when the card was used.
   */
  createChooseRoom(roomId: number, hasUsedLaiZiCard = false) {
    return request(CmdType.CHOOSE_ROOM, HallCmd.ChooseRoom, { roomId, hasUsedLaiZiCard });
  }

  createGetFriendRoomServer(inviteCode: number) {
    return request(CmdType.GET_FRIEND_ROOM_SERVER, HallCmd.GetFriendRoomServer, { inviteCode });
  }

  /**
   * The whole object becomes one nested field. It is encoded before the method returns, so later
   * changes to it don't reach the packet.
   */
  createUpdateUserWxData(wxData: HallCmd.UserWxData) {
    return request(CmdType.UPDATE_USER_WX_DATA, HallCmd.UpdateUserWxData, { wxData });
  }

  // ---- Table requests ----

  createReady(ready = true) {
    return request(CmdType.READY, RoomCmd.Ready, { ready });
  }

  createLeaveRoom() {
    return request(CmdType.LEAVE_ROOM, RoomCmd.LeaveRoom);
  }

  createCancelTempLeave() {
    return request(CmdType.CANCEL_TEMP_LEAVE, RoomCmd.CancelTempLeave);
  }

  /**
   * Without an argument type is undefined, which protobuf-ts skips in create, so the record keeps
   * the field's default.
   */
  createOneMoreRound(type?: number) {
    return request(CmdType.ONE_MORE_ROUND, RoomCmd.OneMoreRound, { type });
  }

  /**
   * The number goes out as given; whether the player holds the card isn't checked here.
   */
  createPlayCard(card: number) {
    return request(CmdType.PLAY_CARD, RoomCmd.PlayCard, { card });
  }

  /**
   * Here type is a field of the body, while the packet's own type is CmdType.OPERATE:
   * createOperate(3) gives the body { type: 3, value: 0 }.
   */
  createOperate(type: number, value = 0) {
    return request(CmdType.OPERATE, RoomCmd.Operate, { type, value });
  }

  /**
   * The list is encoded at once, so the caller may reuse the array. Its length isn't checked here.
   */
  createHuanSanZhang(card: number[]) {
    return request(CmdType.HUAN_SAN_ZHANG, RoomCmd.HuanZhang, { card });
  }

  createDingQue(queType: number) {
    return request(CmdType.DING_QUE, RoomCmd.DingQue, { queType });
  }

  /**
   * As in createOperate, type goes into the body. createFanBei takes the same argument but has a
   * code and a message of its own, so the two can't stand in for each other.
   */
  createJiaBei(type: number) {
    return request(CmdType.JIA_BEI, RoomCmd.JiaBei, { type });
  }

  createFanBei(type: number) {
    return request(CmdType.FAN_BEI, RoomCmd.FanBei, { type });
  }

  createGiveUp(isTimeUp = false) {
    return request(CmdType.GIVE_UP, RoomCmd.GiveUp, { isTimeUp });
  }

  createSendTextMsg(textCode: number) {
    return request(CmdType.SEND_TEXT_MSG, RoomCmd.SendTextMsg, { textCode });
  }

  /**
   * Both arguments are numbers, so the compiler accepts them in the wrong order: the action comes
   * first, the seat second.
   */
  createDoInterAction(interActionCode: number, toSeatNum: number) {
    return request(CmdType.DO_INTER_ACTION, RoomCmd.DoInterAction, { interActionCode, toSeatNum });
  }

  /** Null without a name: there is nobody to send away. */
  createKickOutPlayer(username: string | null | undefined) {
    // An empty string counts as no name, like null and undefined. Nothing is logged or encoded
    // then, and the return type makes callers deal with the null.
    return username ? request(CmdType.KICK_OUT_PLAYER, RoomCmd.KickOutPlayer, { username }) : null;
  }

  createUseCritCard() {
    return request(CmdType.USE_CRIT_CARD, GameCmd.UseCritCard);
  }

  createUseReviveCard() {
    return request(CmdType.USE_REVIVE_CARD, GameCmd.UseReviveCard);
  }

  // ---- Mail ----

  createGetMails(start: number, end: number) {
    // Mail takes its codes from MailCmdType instead of CmdType. The range goes out unchecked, so
    // the order of start and end is up to the caller.
    return request(MailCmdType.GET_MAILS, MailCmd.GetMails, { start, end });
  }

  /**
   * Ids are strings and stay so: a conversion to number could lose digits of a long one.
   */
  createGetMailsContent(id: string) {
    return request(MailCmdType.GET_MAIL_CONTENT, MailCmd.GetMailsContent, { id });
  }

  createAcqMailProps(id: string) {
    return request(MailCmdType.ACQ_MAIL_PROPS, MailCmd.AcqMailProps, { id });
  }

  createDeleteMail(id: string) {
    return request(MailCmdType.DELETE_MAIL, MailCmd.DeleteMail, { id });
  }

  // ---- Rewards, welfare and newcomer activities ----

  createGetBonusInfo(code: number[]) {
    // Takes a list, so one request can name several codes, such as [3, 5]; createAcqBonusAward
    // takes a single one.
    return request(CmdType.GET_BONUS_INFO, BonusCmd.GetBonusInfo, { code });
  }

  createAcqBonusAward(code: number, nonceCode: string) {
    return request(CmdType.ACQ_BONUS_AWARD, BonusCmd.AcqBonusAward, { code, nonceCode });
  }

  createExchangeLimitPropsGiftInfo(code: number) {
    return request(CmdType.EXCHANGE_LIMIT_PROPS_GIFT_INFO, BonusCmd.LimitPropsGiftExchange, { code });
  }

  createGetComeBackGiftInfo() {
    return request(CmdType.GET_COME_BACK_GIFT_INFO, BonusCmd.GetComeBackGiftInfo);
  }

  createGetUnreceiveProps() {
    return request(CmdType.GET_UNRECEIVE_PROPS, UnreceivedCmd.GetUnreceivedProps);
  }

  createAcqUnreceivedProps(id: string) {
    return request(CmdType.ACQ_UNRECEIVED_PROPS, UnreceivedCmd.AcqUnreceivedProps, { id });
  }

  createUnreceivedPropsExchange(id: string) {
    return request(CmdType.UNRECEIVED_PROPS_EXCHANGE, UnreceivedCmd.UnreceivedPropsExchange, { id });
  }

  createRefreshUserAccessibleInfo() {
    return request(CmdType.REFRESH_USER_ACCESSIBLE_INFO, RedPointCmd.RefreshUserAccessibleInfo);
  }

  createGetUserCheckinInfo() {
    return request(CmdType.GET_USER_CHECK_IN_INFO, CheckInCmd.GetUserCheckinInfo);
  }

  createAcqCheckinAward(acqType: number, nonceCode: string) {
    return request(CmdType.ACQ_CHECK_IN_AWARD, CheckInCmd.AcqCheckinAward, { acqType, nonceCode });
  }

  /**
   * Newcomers have a command of their own, which adds the day. Both acqType and dayNo are numbers,
   * so only their position in the call tells them apart.
   */
  createAcqNewComerCheckinAward(acqType: number, nonceCode: string, dayNo: number) {
    return request(CmdType.ACQ_NEW_COMER_CHECK_IN_AWARD, CheckInCmd.NewcomersAcqCheckinAward, {
      acqType,
      nonceCode,
      dayNo,
    });
  }

  createGetLuckyTurntableData() {
    return request(CmdType.GET_LUCKY_TURNTABLE_DATA, HallCmd.GetLuckyTurntableData);
  }

  createAcqLuckyTurntableData(nonceCode: string) {
    return request(CmdType.ACQ_LUCKY_TURNTABLE_DATA, HallCmd.AcqLuckyTurntableData, { nonceCode });
  }

  createGetFirstRechargeGiftData() {
    return request(CmdType.GET_FIRST_RECHARGE_GIFT_DATA, HallCmd.GetFirstRechargeGiftData);
  }

  createGetUserLaiZiCardInfo(roomId: number) {
    return request(CmdType.GET_USER_LAI_ZI_CARD_INFO, HallCmd.GetUserLaiZiCardInfo, { roomId });
  }

  createAcqLaiZiCardBonusAward(nonceCode: string, roomId: number) {
    return request(CmdType.ACQ_LAI_ZI_CARD_BONUS_AWARD, HallCmd.AcqLaiZiCardBonusAward, {
      nonceCode,
      roomId,
    });
  }

  createGetDailyGift() {
    return request(CmdType.GET_DAILY_GIFT_INFO, HallCmd.GetDailyGift);
  }

  createGetBaiCaiShenInfoLevel() {
    return request(CmdType.GET_BAI_CAI_SHEN_INFO, HallCmd.GetBaiCaiShenInfo);
  }

  createBaiCaiShen(nonceCode: string) {
    return request(CmdType.BAI_CAI_SHEN, HallCmd.BaiCaiShen, { nonceCode });
  }

  createGetCheckinSubAward() {
    return request(CmdType.GET_CHECKIN_SUB_AWARD, HallCmd.GetCheckinSubAward);
  }

  createAcqCheckinSubAward() {
    return request(CmdType.ACQ_CHECKIN_SUB_AWARD, HallCmd.AcqCheckinSubAward);
  }

  createGetPiggyBankInfo() {
    return request(CmdType.GET_PIGGY_BANK_INFO, HallCmd.GetPiggyBankInfo);
  }

  createAcqPiggyBankReward(type: number) {
    return request(CmdType.ACQ_PIGGY_BANK_REWARD, HallCmd.AcqPiggyBankReward, { type });
  }

  createAcqHousingReliefFundInfo(acqType: number, nonceCode: string, roomId: number) {
    return request(CmdType.ACQ_HOUSING_RELIEF_FUND_INFO, HallCmd.AcqHousingReliefFundInfo, {
      acqType,
      nonceCode,
      roomId,
    });
  }

  createGetStartWithLaiZiInfo() {
    return request(CmdType.GET_START_WITH_LAI_ZI_INFO, RoomCmd.GetStartWithLaiZiInfo);
  }

  /**
   * There is no default for useLaiZi, so a refusal is a request too: createStartWithLaiZi(false).
   */
  createStartWithLaiZi(useLaiZi: boolean) {
    return request(CmdType.START_WITH_LAI_ZI, RoomCmd.StartWithLaiZi, { useLaiZi });
  }

  createGetReliefInfo() {
    return request(CmdType.GET_RELIEF_INFO, HallCmd.GetReliefInfo);
  }

  createAcqReliefAwards() {
    return request(CmdType.ACQ_RELIEF_AWARDS, HallCmd.AcqReliefAwards);
  }

  createAcqNewUserAwards() {
    return request(CmdType.NEW_USER_ACQ_AWARD_TASK, HallCmd.AcqNewUserAwards);
  }

  createGetMonthCardPrivilegeInfo() {
    return request(CmdType.GET_MONTH_CARD_PRIVILEGE_INFO, HallCmd.GetMonthCardPrivilegeInfo);
  }

  createGetMonthCardInfo() {
    return request(CmdType.GET_MONTH_CARD_INFO, HallCmd.GetMonthCardInfo);
  }

  createGetNewcomersLimitLuxuryGiftData() {
    return request(CmdType.GET_NEW_COMERS_LIMIT_LUXURY_GIFT_DATA, HallCmd.GetNewcomersLimitLuxuryGiftData);
  }

  createNewcomersAcqAccumulatedGamesAward() {
    return request(CmdType.NEW_COMERS_ACQ_ACCUMULATED_GAMES_AWARD, HallCmd.NewcomersAcqAccumulatedGamesAward);
  }

  createGetCustomerAwardInfo() {
    return request(CmdType.GET_CUSTOMER_AWARD_INFO, HallCmd.GetCustomerAwardInfo);
  }

  createAcqCustomerAward() {
    return request(CmdType.ACQ_CUSTOMER_AWARD, HallCmd.AcqCustomerAward);
  }

  // ---- Round tasks, recovery offers and table-side activities ----

  createGetRoundTaskInfo() {
    return request(CmdType.GET_ROUND_TASK_INFO, RoomCmd.GetRoundTaskInfo);
  }

  /**
   * Builds the award command, ACQUIRE_ROUND_TASK_AWARD, in spite of the Info in its name. A caller
   * that swaps acqType and stage gets no compiler error, as both are numbers.
   */
  createAcquireRoundTaskInfo(acqType: number, nonceCode: string, stage: number) {
    return request(CmdType.ACQUIRE_ROUND_TASK_AWARD, RoomCmd.AcquireRoundTaskAward, {
      acqType,
      nonceCode,
      stage,
    });
  }

  createChongChuJiangHuDiamondsExchangeInfo() {
    return request(
      CmdType.CHONG_CHU_JIANG_HU_DIAMONDS_EXCHANGE_INFO,
      RoomCmd.ChongChuJiangHuDiamondsExchangeInfo,
    );
  }

  createGetSweepBoardInfo() {
    return request(CmdType.GET_SWEEP_BOARD_INFO, RoomCmd.GetSweepBoardInfo);
  }

  /**
   * The codes of this method and the one before differ only by the prefix ACQ_, so they are easily
   * confused.
   */
  createAcqSweepBoardAwards() {
    return request(CmdType.ACQ_GET_SWEEP_BOARD_INFO, RoomCmd.AcqSweepBoardAwards);
  }

  createGetLuckyCriticalHitAward() {
    return request(CmdType.GET_LUCKY_CRITICAL_HIT_INFO, RoomCmd.GetLuckyCriticalHitAward);
  }

  createAcqLuckyCriticalHitAward() {
    return request(CmdType.ACQ_LUCKY_CRITICAL_HIT_INFO, RoomCmd.AcqLuckyCriticalHitAward);
  }

  createGetNoviceFirstRecharge() {
    return request(CmdType.GET_NOVICE_FIRST_RECHARGE, RoomCmd.GetNoviceFirstRecharge);
  }

  createSendWorthReadEvent() {
    return request(CmdType.SEND_WORTH_READ_EVENT, GameCmd.SendWorthReadEvent);
  }

  createExchangeReviveGiftInfo(code: number) {
    return request(CmdType.EXCHANGE_REVIVE_GIFT_INFO, RoomCmd.ExchangeReviveGiftInfo, { code });
  }

  createGetBankruptcyCompensationBonus() {
    return request(CmdType.GET_BANKRUPTCY_COMPENSATION_BONUS, RoomCmd.GetBankruptcyCompensationBonus);
  }

  createAcqBankruptcyCompensationBonus() {
    return request(CmdType.ACQ_BANKRUPTCY_COMPENSATION_BONUS, RoomCmd.AcqBankruptcyCompensationBonus);
  }

  createGetGameFreeInfo() {
    return request(CmdType.GET_GAME_FREE_INFO, RoomCmd.GetGameFreeInfo);
  }

  createAcqGameFreeInfo(nonceCode: string) {
    return request(CmdType.ACQ_GAME_FREE_INFO, RoomCmd.AcqGameFreeInfo, { nonceCode });
  }

  // ---- VIP, ranked seasons and the prop store ----

  createGetVipInfo() {
    return request(CmdType.GET_VIP_INFO, GameCmd.GetVipInfo);
  }

  createAcqVipAward(level: number) {
    return request(CmdType.ACQ_VIP_AWARD, GameCmd.AcqVipAward, { level });
  }

  createAcqVipVideoAward() {
    return request(CmdType.ACQ_VIP_VIDEO_AWARD, GameCmd.AcqVipVideoAward);
  }

  createGetQualifyingInfo() {
    return request(CmdType.GET_QUALIFYING_INFO, HallCmd.GetQualifyingInfo);
  }

  createAcqQualifyingLevelAward() {
    return request(CmdType.ACQ_QUALIFYING_LEVEL_AWARD, HallCmd.AcqQualifyingLevelAward);
  }

  createGetRankingListInfo() {
    return request(CmdType.GET_RANKING_LIST_INFO, HallCmd.GetRankingListInfo);
  }

  createGetHistoryLevelInfo() {
    return request(CmdType.GET_HISTORY_LEVEL_INFO, HallCmd.GetHistoryLevelInfo);
  }

  createGetQualifyingAwardInfo() {
    return request(CmdType.GET_QUALIFYING_AWARD_INFO, HallCmd.GetQualifyingAwardInfo);
  }

  createGetPropStoreData(): Cmd.Packet {
    // Takes the same way as createCmd, but with the bare code as the log entry. No message type is
    // involved, so the packet gets no content.
    LogUtil.log(CmdType.GET_PROP_STORE_DATA);
    return this.packet(CmdType.GET_PROP_STORE_DATA);
  }
}

/**
 * T comes from message, and fields is checked against it. Nothing ties type to message, however: a
 * code put beside the wrong message still compiles, so the two have to be matched by hand in each
 * method.
 */
function request<T extends object>(
  type: number,
  message: MessageType<T>,
  fields?: PartialMessage<T>,
): Cmd.Packet {
  // Fields that the caller leaves out get their defaults here, so the logged record shows them
  // too.
  const record = fields ? message.create(fields) : message.create();
  // The log comes before the encoding: if toBinary throws, as it does for a number that doesn't
  // fit a 32-bit integer field, logRequest has already been given the record.
  logRequest(type, record);
  return Cmd.Packet.create({ type, content: message.toBinary(record) });
}
