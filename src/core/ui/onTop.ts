/** Nothing that opens by itself may come between a finger and what it is about to press. */
import type { Node } from '../../engine';
import { UIManagerState, UIType } from './UIData';

/** The open panels and dialogs. The last one lies over all others. */
export function openViews(): Node[] {
  const { _uiMap } = appContext.uiMgr;
  return [UIType.PANEL, UIType.DIALOG].flatMap((type) => _uiMap.get(type) ?? []).map(({ node }) => node);
}

/** It lies over all dialogs, and must be answered first. */
export const isQuestionOpen = (): boolean => Boolean(appContext.uiMgr._uiMap.get(UIType.TIP)?.length);

/** Whether the node can be seen, nothing lies over its view, and nothing is on its way there. */
export function isOnTop(node: Node): boolean {
  const { _uiQueue, state, waitingCircle } = appContext.uiMgr;
  const isChanging = _uiQueue.length > 0 || state !== UIManagerState.IDLE;
  const isCovered = waitingCircle?.background.active || isQuestionOpen();
  if (isChanging || isCovered || !node.activeInHierarchy) return false;
  const top = openViews().at(-1);
  for (let part: Node | null = node; part; part = part.parent) if (part === top) return true;
  return !top;
}
