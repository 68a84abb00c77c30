import { Component, contain, director, host, input, instantiate, type Node, type Prefab } from '../../engine';
import type { BonusCode } from '../enums/BonusCode';
import { UIEnum } from '../enums/UIEnum';
import { LogUtil } from '../log/LogUtil';
import { BaseUI } from './BaseUI';
import { coverScreen } from './coverScreen';
import { loadPrefab, loadPrefabLate } from './loadPrefab';
import type { CommonTip } from './tip/CommonTip';
import { showToast } from './tip/showToast';
import { ShowType, type UICallback, UIData, UIEventEnum, UIManagerState, UIType, UIWrapper } from './UIData';
import type { ViewOf } from './views';
import type { WaitingCircle } from './WaitingCircle';

export * from './UIData';

/** Milliseconds for which no press counts after a change. */
const LATE_FINGER = 500;
/** The same after a press that has closed something. Where that press was, it is the longer time all the same. */
const DOUBLE_TAP = 200;
/** `input.quietUntil` is Infinity while something comes or goes, and then this until a frame has shown the end of it. */
const UNSEEN = Number.MAX_VALUE;

/**
 * The bubble that explains a prop comes and goes with a touch that is meant for something else. Panels keep nobody
 * waiting, except for that of the rooms: their doors, which cost beans, appear below the finger that has asked for them.
 */
const movesButtons = (request?: UIData | null): boolean =>
  request?.type === UIType.PANEL
    ? request.name === UIEnum.CHOOSE_ROOM
    : Boolean(request && request.name !== UIEnum.EXPLAIN_TIP);

/**
 * Opens and closes every view by its name in the view table.
 *
 *     appContext.uiMgr.showUI(UIEnum.MAIL_DIALOG, (dialog) => dialog.bindData(mails));
 *     appContext.uiMgr.hideUI(UIEnum.MAIL_DIALOG);
 *
 * Panels, dialogs and tips have a stack each. Requests are carried out one at a time, in their order: the view on
 * top goes out first, and only then does the next one come in, or the closed one end. Toasts and confirm tips do
 * not wait in line, so that they can report a load that holds it up.
 */
export class UIManager extends Component {
  /** `AppContext` steps it, behind the managers whose results the views show. */
  static override ticks = false;

  // Linked by the start scene.
  panelParent: Node | null = null;
  dialogParent: Node | null = null;
  tipParent: Node | null = null;
  toastParent: Node | null = null;
  waitingCircle: WaitingCircle | null = null;

  readonly _uiMap = new Map<UIType, UIWrapper[]>();
  readonly _uiQueue: UIData[] = [];
  state: UIManagerState = UIManagerState.IDLE;

  /** The view that waits to be shown, and the one that it covers. */
  nextUI: BaseUI | null = null;
  nextUIData: UIData | null = null;
  curUI: UIWrapper | null = null;

  /** The view that waits to be destroyed, and the one that comes back. */
  destoryUI: UIWrapper | null = null;
  resumeUI: UIWrapper | null = null;

  /** Seconds of the way out: passed, and needed. */
  waitAnimTimer = 0;
  waitAnimInterval = 0;

  /** The frame in which something last came or went. Nobody has seen the end of it before a later one is drawn. */
  #changingFrame = 0;

  /** The press with which the player has closed what goes; null when anything else comes or goes. */
  #closing: typeof input.press = null;

  /** The views whose prefabs are on their way. */
  readonly #awaited = new Set<UIData>();

  // Requests

  /** With a bonus code, a view whose reward is a video waits until that video is ready. */
  showUI<Name extends UIEnum>(
    name: Name,
    callback?: UICallback<ViewOf<Name>> | null,
    bonusCode?: BonusCode,
    { isUnasked = false } = {},
  ): void {
    const request = this.#requestFor(ShowType.SHOW, name, callback as UICallback);
    if (!request) return;
    request.isUnasked = isUnasked;
    const enqueue = () => this.#enqueue(request);
    if (bonusCode === undefined) enqueue();
    else appContext.shareAdHelper.whenVideoIsReady(bonusCode, enqueue);
  }

