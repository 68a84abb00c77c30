import type { Component } from '../../engine';
import { askUnseen } from '../../net/ask';
import type { Cmd } from '../../net/messages';
import type { Reply } from '../../net/ResultCode';
import { stored } from '../../net/store';
import type { BonusCode } from '../enums/BonusCode';
import type { UIEnum } from '../enums/UIEnum';
import { PopUIManager } from './list/PopUIManager';
import { isOnTop } from './onTop';
import type { DataOf } from './views';

/** Of an entry of a pop-up queue: the next one starts, or the rest is dropped. */
export type GoOn = () => void;
export type Stop = () => void;

type Run<Name> = (name: Name, goOn: GoOn, stop: Stop) => void;

/** How each step of a queue waits until it may open its dialog. */
const waits = new WeakMap<GoOn, (open: () => void) => void>();

/** Runs the entries one after the other, each as soon as nothing lies over the owner's view. They end with the owner. */
export function runPopUps<Name>(
  owner: Component,
  names: readonly Name[],
  run: Run<Name>,
  isWelcome?: () => boolean,
): void {
  const runWhenWelcome: Run<Name> = (name, goOn, stop) => whenWelcome(goOn, () => run(name, goOn, stop));
  runPopUpsAhead(owner, names, runWhenWelcome, isWelcome);
}

/** The same for entries that may ask the server ahead, and then wait themselves: see `whenWelcome`. */
export function runPopUpsAhead<Name>(
  owner: Component,
  names: readonly Name[],
  run: Run<Name>,
  isWelcome = () => true,
): PopUIManager {
  const queue = new PopUIManager();
  const wait = (open: () => void) => {
    if (isOnTop(owner.node) && isWelcome()) open();
    else owner.scheduleOnce(() => wait(open));
  };
  for (const name of names) {
    queue.addTask((goOn, stop) => {
      waits.set(goOn, wait);
      run(name, goOn, stop);
    });
  }
  return queue;
}

/** Goes on once the queue whose step this is may open a dialog. */
export function whenWelcome(goOn: GoOn, run: () => void): void {
  const wait = waits.get(goOn);
  if (wait) wait(run);
  else run();
}

interface Options {
  /** The reward point whose video is prepared first. */
  point?: BonusCode;
  /** Whether taking the reward lets the queue go on, as closing does. */
  rewards?: boolean;
  onOpened?: () => void;
}

/** The dialog that each step of a queue has opened. */
const opened = new WeakMap<GoOn, UIEnum>();

/** Opens a dialog for which a queue waits. */
export function popUp<Name extends UIEnum>(
  name: Name,
  data: DataOf<Name> | null,
  goOn: GoOn,
  options?: Options,
): void;
export function popUp(
  name: UIEnum,
  data: unknown[] | null,
  goOn: GoOn,
  { point, rewards, onOpened }: Options = {},
): void {
  opened.set(goOn, name);
  appContext.uiMgr.showUI(
    name,
    (view) => {
      // First: a view that refuses its data closes at once.
      view.bindCloseCallback(goOn);
      if (rewards) view.bindRewardCallback(goOn);
      // After a purchase or a refused claim, dialogs go without calling back.
      view.hiddenCallback = () => appContext.queueDialogHelper.whenAllTaken(() => view.runCloseCallback());
      if (data) (view as unknown as { bindData(...data: unknown[]): void }).bindData(...data);
      onOpened?.();
    },
    point,
    { isUnasked: true },
  );
}

/** For a queue that ends before the player has dealt with its dialog. */
export function takeBackPopUp(goOn: GoOn): void {
  const name = opened.get(goOn);
  if (name) appContext.uiMgr.hideUI(name);
}

/** Asks unseen whether a dialog is due. The queue goes on when it is not, or when the request fails. */
export function askIfDue<T extends Reply>(
  request: Cmd.Packet,
  dataKey: string,
  goOn: GoOn,
  isDue: (reply: T) => unknown,
  show: (reply: T) => void,
  onFailure = goOn,
): void {
  const ifDue = (reply: T, run: (reply: T) => void) => (isDue(reply) ? run(reply) : goOn());
  // What is due may be taken in another way while the queue waits: then a later answer says so.
  const showLatest = (reply: T) => ifDue(stored<T>(dataKey) ?? reply, show);
  const onOk = (reply: T) => ifDue(reply, () => whenWelcome(goOn, () => showLatest(reply)));
  // A cut of the link may have lost the first answer.
  askUnseen<T>(request, dataKey, onOk, () => askUnseen<T>(request, dataKey, onOk, onFailure));
}
