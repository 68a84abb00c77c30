import { ListenerEnum } from '../../core/enums/ListenerEnum';
import { Effect, type Node } from '../../engine';

/**
 * The figure of an activity. It plays "idle", or "doze" while there is nothing to get, and "cheer" once when the player
 * has taken a reward: only then is nothing in front of it.
 */
export class Mascot extends Effect {
  dozesWhile: Node | null = null;

  #mood = '';

  override onEnable(): void {
    super.onEnable();
    this.onComplete(() => {
      this.#mood = '';
    });
    appContext.listenerMgr.add(ListenerEnum.GOLDEN_EGG_FLY, this, this.cheer);
  }

  override onDisable(): void {
    super.onDisable();
    appContext.listenerMgr.removeAll(this);
  }

  override lateUpdate(): void {
    const mood = this.dozesWhile?.active ? 'doze' : 'idle';
    if (this.#mood === mood || this.#mood === 'cheer') return;
    this.#mood = mood;
    this.play(0, mood, true);
  }

  cheer(): void {
    this.#mood = 'cheer';
    this.play(0, 'cheer');
  }
}
