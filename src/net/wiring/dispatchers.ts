/*
 * Builds the table that says what happens to a packet by its code: which message type decodes it,
 * which container takes the result and which class does the work. Most entries go through `route`,
 * which finds code and container key under one name; the others give both to `create` themselves.
 * `create` looks the container up in `appContext.dataRep` while the table is being built, so the
 * containers must be registered before `createDispatchers` is called. One that is registered later
 * is not the one its dispatcher was given.
 */
import type { MessageType } from '@protobuf-ts/runtime';
import type { IDataContainer } from '../../core/data/IDataContainer';
import { DataEnum } from '../../core/enums/DataEnum';
import { LoginDataKey } from '../../core/enums/LoginDataKey';
import { CmdType } from '../CmdType';
import { AcqRoundTaskAwardResultDispacher } from '../dispatchers/AcqRoundTaskAwardResultDispacher';
import { AcquireUnreceivedPropsDispatcher } from '../dispatchers/AcquireUnreceivedPropsDispatcher';
import { BaseDispatcher, type IDispatcher } from '../dispatchers/BaseDispatcher';
import { BTableInOutDispatcher } from '../dispatchers/BTableInOutDispatcher';
import { BTableStatusChangeDispatcher } from '../dispatchers/BTableStatusChangeDispatcher';
import { ChoosePlayModeResultDispatcher } from '../dispatchers/ChoosePlayModeResultDispatcher';
import { ChooseRoomResultDispatcher } from '../dispatchers/ChooseRoomResultDispatcher';
import { CommonGiftCheckClearDispatcher } from '../dispatchers/CommonGiftCheckClearDispatcher';
import { DoInterActionResultDispatcher } from '../dispatchers/DoInterActionResultDispatcher';
import { EnterTableResultDispatcher } from '../dispatchers/EnterTableResultDispatcher';
import { GameCmdResultDiapatcher } from '../dispatchers/GameCmdResultDiapatcher';
import { GateLoginResultDispatcher } from '../dispatchers/GateLoginResultDispatcher';
import { GetBonusInfoResultDispatcher } from '../dispatchers/GetBonusInfoResultDispatcher';
import { GetUserLaiZiCardInfoResultDispatcher } from '../dispatchers/GetUserLaiZiCardInfoResultDispatcher';
import { HallLoginResultDispatcher } from '../dispatchers/HallLoginResultDispatcher';
import { PushNoviceFirstRechargeInfoDispatcher } from '../dispatchers/PushNoviceFirstRechargeInfoDispatcher';
import { PushRechargeTagFlowDataInfoDispatcher } from '../dispatchers/PushRechargeTagFlowDataInfoDispatcher';
import { PushRouteCompletePackageDispatcher } from '../dispatchers/PushRouteCompletePackageDispatcher';
import { PushSceneConversionRateDataDispatcher } from '../dispatchers/PushSceneConversionRateDataDispatcher';
import { RoomLoginResultDispatcher } from '../dispatchers/RoomLoginResultDispatcher';
import { SendTextMsgResultDispatcher } from '../dispatchers/SendTextMsgResultDispatcher';
import { UpdateUserWxDataDispatcher } from '../dispatchers/UpdateUserWxDataDispatcher';
import { LoginCmdType } from '../LoginCmdType';
import { MailCmdType } from '../MailCmdType';
import {
  BonusCmd,
  CheckInCmd,
  GameCmd,
  GateCmd,
  HallCmd,
  MailCmd,
  RedPointCmd,
  RoomCmd,
  SharedCmd,
  UnreceivedCmd,
  UserCmd,
} from '../messages';

/**
 * The constructor that a class needs to stand in the table. `create` passes these three arguments
 * in this order, so whatever else a dispatcher works with it must find for itself. `T` ties the
 * container to the message: a class written for one message does not compile beside another whose
 * shape does not fit. Both may be null: the message where a packet carries no content, as with
 * heartbeats, and the container where nothing is registered under the key. A class that can meet
 * either has to check before it decodes or writes.
 */
type DispatcherClass<T extends object> = new (
  code: number,
  container: IDataContainer<T> | null,
  message: MessageType<T> | null,
) => IDispatcher;

