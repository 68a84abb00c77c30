import { type SceneModule, scenes } from '../engine';
import start from './start';

/** Every other folder beside this file is a scene of its name, fetched when the player is about to enter it. */
const folders = import.meta.glob<SceneModule>(['./*/index.tsx', '!./start/index.tsx']);

export function registerScenes(): void {
  scenes.register('start', async () => ({ default: start }));
  for (const [path, load] of Object.entries(folders)) scenes.register(path.split('/')[1], load);
}
