/*
 * Plays a hall player through the relief fund, from the pushed offer to the claim and the taking
 * of the grant. The offer supplies the nonce and the room for the claim. Choosing a room that the
 * player cannot afford brings the next offer, so the tests have to make the player poor again
 * before they ask for one.
 */
import { expect, test } from 'vitest';
import { CmdType } from '../src/net/CmdType';
import { HallCmd } from '../src/net/messages';
import { enterHall, startServer } from './testing';

function enter(money: number) {
  const { server, time } = startServer({ money });
  const { hall, account } = enterHall(server, time);
  // Reads the latest offer pushed to the hall, and throws if there has been none.
  const offer = () => hall.last(CmdType.PUSH_HOUSING_RELIEF_FUND_INFO, HallCmd.PushHousingReliefFundInfo);
  const choose = () =>
    hall.ask(CmdType.CHOOSE_ROOM, HallCmd.ChooseRoom, { roomId: 3001 }, HallCmd.ChooseRoomResult);
  const claim = (request: Partial<HallCmd.AcqHousingReliefFundInfo>) =>
    hall.ask(
      CmdType.ACQ_HOUSING_RELIEF_FUND_INFO,
      HallCmd.AcqHousingReliefFundInfo,
      request,
      HallCmd.AcqHousingReliefFundInfoResult,
    );
  return { server, account, hall, offer, choose, claim };
}

test('a player who is too poor for every room gets beans five times a day', () => {
  const { server, account, hall, offer, choose, claim } = enter(1999);
  for (let left = 5; left > 0; left--) {
    const { nonceCode, roomId, leftCount, multiple } = offer();
    expect(leftCount).toBe(left);
    // Asks twice with one nonce, as after a lost answer, and must get the same grant. `acqType` 1
    // doubles the award, so 1999 beans become 41,999.
    const grants = [1, 1].map((acqType) => claim({ acqType, nonceCode, roomId }).unreceivedProps?.id ?? '');
    expect(grants[0]).toBe(grants[1]);
    // The ids are equal, so the second taking returns the taken grant and pays nothing.
    for (const id of grants) server.grants.take(account, id);
    expect(account.money).toBe(1999 + multiple * 20_000);
    expect(claim({ nonceCode: '', roomId }).result?.code).toBe(400);

    // Pays a negative amount that brings the balance back to 1999, just below the cheapest room.
    server.accounts.pay(account, 1999 - account.money, 'test');
    expect(choose().result?.code).toBe(10001);
    // The client reads the offer when it learns that it may not enter.
    const codes = hall.frames[0].map(({ type }) => type);
    // The fifth claim has used up the day, so the last refusal comes without an offer.
    const relief = left > 1 ? [CmdType.PUSH_HOUSING_RELIEF_FUND_INFO] : [];
    expect(codes).toEqual([CmdType.PUSH_LIMIT_PROPS_GIFT_INFO_RESULT, ...relief, 20021]);
  }
});

test('nobody else does, and a dear room gives no more than a cheap one', () => {
  // Exactly the cheapest room's limit is already enough, so nothing is pushed.
  const rich = enter(2000);
  expect(rich.offer).toThrow();
  const { offer, claim, account, server } = enter(1000);
  server.accounts.pay(account, 1_000_000, 'test');
  // The claim names a dearer room, but the balance is measured against the cheapest room of that
  // room's mode.
  expect(claim({ nonceCode: offer().nonceCode, roomId: 3007 }).result?.code).toBe(400);
});

test('a player who has not heard of the grant gets the same one again', () => {
  const { server, account, offer, choose, claim } = enter(1000);
  const grants = [1, 2].map(() => {
    choose();
    const { nonceCode, roomId } = offer();
    return claim({ nonceCode, roomId }).unreceivedProps;
  });
  expect(grants[1]).toEqual(grants[0]);
  expect(server.grants.waitingFor(account)).toHaveLength(1);
  // The second claim finds the waiting grant and never reaches `earn`, which alone adds to the
  // count.
  expect(server.dayCounts.get(account, 'relief fund')).toBe(1);
});
