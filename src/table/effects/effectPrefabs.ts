/*
 * Maps the path of each effect prefab to its layout or, for all but the flying beans, to a
 * function that imports the layout when it is asked for. Where a layout needs picture sheets, its
 * module is handed out only after those have loaded.
 */
import { loadSheets } from '../../core/ui/kit/sheets';
import type { BundleContents } from '../../engine';
import { EffectPrefabPathEnum as Path } from './EffectPrefabPathEnum';
import { flyingBeans } from './JinDouFeiEffect.layout';

/** The module of a prefab, once its pictures are known. */
async function withSheets<T>(module: Promise<T>, ...sheets: string[]): Promise<T> {
  // The import is already under way when it is passed in, so module and sheets load side by side.
  // `calls` is among them even when no other sheet is named.
  await Promise.all([module, loadSheets('calls', ...sheets)]);
  return module;
}

const spineEffect = async () => (await import('./SpineEffect.layout')).spineEffect;

/** Effects. Beans also fly in the hall; the others come with the table. */
export const effectPrefabs: BundleContents['assets'] = {
  [Path.JIN_DOU_FEI_EFFECT]: flyingBeans,
  [Path.SPINE_EFFECT]: spineEffect,
  [Path.HU_LIGHTNING_SPINE_EFFECT]: spineEffect,
  [Path.SCORE_EFFECT]: async () =>
    (await withSheets(import('./ScoreEffect.layout'), 'icons', 'numbers')).scoreEffect,
  [Path.SCORE_BACKGROUND_EFFECT]: async () =>
    (await withSheets(import('./ScoreBackgroundEffect.layout'), 'glow', 'numbers-crit'))
      .scoreBackgroundEffect,
  [Path.CARD_SHOW_EFFECT]: async () => (await withSheets(import('./CardShowEffect.layout'))).cardShowEffect,
  [Path.GUA_FENG_3D_EFFECT]: async () => (await import('./GuaFengEffect.layout')).guaFengEffect,
};
