import { type GameItemData, GameItemType } from '../../core/config/remote/NavigateConfigContainer';
import type { BaseItemList } from '../../core/ui/list/BaseItemList';
import {
  Component,
  type Node,
  type Size2D,
  type Sprite,
  type SpriteFrame,
  screen,
  stopTweens,
  tween,
} from '../../engine';

/** The drawer with more games: it slides in, and the play modes make room. */
export class HallPanelBtn extends Component {
  gameList!: BaseItemList<GameItemData>;
  moreNode!: Node;
  modelNode!: Node;
  /** Mirrored while the drawer is closed. */
  arrow!: Node;
  buttonSprite!: Sprite;
  /** Closed, open. */
  imgSpriteFrameList: Array<SpriteFrame | null> = [];
  qiPaiHeJi!: Size2D;

  animTime = 0.3;
  /** The drawer when closed and when open, and the play modes while it is open. */
  moreFarPosX = 0;
  moreZeroPosX = -1220;
  modelFarPosX = -1600;

  override onLoad(): void {
    const games = appContext.configHelper.getNavigateData()?.gameDatas;
    this.gameList.refreshList(games?.map((game) => game && { ...game, type: GameItemType.HALL }));
    // Taken once: a second touch may come while the drawer is still on its way back.
    this.moreFarPosX = this.moreNode.x;
  }

  override onEnable(): void {
    this.modelFarPosX = -screen.visible.width;
    this.moreZeroPosX = -screen.visible.width + 1.5 * this.qiPaiHeJi.width;
  }

  override onDisable(): void {
    this.#set(false, (node, x) => {
      node.x = x;
    });
  }

  onClickMoreGame(): void {
    this.#set(this.arrow.scale.x < 0, (node, x) => tween(node).to(this.animTime, { x }).start());
  }

  #set(isOpen: boolean, move: (node: Node, x: number) => void): void {
    this.arrow.setScale(isOpen ? 1 : -1, 1, 1);
    this.buttonSprite.frame = this.imgSpriteFrameList[isOpen ? 1 : 0];
    stopTweens(this.modelNode);
    stopTweens(this.moreNode);
    move(this.modelNode, isOpen ? this.modelFarPosX : 0);
    move(this.moreNode, isOpen ? this.moreZeroPosX : this.moreFarPosX);
  }
}
