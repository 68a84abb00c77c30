/*
 * Throws tiles with the hands of a started table and dresses those hands, checking what is heard,
 * shown and worn. A throw begins with a HAND_PLAY_CARD event or with playCard itself, and runs on
 * as the table is stepped. Props come from resources set up here, so a test decides when the load
 * of a ring ends. Each test gets a fresh table and fails if that table has gathered errors.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { PropConfigData } from '../../../core/config/PropConfigData';
import { DirectionEnum } from '../../../core/enums/DirectionEnum';
import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import { GoodsEnum } from '../../../core/enums/GoodsEnum';
import { ServerGameState, ServerTableState } from '../../../core/enums/ServerGameState';
import { SexEnum } from '../../../core/enums/SexEnum';
import { TableEffectTypeEnum } from '../../../core/enums/TableEffectTypeEnum';
import { Animation, attach, type Prefab, plainPrefab, setResources, vec3 } from '../../../engine';
import { Node3D } from '../../../engine/3d';
import { settled } from '../../../engine/headless';
import { nailPolishes } from '../../decorations/nails';
import { startTable } from '../../testing';
import { PlayerHandList } from './PlayerHandList';

const { BOTTOM, RIGHT } = DirectionEnum;

let table: ReturnType<typeof startTable>;
beforeEach(() => {
  table = startTable();
});
afterEach(() => expect(table.headless.errors).toEqual([]));

/**
 * Hands are kept by direction, counted from 1, so direction 1 is entry 0. A missing hand throws
 * here, with its direction in the message, instead of failing later on undefined.
 */
function hand(direction: DirectionEnum) {
  const [list] = table.scene?.getComponentsInChildren(PlayerHandList) ?? [];
  const found = list?.playerHandList[direction - 1];
  if (!found) throw new Error(`there is no hand at ${direction}`);
  return found;
}

it.each([
  { direction: BOTTOM, name: 'the own hand', popUps: [] },
  { direction: RIGHT, name: 'another hand', popUps: [[TableEffectTypeEnum.CARD_SHOW_EFFECT, RIGHT, 15]] },
])('$name throws a tile and calls its name', ({ direction, popUps }) => {
  table.sit(ServerTableState.GAMING, [{}, { user: { username: 'bot2', sex: SexEnum.NAN } }]);
  table.tell({ state: ServerGameState.CHU_PAI });
  table.step();
  const place = vec3(5, 0, 12);
  table.app.listenerMgr.trigger(GameListenerEnum.HAND_PLAY_CARD, place, direction, 15);
  const { node, finger } = hand(direction);
  expect(node.worldPosition).toEqual(place);
  expect(table.app.audioManager.setPaiAudio).toHaveBeenCalledOnce();
  expect(finger.children).toHaveLength(1);
  // By 0.65 s the tile has left the finger; by 1.15 s the hand has reported just once that the
  // tile is placed.
  table.step(0.65);
  expect(finger.children).toHaveLength(0);
  table.step(0.5);
  const heard = (event: string) => table.heard.filter(([name]) => name === event).map(([, ...args]) => args);
  expect(heard(GameListenerEnum.HAND_PLACE_CARD)).toEqual([[direction]]);
  expect(heard(GameListenerEnum.PLAY_GAME_2D_EFFECT)).toEqual(popUps);
});

describe('what is worn', () => {
  /** Brings a prop whose load is under way. */
  let arrive: Record<string, () => void>;
  // One component goes onto the glove that the prefab makes, so a test can ask it directly what is
  // playing.
  const glove = attach(Animation);

  beforeEach(() => {
    arrive = {};
    // Loading only stores a resolver under the name of the prop. The ring exists once a test calls
    // that entry of arrive.
    const late = (name: string) => () =>
      new Promise<Prefab>((resolve) => {
        arrive[name] = () => resolve(plainPrefab(() => new Node3D(name)));
      });
    const gloves = plainPrefab(() => {
      const node = new Node3D('glove');
      node.addComponent(glove);
      return node;
    });
    setResources({ assets: { 3301: late('3301'), 3302: late('3302'), 3101: gloves, ...nailPolishes } });
    vi.mocked(table.app.configHelper.getPropConfigData).mockImplementation((code) => {
      // Code 3302 gives '3302', a key of the assets above, while 3402 gives
      // 'texture/decoration/nail/3402/texture'.
      const resPath = code < 3400 ? String(code) : `texture/decoration/nail/${code}/texture`;
      return { resPath } as PropConfigData;
    });
  });

  const wear = async (type: number, code: number) => {
    hand(RIGHT).updateDecorations([{ type, code }]);
    // Lets the load get under way, so that arrive has its entry before a test calls it.
    await settled();
  };
  const rings = () => hand(RIGHT).ringNode.children.map(({ name }) => name);

  it('is the ring that was put on last, whichever arrives last', async () => {
    await wear(GoodsEnum.RING, 3301);
    await wear(GoodsEnum.RING, 3302);
    // The loads end in the reverse order of wearing: 3302 appears first, and the late 3301 must
    // neither replace it nor join it.
    for (const ring of ['3302', '3301']) {
      arrive[ring]();
      await settled();
      expect(rings()).toEqual(['3302']);
    }
    // The next player in the seat wears another thing only, and the one after that the same ring again.
    await wear(GoodsEnum.MEI_JIA, 3402);
    expect(rings()).toEqual([]);
    await wear(GoodsEnum.RING, 3302);
    arrive['3302']();
    await settled();
    expect(rings()).toEqual(['3302']);
    hand(RIGHT).updateDecorations([]);
    expect(rings()).toEqual([]);
  });

  it('includes nail polish', async () => {
    await wear(GoodsEnum.MEI_JIA, 3402);
    expect(hand(RIGHT).zhiJiaMaterial.mainTexture?.name).toBe('3402');
  });

  it('moves with the hand, which alone sets the tile down', async () => {
    await wear(GoodsEnum.GLOVES, 3101);
    hand(RIGHT).playCard(vec3(), 15, RIGHT);
    expect(glove.playing).toBe('play');
    table.step(1);
    // Hand and glove both play, yet the tile must be reported as placed once, not once for each
    // animation.
    const placed = table.heard.filter(([event]) => event === GameListenerEnum.HAND_PLACE_CARD);
    expect(placed).toHaveLength(1);
  });
});
