/*
 * Tests the profile requests through a real link: first what is stored of good and bad values,
 * then that a seated player's account survives a request to close it.
 */
import { expect, it } from 'vitest';
import { CmdType } from '../../src/net/CmdType';
import { HallCmd } from '../../src/net/messages';
import { openRoom } from '../friends/testing';
import { enterHall, startServer } from '../testing';

it('takes of a profile only what others can be shown', () => {
  const { server, time } = startServer();
  const { hall, account } = enterHall(server, time);
  const update = (wxData: Partial<HallCmd.UserWxData>) =>
    hall.ask(
      CmdType.UPDATE_USER_WX_DATA,
      HallCmd.UpdateUserWxData,
      { wxData },
      HallCmd.UpdateUserWxDataResult,
    ).user;
  // Three characters and 29 tiles make exactly 32 code points, though the string's `length` is 61.
  const clean = { nickname: `a b${'🀄'.repeat(29)}`, headIcon: 'https://faces.example/1.jpg', sex: 2 };
  expect(update({ nickName: ` a\n\0b${'🀄'.repeat(99)}`, headIcon: clean.headIcon, sex: 2 })).toMatchObject(
    clean,
  );
  // All three values are unfit: the name is empty once trimmed, the address is not http, and 7 is
  // no known sex.
  update({ nickName: '\n', headIcon: 'javascript:alert(1)', sex: 7 });
  expect(account).toMatchObject(clean);
});

it('closes no account whose player sits at a table', () => {
  const { link, server, account } = openRoom(startServer());
  const { result } = link.ask(CmdType.CLOSE_ACCOUNT, HallCmd.CloseAccount, {}, HallCmd.CloseAccountResult);
  // The message alone would not show that the account was kept, so it is looked up as well.
  expect([result?.msg, server.accounts.find(account.username)]).toEqual(['请先离开牌桌', account]);
});
