import type { Node } from '../../engine';
import type { BaseUI } from './BaseUI';

export const UIType = { PANEL: 0, DIALOG: 1, TIP: 2, TOAST: 3 } as const;
export type UIType = (typeof UIType)[keyof typeof UIType];

export const ShowType = { SHOW: 0, HIDE: 1, CLEAR: 2 } as const;
export type ShowType = (typeof ShowType)[keyof typeof ShowType];

/** The UI manager does not go by it: views open in the order in which they are asked for. */
export const UIPriorityEnum = { LOW: 0, MID: 1, HIGH: 2 } as const;
export type UIPriorityEnum = (typeof UIPriorityEnum)[keyof typeof UIPriorityEnum];

/** What the UI manager tells on the event bus, with the request as the argument. */
export const UIEventEnum = { UI_SHOW: 'uiShow', UI_CLOSE: 'uiClose' } as const;
export type UIEventEnum = (typeof UIEventEnum)[keyof typeof UIEventEnum];

export const UIManagerState = {
  /** Takes the next request. */
  IDLE: 0,
  /** A view is loading; requests wait. */
  LOADING: 1,
  /** A view is on its way out; another one waits to be shown, or this one to be destroyed. */
  WAIT_ANIM: 2,
} as const;
export type UIManagerState = (typeof UIManagerState)[keyof typeof UIManagerState];

/** Receives the view that was asked for. */
export type UICallback<View extends BaseUI = BaseUI> = (view: View) => void;

/** One request to the UI manager. */
export class UIData {
  /** For SHOW: the view opens by itself, so the player hears nothing of files that fail. */
  isUnasked = false;

  constructor(
    readonly showType: ShowType,
    readonly name: string,
    readonly type: UIType,
    /** The asset bundle of the prefab; empty for what is always loaded. */
    readonly bundle = '',
    /** The path of the prefab. */
    readonly url = '',
    readonly callback: UICallback | null = null,
    readonly deleteBundleAfterClose = false,
    /** For HIDE: this very view, where several of one name may be open. */
    readonly view: BaseUI | null = null,
  ) {}
}

/** An open view. */
export class UIWrapper {
  constructor(
    /** The request that first opened it. */
    readonly data: UIData,
    readonly ui: BaseUI,
    readonly node: Node,
  ) {}
}
