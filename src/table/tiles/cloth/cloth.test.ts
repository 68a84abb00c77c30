import { expect, it } from 'vitest';
import { DataEnum } from '../../../core/enums/DataEnum';
import { GoodsEnum } from '../../../core/enums/GoodsEnum';
import { UserCmd } from '../../../net/messages';
import { store } from '../../../net/store';
import { startTable } from '../../testing';
import { Mj2DTbaleCloth } from './Mj2DTbaleCloth';

it('is the one that the player has chosen, or the first when there is no picture of it', () => {
  const table = startTable();
  const [{ cloth }] = table.scene?.getComponentsInChildren(Mj2DTbaleCloth) ?? [];
  const shown = [4102, 4199, 4103].map((code) => {
    const decorations = [
      { type: GoodsEnum.CARD, code: 4201 },
      { type: GoodsEnum.TABLE_CLOTH, code },
    ];
    table.step();
    store(DataEnum.USER, UserCmd.User.create({ username: 'me', decorations }));
    table.step();
    return cloth.frame?.name;
  });
  expect(shown).toEqual(['table/4102', 'table/4101', 'table/4103']);
});
