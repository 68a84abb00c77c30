import { ReviveGiftCode } from '../../core/enums/ReviveGiftCode';

/** The gifts for players who went broke or wait to be revived; those for entering a room are none. */
const codes: ReadonlySet<number> = new Set(
  Object.entries(ReviveGiftCode).flatMap(([name, code]) => (name.startsWith('ENTER_ROOM') ? [] : [code])),
);

export const isRoomGift = (rechargeCode: number): boolean => codes.has(rechargeCode);
