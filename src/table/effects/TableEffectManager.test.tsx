/*
 * Drives the layer of table effects as the game does, by raising events, and lets time pass with
 * app.run. Before each test a new interface is started, gameContext is stubbed and the layer is
 * added; after it, no error may be left in app.errors. Most checks look at running(), the children
 * of the layer that carry a BaseTableEffect, for their number, place, scale or opacity.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { DirectionEnum } from '../../core/enums/DirectionEnum';
import { GameListenerEnum } from '../../core/enums/GameListenerEnum';
import { GameModeEnum } from '../../core/enums/GameModeEnum';
import { InputListenerEnum } from '../../core/enums/InputListenerEnum';
import { ScoreComposedTypeEnum as Part } from '../../core/enums/ScoreComposedTypeEnum';
import { SexEnum } from '../../core/enums/SexEnum';
import { TableEffectTypeEnum as Effect } from '../../core/enums/TableEffectTypeEnum';
import { LoadStatics } from '../../core/LoadStatics';
import { startInterface, type TestInterface } from '../../core/ui/testing/startInterface';
import { EffectData, Label, type Node, opacityOf, root, setResources, vec3 } from '../../engine';
import { resources } from '../../resources';
import { BaseTableEffect } from './BaseTableEffect';
import { EffectPrefabPathEnum } from './EffectPrefabPathEnum';
import { EffectSpinePathEnum } from './EffectSpinePathEnum';
import type { ScoreEffectData } from './ScoreEffectData';
import { TableEffectManager } from './TableEffectManager';
import { tableEffects } from './tableEffects';

const { BOTTOM, RIGHT, TOP, LEFT, CENTER, NONE } = DirectionEnum;

let app: TestInterface;
let layer: Node;
const playAudioEffect = vi.fn();
/**
 * Only LEFT has a player. For the other seats getUserByDir gives undefined, and the manager falls
 * back to SexEnum.NV.
 */
const users = new Map<DirectionEnum, object>([[LEFT, { sex: SexEnum.NAN }]]);

/** To fetch a module takes real time, for which the game's does not wait. */
beforeAll(async () => {
  // One path of a call is enough, since tableCalls gives every path the same loader.
  const paths = [...Object.values(EffectPrefabPathEnum), EffectSpinePathEnum.PENG];
  const sources = paths.map((path) => resources.assets[path]);
  await Promise.all(sources.map((source) => typeof source === 'function' && source('')));
}, 30_000);

