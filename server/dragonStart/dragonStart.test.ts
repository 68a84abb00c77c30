/*
 * Checks when a table waits for a player to choose a dragon start, and what ends the wait. Players
 * enter the hall, choose a room and sit down, and the state in their entry shows whether the table
 * is held for them. Stepped time then shows whether it fills up.
 */
import { expect, test } from 'vitest';
import { BonusCode } from '../../src/core/enums/BonusCode';
import { ServerTableState } from '../../src/core/enums/ServerGameState';
import { CmdType } from '../../src/net/CmdType';
import { HallCmd, RoomCmd } from '../../src/net/messages';
import { usePoint } from '../rewards';
import { keep, MAGIC_CARD } from '../rewards/lastingGoods';
import { TestPlayer } from '../room/testing';
import { enterHall, startServer } from '../testing';

const roomId = 3001;

test.each([
  ['chosen', CmdType.START_WITH_LAI_ZI],
  ['left', CmdType.LEAVE_ROOM],
])('a table asks only the owner of a card, and fills up once the owner has %s', (_, code) => {
  const { server, time } = startServer({ bots: 'idle' });
  const [owner, other] = [true, false].map((hasCard) => {
    const { hall, username, token, account } = enterHall(server, time);
    // The card has to be there before the player sits down, as `onSeated` looks for it at that
    // moment.
    if (hasCard) keep({ server, account }, { code: MAGIC_CARD });
    hall.ask(CmdType.CHOOSE_ROOM, HallCmd.ChooseRoom, { roomId }, HallCmd.ChooseRoomResult);
    return new TestPlayer(server, time, account, { username, token, roomId });
  });
  expect([owner, other].map(({ entry }) => entry.table?.tableState)).toEqual([
    ServerTableState.WAITING,
    ServerTableState.MATCHING,
  ]);
  // The hold for a card lasts 20 seconds. Both steps together make 10, so it is the message
  // between them that lets the round begin, not the end of the hold.
  time.step(5000);
  expect(other.table.players).toHaveLength(2);
  // The message has no fields set, so `useLaiZi` is false: declining the dragon releases the table
  // too.
  owner.link.send(code, RoomCmd.StartWithLaiZi);
  time.step(5000);
  expect(other.table.isPlaying).toBe(true);
});

// The video point allows five a day: after four one is left and the table waits, after five there
// is nothing to ask.
test.each([
  [4, ServerTableState.WAITING],
  [5, ServerTableState.MATCHING],
])('who has had %i dragons today finds the table in the state %i', (had, state) => {
  // Without a card, `goodStart` is needed for the table to wait at all.
  const { server, time } = startServer({ goodStart: true });
  const { hall, username, token, account } = enterHall(server, time);
  for (let i = 0; i < had; i++) usePoint({ server, account }, BonusCode.HONG_ZHONG_CARD);
  hall.ask(CmdType.CHOOSE_ROOM, HallCmd.ChooseRoom, { roomId }, HallCmd.ChooseRoomResult);
  const { entry } = new TestPlayer(server, time, account, { username, token, roomId });
  expect(entry.table?.tableState).toBe(state);
});

test('a choice that the client repeats after its table has gone is told so', () => {
  const { server, time } = startServer();
  const { hall } = enterHall(server, time);
  const { START_WITH_LAI_ZI: code } = CmdType;
  // This player never sat down. The missing table is checked before the means to pay, so that is
  // the refusal that comes back.
  const { result } = hall.ask(code, RoomCmd.StartWithLaiZi, { useLaiZi: true }, RoomCmd.StartWithLaiZiResult);
  expect(result?.msg).toBe('本桌已结束');
});
