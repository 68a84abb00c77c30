/*
 * Checks what each button of the tip sets off, in both of its modes. `openTip` builds the dialog
 * without its layout, fills the linked fields with bare objects and records the choices that would
 * go out to the table. The cases then bind the dialog one way or the other and click.
 */
import { expect, it, vi } from 'vitest';
import { BonusGetTypeEnum } from '../../core/enums/BonusGetTypeEnum';
import type { Sprite, SpriteFrame } from '../../engine';
import { CmdType } from '../../net/CmdType';
import { type Cmd, RoomCmd } from '../../net/messages';
import { startNetwork } from '../../net/testing';
import { WarmTipDialog } from './WarmTipDialog';

function openTip() {
  const { app } = startNetwork();
  const sent: boolean[] = [];
  // Decodes the packet as it would be sent, so the test sees the flag that really goes out.
  const claim = ({ type, content }: Cmd.Packet) => {
    expect(type).toBe(CmdType.START_WITH_LAI_ZI);
    sent.push(RoomCmd.StartWithLaiZi.fromBinary(content ?? new Uint8Array()).useLaiZi);
  };
  // Where nothing has to be watched or shared.
  const shareAdHelper = { acquire: (_reward: object, onEarned: () => void) => onEarned() };
  Object.assign(app, { rewardCmdHelper: { claim }, shareAdHelper });
  const tip = new WarmTipDialog();
  tip.confirmBtn = {} as Sprite;
  tip.confirmBtnFrame = ['free', 'video', 'share'].map((name) => ({ name }) as SpriteFrame);
  tip.vipExpNode = {} as WarmTipDialog['vipExpNode'];
  tip.vipExpLabel = {} as WarmTipDialog['vipExpLabel'];
  return { app, tip, sent };
}

it('after a round, closing it is the plain choice', () => {
  const { tip } = openTip();
  const [withDragon, without] = [vi.fn(), vi.fn()];
  tip.bindSettlementData(withDragon, without, BonusGetTypeEnum.SHARE);
  expect(tip.confirmBtn.frame?.name).toBe('share');
  tip.clickClose();
  tip.clickNormal();
  // Closing and the plain button each run the second callback, which makes two calls, and the
  // first callback has not run yet.
  expect([withDragon, without].map((run) => run.mock.calls.length)).toEqual([0, 2]);
  tip.clickHZButton();
  expect(withDragon).toHaveBeenCalledOnce();
});

// Each row gives the card status, the month card, the dragons left to earn and the choices
// expected after the click on the dragon.
it.each([
  ['a magic card', 1, false, 0, [true]],
  ['a month card', 0, true, 0, [true]],
  ['a start that can be earned', 0, false, 1, [true]],
  ['nothing', 0, false, 0, []],
] as const)(
  'before the first round, a player with %s asks for the dragon',
  (_what, card, month, left, sent) => {
    const opened = openTip();
    opened.tip.bindGoodStartData(card, month, left, BonusGetTypeEnum.FREE, []);
    opened.tip.clickHZButton();
    expect(opened.sent).toEqual(sent);
    // Only the player who has nothing sees the toast, and nothing is sent for that click.
    expect(vi.mocked(opened.app.uiMgr.showToast).mock.calls.length).toBe(sent.length === 0 ? 1 : 0);
    opened.tip.clickClose();
    // Closing adds a plain start to what was sent: `[true, false]` in the first three rows and
    // `[false]` in the last.
    expect(opened.sent).toEqual([...sent, false]);
  },
);
