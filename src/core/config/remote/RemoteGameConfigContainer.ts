/*
 * Downloads one document of switches at construction and lays its keys over a record of defaults.
 * Readers share that one record, which is changed in place, so a reference taken early sees the
 * later values. After a failed download or a document that is no record, the defaults stay,
 * isPending remains true, and neither callback nor event follows.
 */
import { GlobalListenerEnum } from '../../enums/GlobalListenerEnum';
import { LoadStatics } from '../../LoadStatics';
import { LogUtil } from '../../log/LogUtil';
import { BaseConfigContainer, type ConfigCallback } from '../BaseConfigContainer';
import type { ConfigManager } from '../ConfigManager';
import { type ClientRoomConfig, RemoteGameConfigData, type RoomTingConfig } from './RemoteGameConfigData';
import { documentUrl, loadDocument } from './remoteDocument';

/** The feature switches, downloaded at every start. Until they come, the defaults hold. */
export class RemoteGameConfigContainer extends BaseConfigContainer {
  /** Whose switches these are. */
  readonly userTag = LoadStatics.userTag;
  readonly #data = new RemoteGameConfigData();

  constructor(
    callback: ConfigCallback,
    private readonly manager: ConfigManager,
  ) {
    super();
    loadDocument(this.url, (error, content) => {
      if (error) LogUtil.error(error);
      else if (!isRecord(content)) LogUtil.error(`url ${this.url} null`);
      else {
        // The values have to be in place before the callback and the event, whose receivers may
        // read them.
        this.#apply(content);
        callback?.();
        appContext.listenerMgr.trigger(GlobalListenerEnum.REMOTE_DOWN_SUCCESS);
        LogUtil.log('remoteGameConfigJson', content);
      }
    });
  }

  get url(): string {
    return this.manager.getGameConfigData() ? documentUrl(this.manager, 'gameConfig') : '';
  }

  getGameConfigData(): RemoteGameConfigData {
    return this.#data;
  }

  getRoomConfig(roomId: number | string): ClientRoomConfig | null {
    // Ids may be numbers or text, so 3 finds a room with the id "3". A document may also have set
    // rooms to null.
    return this.#data.rooms?.find(({ id }) => Number(id) === Number(roomId)) ?? null;
  }

  getTingConfig(): RoomTingConfig | null {
    return this.#data.roomTingConfig ?? null;
  }

  #apply(content: Record<string, unknown>): void {
    this.#data.isPending = false;
    for (const [key, value] of Object.entries(content)) {
      // Assigning __proto__ would exchange the record's prototype instead of adding a key.
      if (reserved.has(key)) continue;
      LogUtil.log('set key:', key, ' value : ', value);
      // Values are taken unchecked and whole: a nested object replaces the default one, and a null
      // overwrites it.
      Object.assign(this.#data, { [key]: value });
    }
  }
}

/** Keys by which a document could reach beyond its own record. */
const reserved = new Set(['__proto__', 'constructor', 'prototype']);

function isRecord(content: unknown): content is Record<string, unknown> {
  // For null and for arrays typeof also says "object", so both are ruled out separately.
  return typeof content === 'object' && content !== null && !Array.isArray(content);
}
