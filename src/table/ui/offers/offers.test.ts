/*
 * Plays records to a started panel and checks which offer buttons appear, what a win is said to be
 * worth and which answer goes to the server. Most cases build their records from one hand and the
 * offer helper, then compare the visible buttons or the sent messages. The last two cover the
 * choice between several kongs, including a hasty second tap. Because a display follows records as
 * frames pass, the local tell always steps once after it has told something.
 */
import { expect, it } from 'vitest';
import { AnimationState } from '../../../core/enums/AnimationState';
import { InputListenerEnum } from '../../../core/enums/InputListenerEnum';
import { OperateEnum } from '../../../core/enums/OperateEnum';
import { PropCodeEnum } from '../../../core/enums/PropCodeEnum';
import { SeatStateEnum } from '../../../core/enums/SeatStateEnum';
import { ServerGameState } from '../../../core/enums/ServerGameState';
import type { SeatTold } from '../../testing';
import { startPanel } from '../testing';
import { CritHuButton } from './CritHuButton';
import { OperateButtonDisplay } from './OperateButtonDisplay';
import { SelectGangUI } from './SelectGangUI';

const { PENG, GANG, HU, ZI_MO, PASS } = OperateEnum;
const { OPERATE, MO_PAI } = ServerGameState;
const { GIVE_UP, HU_PAI } = SeatStateEnum;

/**
 * Thirteen tiles that wait for 38: it completes 36, 37 to a run, beside three other runs and the
 * pair of 39. 35 would complete the same run from below.
 */
const hand = [12, 13, 14, 22, 23, 24, 31, 32, 33, 36, 37, 39, 39];
/**
 * Every offered type carries the same single tile, 38. Tests that need several kongs write their
 * operateList themselves.
 */
const offer = (...types: number[]): SeatTold => ({
  cards: hand,
  operateList: types.map((type) => ({ type, cards: [38] })),
});

function start(...args: Parameters<typeof startPanel>) {
  const table = startPanel(...args);
  const display = table.part(OperateButtonDisplay);
  // Names the visible buttons in a fixed order, whatever the order of the offers, so one string
  // can be compared. For a win it asks huNode, the frame around the button, since that is what
  // gets shown and hidden.
  const shown = () => {
    const { peng, gang, huNode, guo } = display;
    return [peng.active && 'peng', gang.active && 'gang', huNode.active && 'hu', guo.active && 'guo']
      .filter(Boolean)
      .join();
  };
  const tell = (...told: Parameters<typeof table.tell>) => {
    table.tell(...told);
    table.step();
  };
  return { ...table, display, shown, tell };
}

it('shows the offers of the newest record, and leaves buttons alone whose offers are still there', () => {
  const { play, tell, shown } = start();
  play({ state: OPERATE }, offer(PENG, GANG, PASS));
  expect(shown()).toBe('peng,gang,guo');
  // Both offers of this record have their buttons already, so nothing is touched and Peng stays
  // although it is no longer offered. The next record brings HU, which has no button yet, and the
  // set is made anew.
  tell({ state: OPERATE }, offer(GANG, PASS));
  expect(shown()).toBe('peng,gang,guo');
  tell({ state: OPERATE }, offer(HU, PASS));
  expect(shown()).toBe('hu,guo');
  tell({ state: OPERATE }, { cards: hand });
  expect(shown()).toBe('');
  tell({ state: OPERATE }, offer(GANG, PASS));
  expect(shown()).toBe('gang,guo');
});

it('offers a win in the same place, whether the player may pass or not', () => {
  const { play, tell, display } = start();
  // Each place is read while the win is visible. The record without offers then clears the
  // buttons, so the second round starts from none, like the first.
  const places = [offer(HU, PASS), offer(HU)].map((offered) => {
    play({ state: OPERATE }, offered);
    const { x } = display.hu.worldPosition;
    tell({ state: OPERATE }, { cards: hand });
    return x;
  });
  expect(places[1]).toBe(places[0]);
});

it('waits with the offers until the flowers of the hand are replaced', () => {
  const { play, tell, step, shown } = start();
  play({ state: OPERATE }, { cards: hand });
  // Set before the record comes, so that the offers arrive during the replacement. Once the state
  // is back to DEFAULT one step is enough to show them; no new record is needed.
  gameContext.animationStateMgr.animationState = AnimationState.BU_HUA;
  tell({ state: OPERATE }, offer(PENG, PASS));
  expect(shown()).toBe('');
  gameContext.animationStateMgr.animationState = AnimationState.DEFAULT;
  step();
  expect(shown()).toBe('peng,guo');
});

