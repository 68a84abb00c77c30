/**
 * Tile codes: suit times 10 plus face value. A two-way table: `CardIndexEnum[11]` is 'YI_WAN'.
 *
 * `HONG_ZHONG` is the red dragon as ting lists write it. A hand, a meld and a discard hold it as 41:
 * `redDragon.ts` leads from one to the other.
 */
export enum CardIndexEnum {
  YI_WAN = 11,
  ER_WAN = 12,
  SAN_WAN = 13,
  SI_WAN = 14,
  WU_WAN = 15,
  LIU_WAN = 16,
  QI_WAN = 17,
  BA_WAN = 18,
  JIU_WAN = 19,
  YI_TONG = 21,
  ER_TONG = 22,
  SAN_TONG = 23,
  SI_TONG = 24,
  WU_TONG = 25,
  LIU_TONG = 26,
  QI_TONG = 27,
  BA_TONG = 28,
  JIU_TONG = 29,
  YI_TIAO = 31,
  ER_TIAO = 32,
  SAN_TIAO = 33,
  SI_TIAO = 34,
  WU_TIAO = 35,
  LIU_TIAO = 36,
  QI_TIAO = 37,
  BA_TIAO = 38,
  JIU_TIAO = 39,
  HONG_ZHONG = 100001,
}
