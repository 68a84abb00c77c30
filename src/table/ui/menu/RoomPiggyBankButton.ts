/*
 * Gives feedback when a win puts beans aside, and opens the piggy bank on a press. While enabled,
 * the component listens for PLAY_PIGGY_BANK; the event's amount goes to `save`, which sends beans
 * flying to the button and plays a flash. The amount appears only when that flash completes, then
 * rises and fades.
 */
import { DirectionEnum } from '../../../core/enums/DirectionEnum';
import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import { TableEffectTypeEnum } from '../../../core/enums/TableEffectTypeEnum';
import { StringExtension } from '../../../core/util/StringExtension';
import { Component, type Effect, type Label, type Opacity, stopTweens, tween, vec3 } from '../../../engine';
import { openPiggyBank } from '../../../rewards/piggyBank/openPiggyBank';

/** Beans of a win leave from here, below the middle of the table. */
const WIN = vec3(0, -150);
const BEANS = 6;

/** Every own win puts some beans aside. */
export class RoomPiggyBankButton extends Component {
  /** Lights up when beans come. */
  flashSke!: Effect;
  winMoneyLabel!: Label;
  winMoneyOpacity!: Opacity;

  override onEnable(): void {
    appContext.listenerMgr.add(GameListenerEnum.PLAY_PIGGY_BANK, this, this.save);
  }

  override onDisable(): void {
    appContext.listenerMgr.removeAll(this);
  }

  save(award: number): void {
    const end = this.node.parent?.position ?? vec3();
    // The count comes first, then directions, starts and ends as one-element lists, in the order
    // the effect event receives them.
    const flight = [BEANS, [DirectionEnum.NONE], [WIN], [end]];
    const { JIN_DOU_FEI } = TableEffectTypeEnum;
    const { listenerMgr } = appContext;
    listenerMgr.trigger(GameListenerEnum.PLAY_GAME_2D_EFFECT, JIN_DOU_FEI, DirectionEnum.CENTER, ...flight);
    this.flashSke.node.active = true;
    this.flashSke.onComplete(() => {
      this.flashSke.node.active = false;
      // An award of 0 still gets beans and flash, but no "+0".
      if (award) this.#showAward(award);
    });
    this.flashSke.play(0, 'animation');
  }

  clickPiggyBank(): void {
    openPiggyBank();
  }

  #showAward(award: number): void {
    const { winMoneyLabel: label, winMoneyOpacity: opacity } = this;
    // A label from an earlier win may still be moving; its tweens would go on changing position
    // and opacity after the reset below.
    stopTweens(label.node);
    stopTweens(opacity);
    label.node.setPosition(0, 0);
    label.node.scale = 0;
    opacity.value = 255;
    label.string = `+${StringExtension.getCnSimpleNumber(award)}`;
    label.node.active = true;
    tween(label.node)
      .to(0.3, { scale: vec3(1, 1, 1) })
      .delay(0.5)
      .to(0.5, { y: 30 })
      .start();
    // Waits for growth and pause, 0.3 + 0.5 = 0.8 seconds, so the fade runs together with the
    // rise.
    tween(opacity).delay(0.8).to(0.5, { value: 0 }).start();
  }
}
