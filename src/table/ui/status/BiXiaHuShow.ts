import { ServerGameState } from '../../../core/enums/ServerGameState';
import { Component, type Effect, isValid, type Node } from '../../../engine';
import type { GameDataWrapper } from '../../data/GameDataWrapper';
import type { TableWrapper } from '../../data/TableWrapper';
import { SpineEffect } from '../../effects/SpineEffect';

/** The mark of a round that counts double, because nobody has won the one before. */
export class BiXiaHuShow extends Component {
  biXiaHuSign!: Node;
  /** Announces the mark when the round begins. */
  spine!: Effect;
  isPlayedBiXiaHu = false;

  override onEnable(): void {
    this.isPlayedBiXiaHu = false;
  }

  updateSelf(round: GameDataWrapper | null): void {
    if (!round?.state) return;
    if (round.state !== ServerGameState.START_ROUND) this.isPlayedBiXiaHu = false;
    else if (!this.isPlayedBiXiaHu) this.#announce();
  }

  /** Before the deal the sign waits for its announcement, but that of the last round goes at once. */
  updateTable(_table: TableWrapper): void {
    const { gameDataHelper } = gameContext;
    const isDealt = gameDataHelper.getGameState() > ServerGameState.DICE;
    if (isDealt || this.isPlayedBiXiaHu || !gameDataHelper.isBiXiaHu()) this.#showSign();
  }

  #showSign(): void {
    this.biXiaHuSign.active = gameContext.gameDataHelper.isBiXiaHu();
  }

  #announce(): void {
    if (!gameContext.gameDataHelper.isBiXiaHu()) return;
    this.isPlayedBiXiaHu = true;
    this.scheduleOnce(() => {
      if (!isValid(this.spine)) return;
      // The call that opens the round is still there, in the same place.
      for (const call of this.node.parent?.getComponentsInChildren(SpineEffect) ?? []) call.giveWay();
      this.spine.node.active = true;
      this.spine.onComplete(() => {
        this.spine.node.active = false;
        this.#showSign();
      });
      this.spine.play(0, 'animation');
    }, 1);
  }
}
