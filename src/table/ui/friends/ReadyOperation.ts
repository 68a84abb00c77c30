import { Component, type Node } from '../../../engine';

/** Lets a friend say that the next round may begin, and take it back. */
export class ReadyOperation extends Component {
  readyBtn!: Node;
  cancelReadyBtn!: Node;

  bindData(): void {
    const seat = gameContext.gameDataHelper.getMineSeat();
    this.readyBtn.active = seat?.ready === false;
    this.cancelReadyBtn.active = seat?.ready === true;
  }

  onClickReady(): void {
    appContext.networkManager.send(appContext.cmdBuilder.createReady(true));
  }

  onClickCancelReady(): void {
    appContext.networkManager.send(appContext.cmdBuilder.createReady(false));
  }
}
