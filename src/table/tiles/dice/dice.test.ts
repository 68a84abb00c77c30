/*
 * Throws the dice and reads their values from how the models lie, not from the numbers stored in
 * them. It covers a player who comes during the deal and three full throws in a row, each of which
 * must end where it began.
 */
import { Matrix4, Vector3 } from 'three';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { ServerGameState } from '../../../core/enums/ServerGameState';
import type { Node3D } from '../../../engine/3d';
import { startTable } from '../../testing';
import { DicesShow } from './DicesShow';

const { START_ROUND, DICE, FA_PAI, ROUNDING } = ServerGameState;

let table: ReturnType<typeof startTable>;
beforeEach(() => {
  table = startTable();
});
afterEach(() => expect(table.headless.errors).toEqual([]));

const dice = () => {
  const [{ diceOne, diceTwo }] = table.scene?.getComponentsInChildren(DicesShow) ?? [];
  return [diceOne.node, diceTwo.node];
};

/** Pips by the side they are on: what the model of a die has on it. */
const sides: Array<[value: number, side: Vector3]> = [
  [1, new Vector3(0, 1, 0)],
  [6, new Vector3(0, -1, 0)],
  [3, new Vector3(1, 0, 0)],
  [5, new Vector3(-1, 0, 0)],
  [2, new Vector3(0, 0, 1)],
  [4, new Vector3(0, 0, -1)],
];
/**
 * Refreshes the body first, so that the matrix has the latest angles, and then keeps only its
 * rotation, as the dice are scaled. The side that points almost straight up gives the value; a
 * tilted die gives undefined.
 */
function topOf(die: Node3D): number | undefined {
  die.body.refresh();
  const turn = new Matrix4().extractRotation(die.body.view);
  return sides.find(([, side]) => side.clone().applyMatrix4(turn).y > 0.99)?.[0];
}

it('lies there with its value for who comes during the deal', () => {
  table.play({ state: FA_PAI, dice: [5, 2] });
  table.step();
  expect(dice().map((die) => topOf(die as Node3D))).toEqual([5, 2]);
});

it('rolls, stops on the values thrown where it started, and lies there until the deal is over', () => {
  table.play({ state: START_ROUND });
  const places = dice().map(({ position }) => position);
  // The three throws show all six values between them.
  for (const thrown of [
    [1, 2],
    [3, 4],
    [5, 6],
  ]) {
    table.tell({ state: DICE, dice: thrown });
    // A throw takes 1.5 s: at 0.7 s the die is out on its arc, and at 1.7 s it has stopped.
    table.step(0.7);
    expect(dice()[0].position).not.toEqual(places[0]);
    table.step(1);
    expect(dice().map((die) => topOf(die as Node3D))).toEqual(thrown);
    dice().forEach(({ position }, i) => {
      expect(position.x).toBeCloseTo(places[i].x);
      expect(position.z).toBeCloseTo(places[i].z);
    });
    table.tell({ state: FA_PAI, dice: thrown });
    table.step();
    expect(dice().map(({ active }) => active)).toEqual([true, true]);
    table.tell({ state: ROUNDING, dice: thrown });
    table.step();
    expect(dice().map(({ active }) => active)).toEqual([false, false]);
  }
});
