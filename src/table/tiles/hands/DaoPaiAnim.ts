import { ServerGameState } from '../../../core/enums/ServerGameState';
import { stopTweens, tween, type Vec3, vec3 } from '../../../engine';
import type { GameDataWrapper } from '../../data/GameDataWrapper';
import type { TableView } from '../../GameLogic';
import { SeatViews } from '../SeatViews';
import { type Side, sides } from '../seats';
import type { OtherHandCards } from './OtherHandCards';

/** Out of sight. */
const PARKED = vec3(0, -1000, 32.5);

const CENTRE = vec3();
const LOWER_EDGE = vec3(0.5, 0.5, -1.8);

/** Where hands go before they fall over; the one opposite is there already. */
const places: Partial<Record<Side['name'], Vec3>> = {
  right: vec3(35, 0, 0),
  left: vec3(-35, 0, 0),
};

/** Pushes all hands down at the end of the round, so that everybody sees them. Until then it keeps them upright. */
export class DaoPaiAnim extends SeatViews<OtherHandCards> implements TableView {
  #state = 0;

  bindData(round: GameDataWrapper): void {
    const isDown = this.#state === ServerGameState.BETWEEN_ROUND;
    this.#state = round.state;
    if (round.state !== ServerGameState.BETWEEN_ROUND) this.#reset(round);
    else if (!isDown) this.#pushDown();
  }

  /** A seat that has won lays its hand down at once, the faces hidden. */
  #reset(round: GameDataWrapper): void {
    this.seat(round, (row, seat, { turn }) => {
      stopTweens(row.node);
      row.setCardAnchor(CENTRE);
      row.node.eulerAngles = vec3(seat?.isHu && row !== this.bottom ? 90 : 0, turn, 0);
    });
    this.bottom.node.position = PARKED;
  }

  #pushDown(): void {
    for (const { name, turn } of sides) {
      const row = this[name];
      row.setCardAnchor(LOWER_EDGE);
      row.node.active = true;
      stopTweens(row.node);
      if (row === this.bottom) {
        // The own one has been seen all the time. As it fell, the lamp's reflection would wipe out its faces.
        row.node.position = vec3(0, 0, 35);
        row.node.eulerAngles = vec3(-90);
        continue;
      }
      tween(row.node)
        .to(0.2, { position: places[name] ?? {}, eulerAngles: vec3(0, turn, 0) })
        .to(0.3, { eulerAngles: vec3(-90, turn, 0) })
        .start();
    }
  }
}
