import type { Component } from '../../engine';
import { ask } from '../../net/ask';
import type { Cmd } from '../../net/messages';
import type { Reply } from '../../net/ResultCode';
import type { BonusCode } from '../enums/BonusCode';
import type { UIEnum } from '../enums/UIEnum';
import { PopUIManager } from './list/PopUIManager';
import { isOnTop } from './onTop';
import type { DataOf } from './views';

/** Of an entry of a pop-up queue: the next one starts, or the rest is dropped. */
export type GoOn = () => void;
export type Stop = () => void;

/** Runs the entries one after the other, each as soon as nothing lies over the owner's view. They end with the owner. */
export function runPopUps<Name>(
  owner: Component,
  names: readonly Name[],
  run: (name: Name, goOn: GoOn, stop: Stop) => void,
  isWelcome = () => true,
): void {
  const queue = new PopUIManager();
  for (const name of names) {
    queue.addTask((goOn, stop) => {
      const start = () => {
        if (isOnTop(owner.node) && isWelcome()) run(name, goOn, stop);
        else owner.scheduleOnce(start);
      };
      start();
    });
  }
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

/** Asks whether a dialog is due. The queue goes on when it is not, or when the request fails. */
export function askIfDue<T extends Reply>(
  request: Cmd.Packet,
  dataKey: string,
  goOn: GoOn,
  isDue: (reply: T) => unknown,
  show: (reply: T) => void,
): void {
  ask<T>(request, dataKey, (reply) => (isDue(reply) ? show(reply) : goOn()), goOn);
}
