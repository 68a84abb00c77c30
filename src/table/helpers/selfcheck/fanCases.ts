/*
 * Each row pairs a waiting hand and its winning tile with the patterns and the sum that `checkFan`
 * should give. The rows are written as short text, and the map at the end turns them, once on
 * import, into the arguments of the call and the `expected` result. `CardHelpTest` compares that
 * result with the real answer, and the test beside it also uses the list to see that every pattern
 * occurs in at least one case. A new pattern therefore needs a row here.
 */
import { CardTypeEnum } from '../../../rules/enums/CardTypeEnum';
import { HuTypeEnum } from '../../../rules/enums/HuTypeEnum';
import { PengGangType } from '../../../rules/enums/PengGangType';
import type { Meld } from '../../../rules/Meld';
import { readTiles } from '../../../rules/readTiles';

/**
 * TONG is the void suit unless a row says otherwise, so those hands use only m, s and z. A row
 * with p tiles has to name TIAO, as the last two do; otherwise its hand would hold tiles of the
 * void suit.
 */
const { TONG, TIAO } = CardTypeEnum;
/** The product of patterns of which one has no count. */
const NONE = Number.NaN;

/**
 * A kong counts as three tiles of the hand, so the concealed part shrinks by three for each: `s5`
 * with four kongs is 1 + 4 × 3 = 13, and the winning tile makes it complete. None of the rows with
 * kongs expects MEN_QING, not even those where all kongs are concealed.
 */
const concealed = (card: number): Meld => ({ type: PengGangType.GANG_AN, card });
/**
 * The kind of kong changes the answer: `m234 s5678` with kongs of 12 and 33 expects DUAN_YAO_JIU
 * and DAI_GEN when they are concealed, and SHUANG_MING_GANG as well when they are exposed.
 */
const exposed = (card: number): Meld => ({ type: PengGangType.GANG_MING, card });

/** The patterns stand largest code first; a hand that is not complete has none. */
type Row = [
  hand: string,
  tile: number,
  patterns: string,
  sum: number,
  more?: { melds?: Meld[]; voidSuit?: number },
];

