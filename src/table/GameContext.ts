import { Component, type Node, type Vec3 } from '../engine';
import type { Camera } from '../engine/3d';
import type { CardModelManager } from './cards/CardModelManager';
import type { MineHandCards } from './cards/MineHandCards';
import { GameAnimationStateManager } from './GameAnimationStateManager';
import { GameCmdHelper } from './GameCmdHelper';
import { GameDataHelper } from './GameDataHelper';
import { CardHelper } from './helpers/CardHelper';
import { EffectHelper } from './helpers/EffectHelper';
import { FanHelper } from './helpers/FanHelper';
import { HuHelper } from './helpers/HuHelper';
import { OperationHelper } from './helpers/OperationHelper';

/**
 * The root of a table scene. Everything at the table reaches it as the global `gameContext`, which keeps naming the
 * last table after its scene has gone: late records and timers still find its helpers.
 */
export class GameContext extends Component {
  readonly cardHelper = new CardHelper();
  readonly fanHelper = new FanHelper();
  readonly operationHelper = new OperationHelper();
  readonly huHelper = new HuHelper();
  /** Answers questions about the round, the table and the room. */
  readonly gameDataHelper = new GameDataHelper();
  /** Carries out what a player asks of the table as a whole. */
  readonly cmdHelper = new GameCmdHelper();
  readonly effectHelper = new EffectHelper();
  /** Holds views back while a seat replaces its flowers. */
  animationStateMgr!: GameAnimationStateManager;

  // Linked by the scene.
  cardModelManager!: CardModelManager;
  mineHandCards!: MineHandCards;
  camera3D!: Camera;

  /** How much faster than drawn the tiles and hands move. */
  readonly timeScale = 1.5;

  override onLoad(): void {
    globalThis.gameContext = this;
    this.animationStateMgr ??= new GameAnimationStateManager();
  }

  override start(): void {
    this.gameDataHelper.init();
  }

  override update(): void {
    this.animationStateMgr.update();
  }

  /** Where the table's camera sees a place of the 3D world, in the space of a node of the interface. */
  getScreenPos(worldPosition: Vec3, node: Node): Vec3 {
    return this.camera3D.toNode(worldPosition, node);
  }
}
