/*
 * Checks the questions before a round by what their displays show and send. The helper round plays
 * a state on the test table and reads the stored record back, which a test can then hand to
 * updateSelf. Presses are called directly, and table.sent lists the resulting requests. The table
 * is built anew for each test, so that list starts empty.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { DataEnum } from '../../../core/enums/DataEnum';
import { InputListenerEnum } from '../../../core/enums/InputListenerEnum';
import { ServerGameState } from '../../../core/enums/ServerGameState';
import type { SpriteFrame } from '../../../engine';
import { RoomCmd, UserCmd } from '../../../net/messages';
import { store, stored } from '../../../net/store';
import type { GameDataWrapper } from '../../data/GameDataWrapper';
import type { SeatTold } from '../../testing';
import { PlayerInfo } from '../seats/PlayerInfo';
import { startPanel } from '../testing';
import { DingQueDisplay, VOID_SUIT_HINT } from './DingQueDisplay';
import { FanBeiDisplay } from './FanBeiDisplay';
import { HuanSanZhangDisplay } from './HuanSanZhangDisplay';
import { JiaBeiDisplay } from './JiaBeiDisplay';
import { JiaoHuanPaiDisplay } from './JiaoHuanPaiDisplay';

const { HUAN_SAN_ZHANG, JIAO_HUAN_PAI, DING_QUE, JIA_BEI, FAN_BEI, CHU_PAI } = ServerGameState;

let table: ReturnType<typeof startPanel>;

beforeEach(() => {
  table = startPanel({ isRanked: true });
});
afterEach(() => vi.restoreAllMocks());

/** The record as a display gets it. */
function round(state: number, own: SeatTold = {}, more = {}): GameDataWrapper {
  table.play({ state, ...more }, own);
  return stored(DataEnum.GAME_DATA_WRAPPER) as GameDataWrapper;
}

describe('the void suit', () => {
  // Three tiles each begin with 1 and 2 but one with 3, so suits 1 and 2 are the longest and 3 is
  // recommended.
  const own = { cards: [11, 12, 13, 21, 22, 23, 31], recommendQueType: 3 };

  it('is asked for until it is chosen, and only by whoever drives the display', () => {
    const display = table.part(DingQueDisplay);
    // 4 is none of the suits and so means no choice yet.
    const asked = round(DING_QUE, { ...own, queType: 4 });
    // Playing the state does not open the display; the call of updateSelf does.
    expect(display.node.active).toBe(false);
    display.updateSelf(asked);
    // First the display, then the lights of 万, 条 and 筒: suit 3 is 条, the middle one.
    expect([display.node.active, ...display.suitAnims.map(({ active }) => active)]).toEqual([
      true,
      false,
      true,
      false,
    ]);
    display.updateSelf(round(DING_QUE, { ...own, queType: 3 }));
    expect(display.node.active).toBe(false);
  });

  it('is questioned once for each showing when it is among the longest', () => {
    const display = table.part(DingQueDisplay);
    display.updateSelf(round(DING_QUE, own));
    // 筒 has three tiles, so this first press changes the hint and sends nothing.
    display.clicktong();
    expect([display.hintLabel.string, table.sent]).toEqual(['筒花色张数过多，再考虑下吧', []]);
    display.clickWan();
    display.hide();
    display.show();
    display.clickTiao();
    display.clickWan();
    // The other three presses all go out, and the hint reads as at first. In the second showing 条,
    // with its single tile, comes before 万, and neither is held back.
    expect([display.hintLabel.string, table.sent]).toEqual([VOID_SUIT_HINT, Array(3).fill('DING_QUE')]);
  });

  it('shows at the seat once play has begun, or flies in', () => {
    const info = table.part(PlayerInfo);
    const sign = info.playerDingQue;
    if (!sign) throw new Error('the seat has no sign');
    const shown: unknown[] = [];
    // Plain strings take the place of pictures, so the frame can be compared as text.
    const pictures = (size: string) =>
      ['万', '条', '筒'].map((suit) => (size + suit) as unknown as SpriteFrame);
    Object.assign(sign, {
      sprite: { frame: null },
      dingQueFrame: pictures('small '),
      dingQueShow: pictures('large '),
    });
    // Functions, so that the frame is noted after each step before the next one runs.
    for (const step of [
      () => round(DING_QUE, { queType: 2 }),
      () => info.flyInDingQue(),
      () => round(CHU_PAI, { queType: 2 }),
      () => table.step(1),
      () => round(CHU_PAI, { queType: 3 }),
    ]) {
      step();
      shown.push(sign.sprite.frame);
    }
    // Nothing shows during the choice. The large picture stays when play begins and gives way to
    // the small one after a second; a change to 条 afterwards shows at once.
    expect(shown).toEqual([null, 'large 筒', 'large 筒', 'small 筒', 'small 条']);
  });
});

