/*
 * Checks that both kinds of table show the cloth stored with the user, and that the modelled table
 * moves the wall when a round starts. The picture and the model hang in one scene, so a single
 * stored user reaches both.
 */
import { expect, it } from 'vitest';
import { DataEnum } from '../../../core/enums/DataEnum';
import { GoodsEnum } from '../../../core/enums/GoodsEnum';
import { ServerGameState } from '../../../core/enums/ServerGameState';
import { UserCmd } from '../../../net/messages';
import { store } from '../../../net/store';
import { startTable } from '../../testing';
import { Mj2DTbaleCloth } from './Mj2DTbaleCloth';
import { MjTableCloth } from './MjTableCloth';
import { modelledTable } from './modelledTable';

it('is the one that the player has chosen, or the first when there is no picture of it', () => {
  const table = startTable();
  table.scene?.addChild(modelledTable());
  const [picture] = table.scene?.getComponentsInChildren(Mj2DTbaleCloth) ?? [];
  const [model] = table.scene?.getComponentsInChildren(MjTableCloth) ?? [];
  // With 4101 as the first code, 4102 is entry 1. 4199 would be entry 98, which doesn't exist, so
  // the first cloth shows. Coming between two others, it proves that the fallback replaces the
  // cloth shown before.
  const shown = [4102, 4199, 4103].map((code) => {
    const decorations = [
      { type: GoodsEnum.CARD, code: 4201 },
      { type: GoodsEnum.TABLE_CLOTH, code },
    ];
    table.step();
    store(DataEnum.USER, UserCmd.User.create({ username: 'me', decorations }));
    table.step();
    return [picture.cloth.frame?.name, model.cloth.mainTexture?.name];
  });
  expect(shown).toEqual([
    ['table/4102', '4102'],
    ['table/4101', '4101'],
    ['table/4103', '4103'],
  ]);
});

it('of a modelled table opens for the wall at the start of a round', () => {
  const table = startTable();
  const wall = table.scene?.find('Table/Wall/bottom');
  const height = () => wall?.position.y;
  table.play({ state: ServerGameState.START_ROUND });
  // Without the model nothing lowers the wall, so it stands at its height from the start.
  expect(height()).toBe(0);
  table.scene?.addChild(modelledTable());
  table.tell({ state: ServerGameState.START_ROUND });
  table.step(0.1);
  expect(height()).toBeLessThan(-15);
  table.step(0.6);
  expect(height()).toBeCloseTo(0);
});
