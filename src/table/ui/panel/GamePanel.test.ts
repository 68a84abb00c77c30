/*
 * Checks what the panel does by itself rather than through its displays: the flight of beans to
 * the player's face, the switch for a quick start, and whether round tasks are shown. Each test
 * starts a whole panel and replaces just those answers of the managers that it needs.
 */
import { expect, it, vi } from 'vitest';
import { ListenerEnum } from '../../../core/enums/ListenerEnum';
import { RechargeLabelEnum } from '../../../core/enums/RechargeLabelEnum';
import { ServerTableState } from '../../../core/enums/ServerGameState';
import { UIEnum } from '../../../core/enums/UIEnum';
import { LoadStatics } from '../../../core/LoadStatics';
import { type Vec3, vec3 } from '../../../engine';
import { startPanel } from '../testing';

it('lets beans fly to the own face, unless the settlement shows them', () => {
  const { app, sit, step, heard } = startPanel();
  sit(ServerTableState.MATCHING);
  step();
  const flights = () => heard.filter(([event]) => event === ListenerEnum.PLAY_2D_EFFECT);
  app.uiMgr.isDialogShow = (name) => name === UIEnum.SMALL_SETTLEMENT_DIALOG;
  app.listenerMgr.trigger(ListenerEnum.GOLDEN_EGG_FLY);
  expect(flights()).toEqual([]);
  app.uiMgr.isDialogShow = () => false;
  app.listenerMgr.trigger(ListenerEnum.GOLDEN_EGG_FLY);
  // The trigger passes the event, the kind of effect, where it is, the count, the directions, the
  // starts and the ends. The directions are skipped here.
  const [[, kind, at, count, , [start], [end]]] = flights() as [
    [string, number, Vec3, number, number[], Vec3[], Vec3[]],
  ];
  expect([kind, at, count, start]).toEqual([1, vec3(), 6, vec3(0, 34)]);
  // The own face is at the lower left.
  expect(end.x).toBeLessThan(-500);
});

it('does not send players who have just begun to another room', () => {
  const { app, panel } = startPanel();
  const settings = { quickStartSwitch: true };
  app.configMgr.getRemoteGameConfigData = () => settings as never;
  // Switching the node off and on runs onEnable again. All three calls share one settings object,
  // and nothing turns the switch back on: that is why the last open(0) gives false although the
  // first gave true.
  const open = (label: RechargeLabelEnum) => {
    LoadStatics.activeLabel = label;
    panel.node.active = false;
    panel.node.active = true;
    return settings.quickStartSwitch;
  };
  expect([open(0), open(RechargeLabelEnum.NEW_USER), open(0)]).toEqual([true, false, false]);
});

it.each([
  { tableType: 3001, roundTaskSwitch: true, isShown: true },
  { tableType: 3001, roundTaskSwitch: false, isShown: false },
  { tableType: 1001, roundTaskSwitch: true, isShown: false },
])(
  'shows round tasks where there are some: room $tableType, switch $roundTaskSwitch',
  ({ tableType, roundTaskSwitch, isShown }) => {
    const { sit, panel } = startPanel({ tableType, settings: { roundTaskSwitch } });
    sit(ServerTableState.MATCHING);
    // onShow is what asks for round tasks, so it is called once the seats are known.
    panel.onShow();
    expect(panel.roundTask?.active).toBe(isShown);
    expect(vi.mocked(appContext.statisticsMgr.addQuibIndividualBehavior)).toHaveBeenCalledWith(
      'game_panel_show',
    );
  },
);
