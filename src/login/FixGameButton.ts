import { Component, host } from '../engine';

/** Repairs a broken installation: what was downloaded is thrown away and fetched again. */
export class FixGameButton extends Component {
  clickFixGame(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior('start_panel_click_fixGame');
    appContext.sdk.showModal(
      '确认修复',
      '修复完成后需要重新获取资源，是否确定修复',
      () => this.#fix(),
      null,
      true,
    );
  }

  #fix(): void {
    host.clearDownloads?.();
    appContext.sdk.showModal('', '请重新进入游戏', () => appContext.sdk.exitProgram(), null, false);
  }
}
