import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import { Component, type Label, type Node } from '../../engine';
import type { GameCmd, UserCmd } from '../../net/messages';
import { beansIn } from '../../rewards/claim/beansIn';
import type { VipGiftAward } from './VipGiftAward';

type Bind = (cell: VipGiftAward, prop: UserCmd.Props, isProp: boolean, isMany: boolean) => void;

/** One gift in two cells: the beans, and whatever else there is. */
export class VipGiftSection {
  title!: Label;
  content!: Node;
  /** Shows in place of the content where the level has no such gift. */
  empty!: Node;
  cells: VipGiftAward[] = [];

  show(title: string, gift: UserCmd.Props[], bind: Bind): void {
    this.title.string = title;
    this.content.active = gift.length > 0;
    this.empty.active = gift.length === 0;
    if (gift.length === 0) return;
    const [beans, others] = this.cells;
    const isMany = gift.length > 2;
    const allBeans = { code: PropCodeEnum.GOLDEN_EGG, count: beansIn(gift), leftTime: 0 };
    bind(beans, isMany ? allBeans : gift[0], false, false);
    others.node.active = gift.length > 1;
    if (gift.length > 1) bind(others, gift[1], true, isMany);
  }
}

/** The gifts of a level, the one for reaching it and the one for each day, and whether they can be taken now. */
export class VipGiftShow extends Component {
  readonly privilegeGift = new VipGiftSection();
  readonly dailyGift = new VipGiftSection();
  receiveButton!: Node;
  tomorrowButton!: Node;
  notReachedButton!: Node;

  bindData(
    config: GameCmd.VipConfigData | null,
    claimable: readonly number[] | null,
    isAcqDaily: boolean,
  ): void {
    if (!config) return;
    const { level } = config;
    this.dailyGift.show(`VIP${level}每日礼包`, config.dailyAwards, (cell, prop, ...kind) =>
      cell.bindDataDailyGift(prop, level, isAcqDaily, ...kind),
    );
    this.privilegeGift.show(`VIP${level}特权礼包`, config.levelAwards, (cell, prop, ...kind) =>
      cell.bindDataPrivilegeGift(prop, level, claimable, ...kind),
    );

    const own = appContext.userHelper.getCurVipLevel();
    const isDue = Boolean(claimable?.includes(level)) || (own === level && isAcqDaily);
    this.notReachedButton.active = own < level;
    this.receiveButton.active = own >= level && isDue;
    this.tomorrowButton.active = own === level && !isDue;
  }
}
