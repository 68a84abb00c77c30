/*
 * Checks that tables kept in separate places still agree: enums with the JSON configuration, and
 * enums with one another. Apart from the skeleton check, each test collects the offending entries
 * and compares them with the expected list, so a failure shows which ones are wrong.
 */
import { describe, expect, it } from 'vitest';
import fan from '../../resources/config/fan.json';
import props from '../../resources/config/PropConfig.json';
import ui from '../../resources/config/ui.json';
import { EffectSpineNameEnum } from '../../table/effects/EffectSpineNameEnum';
import { EffectSpinePathEnum } from '../../table/effects/EffectSpinePathEnum';
import { BundleEnum } from './BundleEnum';
import { GameListenerEnum } from './GameListenerEnum';
import { GlobalListenerEnum } from './GlobalListenerEnum';
import { InputListenerEnum } from './InputListenerEnum';
import { ListenerEnum } from './ListenerEnum';
import { LoginEventEnum } from './LoginEventEnum';
import { RoomIdEnum } from './RoomIdEnum';
import { roomTable } from './roomTable';
import { UIEnum } from './UIEnum';

/**
 * Returns second and later occurrences: [1, 2, 1] gives [1], because `indexOf` finds index 0 for
 * the value at index 2.
 */
function repeated<T>(values: T[]): T[] {
  return values.filter((value, index) => values.indexOf(value) !== index);
}

describe('the shared tables', () => {
  it('have a row for every view that can be opened by name', () => {
    const rows = ui.map((row) => row.name);
    expect(Object.values(UIEnum).filter((name) => !rows.includes(name))).toEqual([]);
  });

  it('spell the bundles as the view table does', () => {
    const rows = ui.map((row) => row.bundle);
    const withoutView = [
      BundleEnum.RELIEF_DIALOG,
      BundleEnum.POLITE_INVITATION_DIALOG,
      BundleEnum.UPDATE_BULLETIN,
    ];
    // Order counts here, so the exceptions stand in the order of `BundleEnum`. The test also fails
    // once one of them gets a view.
    expect(Object.values(BundleEnum).filter((name) => !rows.includes(name))).toEqual(withoutView);
  });

  it('find every configuration row by its own code', () => {
    expect(repeated(ui.map((row) => row.name))).toEqual([]);
    expect(repeated(fan.map((row) => row.type))).toEqual([]);
    expect(repeated(props.propConfigData.map((row) => row.code))).toEqual([]);
  });

  it('never give two events of the bus the same name', () => {
    const tables = [ListenerEnum, GameListenerEnum, GlobalListenerEnum, InputListenerEnum, LoginEventEnum];
    // Flattened into one list, so a clash between two tables is found as well.
    expect(repeated(tables.flatMap((table) => Object.values<string>(table)))).toEqual([]);
  });

  it('know every room', () => {
    // The table's type is partial, so a room without a row still compiles.
    expect(Object.values(RoomIdEnum).filter((id) => !roomTable[id])).toEqual([]);
  });

  it('name an animation for every skeleton', () => {
    expect(Object.keys(EffectSpineNameEnum).sort()).toEqual(Object.keys(EffectSpinePathEnum).sort());
  });
});
