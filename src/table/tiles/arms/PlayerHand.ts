import { DirectionEnum } from '../../../core/enums/DirectionEnum';
import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import type { SexEnum } from '../../../core/enums/SexEnum';
import { TableEffectTypeEnum } from '../../../core/enums/TableEffectTypeEnum';
import { instantiate, isValid, type Node, type Prefab, type Vec3 } from '../../../engine';
import { Card } from '../../cards/Card';
import { DecoratedHand } from './DecoratedHand';

const THROW = 'play';

/** The hand of a seat. It throws each discard onto its place. */
export class PlayerHand extends DecoratedHand {
  // Linked by the scene.
  /** Holds the tile that is being thrown. */
  finger!: Node;
  cardPrefab!: Prefab<Card>;

  /** The seat that has thrown last. */
  dir: DirectionEnum = DirectionEnum.NONE;

  #code = 0;

  override onLoad(): void {
    this.anim.onFinished(this.#showThrown, this);
  }

  playCard(place: Vec3, code: number, direction: DirectionEnum): void {
    if (!isValid(this.node)) return;
    this.dir = direction;
    this.#code = code;
    this.node.worldPosition = place;

    const tile = instantiate(this.cardPrefab);
    tile?.getComponent(Card)?.bindData(code);
    if (tile) this.finger.addChild(tile);
    for (const anim of [this.anim, this.glovesAnim]) {
      anim?.setSpeed(THROW, gameContext.timeScale);
      anim?.play(THROW);
    }

    const user = gameContext.gameDataHelper.getUserByDir(direction);
    if (user) appContext.audioManager.setPaiAudio(code, user.sex as SexEnum | undefined);
  }

  /** The tile touches the table: from now on it belongs to the discards. */
  placeCard(): void {
    this.finger.destroyChildren();
    appContext.listenerMgr.trigger(GameListenerEnum.HAND_PLACE_CARD, this.dir);
  }

  /** What others have discarded is shown large for a moment. */
  #showThrown(): void {
    if (this.dir === DirectionEnum.BOTTOM) return;
    appContext.listenerMgr.trigger(
      GameListenerEnum.PLAY_GAME_2D_EFFECT,
      TableEffectTypeEnum.CARD_SHOW_EFFECT,
      this.dir,
      this.#code,
    );
  }
}
