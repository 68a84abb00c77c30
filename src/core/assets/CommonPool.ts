import { instantiate, isValid, type Node, Prefab, resources } from '../../engine';
import { LogUtil } from '../log/LogUtil';

/**
 * Uses the nodes of prefabs again, for effects that come and go.
 *
 *     pool.getInstanceByUrl('ui/prefab/ScoreEffect', (node) => node && parent.addChild(node));
 *     pool.putInstance(node);
 */
export class CommonPool {
  /** Every node the pool has made. */
  readonly pool = new Set<Node>();
  /** The free ones of each prefab. */
  readonly currentPool = new Map<Prefab, Node[]>();
  readonly instantToPrefab = new Map<Node, Prefab>();
  readonly urlToPrefab = new Map<string, Prefab>();

  /** A prefab that is there already answers within the call. */
  getInstanceByUrl(path: string, callback: (node: Node | null) => void): void {
    if (!path) {
      LogUtil.error('路径为空');
      callback(null);
      return;
    }
    const known = this.urlToPrefab.get(path);
    if (known) {
      callback(this.getInstance(known));
      return;
    }
    resources.load(path, Prefab, null, (error, prefab) => {
      if (!prefab) {
        LogUtil.error(`未找到预设${path}`, error);
        callback(null);
        return;
      }
      this.urlToPrefab.set(path, prefab);
      callback(this.getInstance(prefab));
    });
  }

  /** An active node without a parent. */
  getInstance(prefab: Prefab): Node | null {
    const free = this.addPrefabPool(prefab).pop() ?? null;
    const node = isValid(free) ? free : this.addAndPopInstant(prefab);
    if (node) node.active = true;
    return node;
  }

  putInstance(node: Node | null | undefined): void {
    if (!node || !isValid(node)) return;
    node.active = false;
    node.removeFromParent();
    const prefab = this.instantToPrefab.get(node);
    const free = prefab && this.addPrefabPool(prefab);
    if (free && !free.includes(node)) free.push(node);
  }

  /** Nodes in use are forgotten, not destroyed. */
  reset(): void {
    for (const free of this.currentPool.values()) for (const node of free) node.destroy();
    this.pool.clear();
    this.currentPool.clear();
    this.instantToPrefab.clear();
    this.urlToPrefab.clear();
  }

  /** The free nodes of the prefab. */
  addPrefabPool(prefab: Prefab): Node[] {
    let free = this.currentPool.get(prefab);
    if (!free) {
      free = [];
      this.currentPool.set(prefab, free);
    }
    return free;
  }

  addAndPopInstant(prefab: Prefab): Node | null {
    const node = instantiate(prefab);
    if (!node) return null;
    this.pool.add(node);
    this.instantToPrefab.set(node, prefab);
    return node;
  }
}
