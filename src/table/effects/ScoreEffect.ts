/*
 * Shows the amounts of one seat as rows of signed numbers that fade in and out together. init
 * hides the rows, lets calcPosX sort the parts and choose the common start, fills a row for each
 * known part and then plays. The order matters: setFontAndScore relies on the sorting that
 * calcPosX does in the caller's own array. The rows share scoreUIOpacity, whose tween calls done()
 * at its end, even when no row was filled.
 */
import { ScoreComposedTypeEnum as Part } from '../../core/enums/ScoreComposedTypeEnum';
import { type Label, type Node, type Opacity, stopTweens, tween } from '../../engine';
import { BaseTableEffect } from './BaseTableEffect';
import type { ScoreEffectData } from './ScoreEffectData';

/** Half the width of a digit. */
const HALF_DIGIT = 25;

/** What a seat gains or pays, part by part. */
export class ScoreEffect extends BaseTableEffect {
  // Linked by the prefab.
  /** The picture fonts of gains, and of losses and nothing. */
  font: readonly [gain: string, loss: string] = ['', ''];
  scoreNode!: Node;
  scoreLabel!: Label;
  shieldScoreNode!: Node;
  shieldScoreLabel!: Label;
  critScoreNode!: Node;
  critScoreLabel!: Label;
  /** A double bet, added fan, or both, as its two marks tell. */
  jiaBeiFanNode!: Node;
  jiaBeiFanLabel!: Label;
  fanNode!: Node;
  beiNode!: Node;
  monthCardNode!: Node;
  monthCardLabel!: Label;
  vipNode!: Node;
  vipLabel!: Label;
  scoreUIOpacity!: Opacity;

  override init(parts?: ScoreEffectData[]): void {
    super.init();
    const { scoreNode, shieldScoreNode, critScoreNode, jiaBeiFanNode, monthCardNode, vipNode } = this;
    // setFontAndScore only switches rows on, so one left over from the last use of this node would
    // otherwise stay visible.
    for (const row of [scoreNode, shieldScoreNode, critScoreNode, jiaBeiFanNode, monthCardNode, vipNode]) {
      row.active = false;
    }
    this.scoreUIOpacity.value = 0.01;
    const x = this.calcPosX(parts);
    this.setFontAndScore(parts ?? [], x);
    this.play();
  }

  override play(): void {
    super.play();
    // Played again while it runs, the old sequence would otherwise go on beside the new one and
    // call done() too early.
    stopTweens(this.scoreUIOpacity);
    // 0.3 + 1.2 + 0.3 makes 1.8 seconds from the start to done().
    tween(this.scoreUIOpacity)
      .set({ value: 150 })
      .to(0.3, { value: 255 })
      .delay(1.2)
      .to(0.3, { value: 0.01 })
      .call(() => this.done())
      .start();
  }

  override onDisable(): void {
    super.onDisable();
    stopTweens(this.scoreUIOpacity);
  }

  /** Puts the largest part first. All rows start where it has to start to stand in the middle. */
  calcPosX(parts?: ScoreEffectData[]): number {
    if (!parts?.length) return 0;
    parts.sort((a, b) => b.score - a.score);
    // The minus counts as a character: 1200 and -300 both give -100, and 0 gives -25.
    return -HALF_DIGIT * String(parts[0].score).length;
  }

  setFontAndScore(parts: readonly ScoreEffectData[], x: number): void {
    // Of two parts that share a row, the later and so smaller one stays: 800 and then 400 leave
    // +400.
    for (const { type, score } of parts) {
      const row = this.#rowOf(type);
      if (!row) continue;
      const [node, label] = row;
      node.active = true;
      node.x = x;
      this.setFont(label, score);
      // JIA_BEI shows beiNode alone, JIA_FAN fanNode alone, and JIA_FAN_AND_BEI both.
      if (node === this.jiaBeiFanNode) {
        this.fanNode.active = type !== Part.JIA_BEI;
        this.beiNode.active = type !== Part.JIA_FAN;
      }
    }
  }

  setFont(label: Label, score: number): void {
    const [gain, loss] = this.font;
    label.font = score > 0 ? gain : loss;
    label.string = score > 0 ? `+${score}` : `${score}`;
  }

  #rowOf(type: Part): [Node, Label] | null {
    switch (type) {
      case Part.NORMAL:
        return [this.scoreNode, this.scoreLabel];
      case Part.SHIELD:
        return [this.shieldScoreNode, this.shieldScoreLabel];
      case Part.CRIT:
        return [this.critScoreNode, this.critScoreLabel];
      case Part.JIA_BEI:
      case Part.JIA_FAN:
      case Part.JIA_FAN_AND_BEI:
        return [this.jiaBeiFanNode, this.jiaBeiFanLabel];
      case Part.MONTH_CARD:
        return [this.monthCardNode, this.monthCardLabel];
      case Part.VIP:
        return [this.vipNode, this.vipLabel];
      default:
        return null;
    }
  }
}
