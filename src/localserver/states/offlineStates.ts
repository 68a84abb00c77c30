import { LSBankruptcyState } from './LSBankruptcyState';
import { LSCheckOperateState } from './LSCheckOperateState';
import { LSDelayState } from './LSDelayState';
import { LSDingQueState } from './LSDingQueState';
import { LSGameEndState } from './LSGameEndState';
import { LSGetCardState } from './LSGetCardState';
import { LSGetStartCardState } from './LSGetStartCardState';
import { LSHuanSanZhangState } from './LSHuanSanZhangState';
import { LSInitTableState } from './LSInitTableState';
import { LSJiaoHuanPaiState } from './LSJiaoHuanPaiState';
import { LSMatchingState } from './LSMatchingState';
import { LSOperateState } from './LSOperateState';
import { LSPlayCardState } from './LSPlayCardState';
import { LSPlayEffectState } from './LSPlayEffectState';
import { LSRollDiceState } from './LSRollDiceState';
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
