import { PengGangType } from '../enums/PengGangType';
import { GroupTypeEnum } from '../GroupTypeEnum';
import type { Meld } from '../Meld';

const sizes: Readonly<Record<number, number>> = {
  [PengGangType.PENG]: 3,
  [PengGangType.GANG_MING]: 4,
  [PengGangType.GANG_AN]: 4,
  [PengGangType.PENG_HOU_GANG]: 4,
};

const kinds: Readonly<Record<number, GroupTypeEnum>> = {
  [PengGangType.PENG]: GroupTypeEnum.MING_KE,
  [PengGangType.GANG_MING]: GroupTypeEnum.MING_GANG,
  [PengGangType.GANG_AN]: GroupTypeEnum.AN_GANG,
};

export function tilesOfMeld(meld: Meld): number[] {
  return new Array(sizes[meld.type] ?? 0).fill(meld.card);
}

/** A kong added to a pung has no kind here: the offline table, which counts by these, records it as exposed. */
export function groupOfMeld(meld: Meld): GroupTypeEnum | undefined {
  return kinds[meld.type];
}
