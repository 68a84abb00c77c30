import { FanConfigContainer } from '../../core/config/FanConfigContainer';

/** What the loaded configuration says a pattern counts; nothing for a pattern without a row. */
export function configuredCount(code: number): number | undefined {
  return appContext.configMgr.getConfig(FanConfigContainer)?.getFanConfig(code)?.count;
}
