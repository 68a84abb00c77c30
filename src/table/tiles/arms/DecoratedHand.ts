import type { PropConfigData } from '../../../core/config/PropConfigData';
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

  /** For each mount and for the nails, the load that counts. */
  readonly #loads = new Map<Node | Material, symbol>();

  updateDecorations(decorations: readonly UserCmd.DecorationsInfo[] | undefined): void {
    if (!decorations) return;
    for (const type of kinds) {
      // What isn't worn may be listed without a code, or not at all.
      const worn = decorations.find((decoration) => decoration.type === type && decoration.code);
      if (!worn) this.takeOffDecoration({ type });
      else if (this.decorationMap.get(type) !== worn.code) this.showPlayersDecoration(worn);
    }
  }

  showPlayersDecoration(worn: UserCmd.DecorationsInfo): void {
    this.takeOffDecoration(worn);
    this.decorationMap.set(worn.type, worn.code);
    const prop = appContext.configHelper.getPropConfigData(worn.code);
    const mount = this.#mountOf(worn.type);
    if (mount) this.getPropInstantiate(prop, mount, worn.type === GoodsEnum.GLOVES);
    else if (worn.type === GoodsEnum.MEI_JIA) this.#paintNails(prop);
  }

  takeOffDecoration({ type }: Pick<UserCmd.DecorationsInfo, 'type'>): void {
    this.decorationMap.delete(type);
    const mount = this.#mountOf(type);
    if (mount) this.#loads.delete(mount);
    mount?.destroyChildren();
    if (type === GoodsEnum.GLOVES) this.glovesAnim = null;
    if (type === GoodsEnum.MEI_JIA) this.takeOffNail();
  }

  takeOffAllDecoration(): void {
    for (const type of kinds) this.takeOffDecoration({ type });
  }

  getPropInstantiate(prop: PropConfigData | null, mount: Node, isGlove = false): void {
    this.#load(prop, mount, Prefab, (prefab) => {
      const worn = isValid(mount) ? instantiate(prefab) : null;
      if (!worn) return;
      mount.addChild(worn);
      worn.setLayerOfAll('PlayerHand');
      if (isGlove) this.#moveAlong(worn.getComponent(Animation));
    });
  }

  takeOffNail(): void {
    this.#loads.delete(this.zhiJiaMaterial);
    this.#paintNails(appContext.configHelper.getPropConfigData(PropCodeEnum.NAIL));
  }

  #paintNails(polish: PropConfigData | null): void {
    this.#load(polish, this.zhiJiaMaterial, Texture, (texture) => {
      if (isValid(this)) this.zhiJiaMaterial.mainTexture = texture;
    });
  }

  /** A glove has the joints of a hand. What happens during a clip happens to the hand alone. */
  #moveAlong(glove: Animation | null): void {
    if (!glove) return;
    const { clips, defaultClip } = this.anim;
    glove.clips = Object.fromEntries(
      Object.entries(clips).map(([name, clip]) => [name, { ...clip, events: [] }]),
    );
    glove.defaultClip = defaultClip;
    this.glovesAnim = glove;
  }

  #mountOf(type: number): Node | undefined {
    if (type === GoodsEnum.GLOVES) return this.shouTaoNode;
    if (type === GoodsEnum.SHOU_ZHUO) return this.shouZhuoNode;
    return type === GoodsEnum.RING ? this.ringNode : undefined;
  }

  /** What was put on first may arrive last: then nobody waits for it any more. */
  #load<T>(
    prop: PropConfigData | null,
    target: Node | Material,
    kind: AssetType<T>,
    use: (asset: T) => void,
  ): void {
    if (!prop?.resPath) return;
    const load = Symbol(prop.resPath);
    this.#loads.set(target, load);
    const isWanted = () => this.#loads.get(target) === load && isValid(this);
    const arrive = (error: unknown, asset: T | null) => {
      if (!isWanted()) return;
      if (asset) use(asset);
      else LogUtil.error(error);
    };
    resources.load(prop.resPath, kind, null, arrive, isWanted);
  }
}
