/*
 * Prepares a fresh round: a shuffled wall, four seats and an AI for each seat that is not the
 * player's. The table is then marked as in play, and the dice follow.
 */
import { RED_DRAGON } from '../../rules/redDragon';
import { AI } from '../bots/AI';
import { LSGameStateCodeEnum } from '../LSGameStateCodeEnum';
import type { LSGameStateData } from '../LSGameStateData';
import { seatPlayers } from '../play/seating';
import { LSPauseState } from './LSPauseState';

/** One tile of each kind; the wall holds four such sets. */
const SET = [
  ...[1, 2, 3, 4, 5, 6, 7, 8, 9].flatMap((value) => [10 + value, 20 + value, 30 + value]),
  RED_DRAGON,
];

/** The wall is built and everybody sits down. */
export class LSInitTableState extends LSPauseState {
  readonly code = LSGameStateCodeEnum.INIT_TABLE;
  intervalTime = 2;

  initialize({ round }: LSGameStateData): void {
    this.log('enter init table state');
    // 27 suited tiles and the red dragon make 28 kinds, so four sets give 112 tiles.
    round.cards = [...SET, ...SET, ...SET, ...SET];
    gameContext.cardHelper.shuffle(round.cards);
    round.seats = seatPlayers();
    for (const { num, isMine } of round.seats) {
      if (isMine) continue;
      const bot = new AI();
      // The AI is tied to its seat by number, so the seats must exist first, and it is bound
      // before the manager gets it.
      bot.bindData(num);
      localServer.aiManager.addAI(bot);
    }
    round.tableState = LSGameStateCodeEnum.GAING;
    this.writeGameData(round);
  }

  finish(): LSGameStateCodeEnum {
    return LSGameStateCodeEnum.ROLL_DICE;
  }
}
