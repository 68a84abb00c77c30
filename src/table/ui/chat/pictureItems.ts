import { DirectionEnum } from '../../../core/enums/DirectionEnum';
import { BaseItem } from '../../../core/ui/list/BaseItem';
import { isValid, type Node, type Sprite, sizeOf } from '../../../engine';

// Saying something with a picture. No view offers it, so no build holds these items.

export const ChatTypeEnum = { TEXT: 1, CUTE: 2, EMOJI: 3 } as const;
export type ChatTypeEnum = (typeof ChatTypeEnum)[keyof typeof ChatTypeEnum];

export class InteractionMsg {
  constructor(
    public fromSeat: number,
    public type: ChatTypeEnum,
    public msgCode: number,
  ) {}
}

/** Where an item is held, from its left edge (0) to its right one (1). */
const anchors: Partial<Record<DirectionEnum, number>> = {
  [DirectionEnum.LEFT]: 0,
  [DirectionEnum.BOTTOM]: 0,
  [DirectionEnum.TOP]: 0.5,
  [DirectionEnum.RIGHT]: 1,
};

/** Something said, which grows away from the speaker's edge of the screen. */
export class BaseChatItem extends BaseItem {
  type: ChatTypeEnum = ChatTypeEnum.TEXT;
  uiNode: Node | null = null;

  override bindData(data: unknown, direction: DirectionEnum = DirectionEnum.NONE): void {
    super.bindData(data);
    if (direction === DirectionEnum.NONE) return;
    const anchor = anchors[direction];
    if (anchor === undefined) console.error(`type ${direction} error`);
    else for (const node of [this.uiNode, this.node]) if (node) sizeOf(node).setAnchor(anchor, 0.5);
  }
}

class PictureItem extends BaseChatItem {
  picture!: Sprite;

  override bindData(data: unknown, direction?: DirectionEnum): void {
    this.uiNode = this.picture.node;
    super.bindData(data, direction);
  }

  onClickItem(): void {}
}

export class CuteItem extends PictureItem {
  override type = ChatTypeEnum.CUTE;
}

export class EmojiItem extends PictureItem {
  override type = ChatTypeEnum.EMOJI;

  override bindData(code: unknown, direction?: DirectionEnum): void {
    super.bindData(code, direction);
    const { chatMgr } = appContext;
    this.picture.frame = chatMgr && isValid(chatMgr) ? chatMgr.findSpriteFrameByCode(code) : null;
  }
}
