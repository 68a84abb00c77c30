/*
 * Switches a red dot from the refreshed access flags, polling for news in each frame. It lights
 * when either of two codes is accessible.
 */
import { News } from '../../core/data/News';
import { DataEnum } from '../../core/enums/DataEnum';
import { RedDotCodeEnum } from '../../core/enums/RedDotCodeEnum';
import { Component, type Node } from '../../engine';
import type { RedPointCmd } from '../../net/messages';

/** Says that an invitation has brought somebody, or a reward for it. No layout has it. */
export class HallPoliteInviteRedPoint extends Component {
  redPoint!: Node;

  readonly #dots = new News<RedPointCmd.RefreshUserAccessibleInfoResult>(
    DataEnum.REFRESH_USER_ACCESSIBLE_INFO_RESULT,
  );

  override update(): void {
    const items = this.#dots.arrived() && this.#dots.value?.item;
    // No news or an empty list leaves the dot as it was; a list without both codes turns it off.
    if (!items || items.length === 0) return;
    const isOn = new Map(items.map(({ code, isAccessible }) => [code, isAccessible]));
    this.redPoint.active = Boolean(
      isOn.get(RedDotCodeEnum.GAME_MATCH_MISSION) || isOn.get(RedDotCodeEnum.HAS_INVITATION_PLAYER),
    );
  }
}
