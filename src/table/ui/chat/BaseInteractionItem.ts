import { InterActionEnum } from '../../../core/enums/InterActionEnum';
import { Component, type Effect, type EffectData, tween, type Vec2 } from '../../../engine';
import { chatConfig } from './chatConfig';

export const THROW = 'Chu';
export const FLY = 'Fei';
/** What each prop does when it lands, in the order of their codes. */
export const HITS = ['Sui', 'Ganbei', 'Pai', 'Daoshui', 'Baozha'] as const;

const FLIGHT_SECONDS = 0.8;

/** A prop on its way from one player to another. It removes itself after its hit. */
export class BaseInteractionItem extends Component {
  // Linked by the prefab.
  /** The animations of each prop. */
  skes: EffectData[] = [];
  ske!: Effect;

  bindData(start: Vec2, target: Vec2, code: number): void {
    const index = code - InterActionEnum.BRICK;
    const hit = HITS[index];
    if (!hit) {
      console.error(`type ${code} error`);
      this.node.destroy();
      return;
    }
    const { node, ske } = this;
    node.setPosition(start.x, start.y);
    ske.drop();
    ske.data = this.skes[index];
    ske.onComplete((_track, name) => {
      if (name === THROW) this.#fly(target, hit, code);
      else node.destroy();
    });
    ske.play(0, THROW);
    ske.queue(0, FLY, true);
    node.active = true;
  }

  #fly({ x, y }: Vec2, hit: string, code: number): void {
    const sound = chatConfig()?.getActionByCode(code)?.audio;
    tween(this.node)
      .to(FLIGHT_SECONDS, { x, y }, { easing: 'backIn' })
      .call(() => {
        this.ske.play(0, hit);
        if (sound) appContext.audioManager.setAudio(sound);
      })
      .start();
  }
}
