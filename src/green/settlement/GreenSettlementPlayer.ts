/*
 * Shows one seat of a finished round: the name of its direction, and the nickname and face of
 * whoever sat there.
 */
import { type Face, showFace } from '../../core/ui/showFace';
import { StringExtension } from '../../core/util/StringExtension';
import { Component, type Label, type Sprite, type SpriteFrame } from '../../engine';
import type { SeatDataWrapper } from '../../table/data/SeatDataWrapper';

/** One who has played the round, and where they sat. */
export class GreenSettlementPlayer extends Component implements Face {
  // Linked by the prefab.
  avatar!: Sprite;
  defaultAvatar: SpriteFrame | null = null;
  nickname!: Label;
  dir!: Label;

  avatarUrl: string | null = null;

  bindData({ dir, user }: SeatDataWrapper): void {
    this.dir.string = gameContext.gameDataHelper.getDirName(dir) ?? '';
    // A seat without a user gets its direction only; nickname and face stay as they were.
    if (!user) return;
    this.nickname.string = StringExtension.getSubStrString(user.nickname, 4);
    showFace(this, user.headIcon);
  }
}
