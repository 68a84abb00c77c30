import { forAWhile, keepTrying } from '../../../engine';
import { firstSheets, panelSheets } from '../../../firstSheets';
import { reportLaunchFailure } from '../../config/launchFailure';
import { LogUtil } from '../../log/LogUtil';
import { loadFonts, loadPanelFonts } from './fonts';
import { loadSheets } from './sheets';

/** The letters and pictures of the loading panel: on a slow line, the player sees nothing else before they are there. */
export const loadPanelLook = () =>
  keepTrying(() => Promise.all([loadSheets(...panelSheets), loadPanelFonts()]), forAWhile);

let firstLook: Promise<unknown> | undefined;

/**
 * What every view may count on. It comes behind the loading panel. Where it cannot be had, the player is told to start
 * anew, and whoever waits for it stays where they are.
 */
export function loadFirstLook(): Promise<unknown> {
  firstLook ??= keepTrying(() => Promise.all([loadSheets(...firstSheets), loadFonts()]), forAWhile).catch(
    (error) => {
      LogUtil.error('the game cannot go on', error);
      reportLaunchFailure(error);
      return new Promise(() => {});
    },
  );
  return firstLook;
}