beforeEach(async () => {
  // The mock is shared by all tests, so it would still hold the calls of the one before.
  playAudioEffect.mockClear();
  app = startInterface({ audioManager: { playAudioEffect } });
  // Made anew for each test, so that one may replace a method, as the last one does with
  // getPlayMode. Map's get needs its map as this, hence the bind.
  vi.stubGlobal('gameContext', {
    gameDataHelper: {
      getUserByDir: users.get.bind(users),
      getPlayMode: () => GameModeEnum.LIU_GE_HONG_ZHONG,
    },
    cardModelManager: { get2DPlayCardSpriteFrame: () => null },
    // A fixed point, by which the lightning test knows that the place went through this
    // conversion.
    getScreenPos: () => vec3(12, 34),
  });
  // Keeps the output quiet and lets a test ask what was logged as an error.
  for (const level of ['log', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  layer = root.addChild(tableEffects());
  await app.run(0.1);
});
afterEach(() => {
  expect(app.errors).toEqual([]);
  // A static flag outlives the interface, and a test that fails half way would leave it set for
  // the next.
  LoadStatics.isGreenVersion = false;
});

const ask = (kind: Effect, direction: DirectionEnum, ...args: unknown[]) =>
  appContext.listenerMgr.trigger(GameListenerEnum.PLAY_GAME_2D_EFFECT, kind, direction, ...args);
/** What lies on the layer besides the places of the seats. */
const running = () => layer.children.filter((node) => node.getComponent(BaseTableEffect));
/**
 * One line for each visible row, as name, font, text and x of the row. Labels without a font and
 * those in rows that are switched off are left out.
 */
const texts = (node: Node) =>
  node
    .getComponentsInChildren(Label)
    .filter((label) => label.font && label.node.parent?.active)
    .map(({ font, string, node: { parent } }) => `${parent?.name} ${font} ${string} at ${parent?.x}`);

it('plays calls at their seats, side by side, and uses their nodes again', async () => {
  ask(Effect.PENG, LEFT);
  ask(Effect.PENG, LEFT);
  await app.run(0.1);
  const [first, second] = running();
  expect(first.position).toEqual(second.position);
  expect(first.x).toBeLessThan(-300);
  await app.run(1);
  expect(running().length).toBe(0);
  ask(Effect.HU, BOTTOM);
  expect([first, second].includes(running()[0])).toBe(true);
});

// Each effect has to be there 0.1 seconds before its time and gone 0.2 seconds after it. An amount
// of 1.8 seconds is looked for at 1.7 and at 2.0.
it.each<[what: string, kind: Effect, direction: DirectionEnum, args: unknown[], seconds: number]>([
  ['a kong', Effect.XIA_YU, TOP, [], 1],
  ['a win', Effect.ZI_MO, RIGHT, [], 0.96],
  ['a pattern', Effect.QING_YI_SE, CENTER, [], 1.81],
  ['a penalty', Effect.CHA_HUA_ZHU, TOP, [], 2],
  ['an amount', Effect.SCORE, TOP, [[{ type: Part.NORMAL, score: 5 }]], 1.8],
  ['an amount of nothing', Effect.SCORE, TOP, [], 1.8],
  ['a discard', Effect.CARD_SHOW_EFFECT, RIGHT, [15], 1.1],
  ['a crit', Effect.SCORE_BACKGROUND_EFFECT, CENTER, [Part.CRIT, 4], 2],
  ['a shield', Effect.SCORE_BACKGROUND_EFFECT, CENTER, [Part.SHIELD, 0], 2],
  ['beans', Effect.JIN_DOU_FEI, CENTER, [6, [NONE], [vec3()], [vec3(50)]], 5],
])('%s is gone after its time', async (_, kind, direction, args, seconds) => {
  ask(kind, direction, ...args);
  await app.run(seconds - 0.1);
  expect(running().length).toBe(1);
  await app.run(0.3);
  expect(running().length).toBe(0);
});

it('shows nothing for a plain win, a seat that has just been left, and a drawing that cannot be fetched', async () => {
  ask(Effect.PING_HU, CENTER);
  ask(Effect.HU, NONE);
  await app.run(0.1);
  expect(running().length).toBe(0);
  setResources({
    assets: { ...resources.assets, 'spine_effect/peng/skeleton': () => Promise.reject('gone') },
  });
  // The rejected fetch brings no data, so SpineEffect logs the path with the reason and calls
  // done() itself instead of waiting to be played.
  ask(Effect.PENG, TOP);
  await app.run(0.2);
  expect(running().length).toBe(0);
  expect(console.error).toHaveBeenCalledWith(
    expect.anything(),
    '未获取到对应spinespine_effect/peng/skeleton',
    'gone',
  );
});

it('ends after 5 seconds what does not end by itself', async () => {
  // With 60 seconds of animation, its completion cannot be what removes the node between 4.9 and
  // 5.3 seconds.
  const endless = new EffectData({ animation: { seconds: 60 } });
  setResources({ assets: { ...resources.assets, 'spine_effect/peng/skeleton': endless } });
  ask(Effect.PENG, TOP);
  await app.run(4.9);
  expect(running().length).toBe(1);
  await app.run(0.4);
  expect(running().length).toBe(0);
});

it('starts over what ran while the layer was hidden', async () => {
  ask(Effect.QING_YI_SE, CENTER);
  await app.run(1.5);
  layer.active = false;
  await app.run(0.1);
  layer.active = true;
  // The pattern takes 1.81 seconds. Had it gone on from 1.5, it would be over by now; started
  // over, it is still there after 1.5 more and gone after 2.0.
  await app.run(1.5);
  expect(running().length).toBe(1);
  await app.run(0.5);
  expect(running().length).toBe(0);
});

it('shows one call at a time in the middle', async () => {
  ask(Effect.HAI_DI_LAO_YUE, CENTER);
  ask(Effect.HU, LEFT);
  await app.run(0.4);
  // Only the call in the middle gives way, fading for 0.15 seconds. After 0.3 the one at LEFT,
  // with x below 0, and the new one at the centre remain.
  ask(Effect.QI_DUI, CENTER);
  await app.run(0.3);
  expect(running().map(({ x }) => x < 0)).toEqual([true, false]);
  // The faded node is used again.
  ask(Effect.HU, TOP);
  await app.run(0.1);
  // The fade left the node at opacity 0. Without the reset in init, the call at TOP would run
  // unseen.
  expect(running().map((node) => opacityOf(node).value)).toEqual([255, 255, 255]);
});

it('lets what runs go on between two rounds, and forgets the rest', async () => {
  ask(Effect.HU, TOP);
  await app.run(0.1);
  const [old] = running();
  appContext.listenerMgr.trigger(InputListenerEnum.CLEAR_ROOM_EFFECT);
  await app.run(0.7);
  // After 0.8 seconds the call still runs on its old node. Once it has ended, the node is
  // destroyed instead of kept, because the pool was reset in the meantime.
  expect(running()[0] === old).toBe(true);
  await app.run(0.4);
  expect(old.isDestroyed).toBe(true);
  ask(Effect.HU, TOP);
  await app.run(0.1);
  expect(running().length).toBe(1);
});

it('calls out a flower, but not the one that a flower kong is made of', async () => {
  ask(Effect.HUA_GANG, LEFT);
  // The silence lasts while less than 700 milliseconds have passed: at 699 the flower is dropped,
  // at 700 it is called.
  app.host.pass(699);
  ask(Effect.BU_HUA, LEFT);
  expect(playAudioEffect).not.toHaveBeenCalled();
  app.host.pass(1);
  ask(Effect.BU_HUA, LEFT);
  ask(Effect.BU_HUA, TOP);
  expect(playAudioEffect.mock.calls).toEqual([
    ['audio/hu/hua', SexEnum.NAN],
    ['audio/hu/hua', SexEnum.NV],
  ]);
});

it('strikes a won tile with lightning, and does nothing else over tiles', async () => {
  const strike = (kind: Effect) =>
    appContext.listenerMgr.trigger(GameListenerEnum.PLAY_GAME_2D_EFFECT_WITH_POS, kind, vec3());
  // Refused for its kind; the next strike is refused for the green version although its kind is
  // right. Only the third is drawn.
  strike(Effect.PENG);
  LoadStatics.isGreenVersion = true;
  strike(Effect.HU_EFFECT);
  LoadStatics.isGreenVersion = false;
  strike(Effect.HU_EFFECT);
  await app.run(0.1);
  expect(running().map(({ position }) => position)).toEqual([vec3(12, 34)]);
});

// The row starts 25 to the left for each character of the largest score, so 500 stands at -100
// beside 1000. In the last case both parts share a row: 800 sets the start at -75, then 400
// replaces the text.
describe('an amount', () => {
  const { NORMAL, CRIT, JIA_BEI, JIA_FAN_AND_BEI } = Part;
  it.each<[parts: ScoreEffectData[], rows: string[]]>([
    [[{ type: NORMAL, score: 1200 }], ['score win +1200 at -100']],
    [[{ type: NORMAL, score: -300 }], ['score lose -300 at -100']],
    [[{ type: NORMAL, score: 0 }], ['score lose 0 at -25']],
    [
      [
        { type: NORMAL, score: 500 },
        { type: CRIT, score: 1000 },
      ],
      ['critScore win +1000 at -100', 'score win +500 at -100'],
    ],
    [
      [
        { type: JIA_BEI, score: 400 },
        { type: JIA_FAN_AND_BEI, score: 800 },
      ],
      ['jiaBeiFan win +400 at -75'],
    ],
  ])('%j', async (parts, rows) => {
    ask(Effect.SCORE, TOP, parts);
    await app.run(0.1);
    expect(texts(running()[0])).toEqual(rows);
  });
});

it('lets beans fly from everybody who pays to everybody who gains', async () => {
  // BOTTOM gains, the others pay. NONE has no place, so two groups of ten beans are left.
  appContext.listenerMgr.trigger(GameListenerEnum.ROOM_SCORE_CHANGE, 10, [BOTTOM], [LEFT, TOP, NONE]);
  await app.run(0.1);
  expect(running().map(({ children }) => children.length)).toEqual([10, 10]);
  const bean = running()[0].children[0];
  let last = bean.position;
  await app.run(1.2, () => {
    // Noted while the bean exists, as its last place shows where it landed.
    if (!bean.isDestroyed) last = bean.position;
    return false;
  });
  const end = layer.getComponent(TableEffectManager)?.getPosByDir(BOTTOM);
  expect(Math.hypot(last.x - (end?.x ?? 0), last.y - (end?.y ?? 0))).toBeLessThan(60);
  expect(running().flatMap(({ children }) => children)).toEqual([]);
});

it('lets the beans fly below the amounts', async () => {
  ask(Effect.SCORE, LEFT, [{ type: Part.NORMAL, score: -12_000 }]);
  await app.run(0.1);
  const [amount] = running();
  appContext.listenerMgr.trigger(GameListenerEnum.ROOM_SCORE_CHANGE, 10, [BOTTOM], [LEFT, TOP]);
  await app.run(0.1);
  expect(running()).toHaveLength(3);
  // The last child is drawn on top, so the amount has to stay last although the beans were asked
  // for later.
  expect(layer.children.at(-1) === amount).toBe(true);
});

it('shows amounts beside the faces, and the calls of others smaller than the own', async () => {
  const effects = layer.getComponent(TableEffectManager) as TableEffectManager;
  // faces is indexed by direction - 1, so the second face belongs to RIGHT: 600 - 200 gives the
  // 400 expected below.
  effects.faces = [-600, 600].map((x) => root.addChild(<node x={x} />));
  ask(Effect.SCORE, DirectionEnum.RIGHT, [{ type: Part.NORMAL, score: 5 }]);
  await app.run(0.1);
  expect(running()[0].x).toBe(400);
  ask(Effect.HU, BOTTOM);
  ask(Effect.HU, LEFT);
  ask(Effect.QING_YI_SE, CENTER, BOTTOM);
  ask(Effect.QING_YI_SE, CENTER, LEFT);
  await app.run(0.1);
  // In order: the amount, HU of BOTTOM and of LEFT, then the pattern won by BOTTOM and by LEFT.
  // The first pattern is still counted after 0.1 seconds, since giving way takes 0.15.
  expect(running().map(({ scale }) => scale.x < 1)).toEqual([false, false, true, false, true]);
});

it('lets no beans fly among friends, who play for points', async () => {
  gameContext.gameDataHelper.getPlayMode = () => GameModeEnum.FRIEND;
  appContext.listenerMgr.trigger(GameListenerEnum.ROOM_SCORE_CHANGE, 10, [BOTTOM], [LEFT]);
  await app.run(0.1);
  expect(running()).toHaveLength(0);
});
