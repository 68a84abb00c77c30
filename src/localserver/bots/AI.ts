import { OperateEnum } from '../../core/enums/OperateEnum';
import { SeatStateEnum } from '../../core/enums/SeatStateEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { RED_DRAGON } from '../../rules/redDragon';
import { suitOf } from '../../rules/tiles';
import type { LSGameData } from '../LSGameData';
import type { LSSeatData } from '../LSSeatData';
import { discard, hasDrawn, sortHand } from '../play/hand';
import { answer, hasOffers } from '../play/offers';
import { drawFrom } from '../play/seating';
import { isPlaying } from '../play/turns';

const RELIEF = 10_000;
/** Seconds for which the table waits for the others who are broke, once a bot has helped itself. */
const WAIT_AFTER_RELIEF = 60;

/** Plays one seat: every three seconds it looks at the round and does what the moment asks, as the player would. */
export class AI {
  seatNumber = 0;
  _timer = 1;
  _delay = 4;
  /** Reliefs left. */
  _canReceiveCount = 0;

  bindData(seatNumber: number): void {
    this.seatNumber = seatNumber;
    this._canReceiveCount = 1;
    this.refreshDelay();
  }

  refreshDelay(): void {
    this._timer = 1;
    this._delay = 4;
  }

  updateSelf(dt: number): void {
    const round = localServer.stateData.lsGameData;
    if (!round) LogUtil.error('没有游戏数据');
    const seat = round?.seats.find(({ num }) => num === this.seatNumber);
    this._timer += dt;
    if (seat && this._timer < this._delay) return;
    this.refreshDelay();
    if (round && seat) this.#act(round, seat);
  }

  #act(round: LSGameData, seat: LSSeatData): void {
    if (seat.seatState === SeatStateEnum.WAIT_RECHARGE) this.#recover(round, seat);
    else if (!isPlaying(seat)) return;
    else if (hasOffers(seat)) takeFirstOffer(seat);
    else if (seat.num === round.curSeat && hasDrawn(seat)) {
      discard(round, seat, chooseDiscard(seat));
      sortHand(seat);
    }
  }

  #recover(round: LSGameData, seat: LSSeatData): void {
    if (this._canReceiveCount <= 0) {
      seat.seatState = SeatStateEnum.GIVE_UP;
      return;
    }
    this._canReceiveCount--;
    seat.user.money += RELIEF;
    seat.seatState = SeatStateEnum.DEFAULT;
    round.countdown = WAIT_AFTER_RELIEF;
  }
}

/** Passing is offered last, so a bot never does. */
function takeFirstOffer(seat: LSSeatData): void {
  const [{ type, cards }] = seat.operateList;
  answer(seat, type || OperateEnum.NONE, cards[0]);
}

/** The void suit first, then anything but a wild. */
function chooseDiscard({ handCards, queType }: LSSeatData): number {
  const unwanted = handCards.find((tile) => suitOf(tile) === queType);
  const plain = handCards.filter((tile) => tile !== RED_DRAGON);
  return unwanted ?? drawFrom(plain.length > 0 ? plain : handCards);
}
