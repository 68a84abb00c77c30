/*
 * Shows the stored season when the panel is enabled and lets the player claim the awards for tiers
 * reached. onEnable copies the awards and both levels into fields, which the award slots and the
 * claim button then work from. A claim goes to the server, whose answer moves hasAcqAwardLevel on;
 * the slots are redrawn once the award dialog calls back. The other buttons report an event and
 * open a list, start a game or close the panel.
 */
import { GameConfig } from '../../core/config/GameConfig';
import { DataEnum } from '../../core/enums/DataEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { RoomUtil } from '../../core/room/RoomUtil';
import { BaseUI } from '../../core/ui/BaseUI';
import { showTier } from '../../core/ui/showTier';
import { open } from '../../core/ui/views';
import { StringExtension } from '../../core/util/StringExtension';
import { isValid, type Label, type Node, type Sprite, type SpriteFrame } from '../../engine';
import { ask } from '../../net/ask';
import type { HallCmd } from '../../net/messages';
import { stored } from '../../net/store';
import { RankListEnum } from './RankListEnum';

type Season = HallCmd.GetQualifyingInfoResult;
type TierAward = HallCmd.QualifyingLevelAwardData;

const TAKEN = '已领取';
const NOTHING = '无奖励可领取';

/** The ranked season: the player's tier and score, the awards for tiers reached, and the ways to its lists. */
export class RankingPanel extends BaseUI {
  // Linked by the prefab.
  seasonLabel!: Label;
  seasonTimeLabel!: Label;
  rankIcon!: Sprite;
  rankName!: Sprite;
  /** The tiers' names as pictures, the lowest first. */
  rankNameSpFs: Array<SpriteFrame | null> = [];
  progress!: Sprite;
  progressLabel!: Label;
  currentAwardNode!: Node;
  currentNoAwardNode!: Node;
  currentAwardLabel!: Label;
  claimableEffect!: Node;
  nextAwardNode!: Node;
  nextNoAwardNode!: Node;
  nextAwardLabel!: Label;

  /**
   * Searched in the order the server sent, so the lowest tier is found first only if the list
   * ascends by level.
   */
  awardList: TierAward[] = [];
  /** The highest tier whose award has been claimed. */
  hasAcqAwardLevel = 0;
  /**
   * The tier the player has now, and the upper limit for what can be claimed.
   */
  currentLevel = 0;

  override onEnable(): void {
    const season = stored<Season>(DataEnum.GET_QUALIFYING_INFO_RESULT);
    // Without a stored season nothing is drawn and no event is sent.
    if (!season) return;
    this.#showHeader(season);
    this.#showScore(season);
    this.awardList = season.qLevelAwardData;
    this.hasAcqAwardLevel = season.acqAwardLevel;
    this.currentLevel = season.currentLevel;
    // Has to follow the fields above, as it reads awardList and currentLevel.
    this.#showAwards(season.acqAwardLevel);
    report('显示成功');
  }

  /** The server chooses the tier whose award it gives. */
  clickAcqAwardNow(): void {
    // Equal levels mean that every tier reached has been claimed, so no request goes out.
    if (this.hasAcqAwardLevel === this.currentLevel) {
      appContext.uiMgr.showToast('您已领完奖励~');
      return;
    }
    ask<HallCmd.AcqQualifyingLevelAwardResult>(
      appContext.cmdBuilder.createAcqQualifyingLevelAward(),
      DataEnum.ACQ_QUALIFYING_LEVEL_AWARD_RESULT,
      ({ acqAwardLevel, unreceivedProps }) => {
        // Set as soon as the answer comes, before the dialog, so another press already compares
        // with the new level.
        this.hasAcqAwardLevel = acqAwardLevel;
        if (!unreceivedProps) appContext.uiMgr.showToast('缺少奖励数据~');
        else
          appContext.queueDialogHelper.showAcqUnreceivedDialog(unreceivedProps, () =>
            this.#onTaken(acqAwardLevel),
          );
      },
    );
  }

  clickRankingList(): void {
    report('点击排行榜');
    open(UIEnum.RANKING_LIST_DIALOG, [RankListEnum.LIST]);
  }

  clickHistoryLevelInfo(): void {
    report('点击赛季纪录');
    open(UIEnum.RANKING_LIST_DIALOG, [RankListEnum.HISTORY]);
  }

  clickQualifyingAwardInfo(): void {
    report('点击赛季奖励');
    open(UIEnum.RANK_AWARD_DIALOG);
  }

