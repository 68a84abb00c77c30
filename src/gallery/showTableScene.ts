import { instantiate, scenes } from '../engine';

/** Puts the real table in the place of the gallery's backdrop. */
export async function showTableScene(): Promise<void> {
  const [{ gameScene }, { fetchAssets }] = await Promise.all([
    import('../table/scene/GameScenePrefab'),
    import('../scene/game2D'),
  ]);
  await fetchAssets();
  const backdrop = scenes.node?.find('TeaHouse');
  if (backdrop) backdrop.active = false;
  const scene = instantiate(gameScene);
  if (scene) scenes.node?.addChild(scene);
}