  /** Closes the oldest open view of the name, or the given one. */
  hideUI(name: string, view?: BaseUI): void {
    const request = this.#requestFor(ShowType.HIDE, name, null, view);
    if (request) this.#enqueue(request);
  }

  clearPanel(): void {
    this.#enqueue(new UIData(ShowType.CLEAR, '', UIType.PANEL));
  }

  clearDialog(): void {
    this.#enqueue(new UIData(ShowType.CLEAR, '', UIType.DIALOG));
  }

  /** A question with one button. Gives back how to take it away unanswered. */
  showConfirmTip(title: string, message: string, onConfirm?: (() => void) | null): () => void {
    return this.showConfirmCancelTip(title, message, onConfirm, null);
  }

  showConfirmCancelTip(
    title: string,
    message: string,
    onConfirm?: (() => void) | null,
    onCancel?: (() => void) | null,
  ): () => void {
    const bind = (tip: BaseUI) => (tip as CommonTip).bindData(title, message, onConfirm, onCancel);
    const request = this.#requestFor(ShowType.SHOW, UIEnum.COMMON_TIP, bind);
    if (!request) return () => {};
    this.#show(request);
    return () => {
      this.#giveUp((awaited) => awaited === request);
      const open = this.#stackOf(request.type).find(({ data }) => data === request);
      if (open) this.hideUI(request.name, open.ui);
    };
  }

  /** A line of text that goes by itself. */
  showToast(text: string): void {
    showToast(text, this.toastParent);
  }

  /** Covers the screen until as many `hideLoading` have followed, or the seconds have passed. */
  showLoading(timeout = 10): void {
    this.waitingCircle?.show(timeout);
  }

  hideLoading(force = false): void {
    this.waitingCircle?.hide(force);
  }

  /** Loaders report their progress here; the mask shows none. */
  updateWaitingProgress(_ratio: number): void {}

  // Questions

  isUIShow(type: UIType, name: string): boolean {
    return this._uiMap.get(type)?.some(({ data }) => data.name === name) ?? false;
  }

  isDialogShow(name: string): boolean {
    return this.isUIShow(UIType.DIALOG, name);
  }

  isTipShow(name: string): boolean {
    return this.isUIShow(UIType.TIP, name);
  }

  /** Open dialogs and tips. */
  getPopUICount(): number {
    return this.#stackOf(UIType.DIALOG).length + this.#stackOf(UIType.TIP).length;
  }

  // Steps

  override update(dt: number): void {
    this.#step(dt);
    this.#holdPresses();
  }

