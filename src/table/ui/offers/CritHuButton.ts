import { Component, color, type Label, type Node, type Sprite } from '../../../engine';
import type { Card2D } from '../../cards/Card2D';
import { playsWithProps } from './critCards';

const normal = color('#ffffff');
const grey = color('#7d7d7d');

/** Wins with a crit card: the same hand for several times its worth. */
export class CritHuButton extends Component {
  content!: Node;
  /** Above the button: what it does, and what the win would be worth. */
  captions!: Node;
  card2D!: Card2D;
  fanLabel!: Label;
  /** Crit cards that the player has. */
  countLabel!: Label;
  mutipleLabel!: Label;
  // Greyed without a card.
  grayButtonHu!: Sprite;
  grayButtonBg!: Sprite;
  grayLabel!: Label;

  override start(): void {
    this.content.active = playsWithProps() ?? this.content.active;
  }

  bindData(tile: number, fan: number): void {
    const factor = gameContext.gameDataHelper.getGameDataCritNum();
    const cards = appContext.userHelper.getCritCard();
    this.card2D.bindData(tile);
    this.fanLabel.string = `${fan * factor}花`;
    this.countLabel.string = `暴击卡:${cards}`;
    this.mutipleLabel.string = `x${factor}`;
    // Without a card nobody can get that much, and the own discards may lie there.
    this.captions.active = cards > 0;
    for (const part of [this.grayButtonHu, this.grayButtonBg, this.grayLabel]) {
      part.color = cards > 0 ? normal : grey;
    }
  }

  clickCritHuButton(): void {
    const { userHelper, uiMgr, networkManager, cmdBuilder } = appContext;
    if (userHelper.getCritCard() > 0) networkManager.send(cmdBuilder.createUseCritCard());
    else uiMgr.showToast('您当前暴击卡数量不足~');
  }
}
