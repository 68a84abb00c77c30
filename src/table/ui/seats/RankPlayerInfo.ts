import { ServerGameState } from '../../../core/enums/ServerGameState';
import type { SetSpriteByFrame } from '../../../core/ui/widget/SetSpriteByFrame';
import type { Node, Sprite, SpriteFrame } from '../../../engine';
import { CardTypeEnum } from '../../../rules/enums/CardTypeEnum';
import type { SeatDataWrapper } from '../../data/SeatDataWrapper';
import type { SeatWrapper } from '../../data/SeatWrapper';
import { PlayerInfo, show } from './PlayerInfo';

/** The answers when a seat is asked to double: no, double, super double. */
const answers = [1, 2, 4];
const [no] = answers;

/**
 * A player in the ranked season, with their tier. Rounds may begin with a swap of tiles, a void suit and doubles:
 * then the seat also shows how far it has decided.
 */
export class RankPlayerInfo extends PlayerInfo {
  // Linked by the prefab; a mark that is missing is left out.
  rank: SetSpriteByFrame | null = null;
  /** Is choosing the tiles to swap. */
  huanSanZhang: Node | null = null;
  dingQueSign: Node | null = null;
  alreadyDingQueSign: Node | null = null;
  /** The answer of the seat, with a picture for each of `answers`. */
  jiaBei: Sprite | null = null;
  jiaBeiFrame: SpriteFrame[] = [];
  fanBei: Sprite | null = null;
  fanBeiFrame: SpriteFrame[] = [];
  /** The seat has doubled. */
  jiaBeiNode: Node | null = null;
  fanBeiNode: Node | null = null;

  override updateSelf(seat: SeatWrapper, round?: SeatDataWrapper): void {
    this.showPlayer(seat, round);
    this.rank?.bindData(seat.user?.qLevel ?? 0);
    this.showRound();
    this.#showDecisions();
  }

  #showDecisions(): void {
    const state = gameContext.gameDataHelper.getGameState();
    const { exchangeCards, queType, jiaBei, fanBei } = this.seatData;
    show(this.huanSanZhang, state === ServerGameState.HUAN_SAN_ZHANG && exchangeCards.length === 0);

    const isVoiding = state === ServerGameState.DING_QUE;
    const hasVoided = queType !== CardTypeEnum.DEFAULT;
    show(this.dingQueSign, isVoiding && !hasVoided);
    show(this.alreadyDingQueSign, isVoiding && hasVoided);

    showAnswer(this.jiaBei, state === ServerGameState.JIA_BEI, this.jiaBeiFrame[answers.indexOf(jiaBei)]);
    showAnswer(this.fanBei, state === ServerGameState.FAN_BEI, this.fanBeiFrame[answers.indexOf(fanBei)]);
    show(this.jiaBeiNode, jiaBei > no);
    show(this.fanBeiNode, fanBei > no);
  }
}

function showAnswer(sprite: Sprite | null, isAsked: boolean, frame: SpriteFrame | undefined): void {
  if (!sprite) return;
  sprite.node.active = isAsked;
  if (isAsked) sprite.frame = frame ?? null;
}
