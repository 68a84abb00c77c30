/*
 * Follows the rounds and shows the two dice only during the throw and the deal. A DICE round rolls
 * them with a sound, while a FA_PAI round just lays them down.
 */
import { News } from '../../../core/data/News';
import { AudioEnum } from '../../../core/enums/AudioEnum';
import { DataEnum } from '../../../core/enums/DataEnum';
import { ServerGameState } from '../../../core/enums/ServerGameState';
import { Component } from '../../../engine';
import type { GameDataWrapper } from '../../data/GameDataWrapper';
import type { DiceMove } from './DiceMove';

/** Throws the dice that open the wall; they lie there until the deal is over. */
export class DicesShow extends Component {
  // Linked by the scene.
  diceOne!: DiceMove;
  diceTwo!: DiceMove;

  #rounds!: News<GameDataWrapper>;

  override onLoad(): void {
    this.#rounds = new News(DataEnum.GAME_DATA_WRAPPER);
  }

  override update(): void {
    if (!this.#rounds.arrived()) return;
    const round = this.#rounds.value;
    if (!round) return;
    const isThrow = round.state === ServerGameState.DICE;
    const isShown = isThrow || round.state === ServerGameState.FA_PAI;
    // Comes before the values are set, because a die hides itself when its value has no face.
    this.diceOne.node.active = isShown;
    this.diceTwo.node.active = isShown;
    if (isThrow) {
      this.bindData(round);
      appContext.audioManager.setAudioWityEnum(AudioEnum.DICE);
    } else if (isShown && round.dice.length === 2) {
      // A die that is still rolling ignores this and stops on its own value, so the deal can't cut
      // a throw short.
      this.diceOne.lie(round.dice[0]);
      this.diceTwo.lie(round.dice[1]);
    }
  }

  bindData({ dice }: GameDataWrapper): void {
    if (dice.length !== 2) return;
    this.diceOne.bindData(dice[0]);
    this.diceTwo.bindData(dice[1]);
  }
}
