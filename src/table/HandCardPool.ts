import { LoadStatics } from '../core/LoadStatics';
import { Component, instantiate, isValid, type Node, Prefab, resources } from '../engine';

/** As many as the largest wall and the hidden hands take together, and a slot of the own hand each. */
const HAND_CARDS = 170;
const MINE_HAND_CARDS = 14;

/**
 * Keeps ready tiles for the next table. It outlives every scene, and the hall does without the 3D library, so it
 * names its prefabs and fetches them when the first tile is made.
 */
export class HandCardPool extends Component {
  handCardPrefab = 'ui/room_scene_prefab/Card';
  mineCardPrefab = 'ui/room_scene_prefab/MineHandCard';

  readonly handCardPool: Node[] = [];
  readonly mineHandCardPool: Node[] = [];
  /** Tiles made so far. */
  curIndex = 0;

  readonly #prefabs = new Map<string, Prefab | null>();

  /** Makes one more tile ahead of the first table; the hall calls it in every frame. */
  loadCardPrefab(): void {
    if (!LoadStatics.isHallLoad || this.curIndex >= HAND_CARDS + MINE_HAND_CARDS) return;
    const isMine = this.curIndex >= HAND_CARDS;
    const prefab = this.#find(isMine ? this.mineCardPrefab : this.handCardPrefab);
    if (!prefab) return;
    this.curIndex++;
    const node = instantiate(prefab);
    if (isMine) this.putMineHandCardPool(node);
    else this.putHandCardPool(node);
  }

  /** Null when there is none: then the caller makes one itself. */
  getHandCardPrefab(): Node | null {
    return this.handCardPool.pop() ?? null;
  }

  getMineHandCardPrefab(): Node | null {
    return this.mineHandCardPool.pop() ?? null;
  }

  putHandCardPool(node: Node | null | undefined): void {
    put(this.handCardPool, node);
  }

  putMineHandCardPool(node: Node | null | undefined): void {
    put(this.mineHandCardPool, node);
  }

  /** Null until it has been fetched. */
  #find(path: string): Prefab | null {
    const known = this.#prefabs.get(path);
    if (known !== undefined) return known;
    this.#prefabs.set(path, null);
    const keep = (_error: unknown, prefab: Prefab | null) => void this.#prefabs.set(path, prefab);
    resources.load(path, Prefab, null, keep, () => isValid(this));
    return null;
  }
}

/** Every way out of a room gives the tiles back, and some follow each other. */
function put(pool: Node[], node: Node | null | undefined): void {
  if (!node || !isValid(node) || pool.includes(node)) return;
  node.removeFromParent();
  pool.push(node);
}
