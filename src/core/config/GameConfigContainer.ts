import { LogUtil } from '../log/LogUtil';
import { BaseConfigContainer, type ConfigCallback } from './BaseConfigContainer';
import { GameConfigData } from './GameConfigData';
import { reportLaunchFailure } from './launchFailure';
import { loadConfigFile } from './loadConfigFile';

/** `config/game`, without which nothing starts. */
export class GameConfigContainer extends BaseConfigContainer {
  readonly #data = new GameConfigData();

  constructor(callback: ConfigCallback<GameConfigData>) {
    super();
    loadConfigFile(
      'config/game',
      (file) => {
        this.#data.parseFromStr(JSON.stringify(file));
        callback?.(this.#data);
      },
      (error) => {
        LogUtil.error('load game config fail', error);
        reportLaunchFailure();
      },
    );
  }

  getGameConfigData(): GameConfigData {
    return this.#data;
  }
}
