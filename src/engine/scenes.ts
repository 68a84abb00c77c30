import { Body2D, stage } from './2d/body2d';
import { settle } from './errors';
import { Node } from './node';
import { forAWhile, keepTrying } from './retry';

/** Top-level nodes of a scene, in the order of their hooks. */
export type SceneRecipe = () => Node[];
/** What the file of a scene exports. */
export interface SceneModule {
  default: SceneRecipe;
  /** Fetches what the scene shows beside its code. Called before each showing, which waits for it. */
  fetchAssets?: (progress?: Progress) => Promise<unknown>;
  /** Does what would hold up the first frame, and is too dear to be done before the scene is certain to show. */
  getReady?: () => Promise<unknown>;
}
type SceneLoader = () => Promise<SceneModule>;
/** The error is null when all went well. */
type Done = (error: unknown) => void;
export type Progress = (finished: number, total: number) => void;

/** Above all scenes: everything below it is live. */
export const root = new Node('root');
root.isAwake = true;
stage.scene.addChild((root.body as Body2D).view);

/** Changes what the screen shows: `scenes.load('hall', (error) => …)`. */
class Scenes {
  /** The scene on the screen; it keeps its name until the next one stands in its place. */
  current = '';
  node: Node | null = null;

  readonly #loaders = new Map<string, SceneLoader>();
  readonly #modules = new Map<string, SceneModule>();

  register(name: string, loader: SceneLoader): void {
    this.#loaders.set(name, loader);
  }

  /** Fetches what the scene needs. No hook runs. */
  preload(name: string, progress?: Progress, done?: Done): void {
    settle(`scene ${name}`, this.#fetch(name, progress), (error) => {
      if (!error) progress?.(1, 1);
      done?.(error);
    });
  }

  /** Puts the scene in the place of the present one, unless it is no longer wanted once it is there. */
  load(name: string, done?: Done, isWanted = () => true): void {
    const shown = this.#fetch(name).then(async (scene) => {
      if (isWanted()) await scene.getReady?.();
      if (isWanted()) this.#show(name, scene.default);
    });
    settle(`scene ${name}`, shown, (error) => done?.(error));
  }

  /** The node, one of the top level, outlives all scenes. It stays first for hooks and is drawn on top. */
  persist(node: Node): void {
    node.moveSilently(root);
    node.siblingIndex = 0;
    if (node.body instanceof Body2D) stage.persistent.addChild(node.body.view);
  }

  async #fetch(name: string, progress?: Progress): Promise<SceneModule> {
    const loader = this.#loaders.get(name);
    if (!loader) throw new Error(`there is no scene "${name}"`);
    const scene = this.#modules.get(name) ?? (await loader());
    this.#modules.set(name, scene);
    const { fetchAssets } = scene;
    if (fetchAssets) await keepTrying(() => fetchAssets(progress), forAWhile);
    return scene;
  }

  #show(name: string, recipe: SceneRecipe): void {
    const next = new Node(name);
    for (const node of recipe()) next.addChild(node);
    this.node?.destroy();
    this.current = name;
    this.node = next;
    next.setParent(root);
  }
}

export const scenes = new Scenes();

/** Takes everything down, for the next test. */
export function resetScenes(): void {
  root.destroyChildren();
  scenes.current = '';
  scenes.node = null;
}