// biome-ignore format: one case in each line
const rows: Row[] = [
  // Runs and waits.
  ['m12356 s23456799', 17, 'MEN_QING', 20],
  ['m12 s234567789 m55', 13, 'BIAN_ZHANG MEN_QING', 40],
  ['m89 s123345678 m22', 17, 'BIAN_ZHANG MEN_QING', 40],
  ['m24 s234456678 m88', 13, 'DUAN_YAO_JIU KAN_ZHANG MEN_QING', 80],
  ['m12378 s34555678', 19, 'LAO_SHAO_PEI MEN_QING', 40],
  ['m12789 s33456678', 13, 'LAO_SHAO_PEI BIAN_ZHANG MEN_QING', 80],
  ['m123444 s1223344', 31, 'XIAO_YU_5 MEN_QING', 40],
  ['m678999 s6677889', 39, 'DA_YU_5 MEN_QING', 40],
  ['m123456789 s2355', 34, 'QING_LONG LAO_SHAO_PEI MEN_QING', 160],
  ['m345456 s4555567', 33, 'DUAN_YAO_JIU QUAN_DAI_WU MEN_QING', NONE],
  ['m123789 s1123789', 31, 'LAO_SHAO_PEI QUAN_DAI_YAO MEN_QING', NONE],
  ['m13 s123456789 m99', 12, 'QING_LONG LAO_SHAO_PEI KAN_ZHANG MEN_QING', 320],
  // One suit.
  ['m1234567892355', 14, 'QING_LONG LAO_SHAO_PEI QING_YI_SE MEN_QING', 9600],
  ['s2233445667788', 35, 'DUAN_YAO_JIU LIAN_QI_DUI XIAO_QI_DUI QING_YI_SE MEN_QING', NONE],
  ['m1112345678999', 15, 'QING_LONG SHUANG_AN_KE JIU_LIAN_BAO_DENG QING_YI_SE MEN_QING', NONE],
  ['s1112345678999', 39, 'QING_LONG LAO_SHAO_PEI JIU_LIAN_BAO_DENG QING_YI_SE MEN_QING', NONE],
  ['m1122335778899', 15, 'LAO_SHAO_PEI YI_SE_SHUANG_LONG_HUI XIAO_QI_DUI QING_YI_SE MEN_QING', NONE],
  ['s1233455677899', 39, 'QING_LONG LAO_SHAO_PEI QING_YI_SE MEN_QING', 9600],
  ['m1112223334578', 19, 'SHUANG_AN_KE QING_YI_SE MEN_QING', 2400],
  // Triplets.
  ['m111567 s2223459', 39, 'SHUANG_AN_KE MEN_QING', 40],
  ['m111999 s3335678', 38, 'SAN_AN_KE MEN_QING', 120],
  ['m222555 s4447779', 39, 'DUI_DUI_PENG SI_AN_KE MEN_QING', NONE],
  ['m22244466 s22888', 16, 'QUAN_SHUANG_KE DUI_DUI_PENG DUAN_YAO_JIU SI_AN_KE MEN_QING', NONE],
  ['m111999 s1119 m234', 39, 'SAN_AN_KE MEN_QING', 120],
  ['m2223334446799', 18, 'SAN_JIE_GAO SAN_AN_KE QING_YI_SE MEN_QING', 57600],
  ['m2223334445558', 18, 'SAN_JIE_GAO DUI_DUI_PENG DUAN_YAO_JIU SI_AN_KE SI_JIE_GAO QING_YI_SE MEN_QING', NONE],
  ['s5556667771239', 39, 'SAN_JIE_GAO SAN_AN_KE QING_YI_SE MEN_QING', 57600],
  ['m111333555 s7799', 37, 'DUI_DUI_PENG SI_AN_KE MEN_QING', NONE],
  ['m555345 s5554566', 36, 'DUAN_YAO_JIU SHUANG_AN_KE MEN_QING', 80],
  // Seven pairs.
  ['m113355 s2244669', 39, 'XIAO_QI_DUI MEN_QING', NONE],
  ['m224466 s2244668', 38, 'DUAN_YAO_JIU XIAO_QI_DUI MEN_QING', NONE],
  ['m1111 s335566779', 39, 'LONG_QI_DUI XIAO_QI_DUI MEN_QING', NONE],
  ['m1122334455667', 17, 'LIAN_QI_DUI XIAO_QI_DUI QING_YI_SE MEN_QING', NONE],
  ['s3344556677889', 39, 'LIAN_QI_DUI XIAO_QI_DUI QING_YI_SE MEN_QING', NONE],
  ['m112244 s1133442', 32, 'XIAO_YU_5 XIAO_QI_DUI MEN_QING', NONE],
  ['m668899 s6677998', 38, 'DA_YU_5 XIAO_QI_DUI MEN_QING', NONE],
  // With wilds.
  ['m1235 s23456799 z', 41, 'MEN_QING', 20],
  ['m12356 s2345679 z', 17, 'MEN_QING', 20],
  ['m12 s23456778 m55 z', 13, 'BIAN_ZHANG MEN_QING', 40],
  ['m24 s23445667 m88 z', 13, 'KAN_ZHANG MEN_QING', 40],
  ['m1278 s34555678 z', 19, 'LAO_SHAO_PEI MEN_QING', 40],
  ['m12344 s1223344 z', 31, 'XIAO_YU_5 MEN_QING', 40],
  ['m67899 s6677889 z', 39, 'MEN_QING', 20],
  ['m12345678 s2355 z', 34, 'LAO_SHAO_PEI MEN_QING', 40],
  ['m123456789235 z', 14, 'QING_LONG LAO_SHAO_PEI KAN_ZHANG MEN_QING', 320],
  ['m11156 s2223459 z', 39, 'SHUANG_AN_KE MEN_QING', 40],
  ['m22255 s4447779 z', 39, 'DUI_DUI_PENG SI_AN_KE MEN_QING', NONE],
  ['m11335 s2244669 z', 39, 'XIAO_QI_DUI MEN_QING', NONE],
  ['m1111 s33556679 z', 39, 'LONG_QI_DUI XIAO_QI_DUI MEN_QING', NONE],
  ['m112233445566 z', 17, 'XIAO_QI_DUI MEN_QING', NONE],
  ['m135 s23456799 zz', 17, 'MEN_QING', 20],
  ['m2468 s2345699 zz', 37, 'MEN_QING', 20],
  ['m11 s224466889 zz', 39, 'XIAO_QI_DUI MEN_QING', NONE],
  ['m1199 s1119923 zz', 31, 'SAN_AN_KE QUAN_DAI_YAO LONG_QI_DUI XIAO_QI_DUI MEN_QING', NONE],
  ['m222444 s66688 zz', 38, 'SAN_AN_KE DUI_DUI_PENG KAN_ZHANG SI_AN_KE MEN_QING', NONE],
  ['m3457 s3455567 zz', 16, 'KAN_ZHANG QUAN_DAI_WU MEN_QING', NONE],
  ['m12378 s123789 zz', 19, 'LAO_SHAO_PEI QUAN_DAI_YAO MEN_QING', NONE],
  ['m139 s2345699 zzz', 37, 'LAO_SHAO_PEI MEN_QING', 40],
  ['m1122 s334477 zzz', 19, 'XIAO_QI_DUI MEN_QING', NONE],
  ['m111 s3335579 zzz', 39, 'SAN_AN_KE DUI_DUI_PENG SHUANG_AN_KE SI_AN_KE XIAO_QI_DUI MEN_QING', NONE],
  ['m2345678 s245 zzz', 36, 'LAO_SHAO_PEI KAN_ZHANG MEN_QING', 80],
  ['m2468 s3377 m1 zzzz', 11, 'SHUANG_AN_KE LONG_QI_DUI XIAO_QI_DUI MEN_QING', NONE],
  ['m123456789 zzzz', 35, 'QING_LONG LAO_SHAO_PEI KAN_ZHANG MEN_QING', 320],
  ['m147 s147 m258 zzzz', 13, '', 1],
  ['m555 s555 m345 zzzz', 35, 'SAN_AN_KE SHUANG_AN_KE KAN_ZHANG QUAN_DAI_WU LONG_QI_DUI XIAO_QI_DUI MEN_QING', NONE],
  // With kongs.
  ['m12356 s45633', 17, 'DAI_GEN', 0, { melds: [concealed(38)] }],
  ['m234 s5678', 38, 'DUAN_YAO_JIU DAI_GEN', 0, { melds: [concealed(12), concealed(33)] }],
  ['m234 s8', 38, 'DAI_GEN SHI_ER_JIN_CHAI', NONE, { melds: [concealed(19), concealed(31), concealed(37)] }],
  ['s5', 35, 'JIN_GOU_DIAO DUAN_YAO_JIU DAI_GEN SHI_BA_LUO_HAN', NONE, { melds: [concealed(12), concealed(33), concealed(36), concealed(18)] }],
  ['m111 s99 zz', 39, 'SHUANG_AN_KE DAI_GEN QING_YAO_JIU QUAN_DAI_YAO', NONE, { melds: [concealed(19), concealed(31)] }],
  ['m234 s5678', 35, 'DUAN_YAO_JIU SHUANG_MING_GANG DAI_GEN', 0, { melds: [exposed(12), exposed(33)] }],
  // Without bamboo.
  ['m12356 p23456799', 17, 'MEN_QING', 20, { voidSuit: TIAO }],
  ['m113355 p2244669', 29, 'XIAO_QI_DUI MEN_QING', NONE, { voidSuit: TIAO }],
];

/** Wins, and what each is worth. */
export const fanCases = rows.map(([hand, tile, patterns, sum, { melds, voidSuit = TONG } = {}]) => {
  // With no names in the text `match` gives null, hence the empty list. That is the case of `m147
  // s147 m258 zzzz`, which does not become complete even with four wilds. The cast hides a
  // misspelt name from the compiler: its code would be undefined, and the case would be reported
  // as a difference.
  const fanArr: number[] = (patterns.match(/\w+/g) ?? []).map(
    (name) => HuTypeEnum[name as keyof typeof HuTypeEnum],
  );
  // `maxFan` is taken from the first name, so the order within a row matters here although the
  // lists are later compared in any order; without patterns it is 0. The sum is a product that
  // starts from 1, which is why the hand without patterns expects 1. MEN_QING alone gives 20,
  // BIAN_ZHANG doubles that to 40, and `DUAN_YAO_JIU KAN_ZHANG MEN_QING` gives 20 × 2 × 2 = 80.
  // DAI_GEN brings in a 0, so its rows expect 0 unless another pattern has no count, which makes
  // the whole product NaN.
  return { hand: readTiles(hand), tile, melds, voidSuit, expected: { sum, maxFan: fanArr[0] ?? 0, fanArr } };
});
