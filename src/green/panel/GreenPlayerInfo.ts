import { DirectionEnum } from '../../core/enums/DirectionEnum';
import { type Face, showFace } from '../../core/ui/showFace';
import { Component, type Node, type Sprite, type SpriteFrame } from '../../engine';
import type { SeatDataWrapper } from '../../table/data/SeatDataWrapper';
import type { SeatWrapper } from '../../table/data/SeatWrapper';
import type { PlayerDingQue } from '../../table/ui/sichuan/PlayerDingQue';

/** A player beside the offline table: their face, the banker's mark and their void suit. */
export class GreenPlayerInfo extends Component implements Face {
  // Linked by the prefab.
  avatar!: Sprite;
  defaultAvatar: SpriteFrame | null = null;
  bankMark!: Node;
  dir: DirectionEnum = DirectionEnum.NONE;
  playerDingQue!: PlayerDingQue;

  avatarUrl: string | null = null;

  updateSelf({ user }: SeatWrapper, round?: SeatDataWrapper): void {
    showFace(this, user?.headIcon);
    this.bankMark.active = round?.isBanker ?? false;
    this.playerDingQue.updateSelf(round, gameContext.gameDataHelper.getGameState());
  }
}
