/*
 * Shows the games of one placement in turn and opens the one whose turn it is when the icon is
 * touched. onLoad picks the config and decides whether the icon shows at all; from then on update
 * counts the time and #showNext moves currentIndex, which a click uses to find its game. Pictures
 * that have loaded are kept by index and shown again without a request.
 */
import { QuibNewUserEventCodeEnum as Event } from '../../core/analytics/QuibEventEnum';
import type { IconConfigData, Placement } from '../../core/config/remote/NavigateConfigContainer';
import { LoadStatics } from '../../core/LoadStatics';
import { LogUtil } from '../../core/log/LogUtil';
import { Component, isValid, remote, type Sprite, type SpriteFrame } from '../../engine';

/** Shows other mini games in turn, and opens the one that is touched. */
export class NavigateToMiniGameIcon extends Component {
  /**
   * Must be set before onLoad, which picks the config by it.
   */
  pos: Placement = 'hall';
  currentSpriteConfig: Sprite | null = null;

  config: IconConfigData | null = null;
  /** Seconds that each game stays, and that this one has. */
  switchTime = 1;
  currentTime = 0;
  /**
   * Starts one before the first, so that the first step lands on 0.
   */
  currentIndex = -1;
  dataIsLoad = false;
  isSettingSprite = false;
  readonly #pictures = new Map<number, SpriteFrame>();

  override onLoad(): void {
    const placements = appContext.configHelper.getNavigateData();
    if (!placements?.hall) return;
    this.config = placements[this.pos] ?? null;
    this.switchTime = this.config?.jumpInterval ?? this.switchTime;
    // At least one entry must be filled: #showNext looks for the next filled one and would loop
    // for ever without any.
    this.dataIsLoad = Boolean(this.config?.jumpSwitch) && this.#games.some(Boolean);
    this.node.active = this.dataIsLoad;
    if (this.dataIsLoad) this.#showNext();
  }

  override update(dt: number): void {
    // A single game has nothing to take turns with, and without a config the list is empty.
    if (this.#games.length < 2) return;
    this.currentTime += dt;
    if (this.currentTime >= this.switchTime) this.#showNext();
  }

  click(): void {
    if (!this.dataIsLoad) return;
    const { sdk, statisticsMgr } = appContext;
    // The number of rounds played today is appended to the code, so 3 rounds count under another
    // code than 4.
    const count = (event: string) => statisticsMgr.addQuibNewUserEvent(event + LoadStatics.todayPlayedRound);
    count(Event.CLICK_DAO_LIANG_ICON_ROUND_);
    const game = this.#games[this.currentIndex];
    if (!game?.jumpAppId) return;
    // The touched game starts its full time again.
    this.currentTime = 0;
    // Makes the callback for one outcome. The dialog's icon sends an event with the game's name,
    // the other placements count a code by rounds.
    const report = (ofDialog: string, ofOthers: string) => () =>
      this.pos === 'back_hall' ? statisticsMgr.sendEvent(ofDialog, { name: game.name }) : count(ofOthers);
    sdk.navigateToMiniProgram(
      game.jumpAppId,
      report('弹脸导量_点击前往_允许', Event.GO_DAO_LIANG_ICON_ROUND_),
      report('弹脸导量_点击前往_取消', Event.CANCEL_GO_DAO_LIANG_ICON_ROUND_),
    );
  }

  get #games() {
    return this.config?.gameList ?? [];
  }

  #showNext(): void {
    const games = this.#games;
    this.currentTime = 0;
    // Skips empty entries and wraps at the end: with three games, index 2 is followed by 0.
    do this.currentIndex = (this.currentIndex + 1) % games.length;
    while (!games[this.currentIndex]);
    this.#showPicture(this.currentIndex, games[this.currentIndex]?.jumpImageUrl ?? '');
  }

  #showPicture(index: number, address: string): void {
    const sprite = this.currentSpriteConfig;
    if (!sprite || this.isSettingSprite) return;
    const known = this.#pictures.get(index);
    if (known) {
      sprite.frame = known;
      return;
    }
    this.isSettingSprite = true;
    remote.load<SpriteFrame>(address, { ext: '.png' }, (error, picture) => {
      if (!isValid(this.node)) return;
      // Cleared before the error is looked at, or one failed picture would block all later loads.
      this.isSettingSprite = false;
      if (!picture) return LogUtil.error(error);
      // Kept under the index that was asked for, since currentIndex may have moved on meanwhile.
      this.#pictures.set(index, picture);
      sprite.frame = picture;
    });
  }
}
