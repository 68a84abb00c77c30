import type { BonusCmd } from '../net/messages';

/** The reward points as the server last told them, by code. */
export class BonusInfoHelper {
  readonly #infos = new Map<number, BonusCmd.BonusInfo>();

  addBonusInfo(info: BonusCmd.BonusInfo): void {
    this.#infos.set(info.code, info);
  }

  getBonusInfo(code: number): BonusCmd.BonusInfo | null {
    return this.#infos.get(code) ?? null;
  }

  uploadReportShareEnterBehavior(): void {}
}
