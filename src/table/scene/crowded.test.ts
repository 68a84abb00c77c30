/*
 * Plays the crowded sample round on a fresh table before each test and checks that what a player
 * must read stays uncovered. The tests gather world boxes of tiles, pick points on them and follow
 * a straight line from each point towards the table camera; a box on that line means the point is
 * hidden. The last test compares heights on the screen instead, since the own tiles are seen
 * through a second camera.
 */
import { Box3, Ray, Vector3 } from 'three';
import { beforeEach, expect, it } from 'vitest';
import { ServerGameState } from '../../core/enums/ServerGameState';
import { type Node, root, sizeOf } from '../../engine';
import { Camera, Mesh } from '../../engine/3d';
import { HuaCardList } from '../tiles/flowers/HuaCardList';
import { HuCardList } from '../tiles/flowers/HuCardList';
import { PlayedCardList } from '../tiles/ponds/PlayedCardList';
import { crowded, wins, wonTiles } from '../ui/sampleRound';
import { startPanel } from '../ui/testing';
import { TingHintUI } from '../ui/ting/TingHintUI';

// Nothing that a player has to read may lie behind something else, however full the table gets.

let table: ReturnType<typeof startPanel>;
beforeEach(() => {
  table = startPanel();
  // The first seat gets an empty list of wins, the others all get `wonTiles[2]`.
  const seats = crowded.map((seat, i) => ({ ...seat, ...wins(i > 0 ? wonTiles[2] : []) }));
  table.play({ state: ServerGameState.CHU_PAI, leftCount: 114, lastSeat: 4, lastCard: 39 }, ...seats);
});

/** In the world, of all that is drawn at the node and below it. */
const boxes = (node: Node | null | undefined): Box3[] =>
  (node?.getComponentsInChildren(Mesh) ?? [])
    .filter(({ node }) => node.activeInHierarchy)
    .map(({ node, mesh }) => {
      mesh?.geometry.computeBoundingBox();
      const { min, max } = mesh?.geometry.boundingBox ?? new Box3();
      // A turned node can swap which corner is the lesser, so setFromPoints sorts them anew. Two
      // corners are enough as long as nodes turn by quarter turns.
      return new Box3().setFromPoints(
        [min, max].map((corner) => new Vector3().copy(node.body.toWorld(corner))),
      );
    });

/** The corners of a lying tile's picture. */
const corners = ({ min, max }: Box3): Vector3[] =>
  [min.x + 0.4, max.x - 0.4].flatMap((x) => [min.z + 0.4, max.z - 0.4].map((z) => new Vector3(x, max.y, z)));

/**
 * The ray starts at the point itself, so `things` must not hold the box that the point lies on.
 */
function isBehind(point: Vector3, things: Box3[]): boolean {
  const toEye = new Vector3().copy(gameContext.camera3D.node.worldPosition).sub(point).normalize();
  return things.some((box) => new Ray(point, toEye).intersectsBox(box));
}

const tilesOf = (row: { cardList: { node: Node }[] }): Box3[] =>
  row.cardList.flatMap(({ node }) => boxes(node));

it('the wall leaves the won tiles opposite free, down to their tray', () => {
  const won = tilesOf(root.getComponentsInChildren(HuCardList)[0].top);
  const wall = boxes(table.scene?.find('Table/Wall'));
  const feet = won.map(({ min, max }) => new Vector3((min.x + max.x) / 2, min.y + 0.1, max.z));
  // Without the count, an empty list of feet would pass the next check.
  expect(feet).toHaveLength(8);
  expect(feet.filter((foot) => isBehind(foot, wall))).toEqual([]);
});

it('won tiles hide no flower of a long row', () => {
  const flowers = root.getComponentsInChildren(HuaCardList)[0].views.flatMap(tilesOf);
  const won = root.getComponentsInChildren(HuCardList)[0].views.flatMap(tilesOf);
  expect(flowers.length).toBeGreaterThan(30);
  expect(flowers.flatMap(corners).filter((corner) => isBehind(corner, won))).toEqual([]);
});

it('the mark of the last discard hides no other', () => {
  // The last entry is the marked discard itself; 13 of 14 remain.
  const others = tilesOf(root.getComponentsInChildren(PlayedCardList)[0].left).slice(0, -1);
  const mark = boxes(table.scene?.find('Table/Ponds/LastCard'));
  const middles = others.map((box) => box.getCenter(new Vector3()).setY(box.max.y));
  expect(middles).toHaveLength(13);
  expect(middles.filter((middle) => isBehind(middle, mark))).toEqual([]);
});

it('the marks of the own tiles stay below the hint and the own flowers', () => {
  const [handCamera] = table.scene?.find('OwnHand')?.getComponentsInChildren(Camera) ?? [];
  const marks = gameContext.mineHandCards.cardList.flatMap(({ tingIcon }) => boxes(tingIcon));
  // Each camera maps its own world points to the root's units, which makes the heights comparable.
  const top = Math.max(...marks.map(({ max }) => handCamera.toNode(max, root).y));
  const [flower] = tilesOf(root.getComponentsInChildren(HuaCardList)[0].bottom);
  const hint = sizeOf(table.part(TingHintUI).tingHint);
  // Math.max of no marks is −Infinity, which would pass both comparisons; the count rules that
  // out.
  expect(marks).toHaveLength(14);
  expect(top).toBeLessThan(gameContext.camera3D.toNode(flower.max, root).y);
  expect(top).toBeLessThan(hint.toWorld({ x: 0, y: hint.bottom }).y);
});
