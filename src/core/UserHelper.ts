import type { UserCmd } from '../net/messages';
import type { IDataContainer } from './data/IDataContainer';
import type { LoginInfo } from './data/LoginInfo';
import { DataEnum } from './enums/DataEnum';
import { LoginDataKey } from './enums/LoginDataKey';
import { PropCodeEnum } from './enums/PropCodeEnum';

/** The player: what the servers last said about them. Before that the answers are undefined. */
export class UserHelper {
  userDataContainer: IDataContainer<UserCmd.User> | null = null;
  loginInfoContainer: IDataContainer<LoginInfo> | null = null;

  init(): void {
    this.userDataContainer = appContext.dataRep.getContainer(DataEnum.USER);
    this.loginInfoContainer = appContext.dataRep.getContainer(LoginDataKey.LOGIN_INFO);
  }

  get myUserName(): string | null | undefined {
    return this.loginInfoContainer?.read()?.username;
  }

  get openId(): string | null | undefined {
    return this.loginInfoContainer?.read()?.openId;
  }

  get userSex(): number | undefined {
    return this.#user?.sex;
  }

  get roundCount(): number | undefined {
    return this.#user?.roundCount;
  }

  /** Beans. */
  get money(): number | undefined {
    return this.#user?.money;
  }

  /** Diamonds. */
  get sceondMoney(): number | undefined {
    return this.#user?.secondMoney;
  }

  /** Whether the player is poor enough to be offered the room relief. */
  checkIsPopGift(): boolean {
    const limit = appContext.configMgr?.getRemoteGameConfigData()?.fjjjjtczds;
    return this.money !== undefined && limit !== undefined && this.money < limit;
  }

  getReviveCard(): number {
    return this.#countOf(PropCodeEnum.REVIVE_CARD);
  }

  getCritCard(): number {
    return this.#countOf(PropCodeEnum.CRIT_CARD);
  }

  /** The decoration that the player wears of this type. */
  getDecorationCode(type: number): number | null {
    return this.#user?.decorations.find((decoration) => decoration.type === type)?.code ?? null;
  }

  getCurVipExp(): number {
    return this.#user?.vipCurExp ?? 0;
  }

  getCurVipLevel(): number {
    return this.#user?.vipCurLevel ?? 0;
  }

  get #user(): UserCmd.User | null | undefined {
    return this.userDataContainer?.read();
  }

  /** A prop that is listed twice has the later count. */
  #countOf(prop: PropCodeEnum): number {
    return this.#user?.propCards.filter(({ code }) => code === prop).at(-1)?.count ?? 0;
  }
}
