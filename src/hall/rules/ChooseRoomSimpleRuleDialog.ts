/*
 * Leads the player through the pages and on to the detailed rules. An arrow only asks the page
 * view to turn; clickPage answers the turn and brings arrows and dots in line with the new index.
 * The mode given to bindData becomes a rule code, which is kept until clickMore passes it on.
 */
import { GameModeEnum } from '../../core/enums/GameModeEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';
import { open } from '../../core/ui/views';
import type { Node, PageView } from '../../engine';
import { ChooseRoomRuleCodeEnum } from './ChooseRoomRuleCodeEnum';
import type { ChooseRoomSimpleRuleDotItem } from './ChooseRoomSimpleRuleDotItem';

const ruleCodes: Partial<Record<number, ChooseRoomRuleCodeEnum>> = {
  [GameModeEnum.LIU_GE_HONG_ZHONG]: ChooseRoomRuleCodeEnum.LIU_HONG_ZHONG,
  [GameModeEnum.XUE_LIU_CHENG_HE]: ChooseRoomRuleCodeEnum.SI_HONG_ZHONG,
  [GameModeEnum.WU_HONG_ZHONG]: ChooseRoomRuleCodeEnum.WU_HONG_ZHONG,
};

/** The game in five pages. They are the same for all modes; the mode chooses where the details open. */
export class ChooseRoomSimpleRuleDialog extends BaseUI {
  // Linked by the prefab.
  leftArrow!: Node;
  rightArrow!: Node;
  pageView!: PageView;
  dotList: ChooseRoomSimpleRuleDotItem[] = [];

  ruleCode = 0;

  /**
   * Opening is not a turn, so arrows and dots get their first state here.
   */
  override onEnable(): void {
    this.showArrow();
  }

  bindData(mode: number): void {
    this.setRuleCode(mode);
    report('show');
  }

  setRuleCode(mode: number): void {
    // A mode that the table does not list gives 0, which is none of the rule codes.
    this.ruleCode = ruleCodes[mode] ?? 0;
  }

  clickLeftArrow(): void {
    // There is no page before index 0; showArrow hides this arrow there.
    this.pageView.turnTo(this.pageView.index - 1);
    report('click_left');
  }

  clickRightArrow(): void {
    this.pageView.turnTo(this.pageView.index + 1);
    report('click_right');
  }

  /** After every turn, by an arrow or a swipe. */
  clickPage(): void {
    this.showArrow();
    report('click_page');
  }

  showArrow(): void {
    const { index } = this.pageView;
    this.setDotActive(index);
    this.leftArrow.active = index > 0;
    // The dots stand for the pages: with five of them the arrow shows at index 0 to 3 and is
    // hidden at 4.
    this.rightArrow.active = index < this.dotList.length - 1;
  }

  setDotActive(page: number): void {
    for (const [i, dot] of this.dotList.entries()) dot.setDotShow(i === page);
  }

  clickMore(): void {
    report('click_more');
    open(UIEnum.CHOOSE_ROOM_DETAIL_RULE_DIALOG, [this.ruleCode]);
    this.closeDialog();
  }

  clickClose(): void {
    this.closeDialog();
    report('close');
  }

  closeDialog(): void {
    appContext.uiMgr.hideUI(UIEnum.CHOOSE_ROOM_SIMPLE_RULE_DIALOG);
  }
}

const report = (what: string): void =>
  appContext.statisticsMgr.addQuibIndividualBehavior(`chooseRoom_simpleRule_${what}`);

declare global {
  interface Views {
    ChooseRoomSimpleRuleDialog: ChooseRoomSimpleRuleDialog;
  }
}
