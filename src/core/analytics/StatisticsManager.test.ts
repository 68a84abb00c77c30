/*
 * Drives a real StatisticsManager over a core started anew for each test, and judges it by the
 * console line that sendEvent writes on every host before it checks for WeChat.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { DataEnum } from '../enums/DataEnum';
import { LoadStatics } from '../LoadStatics';
import { startCore } from '../testing';
import { StatisticsManager } from './StatisticsManager';

let core: ReturnType<typeof startCore>;
const statistics = new StatisticsManager();

beforeEach(() => {
  core = startCore();
  LoadStatics.init();
});

/**
 * The second and fourth arguments of that line are the name and the merged parameters.
 */
const sent = () => vi.mocked(console.info).mock.calls.map(([, name, , params]) => [name, params]);

it('tells new players apart and says where the player is', () => {
  statistics.newUserEvent('大厅', { ab: 'mine' });
  const params = { newOldUser: '普通用户_新用户', curRoom: '大厅', ab: 'mine', rechargeUserLabel: '0' };
  expect(sent()).toEqual([
    ['新_大厅', params],
    ['大厅', params],
  ]);
});

it('reports first rounds only while none has been finished', () => {
  statistics.firstRoundSendEvent('开始');
  // With one finished round the second call stays silent.
  core.receive(DataEnum.USER, { roundCount: 1 });
  statistics.firstRoundSendEvent('开始');
  expect(sent().map(([name]) => name)).toEqual(['第一局_开始']);
});