  #enqueue(request: UIData): void {
    this._uiQueue.push(request);
    const { press } = input;
    this.#closing = request.showType === ShowType.HIDE ? press : null;
    // The second half of a double tap is not meant for what a panel brings, either.
    if (press && request.type === UIType.PANEL)
      input.quietSpot = { covers: press.covers, until: host.elapsed() + LATE_FINGER };
    this.#holdPresses();
  }

  /**
   * While a dialog or a question comes or goes, and for a moment after that, a finger is still on its way to what stood
   * there before: it must not buy what it finds instead. A load has its mask, which ends in time.
   *
   * Whoever closes a dialog by a press has seen it go, and may go on at once, but for the second half of a double tap.
   */
  #holdPresses(): void {
    const isDue = ({ showType, type, name }: UIData) =>
      showType === ShowType.SHOW || this.#stackOf(type).some(({ data }) => !name || data.name === name);
    const changes = [this.nextUIData, this.destoryUI?.data, ...this._uiQueue.filter(isDue)];
    if (this.state !== UIManagerState.LOADING && changes.some(movesButtons)) {
      input.quietUntil = Infinity;
      this.#changingFrame = director.frame;
    } else if (input.quietUntil >= UNSEEN && director.drawnFrame <= this.#changingFrame) {
      input.quietUntil = UNSEEN;
    } else if (input.quietUntil >= UNSEEN) {
      const now = host.elapsed();
      const closing = this.#closing;
      if (closing) input.quietSpot = { covers: closing.covers, until: now + LATE_FINGER };
      input.quietUntil = closing ? Math.max(now, closing.time + DOUBLE_TAP) : now + LATE_FINGER;
    }
  }

  #step(dt: number): void {
    if (this.state === UIManagerState.LOADING && !this.#isCalledOff()) return;
    if (this.state === UIManagerState.WAIT_ANIM) {
      this.waitAnimTimer += dt;
      if (this.waitAnimTimer > this.waitAnimInterval) this.#finishWait();
      return;
    }
    const request = this._uiQueue.shift();
    if (!request) return;
    if (request.showType === ShowType.SHOW) this.#show(request);
    else if (request.showType === ShowType.HIDE) this.#close(request);
    else this.#clear(request.type);
  }

  /** The scene has changed, and closes all that is loading: the views of the new one need not wait for that. */
  #isCalledOff(): boolean {
    const isCleared = ({ type }: UIData) =>
      this._uiQueue.some((request) => request.showType === ShowType.CLEAR && request.type === type);
    return this._uiQueue.length > 0 && [...this.#awaited].every(isCleared);
  }

  #show(request: UIData): void {
    const open = this.#findOpen(request);
    if (open) this.#bringBack(open, request);
    else this.#load(request);
  }

  /** A tip is a message of its own each time; of every other view there is only one. */
  #findOpen({ type, url }: UIData): UIWrapper | undefined {
    return type === UIType.TIP ? undefined : this.#stackOf(type).find(({ data }) => data.url === url);
  }

  #bringBack(open: UIWrapper, request: UIData): void {
    const stack = this.#stackOf(request.type);
    if (open === stack.at(-1)) {
      contain('error execute callback', () => request.callback?.(open.ui));
      return;
    }
    stack.splice(stack.indexOf(open), 1);
    this.#putOnTop(open, request);
  }

  #load(request: UIData): void {
    const parent = this.#parentOf(request.type);
    if (!parent) {
      LogUtil.error(`${request.type}类型界面无父节点！`);
      return;
    }
    this.#finishWait();
    this.state = UIManagerState.LOADING;
    const endMask = coverScreen();
    this.#awaited.add(request);
    const arrive = (prefab: Prefab | null) =>
      contain(`opening ${request.name}`, () => {
        const isWanted = this.#awaited.delete(request);
        if (prefab && isWanted) this.#place(request, prefab, parent, endMask);
        else if (prefab) endMask();
      });
    loadPrefab(request).then((prefab) => {
      if (this.state === UIManagerState.LOADING) this.state = UIManagerState.IDLE;
      // After a failure the line moves on, and the mask stays for its time where the player may try again too soon.
      if (!prefab && request.isUnasked) endMask();
      if (prefab) arrive(prefab);
      else loadPrefabLate(request, () => this.#awaited.has(request)).then(arrive);
    });
  }

  /** What is closed before it has come does not open any more. */
  #giveUp(isClosed: (request: UIData) => boolean): void {
    for (const request of this.#awaited) if (isClosed(request)) this.#awaited.delete(request);
  }

  #place(request: UIData, prefab: Prefab, parent: Node, endMask: () => void): void {
    const node = instantiate(prefab);
    if (!node) {
      LogUtil.error('创建UI失败');
      return;
    }
    endMask();
    const ui = node.getComponent(BaseUI);
    if (!ui) {
      LogUtil.error('没有获得BaseUI组件:', request.url);
      node.destroy();
      return;
    }
    // Tips come past the queue, so another view may be waiting in the one place for it: that goes first.
    this.#finishWait();
    // While a tip asked about the load, the view may have been asked for again, and that may have gone faster.
    const open = this.#findOpen(request);
    if (open) {
      node.destroy();
      this.#bringBack(open, request);
      return;
    }
    node.active = false;
    parent.addChild(node);
    node.setPosition(0, 0, 0);
    node.setScale(1, 1, 1);
    this.#putOnTop(new UIWrapper(request, ui, node), request);
  }

  #putOnTop(view: UIWrapper, request: UIData): void {
    const stack = this.#stackOf(request.type);
    let covered = stack.at(-1) ?? null;
    if (covered && request.type === UIType.PANEL) this.clearDialog();
    view.node.siblingIndex = Number.MAX_SAFE_INTEGER;
    if (covered?.ui.staysOnTop) {
      stack.splice(-1, 0, view);
      covered.node.siblingIndex = Number.MAX_SAFE_INTEGER;
      covered = null;
    } else stack.push(view);
    this.curUI = covered;
    this.nextUI = view.ui;
    this.nextUIData = request;
    this.#closing = null;
    this.#waitFor(covered);
  }

  #close({ type, name, view }: UIData): void {
    const stack = this.#stackOf(type);
    const closed = stack.find(({ data, ui }) => (view ? ui === view : data.name === name));
    if (!closed && !view) this.#giveUp((request) => request.name === name);
    if (!closed) return;
    stack.splice(stack.indexOf(closed), 1);
    this.destoryUI = closed;
    this.resumeUI = stack.at(-1) ?? null;
    this.#waitFor(closed);
  }

  #clear(type: UIType): void {
    this.#giveUp((request) => request.type === type);
    const stack = this.#stackOf(type);
    for (let view = stack.pop(); view; view = stack.pop()) {
      const { ui, data, node } = view;
      contain('error execute onClose', () => {
        ui.onClose();
        appContext.listenerMgr.trigger(UIEventEnum.UI_CLOSE, data);
      });
      node.destroy();
    }
  }

  /** Sends a view on its way out. What waits for that is carried out by a later step. */
  #waitFor(leaving: UIWrapper | null): void {
    let seconds = -1;
    if (leaving) {
      contain(`${leaving.data.name}.exitAnim`, () => {
        seconds = leaving.ui.exitAnim();
      });
    }
    this.waitAnimTimer = 0;
    this.waitAnimInterval = seconds;
    this.state = UIManagerState.WAIT_ANIM;
    this.#holdPresses();
  }

  #finishWait(): void {
    const { curUI, nextUI, nextUIData, destoryUI, resumeUI } = this;
    if (this.state === UIManagerState.WAIT_ANIM) this.state = UIManagerState.IDLE;
    // Emptied first: what the views do now may already fill them again.
    this.curUI = this.nextUI = this.nextUIData = this.destoryUI = this.resumeUI = null;
    if (nextUI && nextUIData) {
      if (curUI) this.#cover(curUI);
      this.#reveal(nextUI, nextUIData);
    }
    if (destoryUI) {
      if (resumeUI) this.#resume(resumeUI);
      this.#end(destoryUI);
    }
  }

  #cover({ ui, data, node }: UIWrapper): void {
    if (data.type === UIType.PANEL) node.active = false;
    contain(`${data.name}.onHide`, () => ui.onHide());
    appContext.listenerMgr.trigger(UIEventEnum.UI_CLOSE, data);
  }

  #reveal(ui: BaseUI, request: UIData): void {
    ui.node.active = true;
    contain('error execute callback / onShow', () => {
      ui.onShow();
      request.callback?.(ui);
      appContext.listenerMgr.trigger(UIEventEnum.UI_SHOW, request);
    });
    director.begin(ui.node);
  }

  #resume({ ui, data, node }: UIWrapper): void {
    node.active = true;
    contain(`${data.name}.onResume`, () => ui.onResume());
  }

  #end({ ui, data, node }: UIWrapper): void {
    contain(`${data.name}.onHide`, () => ui.onHide());
    contain(`${data.name}.onClose`, () => ui.onClose());
    node.destroy();
    contain(`after ${data.name}`, () => ui.hiddenCallback?.());
  }

  #requestFor(showType: ShowType, name: string, callback: UICallback | null, view?: BaseUI): UIData | null {
    const row = appContext.configHelper.getUIConfig(name);
    if (!row) {
      LogUtil.error('缺少界面配置', name);
      return null;
    }
    return new UIData(
      showType,
      row.name,
      row.type as UIType,
      row.bundle,
      row.url + row.name,
      callback,
      row.deleteBundleAfterClose,
      view,
    );
  }

  #stackOf(type: UIType): UIWrapper[] {
    let stack = this._uiMap.get(type);
    if (!stack) {
      stack = [];
      this._uiMap.set(type, stack);
    }
    return stack;
  }

  #parentOf(type: UIType): Node | null {
    if (type === UIType.PANEL) return this.panelParent;
    if (type === UIType.DIALOG) return this.dialogParent;
    if (type === UIType.TIP) return this.tipParent;
    LogUtil.error('no ui type: ', type);
    return null;
  }
}
