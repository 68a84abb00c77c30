/*
 * Plays records into a whole test table and checks the melds of seat 2: how each type lies, where
 * its arrow points, and which announcements are made. Each test starts with a play call that sets
 * the first state, then sends further records through has, which also advances the table by a
 * step. The calls are read from the events that the table has heard.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { AnimationState } from '../../../core/enums/AnimationState';
import { AudioNameEnum } from '../../../core/enums/AudioNameEnum';
import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import { ServerGameState } from '../../../core/enums/ServerGameState';
import { TableEffectTypeEnum } from '../../../core/enums/TableEffectTypeEnum';
import { RoomCmd } from '../../../net/messages';
import { PengGangType } from '../../../rules/enums/PengGangType';
import { startTable } from '../../testing';
import { PengGangCards } from './PengGangCards';

const { PENG, GANG_MING, GANG_AN, PENG_HOU_GANG } = PengGangType;
const { CHU_PAI } = ServerGameState;

let table: ReturnType<typeof startTable>;
beforeEach(() => {
  table = startTable();
});
// An error reported during a step fails the test here, even if its own expectations hold.
afterEach(() => expect(table.headless.errors).toEqual([]));

const meld = (card: number, type: PengGangType, source: number) =>
  RoomCmd.PengGangData.create({ card, type, source });

/** The melds of the seat to the right, which is number 2. */
const groups = () => {
  const [melds] = table.scene?.getComponentsInChildren(PengGangCards) ?? [];
  // Groups are kept and hidden when melds go away, so only active ones count as shown.
  return (melds?.right.curPengGangList ?? []).filter(({ node }) => node.active);
};
const has = (...pengGangList: RoomCmd.PengGangData[]) => {
  // Emptied first, so that calls() tells only what this record has set off.
  table.heard.length = 0;
  // The objects after the state belong to the seats in order: the empty one is seat 1, the next
  // one seat 2.
  table.tell({ state: CHU_PAI }, {}, { pengGangList });
  table.step();
};
const calls = () =>
  table.heard.filter(([event]) => event === GameListenerEnum.PLAY_GAME_2D_EFFECT).map(([, effect]) => effect);

it.each([
  { name: 'a pung', type: PENG, source: 1, lies: 0, top: false, arrow: { y: 1.2, angle: 90 } },
  { name: 'an exposed kong', type: GANG_MING, source: 3, lies: 0, top: true, arrow: { y: 2.7, angle: -90 } },
  { name: 'a concealed kong', type: GANG_AN, source: 2, lies: 180, top: true, arrow: null },
  { name: 'an added kong', type: PENG_HOU_GANG, source: 1, lies: 0, top: true, arrow: { y: 2.7, angle: 90 } },
])('shows $name and where it came from', ({ type, source, lies, top, arrow }) => {
  table.play({ state: CHU_PAI });
  // The owner is seat 2, so the concealed kong with source 2 comes from the owner and shows no
  // arrow.
  has(meld(15, type, source));
  const [{ cards, upCard, upArrow }] = groups();
  expect(cards.map(({ value, node }) => [value, node.eulerAngles.x])).toEqual(Array(3).fill([15, lies]));
  expect(upCard.node.active).toBe(top);
  const shown = upArrow.active ? { y: upArrow.y, angle: upArrow.eulerAngles.y } : null;
  expect(shown).toEqual(arrow);
});

it('calls out what is new, once', () => {
  const { PENG: PUNG, XIA_YU: KONG } = TableEffectTypeEnum;
  table.play({ state: CHU_PAI });
  has(meld(15, PENG, 4));
  expect(calls()).toEqual([PUNG]);
  expect(table.app.audioManager.playAudioEffect).toHaveBeenLastCalledWith(AudioNameEnum.PENG, 1);
  // The same record again: neither the length nor a type has changed.
  has(meld(15, PENG, 4));
  expect(calls()).toEqual([]);
  has(meld(15, PENG_HOU_GANG, 4));
  expect(calls()).toEqual([KONG]);
  // Two melds arrive together, and only the last one is called: a pung, although a concealed kong
  // came with it.
  has(meld(15, PENG_HOU_GANG, 4), meld(23, GANG_AN, 2), meld(31, PENG, 1));
  expect(calls()).toEqual([PUNG]);
  expect(groups().map(({ node }) => node.x)).toEqual([0, 8.5, 17]);
  has();
  expect([calls(), groups()]).toEqual([[], []]);
  // The empty record has set the known length to 0, so the same pung counts as new again.
  has(meld(15, PENG, 4));
  expect(calls()).toEqual([PUNG]);
});

it('calls out nothing that lay there when the player came', () => {
  // The meld is part of the very first record, which has no earlier length to exceed.
  table.play({ state: CHU_PAI }, {}, { pengGangList: [meld(15, PENG, 4)] });
  expect([calls(), groups().length]).toEqual([[], 1]);
  has(meld(15, PENG, 4), meld(23, GANG_AN, 2));
  expect(calls()).toEqual([TableEffectTypeEnum.XIA_YU]);
});

it('waits while another seat replaces its flowers', () => {
  table.play({ state: CHU_PAI });
  gameContext.animationStateMgr.animationState = AnimationState.OTHER_BU_HUA;
  has(meld(15, PENG, 4));
  expect(groups()).toHaveLength(0);
  // The record was not taken up while the animation held the melds, so the next step still finds
  // it.
  gameContext.animationStateMgr.stopAnimation(AnimationState.OTHER_BU_HUA);
  table.step();
  expect(groups()).toHaveLength(1);
});
