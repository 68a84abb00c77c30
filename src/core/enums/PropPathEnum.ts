/**
 * The folders of prop icons by size.
 * The path of an icon is the folder, the `image` of the prop's row, then "/spriteFrame".
 */
export const PropPathEnum = {
  BIG_TEX: 'texture/prop/big/',
  MID_TEX: 'texture/prop/mid/',
  SMALL_TEX: 'texture/prop/small/',
} as const;
export type PropPathEnum = (typeof PropPathEnum)[keyof typeof PropPathEnum];
