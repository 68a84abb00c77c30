/*
 * Shows one page out of a list, chosen by a mode and a topic. The mode is kept in curCode, while
 * the topic is read from the basicRuleToggle tab whenever a mode is picked. Both ways lead to
 * showItem, which checks the mode's tab and has loadPrefab swap the page; the event is reported
 * after that.
 */
import { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';
import { instantiate, type Node, type Prefab, type Toggle } from '../../engine';
import { ChooseRoomRuleCodeEnum } from './ChooseRoomRuleCodeEnum';

/** All rules and all patterns of each mode. */
export class ChooseRoomDetailRuleDialog extends BaseUI {
  // Linked by the prefab.
  basicRuleToggle!: Toggle;
  basicFanToggle!: Toggle;
  liuHongZhongToggle!: Toggle;
  siHongZhongToggle!: Toggle;
  wuHongZhongToggle!: Toggle;
  /** Holds the page that shows. */
  viewNdoe!: Node;
  /** For each rule code in turn: its rules, then its patterns. */
  prefabList: Prefab[] = [];

  /**
   * Stays 0 until a valid code comes in; after that it is the mode that the topic tabs keep to.
   */
  curCode = 0;

  bindData(code: number): void {
    this.#showMode(code, 'show');
  }

  clickLiuHongZhongToggle(): void {
    this.#showMode(ChooseRoomRuleCodeEnum.LIU_HONG_ZHONG, 'click_liuhongzhong');
  }

  clickSiHongZhongToggle(): void {
    this.#showMode(ChooseRoomRuleCodeEnum.SI_HONG_ZHONG, 'click_sihongzhong');
  }

  /** The tab of the mode without red dragons. */
  clickHuanSanZhangToggle(): void {
    this.#showMode(ChooseRoomRuleCodeEnum.WU_HONG_ZHONG, 'click_huansanzhang');
  }

  clickTopRuleToggle(): void {
    this.showItem(this.curCode, true);
    report('click_baseRule');
  }

  clickTopFanToggle(): void {
    this.showItem(this.curCode, false);
    report('click_baseFan');
  }

  showItem(code: number, isRules: boolean): void {
    // Codes start at 1, the list at 0. A code outside 1 to 3 finds no tab, and then tabs, page and
    // curCode stay as they are.
    const toggle = [this.liuHongZhongToggle, this.siHongZhongToggle, this.wuHongZhongToggle][code - 1];
    if (!toggle) return;
    this.curCode = code;
    toggle.isChecked = true;
    // Code 3 with patterns gives 2 * 2 + 1 = 5, the last of the six pages.
    this.loadPrefab(2 * (code - 1) + (isRules ? 0 : 1));
  }

  loadPrefab(index: number): void {
    // Walks a copy, since destroying a child may change the list itself. The old page goes even if
    // the index has no prefab, which leaves the area empty.
    for (const old of [...this.viewNdoe.children]) old.destroy();
    const page = this.prefabList[index] && instantiate(this.prefabList[index]);
    if (page) this.viewNdoe.addChild(page);
  }

  clickClose(): void {
    this.closeDialog();
    report('close');
  }

  closeDialog(): void {
    appContext.uiMgr.hideUI(UIEnum.CHOOSE_ROOM_DETAIL_RULE_DIALOG);
  }

  #showMode(code: number, event: string): void {
    this.showItem(code, this.basicRuleToggle.isChecked);
    report(event);
  }
}

const report = (what: string): void =>
  appContext.statisticsMgr.addQuibIndividualBehavior(`chooseRoom_detailRule_${what}`);

declare global {
  interface Views {
    ChooseRoomDetailRuleDialog: ChooseRoomDetailRuleDialog;
  }
}
