/*
 * Checks how `RoomUtil` picks a room from the player's beans and names the room they are in.
 * Before each test `startCore` makes a new global context, and the tests then feed it server
 * messages through `receive`, from which `RoomUtil` reads its answers.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { DataEnum } from '../enums/DataEnum';
import { GameModeEnum } from '../enums/GameModeEnum';
import { LoginDataKey } from '../enums/LoginDataKey';
import { startCore } from '../testing';
import { RoomUtil } from './RoomUtil';

let receive: ReturnType<typeof startCore>['receive'];

beforeEach(() => {
  ({ receive } = startCore());
});

function choose(mode: GameModeEnum, limits: Array<[roomId: number, lowerLimit: number]>): void {
  receive(DataEnum.CHOOSE_PLAY_MODE_RESULT, { playMode: { code: mode } });
  const roomInfo = limits.map(([roomId, lowerLimit]) => ({ roomId, lowerLimit }));
  receive(DataEnum.CHOOSE_PLAY_MODE_DATA, { roomInfo });
}

describe('the room for the beans', () => {
  const { LIU_GE_HONG_ZHONG, FRIEND } = GameModeEnum;
  const rising: Array<[number, number]> = [
    [3001, 100],
    [3002, 200],
    [3003, 500],
  ];

  // With 5 beans no limit is met, so the first room is the answer. With 900 all three are open and
  // the last in the given order wins, which is 3001 once the list is reversed. An empty list or a
  // mode without a room list gives 0.
  it.each([
    [5, LIU_GE_HONG_ZHONG, rising, 3001],
    [250, LIU_GE_HONG_ZHONG, rising, 3002],
    [900, LIU_GE_HONG_ZHONG, rising, 3003],
    [900, LIU_GE_HONG_ZHONG, [...rising].reverse(), 3001],
    [900, LIU_GE_HONG_ZHONG, [], 0],
    [900, FRIEND, rising, 0],
  ])('%i beans in mode %i', (money, mode, limits, target) => {
    receive(DataEnum.USER, { money });
    choose(mode, limits);
    expect(RoomUtil.getTargetRoom()).toBe(target);
  });

  it('is open to those who have exactly the limit', () => {
    // Without a user message the answer is no.
    choose(LIU_GE_HONG_ZHONG, rising);
    expect(RoomUtil.accessToTheLowestRoomWithChooseRoomResult()).toBe(false);
    receive(DataEnum.USER, { money: 100 });
    expect(RoomUtil.accessToTheLowestRoomWithChooseRoomResult()).toBe(true);
  });
});

it('names the room that the player is in, and its reward point', () => {
  expect([RoomUtil.getCurrentRoomStr(), RoomUtil.getRoundBonusCode()]).toEqual(['大厅', null]);
  receive(LoginDataKey.ROOM_LOGIN_RESULT, { room: { roomId: 4003 } });
  expect([RoomUtil.getCurrentRoomStr(), RoomUtil.getRoundBonusCode()]).toEqual(['高手场', 1007]);
});