  clickQuickStart(): void {
    report('点击快速开始');
    RoomUtil.quickStart();
  }

  clickClose(): void {
    report('点击返回');
    appContext.uiMgr.hideUI(UIEnum.RANKING_PANEL);
  }

  #showHeader({ qNumber, qTime, currentLevel }: Season): void {
    // A season without number or time leaves the whole header as it was, the tier included.
    if (!qNumber || !qTime) return;
    this.seasonLabel.string = `S${qNumber}赛季`;
    this.seasonTimeLabel.string = qTime;
    if (!currentLevel) return;
    // Tiers count from 1 and the array from 0: tier 1 takes entry 0. A tier past the last picture
    // gives null.
    this.rankName.frame = this.rankNameSpFs[currentLevel - 1] ?? null;
    showTier(this.rankIcon, currentLevel, 'large');
  }

  /**
   * Fills the bar and its label: a score of 30 with a goal of 120 gives 0.25 and "30/120". From
   * MAX_RANK on there is no next goal, so the bar is full and the score stands alone.
   */
  #showScore({ currentLevel, currentLevelScore: score, nextLevelScore: goal }: Season): void {
    if (currentLevel >= GameConfig.MAX_RANK) {
      this.progress.fill = 1;
      this.progressLabel.string = String(score);
      return;
    }
    // The server may leave the goal out.
    this.progress.fill = goal > 0 ? score / goal : 0;
    this.progressLabel.string = `${score}/${goal}`;
  }

  /**
   * Runs from the award dialog's callback, when the panel may be gone already. Only the drawing
   * depends on isValid; the event is sent in either case.
   */
  #onTaken(level: number): void {
    if (isValid(this)) {
      if (level === this.currentLevel) this.#showCurrent(TAKEN, true);
      else this.#showAwards(level);
    }
    appContext.statisticsMgr.sendEvent('排位赛_获得段位奖励', { rankLevel: level });
  }

  /** The award that is due after those up to `claimed`, and the one after that. */
  #showAwards(claimed: number): void {
    // With 2 claimed, tier 4 reached and awards for tiers 1 to 5, the award due is that of tier 3,
    // and the next is that of tier 4. With 4 claimed nothing is due, the slot reads 已领取, and the
    // next is tier 5.
    const due = this.#firstAward(claimed, this.currentLevel);
    const text = textOf(due);
    if (claimed === this.currentLevel) this.#showCurrent(TAKEN, true);
    else this.#showCurrent(text ?? NOTHING, Boolean(due), Boolean(text));

    // The limit is one tier above the current one, so the slot can show an award that is still to
    // be reached.
    const next = this.#firstAward(due && text ? due.level : claimed, this.currentLevel + 1);
    this.nextAwardNode.active = Boolean(next);
    this.nextNoAwardNode.active = !next;
    this.nextAwardLabel.string = textOf(next) ?? NOTHING;
  }

  /**
   * Keeps the two pictures of the slot opposite to each other. The claim prompt stays off unless
   * asked for, as for an award already taken.
   */
  #showCurrent(text: string, hasAward: boolean, isClaimable = false): void {
    this.currentAwardLabel.string = text;
    this.currentAwardNode.active = hasAward;
    this.currentNoAwardNode.active = !hasAward;
    this.claimableEffect.active = isClaimable;
  }

  /**
   * The lower bound is left out and the upper one included: above 2 and up to 4 matches tiers 3
   * and 4. Undefined when none fits.
   */
  #firstAward(above: number, upTo: number): TierAward | undefined {
    return this.awardList.find(({ level }) => level > above && level <= upTo);
  }
}

/**
 * Puts the panel's prefix before each event, so '点击返回' is sent as '排位赛_点击返回'.
 */
const report = (event: string) => appContext.statisticsMgr.sendEvent(`排位赛_${event}`);

/** Null for a tier that brings nothing. */
function textOf(entry: TierAward | undefined): string | null {
  const award = entry?.levelAward;
  // A missing entry, a missing award and a count of 0 all end here, and the callers put 无奖励可领取
  // instead.
  if (!award?.count) return null;
  // An award whose code has no config still shows its count, with an empty name before the x.
  const name = appContext.configHelper.getPropConfigData(award.code)?.name ?? '';
  return `${name}x${StringExtension.getCnSimpleNumber(award.count)}`;
}

declare global {
  interface Views {
    RankingPanel: RankingPanel;
  }
}
