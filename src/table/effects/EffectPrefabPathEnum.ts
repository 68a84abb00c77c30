/** Prefabs of the table effects in the resources bundle. */
export const EffectPrefabPathEnum = {
  HU_SPINE_EFFECT: 'ui/prefab/HuSpineEffect',
  SPINE_EFFECT: 'ui/prefab/SpineEffect',
  SCORE_EFFECT: 'ui/prefab/ScoreEffect',
  GUA_FENG_3D_EFFECT: 'ui/prefab/GuaFengEffect',
  CARD_SHOW_EFFECT: 'ui/prefab/CardShowEffect',
  JIN_DOU_FEI_EFFECT: 'ui/prefab/JinDouFeiEffect',
  HU_EFFECT: 'ui/prefab/HuEffect',
  HU_LIGHTNING_SPINE_EFFECT: 'ui/prefab/HuLightningSpineEffect',
  SCORE_BACKGROUND_EFFECT: 'ui/prefab/ScoreBackgroundEffect',
} as const;
/**
 * The union of the paths above, so a new entry joins it by itself. Without `as const` on the
 * object it would be no more than `string`.
 */
export type EffectPrefabPathEnum = (typeof EffectPrefabPathEnum)[keyof typeof EffectPrefabPathEnum];
