import { LogUtil } from '../log/LogUtil';
import { BaseConfigContainer, type ConfigCallback } from './BaseConfigContainer';
import type { InteractionConfig, InteractionConfigAction, InteractionConfigText } from './InteractionConfig';
import { loadConfigFile } from './loadConfigFile';

/** Quick-chat phrases and props to throw, `config/interaction`. */
export class ChatConfigContainer extends BaseConfigContainer {
  #data: Partial<InteractionConfig> = {};

  constructor(callback: ConfigCallback) {
    super();
    loadConfigFile<InteractionConfig>(
      'config/interaction',
      (file) => {
        this.#data = file;
        callback?.();
      },
      (error) => LogUtil.error(error),
    );
  }

  getAllText(): InteractionConfigText[] | undefined {
    return this.#data.text;
  }

  getTextByCode(code: number | string): InteractionConfigText | null {
    return findByCode(this.#data.text, code);
  }

  getActionByCode(code: number | string): InteractionConfigAction | null {
    return findByCode(this.#data.action, code);
  }
}

/** Chat messages carry their code as text. */
function findByCode<Row extends { code: number }>(
  rows: Row[] | undefined,
  code: number | string,
): Row | null {
  return (Array.isArray(rows) && rows.find((row) => row.code === Number(code))) || null;
}
