import { CmdType } from '../../net/CmdType';
import { LoginCmdType } from '../../net/LoginCmdType';
import { MailCmdType } from '../../net/MailCmdType';
import * as bonus from './bonus';
import * as chat from './chat';
import type { ILocalDispatcher } from './ILocalDispatcher';
import * as logins from './logins';
import * as mail from './mail';
import * as moves from './moves';

/** All requests that the offline edition answers. */
export const localDispatchers = (): [cmdType: number, ILocalDispatcher][] => [
  [LoginCmdType.GATE_LOGIN, new logins.GateLoginLocalDispatcher()],
  [LoginCmdType.HALL_LOGIN, new logins.HallLoginLocalDispatcher()],
  [CmdType.CHOOSE_ROOM, new logins.ChooseRoomLocalDispatcher()],
  [LoginCmdType.ROOM_LOGIN, new logins.RoomLoginLocalDispatcher()],
  [CmdType.LEAVE_ROOM, new logins.LeaveRoomLocalDispatcher()],
  [CmdType.PLAY_CARD, new moves.PlayCardLocalDispatcher()],
  [CmdType.OPERATE, new moves.OperateLocalDispatcher()],
  [CmdType.HUAN_SAN_ZHANG, new moves.HuanSanZhangLocalDispatcher()],
  [CmdType.DING_QUE, new moves.DingQueLocalDispatcher()],
  [CmdType.ONE_MORE_ROUND, new logins.OneMoreRoundLocalDispatcher()],
  [MailCmdType.GET_MAILS, new mail.GetMailResultLocalDispatcher()],
  [MailCmdType.GET_MAIL_CONTENT, new mail.GetMailContentResultLocalDispatcher()],
  [MailCmdType.DELETE_MAIL, new mail.DeleteMailResultLocalDispatcher()],
  [CmdType.DO_INTER_ACTION, new chat.ExpressionInteractionResultLocalDispatcher()],
  [CmdType.SEND_TEXT_MSG, new chat.SendTextMsgLocalDispatcher()],
  [CmdType.ACQ_BONUS_AWARD, new bonus.AcqBonusAwardResultLocalDispatcher()],
  [CmdType.GET_BONUS_INFO, new bonus.GetBonusInfoResultLocalDispatcher()],
  [CmdType.GIVE_UP, new moves.GiveUpLocalDispatcher()],
];
