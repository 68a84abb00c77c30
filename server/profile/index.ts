/*
 * Lets players change what others see of them, and close their account. Each field of a profile is
 * judged by itself, so one unfit value does not keep the others from being stored.
 */
import { SexEnum } from '../../src/core/enums/SexEnum';
import { CmdType } from '../../src/net/CmdType';
import { HallCmd } from '../../src/net/messages';
import { userRecord } from '../accounts';
import type { Feature } from '../feature';
import { answered, Refusal, type Requests } from '../requests';

const LONGEST_NAME = 32;
/**
 * Anchored at both ends: http or https, then 1 to 500 characters without white space.
 */
const PICTURE_ADDRESS = /^https?:\/\/\S{1,500}$/;

const requests: Requests = {
  // Others will see all of this. What isn't fit for that leaves the old value.
  [CmdType.UPDATE_USER_WX_DATA]: answered(
    CmdType.UPDATE_USER_WX_DATA,
    HallCmd.UpdateUserWxData,
    HallCmd.UpdateUserWxDataResult,
    ({ account, link }, { wxData }) => {
      if (!wxData) throw new Refusal('缺少用户信息');
      // A name of nothing but spaces and control characters comes back empty, and the old one
      // stays.
      account.nickname = oneLine(wxData.nickName) || account.nickname;
      if (PICTURE_ADDRESS.test(wxData.headIcon)) account.headIcon = wxData.headIcon;
      if (Object.values<number>(SexEnum).includes(wxData.sex)) account.sex = wxData.sex;
      return { user: userRecord(account, link.host) };
    },
  ),

  [CmdType.CLOSE_ACCOUNT]: answered(
    CmdType.CLOSE_ACCOUNT,
    HallCmd.CloseAccount,
    HallCmd.CloseAccountResult,
    ({ server, account }) => {
      // Must come before the deletion, so that no seat is left with a deleted account.
      if (server.rooms.seatOf(account) !== null) throw new Refusal('请先离开牌桌');
      server.deleteAccount(account);
    },
  ),
};

/** A player's name and picture, and the end of the account. */
export const profile: Feature = { requests };

function oneLine(name: string): string {
  // A run of control characters and white space becomes one space, so a name stays on one line.
  const plain = name.replace(/[\p{Cc}\s]+/gu, ' ').trim();
  // Spreading splits by code points, so the cut at 32 never halves an emoji.
  return [...plain].slice(0, LONGEST_NAME).join('');
}
