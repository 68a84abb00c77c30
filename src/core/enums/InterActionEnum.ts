/** The props that one player can throw at another. */
export const InterActionEnum = {
  BRICK: 201,
  BEER: 202,
  SLIPPER: 203,
  BUCKET: 204,
  TOMATO: 205,
} as const;
export type InterActionEnum = (typeof InterActionEnum)[keyof typeof InterActionEnum];
