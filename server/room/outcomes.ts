import type { Stakes } from '../rooms';
import { balanceOf, type HouseBonus } from './round/payments';
import type { Round } from './round/Round';

/** A win of a player, as features hear of it. */
export interface Win {
  stakes: Stakes;
  hua: number;
  /** What the other seats have paid for it. */
  gain: number;
}

export interface WinExtras {
  bonuses?: HouseBonus[];
  /** Only shown: the beans that the feature has put aside for the winner. */
  piggyBankAward?: number;
}

/** How a round has ended for one player. It is plain data, which a feature may keep. */
export interface SettledRound {
  stakes: Stakes;
  /** False where points are played for. */
  isForBeans: boolean;
  /** Below 0 for a loss. Bonuses count, the ticket does not. */
  gain: number;
  /** How many times the player has won, and lost all beans. */
  wins: number;
  bankruptcies: number;
  gaveUp: boolean;
}

/** For the season and for the player's record alike. */
export const isWon = ({ gain, gaveUp }: Pick<SettledRound, 'gain' | 'gaveUp'>): boolean =>
  gain > 0 && !gaveUp;

export function outcomeOf(round: Round, seat: number) {
  const { won, isOut } = round.seats[seat - 1];
  return { gain: balanceOf(round.events, seat), wins: won.length, gaveUp: isOut };
}
