/** Where a seat sits, as the player reads it. */
export const PlayerPosEnum = {
  BEN_JIA: '本家',
  XIA_JIA: '下家',
  DUI_JIA: '对家',
  SHANG_JIA: '上家',
  LIANG_JIA: '两家',
  SAN_JIA: '三家',
} as const;
export type PlayerPosEnum = (typeof PlayerPosEnum)[keyof typeof PlayerPosEnum];
