import type { ConfigManager } from './ConfigManager';

/**
 * One source of configuration. It starts to load when it is made and calls back once its data are in; until then
 * it answers with defaults.
 */
export abstract class BaseConfigContainer {
  tag?: string;
}

export type ConfigCallback<Data = void> = ((data: Data) => void) | null;

export type ConfigContainerClass<Container extends BaseConfigContainer, Data = void> = new (
  callback: ConfigCallback<Data>,
  manager: ConfigManager,
) => Container;