describe('the swap', () => {
  it('counts down, can be confirmed with three tiles raised, and goes when they are set aside', () => {
    const display = table.part(HuanSanZhangDisplay);
    display.updateSelf(round(HUAN_SAN_ZHANG, {}, { leftTime: 5 }));
    table.step(1.5);
    // 5 less 1.5 leaves 3.5 seconds, shown as 3.
    expect([display.content.active, display.countdownLabel.string]).toEqual([true, '3']);
    expect([display.confirmButton.interactable, display.selectHint.string]).toEqual([
      false,
      expect.stringContaining('任意'),
    ]);
    table.app.listenerMgr.trigger(InputListenerEnum.SELECT_HUAN_SAN_ZHANG_CARD_LIST, false);
    // Five more seconds go past the end, and the label stops at 0.
    table.step(5);
    expect([display.confirmButton.interactable, display.countdownLabel.string]).toEqual([true, '0']);
    display.updateSelf(round(HUAN_SAN_ZHANG, { huanZhangOut: [11, 12, 13] }));
    expect(display.content.active).toBe(false);
  });

  it('shows one direction', () => {
    const display = table.part(JiaoHuanPaiDisplay);
    const shown = (state: number, huanPaiType: number) => {
      display.updateSelf(round(state, {}, { huanPaiType }));
      return display.node.children.filter((node) => node.activeInHierarchy).map(({ name }) => name);
    };
    // 0 names no direction, so nothing is shown for it.
    expect([1, 2, 3, 0].map((way) => shown(JIAO_HUAN_PAI, way))).toEqual([
      ['antiClockwise'],
      ['clockwise'],
      ['opposite'],
      [],
    ]);
    expect(shown(DING_QUE, 1)).toEqual([]);
  });
});

describe('doubling', () => {
  it.each([
    [JiaBeiDisplay, JIA_BEI, 'JIA_BEI'],
    [FanBeiDisplay, FAN_BEI, 'FAN_BEI'],
  ])('is offered in its phase (%#)', (type, phase, request) => {
    const display = table.part<JiaBeiDisplay | FanBeiDisplay>(type);
    display.updateSelf(round(phase));
    expect(display.content.active).toBe(true);
    display.clickBuJiaBei();
    display.clickJiaBei();
    const { calls } = vi.mocked(table.app.networkManager.send).mock;
    // Both displays put their answer into a JiaBei message: 1 declines and 2 doubles.
    expect(calls.map(([packet]) => RoomCmd.JiaBei.fromBinary(packet?.content as Uint8Array).type)).toEqual([
      1, 2,
    ]);
    display.updateSelf(round(CHU_PAI));
    expect([display.content.active, table.sent]).toEqual([false, [request, request]]);
  });

  // The display, the number of cards with code 21, the diamonds, and whether it asks. For
  // JiaBeiDisplay one card, or fewer than 30 diamonds, sends at once; FanBeiDisplay asks in spite
  // of that card.
  it.each([
    [JiaBeiDisplay, 1, 99, false],
    [JiaBeiDisplay, 0, 29, false],
    [JiaBeiDisplay, 0, 30, true],
    [FanBeiDisplay, 1, 30, true],
  ])('fourfold asks first only when it would cost diamonds (%#)', (type, count, secondMoney, asks) => {
    store(DataEnum.USER, UserCmd.User.create({ secondMoney, propCards: [{ code: 21, count }] }));
    table.part<JiaBeiDisplay | FanBeiDisplay>(type).clickSuperJiaBei();
    const { calls } = vi.mocked(table.app.uiMgr.showConfirmCancelTip).mock;
    expect([calls.map(([, question]) => question), table.sent.length]).toEqual(
      asks ? [['是否使用30钻石购买超级加倍卡'], 0] : [[], 1],
    );
    // Confirming sends the request. Where nothing was asked this line does nothing, and the one
    // already sent is the total.
    calls[0]?.[2]?.();
    expect(table.sent).toHaveLength(1);
  });
});
