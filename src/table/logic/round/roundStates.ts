import { BetweenRoundState } from './BetweenRoundState';
import { DingQueState } from './DingQueState';
import { FaPaiState } from './FaPaiState';
import { GameEndState } from './GameEndState';
import { InitTableState } from './InitTableState';
import { RoundingState } from './RoundingState';
import type { TableStateAdapter } from './TableStateAdapter';

/** The moments of a round that the client marks; through all others the last one lasts. */
export const roundStates = (): TableStateAdapter[] => [
  new InitTableState(),
  new FaPaiState(),
  new DingQueState(),
  new GameEndState(),
  new BetweenRoundState(),
  new RoundingState(),
];
