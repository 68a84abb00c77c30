import type { Node, Vec3 } from '../../engine';
import { Card } from '../cards/Card';
import { cardPrefab } from '../cards/tilePrefabs';

/** A tile as a part of another prefab: `{tilePart(link(meld, 'upCard'), { y: 1.5 })}`. */
export function tilePart(take: (card: Card) => void, place: Partial<Vec3> = {}): Node {
  const node = cardPrefab.build();
  node.position = place;
  take(node.getComponent(Card) as Card);
  return node;
}
