import type { GateCmd } from '../../net/messages';
import { stored } from '../../net/store';
import { DataEnum } from '../enums/DataEnum';
import { GameModeEnum } from '../enums/GameModeEnum';
import { LoginDataKey } from '../enums/LoginDataKey';
import { UIEnum } from '../enums/UIEnum';

/** Chooses between the plain views and those of the ranked mode. */
class UIHelper {
  /** The ranked mode is on; undefined before the gate has answered. */
  get qOnline(): boolean | undefined {
    return stored<GateCmd.GateLoginResult>(LoginDataKey.GATE_LOGIN_RESULT)?.qOnline;
  }

  /** The mode of the present table. */
  getPlayMode(): GameModeEnum | null {
    return stored<{ playMode: GameModeEnum }>(DataEnum.TABLE_WRAPPER)?.playMode || null;
  }

  /** Friends play without ranks. */
  getGamePanel(): UIEnum {
    if (this.getPlayMode() === GameModeEnum.FRIEND) return UIEnum.GAME_PANEL;
    return this.#choose(UIEnum.RANK_GAME_PANEL, UIEnum.GAME_PANEL);
  }

  get settlement(): UIEnum {
    return this.#choose(UIEnum.RANK_SETTLEMENT_DIALOG, UIEnum.SETTLEMENT_DIALOG);
  }

  get smallSettlement(): UIEnum {
    return this.#choose(UIEnum.RANK_SMALL_SETTLEMENT_DIALOG, UIEnum.SMALL_SETTLEMENT_DIALOG);
  }

  get personalInfo(): UIEnum {
    return this.#choose(UIEnum.RANK_PERSONAL_INFO_DIALOG, UIEnum.PERSONAL_INFO_DIALOG);
  }

  #choose(ranked: UIEnum, plain: UIEnum): UIEnum {
    return this.qOnline ? ranked : plain;
  }
}

export const uiHelper = new UIHelper();