/**
 * Every packet that the servers send: its code, the message in it, and a dispatcher class where the message does
 * more than go into its container.
 */
export function createDispatchers(): IDispatcher[] {
  // A code may stand here once; the wiring test compares the list with a set. That test also fails
  // when a code in `CmdType` that begins with PUSH or ends in _RESULT has no entry, apart from
  // four exceptions it names. Login and mail codes come from enums of their own and so use
  // `create`, as does the daily gift, whose container is named differently from its code. Message
  // names often differ from the code as well: ACQ_GET_SWEEP_BOARD_INFO_RESULT is read as
  // `AcqSweepBoardAwardsResult`. Without a dispatcher class the compiler does not notice a wrong
  // pairing.
  return [
    // logins
    create(
      LoginCmdType.GATE_LOGIN_RESULT,
      LoginDataKey.GATE_LOGIN_RESULT,
      GateCmd.GateLoginResult,
      GateLoginResultDispatcher,
    ),
    create(
      LoginCmdType.HALL_LOGIN_RESULT,
      LoginDataKey.HALL_LOGIN_RESULT,
      HallCmd.HallLoginResult,
      HallLoginResultDispatcher,
    ),
    create(
      LoginCmdType.ROOM_LOGIN_RESULT,
      LoginDataKey.ROOM_LOGIN_RESULT,
      RoomCmd.RoomLoginResult,
      RoomLoginResultDispatcher,
    ),

    // the link itself
    route('HEARTBEAT_REQUEST', null),
    route('HEARTBEAT_RESPONSE', null),
    route('HANDLE_CMD_FAIL', SharedCmd.HandleCmdFail),

    // hall
    route('CHOOSE_PLAY_MODE_RESULT', HallCmd.ChoosePlayModeResult, ChoosePlayModeResultDispatcher),
    route('LEAVE_PLAY_MODE_RESULT', HallCmd.LeavePlayModeResult),
    route('CHOOSE_ROOM_RESULT', HallCmd.ChooseRoomResult, ChooseRoomResultDispatcher),
    route('GET_FRIEND_ROOM_SERVER_RESULT', HallCmd.GetFriendRoomServerResult),
    route('UPDATE_USER_WX_DATA_RESULT', HallCmd.UpdateUserWxDataResult, UpdateUserWxDataDispatcher),
    route('GET_LUCKY_TURNTABLE_DATA_RESULT', HallCmd.GetLuckyTurntableDataResult),
    route('ACQ_LUCKY_TURNTABLE_DATA_RESULT', HallCmd.AcqLuckyTurntableDataResult),
    route('GET_FIRST_RECHARGE_GIFT_DATA_RESULT', HallCmd.GetFirstRechargeGiftDataResult),
    route(
      'GET_USER_LAI_ZI_CARD_INFO_RESULT',
      HallCmd.GetUserLaiZiCardInfoResult,
      GetUserLaiZiCardInfoResultDispatcher,
    ),
    route('ACQ_LAI_ZI_CARD_BONUS_AWARD_RESULT', HallCmd.AcqLaiZiCardBonusAwardResult),
    create(CmdType.GET_DAILY_GIFT_INFO_RESULT, DataEnum.GET_DAILY_GIFT_RESULT, HallCmd.GetDailyGiftResult),
    route('GET_COME_BACK_GIFT_INFO_RESULT', BonusCmd.GetComeBackGiftInfoResult),
    route('PUSH_COME_BACK_GIFT_INFO', BonusCmd.PushComeBackGiftInfo),
    route('GET_BAI_CAI_SHEN_INFO_RESULT', HallCmd.GetBaiCaiShenInfoResult),
    route('BAI_CAI_SHEN_RESULT', HallCmd.BaiCaiShenResult),
    route('GET_CHECKIN_SUB_AWARD_RESULT', HallCmd.GetCheckinSubAwardResult),
    route('ACQ_CHECKIN_SUB_AWARD_RESULT', HallCmd.AcqCheckinSubAwardResult),
    route('GET_PIGGY_BANK_INFO_RESULT', HallCmd.GetPiggyBankInfoResult),
    route('ACQ_PIGGY_BANK_REWARD_RESULT', HallCmd.AcqPiggyBankRewardResult),
    route('PUSH_HOUSING_RELIEF_FUND_INFO', HallCmd.PushHousingReliefFundInfo),
    route('ACQ_HOUSING_RELIEF_FUND_INFO_RESULT', HallCmd.AcqHousingReliefFundInfoResult),
    route('GET_START_WITH_LAI_ZI_INFO_RESULT', RoomCmd.GetStartWithLaiZiInfoResult),
    route('START_WITH_LAI_ZI_RESULT', RoomCmd.StartWithLaiZiResult),
    route('GET_RELIEF_INFO_RESULT', HallCmd.GetReliefInfoResult),
    route('ACQ_RELIEF_AWARDS_RESULT', HallCmd.AcqReliefAwardsResult),
    route('NEW_USER_ACQ_AWARD_TASK_RESULT', HallCmd.AcqNewUserAwardsResult),
    route('GET_MONTH_CARD_PRIVILEGE_INFO_RESULT', HallCmd.GetMonthCardPrivilegeInfoResult),
    route('GET_MONTH_CARD_INFO_RESULT', HallCmd.GetMonthCardInfoResult),
    route('GET_NEW_COMERS_LIMIT_LUXURY_GIFT_DATA_RESULT', HallCmd.GetNewcomersLimitLuxuryGiftDataResult),
    route('NEW_COMERS_ACQ_ACCUMULATED_GAMES_AWARD_RESULT', HallCmd.NewcomersAcqAccumulatedGamesAwardResult),
    route('GET_CUSTOMER_AWARD_INFO_RESULT', HallCmd.GetCustomerAwardInfoResult),
    route('ACQ_CUSTOMER_AWARD_RESULT', HallCmd.AcqCustomerAwardResult),
    route('CLOSE_ACCOUNT_RESULT', HallCmd.CloseAccountResult),

    // features at the table
    route('GET_ROUND_TASK_INFO_RESULT', RoomCmd.GetRoundTaskInfoResult),
    route(
      'ACQUIRE_ROUND_TASK_AWARD_RESULT',
      RoomCmd.AcquireRoundTaskAwardResult,
      AcqRoundTaskAwardResultDispacher,
    ),
    route(
      'CHONG_CHU_JIANG_HU_DIAMONDS_EXCHANGE_INFO_RESULT',
      RoomCmd.ChongChuJiangHuDiamondsExchangeInfoResult,
    ),
    route('GET_SWEEP_BOARD_INFO_RESULT', RoomCmd.GetSweepBoardInfoResult),
    route('ACQ_GET_SWEEP_BOARD_INFO_RESULT', RoomCmd.AcqSweepBoardAwardsResult),
    route('GET_LUCKY_CRITICAL_HIT_INFO_RESULT', RoomCmd.GetLuckyCriticalHitAwardResult),
    route('ACQ_LUCKY_CRITICAL_HIT_INFO_RESULT', RoomCmd.AcqLuckyCriticalHitInfoResult),
    route('USE_REVIVE_CARD_RESULT', GameCmd.UseReviveCardResult),
    route('PUSH_PROP_STORE_DATA', GameCmd.PushPropStoreData),
    route(
      'PUSH_NOVICE_FIRST_RECHARGE_INFO',
      RoomCmd.PushNoviceFirstRechargeInfo,
      PushNoviceFirstRechargeInfoDispatcher,
    ),
    route('GET_NOVICE_FIRST_RECHARGE_RESULT', RoomCmd.GetNoviceFirstRechargeResult),
    route('SEND_WORTH_READ_EVENT_RESULT', GameCmd.SendWorthReadEventResult),
    route('B_TEXT_MSG', RoomCmd.BTextMsg),
    route('DO_INTER_ACTION_RESULT', RoomCmd.DoInterActionResult, DoInterActionResultDispatcher),
    route('B_INTER_ACTION', RoomCmd.BInterAction),
    route('SEND_TEXT_MSG_RESULT', RoomCmd.SendTextMsgResult, SendTextMsgResultDispatcher),
    route('GET_VIP_INFO_RESULT', GameCmd.GetVipInfoResult),
    route('ACQ_VIP_AWARD_RESULT', GameCmd.AcqVipAwardResult),
    route('ACQ_VIP_VIDEO_AWARD_RESULT', GameCmd.AcqVipVideoAwardResult),
    route('KICK_OUT_PLAYER_RESULT', RoomCmd.KickOutPlayerResult),
    route('PUSH_KICK_OUT_MSG', RoomCmd.PushKickOutMsg),

    // room and table
    route('LEAVE_ROOM_RESULT', RoomCmd.LeaveRoomResult),
    route('ENTER_TABLE_RESULT', RoomCmd.EnterTableResult, EnterTableResultDispatcher),
    route('B_TABLE_IN_OUT', RoomCmd.BTableInOut, BTableInOutDispatcher),
    route('CHANGE_TABLE_RESULT', RoomCmd.ChangeTableResult),
    route('READY_RESULT', RoomCmd.ReadyResult),
    route('BTABLE_STATUS_CHANGED', RoomCmd.BTableStatusChanged, BTableStatusChangeDispatcher),
    route('GAME_CMD_RESULT', RoomCmd.GameCmdResult, GameCmdResultDiapatcher),
    route('JIA_BEI_RESULT', RoomCmd.JiaBeiResult),
    route('FAN_BEI_RESULT', RoomCmd.FanBeiResult),
    route('EVENT_RECORD_MSG', RoomCmd.EventRecordMsg),

    // rewards, check-in, red points
    route(
      'ACQ_UNRECEIVED_PROPS_RESULT',
      UnreceivedCmd.AcqUnreceivedPropsResult,
      AcquireUnreceivedPropsDispatcher,
    ),
    route('GET_UNRECEIVE_PROPS_RESULT', UnreceivedCmd.GetUnreceivedPropsResult),
    route('UNRECEIVED_PROPS_EXCHANGE_RESULT', UnreceivedCmd.UnreceivedPropsExchangeResult),
    route('GET_BONUS_INFO_RESULT', BonusCmd.GetBonusInfoResult, GetBonusInfoResultDispatcher),
    route('ACQ_BONUS_AWARD_RESULT', BonusCmd.AcqBonusAwardResult),
    route(
      'PUSH_LIMIT_PROPS_GIFT_INFO_RESULT',
      BonusCmd.PushLimitPropsGiftInfo,
      CommonGiftCheckClearDispatcher,
    ),
    route('EXCHANGE_LIMIT_PROPS_GIFT_INFO_RESULT', BonusCmd.LimitPropsGiftExchangeResult),
    route('GET_USER_CHECK_IN_INFO_RESULT', CheckInCmd.GetUserCheckinInfoResult),
    route('ACQ_CHECK_IN_AWARD_RESULT', CheckInCmd.AcqCheckinAwardResult),
    route('ACQ_NEW_COMER_CHECK_IN_AWARD_RESULT', CheckInCmd.NewcomersAcqCheckinAwardResult),
    route('REFRESH_USER_ACCESSIBLE_INFO_RESULT', RedPointCmd.RefreshUserAccessibleInfoResult),

    // ranked season
    route('GET_QUALIFYING_INFO_RESULT', HallCmd.GetQualifyingInfoResult),
    route('ACQ_QUALIFYING_LEVEL_AWARD_RESULT', HallCmd.AcqQualifyingLevelAwardResult),
    route('GET_RANKING_LIST_INFO_RESULT', HallCmd.GetRankingListInfoResult),
    route('GET_HISTORY_LEVEL_INFO_RESULT', HallCmd.GetHistoryLevelInfoResult),
    route('GET_QUALIFYING_AWARD_INFO_RESULT', HallCmd.GetQualifyingAwardInfoResult),
    route('GET_QUALIFYING_LEVEL_INFO_RESULT', RoomCmd.GetQualifyingLevelInfoResult),

    // room pushes and recovery offers
    route('PUSH_USER_ROUTE_EXPERIENCE_DATA', RoomCmd.PushUserRouteExperienceData),
    route(
      'PUSH_ROUTE_COMPLETE_PACKAGE',
      RoomCmd.PushRouteCompletePackage,
      PushRouteCompletePackageDispatcher,
    ),
    route('PUSH_REVIVE_GIFT_DATA', RoomCmd.PushReviveGiftData),
    route('EXCHANGE_REVIVE_GIFT_INFO_RESULT', RoomCmd.ExchangeReviveGiftInfoResult),
    route(
      'PUSH_RECHARGE_TAG_FLOW_DATA_INFO',
      RoomCmd.PushRechargeTagFlowDataInfo,
      PushRechargeTagFlowDataInfoDispatcher,
    ),
    route(
      'PUSH_SCENE_CONVERSION_RATE_DATA',
      RoomCmd.SceneConversionRate,
      PushSceneConversionRateDataDispatcher,
    ),
    route('PUSH_SINGLE_GIFT_REVIVE_GIFT_DATA', RoomCmd.PushSingleGiftReviveGiftData),
    route('GET_BANKRUPTCY_COMPENSATION_BONUS_RESULT', RoomCmd.GetBankruptcyCompensationBonusResult),
    route('PUSH_CHONG_CHU_JIANG_HU_GIFT', RoomCmd.PushChongChuJiangHuInfo),
    route('GET_GAME_FREE_INFO_RESULT', RoomCmd.GetGameFreeInfoResult),
    route('ACQ_GAME_FREE_INFO_RESULT', RoomCmd.AcqGameFreeInfoResult),
    route('ACQ_BANKRUPTCY_COMPENSATION_BONUS_RESULT', RoomCmd.AcqBankruptcyCompensationBonusResult),

    // user label and prop store
    route('PUSH_USER_LABEL', UserCmd.PushUserLabel),
    route('GET_PROP_STORE_DATA_RESULT', GameCmd.GetPropStoreDataResult),

    // mail
    create(MailCmdType.GET_MAILS_RESULT, DataEnum.GET_MAILS_RESULT, MailCmd.GetMailsResult),
    create(
      MailCmdType.GET_MAIL_CONTENT_RESULT,
      DataEnum.GET_MAIL_CONTENT_RESULT,
      MailCmd.GetMailContentResult,
    ),
    create(MailCmdType.DELETE_MAIL_RESULT, DataEnum.DELETE_MAIL_RESULT, MailCmd.DeleteMailResult),
    create(MailCmdType.ACQ_MAIL_PROPS_RESULT, DataEnum.ACQ_MAIL_PROPS_RESULT, MailCmd.AcqMailPropsResult),
  ];
}

