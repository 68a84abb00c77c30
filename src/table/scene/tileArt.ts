import { attach, frames, SpriteFrame } from '../../engine';
import { RED_DRAGON, toTingTile } from '../../rules/redDragon';
import { CardModelManager } from '../cards/CardModelManager';
import type { GameContext } from '../GameContext';
import { chosenTile, normalTile, tileForms } from '../models/tile';

/** The pictures of the tiles, named by their codes alone. */
function pictures(): SpriteFrame[] {
  const tiles = [...frames].filter(([name]) => name.startsWith('tile/'));
  const named = tiles.map(([name, { texture }]) => new SpriteFrame(name.slice('tile/'.length), texture));
  const dragon = named.find(({ name }) => name === String(RED_DRAGON));
  // Ting lists write the red dragon in a way of their own.
  return dragon ? [...named, new SpriteFrame(String(toTingTile(RED_DRAGON)), dragon.texture)] : named;
}

/** What `cardModelManager` of the table finds forms, pictures and materials in. */
export function tileArt(table: GameContext): CardModelManager {
  const cardSpriteFrameList = pictures();
  table.cardModelManager = attach(CardModelManager, {
    cardMeshlList: [...tileForms],
    cardSpriteFrameList,
    playCardSpriteFrameList: cardSpriteFrameList,
    normalCardMaterial: normalTile,
    choosenCardMaterial: chosenTile,
    glossCardMaterial: normalTile.copy(),
  });
  return table.cardModelManager;
}
