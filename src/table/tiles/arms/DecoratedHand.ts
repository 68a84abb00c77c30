import { GoodsEnum } from '../../../core/enums/GoodsEnum';
import { PropCodeEnum } from '../../../core/enums/PropCodeEnum';
import { LogUtil } from '../../../core/log/LogUtil';
import {
  Animation,
  type AssetType,
  Component,
  instantiate,
  isValid,
  type Node,
  Prefab,
  resources,
} from '../../../engine';
import { type Material, Texture } from '../../../engine/3d';
import type { UserCmd } from '../../../net/messages';

const kinds = [GoodsEnum.GLOVES, GoodsEnum.SHOU_ZHUO, GoodsEnum.RING, GoodsEnum.MEI_JIA];

/** A hand that wears what its player has put on: glove, bracelet, ring and nail polish. */
export abstract class DecoratedHand extends Component {
  // Linked by the scene.
  anim!: Animation;
  shouTaoNode!: Node;
  ringNode!: Node;
  shouZhuoNode!: Node;
  zhiJiaMaterial!: Material;

  /** Moves as the hand does. */
  glovesAnim: Animation | null = null;
  /** By kind, the prop that was put on last. */
  readonly decorationMap = new Map<number, number>();

  /** By kind, the load that counts. */
  readonly #loads = new Map<number, symbol>();

  updateDecorations(decorations: readonly UserCmd.DecorationsInfo[] | undefined): void {
    if (!decorations) return;
    if (decorations.length === 0) this.takeOffAllDecoration();
    for (const worn of decorations) {
      if (!worn.code) {
        this.takeOffDecoration(worn);
      } else if (this.decorationMap.get(worn.type) !== worn.code) {
        this.decorationMap.set(worn.type, worn.code);
        this.showPlayersDecoration(worn);
      }
    }
  }

  showPlayersDecoration(worn: UserCmd.DecorationsInfo): void {
    this.takeOffDecoration(worn);
    const path = appContext.configHelper.getPropConfigData(worn.code)?.resPath;
    if (!path) return;
    const mount = this.#mountOf(worn.type);
    if (mount) this.getPropInstantiate(path, mount, worn.type);
    else if (worn.type === GoodsEnum.MEI_JIA) this.#paintNails(path);
  }

  takeOffDecoration({ type }: Pick<UserCmd.DecorationsInfo, 'type'>): void {
    this.#loads.delete(type);
    this.#mountOf(type)?.destroyChildren();
    if (type === GoodsEnum.GLOVES) this.glovesAnim = null;
    if (type === GoodsEnum.MEI_JIA) this.takeOffNail();
  }

  takeOffAllDecoration(): void {
    for (const type of kinds) this.takeOffDecoration({ type });
  }

  getPropInstantiate(path: string, mount: Node, type: number): void {
    this.#load(type, path, Prefab, (prefab) => {
      const prop = isValid(mount) ? instantiate(prefab) : null;
      if (!prop) return;
      mount.addChild(prop);
      prop.setLayerOfAll('PlayerHand');
      const moves = type === GoodsEnum.GLOVES && prop.getComponent(Animation);
      if (!moves) return;
      // What happens during a clip happens to the hand alone.
      const clips = Object.entries(this.anim.clips).map(([name, clip]) => [name, { ...clip, events: [] }]);
      moves.clips = Object.fromEntries(clips);
      moves.defaultClip = this.anim.defaultClip;
      this.glovesAnim = moves;
    });
  }

  takeOffNail(): void {
    const path = appContext.configHelper.getPropConfigData(PropCodeEnum.NAIL)?.resPath;
    if (path) this.#paintNails(path);
  }

  #paintNails(path: string): void {
    this.#load(GoodsEnum.MEI_JIA, path, Texture, (texture) => {
      if (isValid(this)) this.zhiJiaMaterial.mainTexture = texture;
    });
  }

  #mountOf(type: number): Node | undefined {
    if (type === GoodsEnum.GLOVES) return this.shouTaoNode;
    if (type === GoodsEnum.SHOU_ZHUO) return this.shouZhuoNode;
    return type === GoodsEnum.RING ? this.ringNode : undefined;
  }

  /** What was put on first may arrive last: then nobody waits for it any more. */
  #load<T>(type: number, path: string, kind: AssetType<T>, use: (asset: T) => void): void {
    const load = Symbol(path);
    this.#loads.set(type, load);
    resources.load(path, kind, null, (error, asset) => {
      if (this.#loads.get(type) !== load) return;
      if (asset) use(asset);
      else LogUtil.error(error);
    });
  }
}
