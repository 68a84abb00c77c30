/*
 * Plays a round with 18 discards opposite and measures, through the table camera, how wide the
 * last of them and how high the hand behind them appear on the screen.
 */
import { expect, it } from 'vitest';
import { ServerGameState } from '../../core/enums/ServerGameState';
import { type Node, root, screen, vec3 } from '../../engine';
import type { Node3D } from '../../engine/3d';
import { tileSize } from '../models/tile';
import { startTable } from '../testing';
import { OtherHandCardList } from '../tiles/hands/OtherHandCardList';
import { PlayedCardList } from '../tiles/ponds/PlayedCardList';

/** Where a point of a tile is seen, in design units. */
const seen = (tile: Node, x: number, z: number) =>
  gameContext.camera3D.toNode((tile as Node3D).body.toWorld(vec3(x, tileSize.thickness / 2, z)), root);

it('shows the farthest discards large enough for a phone, and the hand behind them whole', () => {
  const table = startTable();
  const opposite = { cardLeftCount: 13, playedCards: Array(18).fill(35) };
  table.play({ state: ServerGameState.CHU_PAI }, {}, {}, opposite);
  const [ponds] = root.getComponentsInChildren(PlayedCardList);
  const [hands] = root.getComponentsInChildren(OtherHandCardList);

  const { node } = ponds.top.cardList[17];
  // The tiles opposite are turned towards their player, so their −x edge is seen on the right;
  // subtracting in this order keeps the width positive.
  const width = seen(node, -tileSize.width / 2, 0).x - seen(node, tileSize.width / 2, 0).x;
  // With 780 visible units the factor would be 0.5, and a tile would have to be 40 units wide.
  const pixelsOfPhone = 390 / screen.visible.height;
  expect(width * pixelsOfPhone).toBeGreaterThanOrEqual(20);
  expect(seen(hands.top.handCards[0].node, 0, -tileSize.length / 2).y).toBeLessThan(
    screen.visible.height / 2,
  );
});
