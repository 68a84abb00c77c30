import { QuibNewUserEventCodeEnum } from '../../core/analytics/QuibEventEnum';
import { AudioEnum } from '../../core/enums/AudioEnum';
import { StringExtension } from '../../core/util/StringExtension';
import { Component, type Label, type Node, type Sprite, type SpriteFrame } from '../../engine';
import type { RoomCmd } from '../../net/messages';
import type { GameDataWrapper } from '../../table/data/GameDataWrapper';
import type { SeatDataWrapper } from '../../table/data/SeatDataWrapper';
import { beansOf } from './beans';
import { countRound } from './countRound';
import { isWin } from './wins';

/** The places in `winOrLoserImg`. */
const Result = { WIN: 0, LOSE: 1, DRAW: 2 } as const;

/**
 * What the wins of the round have changed for each seat, who has gained most, and how it went for the player. Each
 * list has an entry for every seat, in the order of the round's seats.
 */
export class SettlementChangeCoin extends Component {
  // Linked by the prefab.
  /** Beans. */
  labelList: Label[] = [];
  /** Points of the winning patterns. */
  huaLabelList: Label[] = [];
  /** The marks of the big winners. */
  daYingJiaList: Node[] = [];
  /** The own result on its ribbon. */
  winOrLoserSprite!: Sprite;
  winOrLoserImg: (SpriteFrame | null)[] = [];
  /** Number fonts: of gains, and of all else. */
  fontList: string[] = [];
  /** Light behind a won round. */
  winLight: Node | null = null;

  override onEnable(): void {
    for (const mark of this.daYingJiaList) mark.active = false;
  }

  bindData({ seats }: GameDataWrapper): void {
    if (!seats.some(({ isMine }) => isMine)) return;
    const beans = this.labelList.map((_, i) => this.#showSeat(i, seats[i]));
    const most = Math.max(...beans);
    this.daYingJiaList.forEach((mark, i) => {
      mark.active = most > 0 && beans[i] === most;
    });
  }

  getChangeCoin(records: readonly RoomCmd.EventRecord[]): number {
    return beansOf(records.filter(isWin));
  }

  /** What the wins were worth. Not every payer has that much: where the beans went the other way, what was paid. */
  getChangeHua(records: readonly RoomCmd.EventRecord[]): number {
    const hua = records.filter(isWin).reduce((sum, { totalFan }) => sum + totalFan, 0);
    const paid = this.getChangeCoin(records) / gameContext.gameDataHelper.getRoomBottom();
    return hua * paid < 0 && Number.isFinite(paid) ? Math.trunc(paid) || Math.sign(paid) : hua;
  }

  /** Gives back the beans that the seat has won or lost. */
  #showSeat(i: number, seat: SeatDataWrapper | undefined): number {
    const label = this.labelList[i];
    const huaLabel = this.huaLabelList[i];
    if (!seat || !label || !huaLabel) return 0;
    const beans = this.getChangeCoin(seat.eventRecord);
    label.font = this.fontList[beans > 0 ? 0 : 1];
    label.string = signed(beans);
    huaLabel.string = `${signed(this.getChangeHua(seat.eventRecord))}花`;
    if (seat.isMine) this.#showResult(seat, beans);
    return beans;
  }

  #showResult({ isHu }: SeatDataWrapper, beans: number): void {
    const isDrawn = gameContext.gameDataHelper.isHuangZhuang();
    const result = isDrawn ? Result.DRAW : isHu ? Result.WIN : Result.LOSE;
    const hasWon = result === Result.WIN;
    this.winOrLoserSprite.frame = this.winOrLoserImg[result];
    if (this.winLight) this.winLight.active = hasWon;
    appContext.audioManager.setAudioWityEnum(hasWon ? AudioEnum.WIN_BGM : AudioEnum.LOSE_BGM);
    const { SETTLEMENT_SUCCESS_WIN_ROUND_, SETTLEMENT_SUCCESS_LOSE_ROUND_ } = QuibNewUserEventCodeEnum;
    countRound(beans >= 0 ? SETTLEMENT_SUCCESS_WIN_ROUND_ : SETTLEMENT_SUCCESS_LOSE_ROUND_);
  }
}

const signed = (amount: number): string =>
  `${amount < 0 ? '' : '+'}${StringExtension.getCnSimpleNumber(amount)}`;
