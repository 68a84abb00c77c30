import { forAWhile, keepTrying, type Progress } from '../../../engine';
import { kitSheets, panelSheets } from '../../../firstSheets';
import { reportLaunchFailure } from '../../config/launchFailure';
import { LogUtil } from '../../log/LogUtil';
import { loadFonts, loadPanelFonts } from './fonts';
import { loadSheets } from './sheets';

/** The letters and pictures of the loading panel: on a slow line, the player sees nothing else before they are there. */
export const loadPanelLook = () =>
  keepTrying(() => Promise.all([loadSheets(...panelSheets), loadPanelFonts()]), forAWhile);

/** One after the other, so that the bar moves with each, and leaves the login its share of the line. */
const parts: Array<() => Promise<unknown>> = [loadFonts, ...kitSheets.map((name) => () => loadSheets(name))];
let loading: Promise<unknown>[] | undefined;

/**
 * What every view may count on. It comes behind the loading panel. Where it cannot be had, the player is told to start
 * anew, and whoever waits for it stays where they are.
 */
export async function loadFirstLook(progress?: Progress): Promise<void> {
  loading ??= startLoading();
  for (const [index, part] of loading.entries()) {
    await part;
    progress?.(index + 1, loading.length);
  }
}

function startLoading(): Promise<unknown>[] {
  let last: Promise<unknown> = Promise.resolve();
  return parts.map((load) => {
    last = last.then(() => keepTrying(load, forAWhile)).catch(giveUp);
    return last;
  });
}

function giveUp(error: unknown): Promise<never> {
  LogUtil.error('the game cannot go on', error);
  reportLaunchFailure(error);
  return new Promise(() => {});
}
