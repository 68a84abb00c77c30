import { link, prefab } from '../../engine';
import { BoxCollider, Mesh, Node3D } from '../../engine/3d';
import { normalTile, tileForm, tileSize } from '../models/tile';
import { Card } from './Card';
import { MineHandCard } from './MineHandCard';
import { ReadyMark } from './readyMarks';

const blank = tileForm(11) ?? null;

/** A tile of wall, hands, ponds and melds: flat, face up, its upper edge away from the player. */
export const cardPrefab = prefab(Card, (card) => (
  <Node3D name="Card">
    <Mesh name="Model" mesh={blank} material={normalTile} ref={link(card, 'cardRender')} />
  </Node3D>
));

const { width, thickness, length } = tileSize;

/** A tile of the own hand: upright, its face to the player. */
export const mineCardPrefab = prefab(MineHandCard, (card) => (
  <Node3D name="MineHandCard">
    <Node3D name="Body" nodeRef={(body) => card.cards.push(body)}>
      <Mesh
        name="Model"
        eulerAngles={{ x: 111 }}
        mesh={blank}
        material={normalTile}
        ref={link(card, 'cardRender')}
      />
    </Node3D>
    <ReadyMark kind="ting" nodeRef={link(card, 'tingIcon')} />
    <ReadyMark kind="da" nodeRef={link(card, 'tingDaIcon')} />
    <ReadyMark kind="duo" nodeRef={link(card, 'tingDuoIcon')} />
    <ReadyMark kind="que" nodeRef={link(card, 'queSign')} />
    <BoxCollider name="Touch" size={{ x: width, y: length, z: thickness }} />
  </Node3D>
));
