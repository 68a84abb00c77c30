/*
 * Builds a glow with a large tile over it. The tile's sprite is linked to its `PlayCardEffect`,
 * and that to the effect, whose `init` binds the tile's code through it.
 */
import { frame, link, part, prefab, Sprite } from '../../engine';
import { PlayCardEffect } from '../tiles/ponds/PlayCardEffect';
import { CardShowEffect } from './CardShowEffect';

/** Twice as large as the tile on the table looks. */
const TILE = { width: 84, height: 110 };

export const cardShowEffect = prefab(CardShowEffect, (effect) => (
  <node name="CardShowEffect">
    <Sprite frame={frame('dust/flash')} color="#ffe9a8" width={260} height={260} />
    {part(PlayCardEffect, (card) => {
      effect.card = card;
      return <Sprite name="Card" {...TILE} ref={link(card, 'cardSprite')} />;
    })}
  </node>
));
