/*
 * Fills one row of the round record from one payment. The wording comes from describeRecord, the
 * figures are coloured by their sign, and the tile and the bean appear where they apply. bindData
 * sets each linked part or its visibility every time, so a row that is bound again shows nothing
 * of the record before.
 */
import { GameModeEnum } from '../../core/enums/GameModeEnum';
import { BaseReuseItem } from '../../core/ui/list/BaseReuseItem';
import { StringExtension } from '../../core/util/StringExtension';
import { color, type Label, type Node } from '../../engine';
import type { RoomCmd } from '../../net/messages';
import type { Card2D } from '../../table/cards/Card2D';
import { describeRecord, reasonOf } from './describeRecord';

const winColor = color('#e1533e');
const loseColor = color('#388241');

/** One payment: what for, how much, and with whom. */
export class RecordItem extends BaseReuseItem<RoomCmd.EventRecord> {
  // Linked by the prefab.
  descriptionLabel!: Label;
  reasonLabel!: Label;
  huaLabel!: Label;
  scoreLabel!: Label;
  positionLabel!: Label;
  bean!: Node;
  /** The tile that was won on. */
  card!: Card2D;

  override bindData(record: RoomCmd.EventRecord): void {
    super.bindData(record);
    const { gameDataHelper } = gameContext;
    const { totalFan, winPlayerScore, settlementRecord, huCard } = record;
    this.descriptionLabel.string = describeRecord(record);
    this.reasonLabel.string = reasonOf(record);
    this.huaLabel.string = `${totalFan}花`;
    // Zero takes the winning colour: 0花 is red, -10花 is green.
    this.huaLabel.color = totalFan >= 0 ? winColor : loseColor;
    this.scoreLabel.string = StringExtension.getCnSimpleNumber(winPlayerScore);
    this.scoreLabel.color = winPlayerScore >= 0 ? winColor : loseColor;
    // The seat numbers of all the other parties go in together, [2, 3, 4] when three of them pay,
    // and come back as one text.
    this.positionLabel.string =
      gameDataHelper.getPlayerPos(settlementRecord.map(({ number }) => number)) ?? '';
    // Rounds in friend mode show the score without the bean.
    this.bean.active = gameDataHelper.getPlayMode() !== GameModeEnum.FRIEND;
    this.card.node.active = huCard > 0;
    // A huCard of 0 means no tile; the card is hidden then, so the face it still carries does not
    // matter.
    if (huCard > 0) this.card.bindData(huCard);
  }
}
