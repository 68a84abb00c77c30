/*
 * Writes a player's beans to the data container step by step and counts how often the player is
 * reported broke.
 */
import { expect, it, vi } from 'vitest';
import { startNetwork } from '../../net/testing';
import { DataEnum } from '../enums/DataEnum';
import { LoadStatics } from '../LoadStatics';

it('a player who goes broke is reported once in a round', () => {
  const { app, host, step } = startNetwork();
  const round = vi.spyOn(LoadStatics, 'todayPlayedRound', 'get').mockReturnValue(1);
  // Round 1 reports the first 0 but not the repeated one. The last 0 counts again because the
  // round is 2 by then, not because 300 came between.
  const reports = [500, 0, 0, 300, 0].map((money, index) => {
    if (index === 4) round.mockReturnValue(2);
    host.pass(1);
    app.dataRep.getContainer(DataEnum.USER)?.write({ money }, host.now());
    step();
    return vi.mocked(app.statisticsMgr.newUserEvent).mock.calls.length;
  });
  expect(reports).toEqual([0, 1, 1, 1, 2]);
  expect(app.statisticsMgr.newUserEvent).toHaveBeenLastCalledWith('房间界面_破产');
});
