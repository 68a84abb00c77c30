/*
 * Builds one throwing hand for each side of the table and gathers them all in a PlayerHandList.
 * Each hand component gets its prefab and nail material first, and then the model links its
 * animation, finger and prop nodes into it. The model calls back through place, which makes the
 * hand put its tile down.
 */
import { link, type Node, part } from '../../../engine';
import { Material, Node3D } from '../../../engine/3d';
import { cardPrefab } from '../../cards/tilePrefabs';
import { plainPolish } from '../../decorations/nails';
import { Hand, sleeves } from '../../models/hand';
import { sides } from '../seats';
import { PlayerHand } from './PlayerHand';
import { PlayerHandList } from './PlayerHandList';

/** The arms that throw the tiles, out of sight until they do. */
export function arms(): Node {
  const list = new PlayerHandList();
  return (
    <Node3D name="Arms" use={[list]}>
      {sides.map(({ name, turn }, i) =>
        part(PlayerHand, (hand) => {
          hand.cardPrefab = cardPrefab;
          // A material of its own for each hand, so that polish on one player's nails doesn't
          // colour the others'.
          hand.zhiJiaMaterial = new Material({ roughness: 0.25, mainTexture: plainPolish });
          // Hands are looked up by direction minus one, so the order of the sides matters.
          list.playerHandList.push(hand);
          return (
            <Hand
              name={name}
              eulerAngles={{ y: turn }}
              sleeve={sleeves[i]}
              nails={hand.zhiJiaMaterial}
              place={() => hand.placeCard()}
              animation={link(hand, 'anim')}
              finger={link(hand, 'finger')}
              glove={link(hand, 'shouTaoNode')}
              ring={link(hand, 'ringNode')}
              bracelet={link(hand, 'shouZhuoNode')}
            />
          );
        }),
      )}
    </Node3D>
  );
}