// The list says 10 for tile 38. A discard is worth these 10; an own draw is paid by three, 30, or
// by two once one has given up, 20. A maxFan of 24 cuts 30 down to 24, while -1 sets no limit.
// Tile 35 is not in the list, so nothing is shown.
it.each([
  { what: 'a discard', type: HU, maxFan: -1, fan: '10花' },
  { what: 'the own draw, for which three pay', type: ZI_MO, maxFan: -1, fan: '30花' },
  { what: 'the own draw, after one has given up', type: ZI_MO, maxFan: -1, states: [GIVE_UP], fan: '20花' },
  { what: 'a limit of the room', type: ZI_MO, maxFan: 24, fan: '24花' },
  { what: 'a tile that the list does not have', type: HU, lastCard: 35, maxFan: -1, fan: null },
])('tells what a win is worth: $what', ({ type, maxFan, fan, lastCard = 38, states }) => {
  const { play, display } = start({ room: { maxFan } });
  // An own draw is already part of the hand, which makes fourteen tiles; a discard is not, which
  // leaves thirteen.
  const cards = type === ZI_MO ? [...hand, 38] : hand;
  const choice = { discardCard: 38, tingCard: [{ ting_Card: 38, totalFan: 10, huType: 1 }] };
  play(
    { state: type === ZI_MO ? MO_PAI : OPERATE, lastCard },
    { ...offer(type, PASS), cards, tingData: [choice] },
    { states },
  );
  expect(display.huShowNode?.active).toBe(fan !== null);
  if (fan) expect([display.card2D?.value, display.fanLabel?.string]).toEqual([38, fan]);
});

it.each([
  { what: 'a discard', tile: 38, type: HU, won: [35] },
  { what: 'a drawn tile', tile: 38, type: ZI_MO, won: [35] },
  { what: 'a drawn tile', tile: 38, type: ZI_MO, won: [35, 35, 35] },
  { what: 'a drawn red dragon', tile: 41, type: ZI_MO, won: [] },
])('shows $what that would win now, after wins on $won', ({ tile, type, won }) => {
  const { play, display, part, sent } = start({ settings: { propCenterSwitch: true } });
  const tingCard = [35, 38, 100001].map((ting_Card) => ({ ting_Card, totalFan: 10, huType: 1 }));
  const isDrawn = type === ZI_MO;
  // For a drawn tile lastCard is 0, so the expected tile cannot come from there. Earlier wins on
  // 35 are in huCardData and must not be shown in its place.
  play(
    { state: isDrawn ? MO_PAI : OPERATE, lastCard: isDrawn ? 0 : tile },
    {
      ...offer(type),
      cards: isDrawn ? [...hand, tile] : hand,
      huCardData: won.map((huCard) => ({ huCard })),
      tingData: [{ discardCard: tile, tingCard }],
    },
  );
  // The ordinary button and the one for crit cards have to show the same tile.
  expect([display.card2D?.value, part(CritHuButton).card2D.value]).toEqual([tile, tile]);
  display.clickHu();
  expect(sent).toEqual([`OPERATE ${type}`]);
});

// Both records offer HU. With fourteen tiles the answer is ZI_MO, with thirteen it is HU: the size
// of the hand decides, not the offered type.
it('answers by the number of tiles whether the win was drawn', () => {
  const { play, display, sent } = start();
  play({ state: OPERATE }, { ...offer(HU, PASS), cards: [...hand, 38] });
  display.clickHu();
  play({ state: OPERATE }, offer(HU, PASS));
  display.clickHu();
  display.clickGuo();
  expect(sent).toEqual([`OPERATE ${ZI_MO}`, `OPERATE ${HU}`, `OPERATE ${PASS}`]);
});