/** For packets whose code and container have the same name. */
function route<T extends object>(
  name: keyof typeof CmdType & keyof typeof DataEnum,
  message: MessageType<T> | null,
  Dispatcher?: DispatcherClass<T>,
): IDispatcher {
  // The type of `name` admits just the names that both enums have, so a misspelt one, or one
  // missing from either, does not compile. For 'READY_RESULT' the code is `CmdType.READY_RESULT`,
  // the key `DataEnum.READY_RESULT`, and `Dispatcher` is undefined. Passing that undefined on is
  // what brings in the default of `create`, so the entry ends up with a `BaseDispatcher`. A null
  // would not do so, since default parameters replace undefined only.
  return create(CmdType[name], DataEnum[name], message, Dispatcher);
}

function create<T extends object>(
  code: number,
  dataKey: string,
  message: MessageType<T> | null,
  Dispatcher: DispatcherClass<T> = BaseDispatcher,
): IDispatcher {
  // The lookup happens here, once for each entry, and needs the global `appContext` with its
  // `dataRep` in place. `T` is a claim about the container that nobody checks: the key is a plain
  // string, so a key of another message compiles and the wrong shape shows up only when the data
  // is read. A key listed in `withoutContainer` has no container from `createContainers`, so an
  // entry for it would have nowhere to store its message. Each call makes new dispatchers, so a
  // second table shares no dispatcher with the first.
  return new Dispatcher(code, appContext.dataRep.getContainer<T>(dataKey), message);
}
