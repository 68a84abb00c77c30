import { DataEnum } from '../../../core/enums/DataEnum';
import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import { InputListenerEnum } from '../../../core/enums/InputListenerEnum';
import { TingHuEnum } from '../../../core/enums/TingHuEnum';
import { LogUtil } from '../../../core/log/LogUtil';
import type { BaseItemList } from '../../../core/ui/list/BaseItemList';
import { StringExtension } from '../../../core/util/StringExtension';
import {
  Component,
  type Label,
  type Node,
  type Sprite,
  type SpriteFrame,
  sizeOf,
  type Touch2D,
  touchAreaOf,
} from '../../../engine';
import type { RoomCmd } from '../../../net/messages';
import { stored } from '../../../net/store';
import type { GameDataWrapper } from '../../data/GameDataWrapper';

const PER_ROW = 10;
const ROWS = 2;
const ROW_HEIGHT = 140;
const EDGES = 30;
/** Three figures with 花, and a gap to the next. */
export const CELL_WIDTH = 104;
/** The summary, at both sides. */
const WINGS = 286;
/** A single row has room to be larger, up to the own face; two must end below the compass. */
const scales = [0.9, 0.67];
const WIDEST = 1050;

/** Where the summary stands on a list of this width, beside one row of tiles and beside two: x, y. */
const WIDTH = 1166;
const places = {
  totalFanNode: [
    [504.8, 116.7],
    [504.8, 213.2],
  ],
  yuShouYiNode: [
    [503.7, 54.6],
    [503.7, 86.9],
  ],
  lineNode: [
    [504.3, 72.2],
    [504.3, 137.6],
  ],
  huXCountNode: [
    [-521.3, 62.5],
    [-521.3, 140],
  ],
} as const;

/** All tiles that win: those of the hand, or those after a discard that the player has in mind. */
export class TingCardUI extends Component {
  /** A touch beside the list closes it, and may pick a tile at once. */
  background!: Node;
  contentNode!: Node;
  listView!: BaseItemList<RoomCmd.TingCard>;
  bgSprite: Sprite | null = null;
  /** For one row and for two. */
  spriteFrameList: Array<SpriteFrame | null> = [];
  totalFanLabel!: Label;
  huXCountLabel!: Label;
  yuShouYiLabel!: Label;
  totalFanNode!: Node;
  yuShouYiNode!: Node;
  lineNode!: Node;
  huXCountNode!: Node;
  /** They carry the summary, and close in on a short row from both sides. */
  leftWing!: Node;
  rightWing!: Node;

  override onEnable(): void {
    const { listenerMgr } = appContext;
    listenerMgr.add(InputListenerEnum.SHOW_TING, this, this.showTing);
    listenerMgr.add(GameListenerEnum.UPDATE_GAME_DATA, this, this.#follow);
    touchAreaOf(this.background).listeners.on('start', this.#touchBackground);
    this.clickHideTing();
  }

  override onDisable(): void {
    appContext.listenerMgr.removeAll(this);
    touchAreaOf(this.background).listeners.off('start', this.#touchBackground);
  }

  showTing(waits?: RoomCmd.TingCard[] | null): void {
    const { gameDataHelper } = gameContext;
    const countsPlainWins = gameDataHelper.isShowPingHu();
    const wins = (waits ?? []).filter(({ huType }) => countsPlainWins || huType !== TingHuEnum.PING_HU);
    // Where there is no room for all, those of which none is left come last.
    const isGone = ({ ting_Card }: RoomCmd.TingCard) => Number(gameDataHelper.getCardLeft(ting_Card) <= 0);
    if (wins.length > PER_ROW * ROWS) wins.sort((a, b) => isGone(a) - isGone(b));
    const shown = wins.slice(0, PER_ROW * ROWS);
    if (waits?.length && shown.length === 0) LogUtil.log('调试 听牌显示 全是小胡', waits);
    if (waits && shown.length > 0) {
      sizeOf(this.contentNode).height = ROW_HEIGHT * Math.ceil(waits.length / PER_ROW) + EDGES;
      this.listView.refreshList(shown);
      this.#arrange(shown.length > PER_ROW ? 1 : 0);
      this.#fit(shown.length);
      this.#sumUp(wins);
    }
    this.contentNode.active = shown.length > 0;
  }

  clickHideTing(): void {
    this.contentNode.active = false;
  }

  #arrange(look: 0 | 1): void {
    if (!this.bgSprite) return;
    this.bgSprite.frame = this.spriteFrameList[look] ?? null;
    for (const name of Object.keys(places) as Array<keyof typeof places>) {
      const [x, y] = places[name][look];
      this[name].setPosition(x, y);
    }
  }

  #fit(count: number): void {
    const rows = Math.ceil(count / PER_ROW);
    const width = WINGS + CELL_WIDTH * Math.min(count, PER_ROW);
    this.contentNode.scale = Math.min(scales[rows - 1], WIDEST / width);
    this.leftWing.x = (WIDTH - width) / 2;
    this.rightWing.x = -this.leftWing.x;
    if (!this.bgSprite) return;
    Object.assign(sizeOf(this.bgSprite.node), { width, height: ROW_HEIGHT * rows + EDGES });
  }

  #sumUp(wins: RoomCmd.TingCard[]): void {
    const [, left, best] = gameContext.gameDataHelper.getTingTotalFanAndTotalCount(wins) ?? [0, 0, 0];
    this.totalFanLabel.string = String(best);
    this.huXCountLabel.string = String(left);
    const room = stored<RoomCmd.RoomData>(DataEnum.ROOM_CONFIG_DATA);
    if (room) this.yuShouYiLabel.string = StringExtension.getCnSimpleNumber(room.bottomPoint * best);
  }

  /** An open list keeps up with the hand. */
  #follow(round: GameDataWrapper): void {
    const waits = round.seats.find(({ isMine }) => isMine)?.tingList;
    if (this.contentNode.active && waits?.length) this.showTing(waits);
  }

  readonly #touchBackground = (touch: Touch2D): void => {
    appContext.listenerMgr.trigger(GameListenerEnum.CLICK_TING_CARD_BACKGROUND, touch);
    this.clickHideTing();
  };
}
