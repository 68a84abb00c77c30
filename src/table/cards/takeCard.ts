import { instantiate, type Node, type Prefab } from '../../engine';
import { Card } from './Card';
import { MineHandCard } from './MineHandCard';

/** A clean tile for the wall or a hidden hand: one of an earlier table if the pool has any, else a new one. */
export function takeCard(prefab: Prefab<Card>): Card {
  return clean(appContext.cardPool.getHandCardPrefab() ?? instantiate(prefab), Card);
}

/** The same for the own hand. */
export function takeMineCard(prefab: Prefab<MineHandCard>): MineHandCard {
  return clean(appContext.cardPool.getMineHandCardPrefab() ?? instantiate(prefab), MineHandCard);
}

function clean<T extends Card>(node: Node | null, type: new () => T): T {
  const card = node?.getComponent(type);
  if (!card) throw new Error('the prefab of a tile has no tile');
  card.reset();
  return card;
}
