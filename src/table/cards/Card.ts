import { Component, stopTweens, tween, type Vec3 } from '../../engine';
import { type Material, type Mesh, Node3D } from '../../engine/3d';

/** A tile of the 3D table. Unturned it lies flat, face up, its upper edge away from the player. */
export class Card extends Component {
  static override readonly nodeType = Node3D;

  /** Draws the tile. Its node is the anchor that the push-down of the hands moves. */
  cardRender: Mesh | null = null;

  protected code = 0;

  /** The code of the tile; 0 while none is bound. */
  get value(): number {
    return this.code;
  }

  /** A hidden tile is bound as 0: it keeps the face it had, which nobody sees. */
  bindData(code: number, gray = false): void {
    this.code = code;
    this.setMatTexture(gray);
  }

  setMatTexture(gray = false): void {
    const { cardModelManager } = gameContext;
    const mesh = this.code ? cardModelManager.getCardModel(this.code) : null;
    if (!mesh || !this.cardRender) return;
    this.cardRender.mesh = mesh;
    this.setMaterial(
      gray ? cardModelManager.getGrayCardMaterial() : cardModelManager.getNormalCardMaterial(),
    );
  }

  refreshMaterial(): void {
    this.setMaterial(gameContext.cardModelManager.getNormalCardMaterial());
  }

  /** Marks the tile when it is of the same kind as the one that the player has raised. */
  refreshHighLight(code: number): void {
    const { cardModelManager } = gameContext;
    this.setMaterial(
      code === this.code
        ? cardModelManager.getChoosenCardMaterial()
        : cardModelManager.getNormalCardMaterial(),
    );
  }

  setActive(shown: boolean): void {
    this.node.active = shown;
  }

  /** Where the tile is drawn within its node. */
  setModelAnchor(position: Vec3): void {
    if (this.cardRender) this.cardRender.node.position = position;
  }

  /** A drawn tile comes down on a hidden hand, or on one that lies open. */
  playShakeAnim(done?: () => void, target?: object, isHu = false): void {
    const { node } = this;
    const { x } = node.position;
    const [from, to] = isHu
      ? [
          { position: { x, y: 0, z: -4 }, eulerAngles: { x: 0, y: 30, z: 0 } },
          { x: 0, y: 0, z: 0 },
        ]
      : [
          { position: { x, y: 4, z: 0 }, eulerAngles: { x: 90, y: 0, z: 30 } },
          { x: 90, y: 0, z: 0 },
        ];
    stopTweens(node);
    tween(node)
      .set(from)
      .to(
        0.3 / gameContext.timeScale,
        { position: { x, y: 0, z: 0 }, eulerAngles: to },
        { easing: 'cubicOut' },
      )
      .call(() => {
        if (done && target) done.call(target);
      })
      .start();
  }

  /** A tile that comes from the pool may still wear, and be doing, what the last table left it with. */
  reset(): void {
    const { node } = this;
    stopTweens(node);
    node.position = { x: 0, y: 0, z: 0 };
    node.eulerAngles = { x: 0, y: 0, z: 0 };
    node.scale = 1;
    node.active = true;
    node.layer = '';
    this.code = 0;
    this.setModelAnchor({ x: 0, y: 0, z: 0 });
  }

  protected setMaterial(material: Material | null): void {
    if (material && this.cardRender) this.cardRender.material = material;
  }
}
