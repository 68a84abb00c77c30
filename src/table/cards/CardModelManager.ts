import { News } from '../../core/data/News';
import { DataEnum } from '../../core/enums/DataEnum';
import { GoodsEnum } from '../../core/enums/GoodsEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { Component, isValid, resources, type SpriteFrame } from '../../engine';
import { type Form, type Material, Texture } from '../../engine/3d';
import type { UserCmd } from '../../net/messages';

/** The codes of `cardMeshlList`, in its order. */
const meshCodes = [
  ...[11, 12, 13, 14, 15, 16, 17, 18, 19],
  ...[21, 22, 23, 24, 25, 26, 27, 28, 29],
  ...[31, 32, 33, 34, 35, 36, 37, 38, 39],
  ...[41, 42, 43, 44],
  ...[51, 52, 53],
  ...[61, 62, 63, 64, 65, 66, 67, 68],
];

/** How tiles look: their forms, pictures and materials by tile code. */
export class CardModelManager extends Component {
  // Linked by the scene.
  cardMeshlList: Form[] = [];
  /** Named by tile code, as are those of the discards. */
  cardSpriteFrameList: SpriteFrame[] = [];
  normalCardMaterial!: Material;
  grayCardMaterial!: Material;
  glossCardMaterial: Material | null = null;
  /** For tiles of the kind that the player has raised. */
  choosenCardMaterial: Material | null = null;
  playCardSpriteFrameList: SpriteFrame[] = [];

  /** The tile skin applied last. */
  cardSkinCode = 0;

  #user!: News<UserCmd.User>;

  override onLoad(): void {
    this.#user = new News(DataEnum.USER);
    this.grayCardMaterial = this.normalCardMaterial.copy();
    this.grayCardMaterial.mainColor = { r: 180, g: 180, b: 180 };
  }

  /** The forms are told apart by their place in the list alone, whatever they were called. */
  override onEnable(): void {
    this.cardMeshlList.forEach((mesh, i) => {
      mesh.name = String(meshCodes[i]);
    });
  }

  /** Players choose a skin for their tiles in the shop; it shows from the next record of theirs on. */
  override update(): void {
    if (this.#user.arrived()) this.updateDecorations(this.#user.value?.decorations);
  }

  getCardModel(code: number): Form | null {
    return this.getMeshByName(String(code));
  }

  get2DCardSpriteFrame(code: number): SpriteFrame | null {
    return this.getSpriteFrameByName(String(code));
  }

  get2DPlayCardSpriteFrame(code: number): SpriteFrame | null {
    return this.get2DPlayCardSpriteFrameByName(String(code));
  }

  getMeshByName(name: string): Form | null {
    return find(this.cardMeshlList, name, 'card model');
  }

  getSpriteFrameByName(name: string): SpriteFrame | null {
    return find(this.cardSpriteFrameList, name, '2D card');
  }

  get2DPlayCardSpriteFrameByName(name: string): SpriteFrame | null {
    return find(this.playCardSpriteFrameList, name, '2D play card');
  }

  getNormalCardMaterial(): Material {
    return this.normalCardMaterial;
  }

  getGrayCardMaterial(): Material {
    return this.grayCardMaterial;
  }

  getGlossCardMaterial(): Material | null {
    return this.glossCardMaterial;
  }

  getChoosenCardMaterial(): Material | null {
    return this.choosenCardMaterial;
  }

  updateDecorations(decorations: readonly UserCmd.DecorationsInfo[] | null | undefined): void {
    const skin = decorations?.find(({ type }) => type === GoodsEnum.CARD);
    if (!skin || skin.code === this.cardSkinCode) return;
    this.cardSkinCode = skin.code;
    this.showPlayersDecoration(skin.code);
  }

  showPlayersDecoration(code: number): void {
    const path = appContext.configHelper.getPropConfigData(code)?.resPath;
    if (!path) return;
    const show = (error: unknown, texture: Texture | null) => {
      if (!texture) {
        LogUtil.error(error);
        return;
      }
      const { normalCardMaterial, grayCardMaterial, glossCardMaterial, choosenCardMaterial } = this;
      for (const material of [normalCardMaterial, grayCardMaterial, glossCardMaterial, choosenCardMaterial]) {
        if (material) material.mainTexture = texture;
      }
    };
    resources.load(path, Texture, null, show, () => code === this.cardSkinCode && isValid(this));
  }
}

function find<T extends { name: string }>(list: readonly T[], name: string, kind: string): T | null {
  if (list.length === 0) LogUtil.log(`[CardModelManager] ${kind} of null`);
  return list.find((entry) => entry.name === name) ?? null;
}