it('wins with a crit card as long as there is one, and again and again once the player has won', () => {
  const { play, sit, step, tell, display, sent } = start();
  play({ state: OPERATE }, offer(HU, PASS));
  sit(1100, [{ user: { username: 'me', propCards: [{ code: PropCodeEnum.CRIT_CARD, count: 1 }] } }]);
  // The single crit card turns this press into USE_CRIT_CARD, and no OPERATE goes out beside it.
  display.clickHu();
  expect(sent).toEqual(['USE_CRIT_CARD']);
  tell({ state: OPERATE }, { cards: hand });
  // The player now counts as having won, and wins are taken without a press. After 0.7 seconds
  // nothing more has been sent; within the next 1.1 seconds two further messages follow, three in
  // all.
  tell({ state: OPERATE }, { ...offer(HU), states: [HU_PAI] });
  step(0.7);
  expect(sent).toHaveLength(1);
  step(1.1);
  expect(sent).toEqual(['USE_CRIT_CARD', 'USE_CRIT_CARD', 'USE_CRIT_CARD']);
});

it('has a button of its own for crit cards where there is a centre for props', () => {
  const { play, part, app, sent, display } = start({ settings: { propCenterSwitch: true } });
  const tingData = [{ tingCard: [{ ting_Card: 38, totalFan: 10, huType: 1 }] }];
  // The list says 10 and the factor is 2, so the crit button promises 20. No crit card was dealt
  // out: the count reads 0, the captions stay hidden, and a press brings a toast instead of a
  // message.
  play({ state: OPERATE, lastCard: 38, critFactor: 2 }, { ...offer(HU, PASS), tingData });
  const crit = part(CritHuButton);
  expect(crit.content.active).toBe(true);
  expect([crit.fanLabel.string, crit.countLabel.string, crit.mutipleLabel.string]).toEqual([
    '20花',
    '暴击卡:0',
    'x2',
  ]);
  expect(crit.captions.active).toBe(false);
  crit.clickCritHuButton();
  expect(app.uiMgr.showToast).toHaveBeenCalledWith('您当前暴击卡数量不足~');
  // With a centre for props canCrit is false, so the ordinary button sends a plain win.
  display.clickHu();
  expect(sent).toEqual([`OPERATE ${HU}`]);
});

it('asks which kong is meant, with as many rows as there are kongs', () => {
  const { app, play, part, sent, display, shown } = start();
  const choice = part(SelectGangUI);
  const rows = () => choice.curGangList.filter(({ node }) => node.active).map(({ card }) => card);
  const kongs = (cards: number[]) =>
    play({ state: MO_PAI }, { cards: hand, operateList: [{ type: GANG, cards }] });
  kongs([12, 24]);
  display.clickGang();
  // While the list is open the offer buttons are gone.
  expect([rows(), shown()]).toEqual([[12, 24], '']);
  choice.curGangList[1].clickSelect();
  expect([sent, choice.content.active]).toEqual([[`OPERATE ${GANG} of 24`], false]);

  // The event is triggered directly here. Three kongs need one row more than the two made before;
  // the single kong after that leaves two rows hidden but still in curGangList.
  app.listenerMgr.trigger(InputListenerEnum.SHOW_GANG, [12, 24, 36], () => {});
  expect(rows()).toEqual([12, 24, 36]);
  app.listenerMgr.trigger(InputListenerEnum.SHOW_GANG, [36], () => {});
  expect(rows()).toEqual([36]);
  // A record without offers closes a list that was never answered.
  play({ state: OPERATE }, { cards: hand });
  expect(choice.content.active).toBe(false);
});

it.each([
  { beside: [PASS], cards: [12, 24] },
  { beside: [PASS], cards: [12, 24, 36] },
  { beside: [ZI_MO, PASS], cards: [12, 24] },
])('a double tap picks none of the kongs $cards, with $beside on offer too', ({ beside, cards }) => {
  const { play, step, part, sent, display, headless } = start();
  play({ state: MO_PAI }, { cards: hand, operateList: [GANG, ...beside].map((type) => ({ type, cards })) });
  step(0.5);
  // The first tap opens the list, the second comes 0.2 seconds later at the same button. Nothing
  // may be sent until a row itself is pressed. The cases vary the rows and the buttons beside,
  // because both change what lies where.
  headless.press(display.gang);
  step(0.2);
  headless.press(display.gang);
  expect(sent).toEqual([]);
  headless.press(part(SelectGangUI).curGangList[1].node);
  expect(sent).toEqual([`OPERATE ${GANG} of 24`]);
});
