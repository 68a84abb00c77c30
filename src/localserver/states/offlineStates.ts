import { LSMatchingState } from './LSMatchingState';
import { LSInitTableState } from './LSInitTableState';
import { LSRollDiceState } from './LSRollDiceState';
import { LSGetStartCardState } from './LSGetStartCardState';
import { LSHuanSanZhangState } from './LSHuanSanZhangState';
import { LSJiaoHuanPaiState } from './LSJiaoHuanPaiState';
import { LSDingQueState } from './LSDingQueState';
import { LSPlayCardState } from './LSPlayCardState';
import { LSGetCardState } from './LSGetCardState';
import { LSCheckOperateState } from './LSCheckOperateState';
import { LSOperateState } from './LSOperateState';
import { LSPlayEffectState } from './LSPlayEffectState';
import { LSBankruptcyState } from './LSBankruptcyState';
import { LSGameEndState } from './LSGameEndState';
import { LSDelayState } from './LSDelayState';
import type { LSTableStateAdapter } from './LSTableStateAdapter';

/**
 * An offline round. It is set up in the order of the first seven; then the turns go round until the wall is empty
 * or three seats have given up:
 *
 *     discard → delay → offers → [answers → effects → [bankruptcy]] → draw → offers → […] → discard
 */
export const offlineStates = (): LSTableStateAdapter[] => [
  new LSMatchingState(),
  new LSInitTableState(),
  new LSRollDiceState(),
  new LSGetStartCardState(),
  new LSHuanSanZhangState(),
  new LSJiaoHuanPaiState(),
  new LSDingQueState(),
  new LSPlayCardState(),
  new LSGetCardState(),
  new LSCheckOperateState(),
  new LSOperateState(),
  new LSPlayEffectState(),
  new LSBankruptcyState(),
  new LSGameEndState(),
  new LSDelayState(),
];
