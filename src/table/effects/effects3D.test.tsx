/*
 * Triggers the listeners of the 3D effects and checks the scene after so many seconds of the
 * test's clock. The first test follows the particles of the wind from start to end and into reuse,
 * the second the place and angle of the camera.
 */
import { beforeEach, expect, it } from 'vitest';
import { DirectionEnum } from '../../core/enums/DirectionEnum';
import { GameListenerEnum } from '../../core/enums/GameListenerEnum';
import { TableEffectTypeEnum as Effect } from '../../core/enums/TableEffectTypeEnum';
import { startInterface, type TestInterface } from '../../core/ui/testing/startInterface';
import { root, vec3 } from '../../engine';
import { Node3D, Particles } from '../../engine/3d';
import { CameraHongZhongEffect } from './CameraHongZhongEffect';
import { tableEffects3D } from './tableEffects3D';

// Otherwise the first gust would wait for its module.
import './GuaFengEffect.layout';

let app: TestInterface;
beforeEach(() => {
  app = startInterface();
});

it('lets the wind blow over a seat for 5 seconds, and plays nothing else on the table', async () => {
  const layer = root.addChild(tableEffects3D());
  const blowing = () => layer.getComponentsInChildren(Particles);
  const ask = (kind: Effect) =>
    appContext.listenerMgr.trigger(GameListenerEnum.PLAY_GAME_3D_EFFECT, kind, DirectionEnum.TOP);
  ask(Effect.HU);
  ask(Effect.GUA_FENG);
  await app.run(4.9);
  const [wind] = blowing();
  expect([blowing().length, wind.isPlaying, wind.node.z < 0]).toEqual([1, true, true]);
  // 4.9 and 0.3 seconds make 5.2, just past the 5 that the wind lasts.
  await app.run(0.3);
  expect(blowing().length).toBe(0);
  ask(Effect.GUA_FENG);
  // The second gust is there at once, in the very component of the first: a finished effect is
  // kept for the next.
  expect(blowing()[0] === wind).toBe(true);
  expect(app.errors).toEqual([]);
});

it('swings the camera around a won tile, and back to where it was', async () => {
  const place = vec3(0, 67, 60);
  const camera = root.addChild(
    <Node3D position={place} eulerAngles={{ x: -48 }} use={[new CameraHongZhongEffect()]} />,
  );
  const swing = (target = vec3(5, 0, 5)) =>
    appContext.listenerMgr.trigger(GameListenerEnum.CAMERA_ANI, target);
  swing();
  await app.run(1.5);
  const { x, y, z } = camera.position;
  // 23 away from the tile, as high above it as the view goes down, and 58° further round.
  expect(Math.hypot(x - 5, y, z - 5)).toBeCloseTo(23);
  // The camera looks down by 48°, so it stands 23 * sin 48° ≈ 17.09 above the tile.
  expect(y).toBeCloseTo(23 * Math.sin((48 * Math.PI) / 180));
  expect((Math.atan2(x - 5, z - 5) * 180) / Math.PI).toBeCloseTo(-58.31);
  // This swing begins while the camera is still away from its place. It has to end where the first
  // one began, not where it set out itself.
  swing(vec3(-9, 0, 2));
  await app.run(3.1);
  expect([camera.position, camera.eulerAngles]).toEqual([place, vec3(-48)]);
});
