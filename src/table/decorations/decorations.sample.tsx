/*
 * Builds a gallery scene of eight dressed hands and four tile skins on the table. The skins are
 * awaited before anything is added, so the scene appears with its textures at hand. Hand and
 * ornaments are posed at one shared moment of the throw clip, so they stand still and match.
 */
import { instantiate, type Node, type Prefab, scenes } from '../../engine';
import { Material, Mesh, Node3D } from '../../engine/3d';
import { withLook } from '../../gallery/withLook';
import { TableCamera } from '../models/cameras';
import { Hand, throwClip } from '../models/hand';
import { Evening } from '../models/light';
import { TableBody } from '../models/table';
import { tileForm } from '../models/tile';
import { bracelets } from './bracelets';
import { catGlove } from './glove';
import { nailPolishes } from './nails';
import { rings } from './rings';
import { tileSkin } from './tileSkins';

const polishes = Object.values(nailPolishes);

/** The seven bracelets on as many hands, with the rings and polishes in turn; then the glove. */
function dressedHand(i: number): Node {
  const { pose } = throwClip(() => {});
  // Gives the hand a function that fills a mount. Without a prefab it leaves the mount empty, as
  // for the glove on hands 0 to 6.
  const wear = (prefab?: Prefab) => (mount: Node) => {
    const worn = prefab && instantiate(prefab);
    if (!worn) return;
    mount.addChild(worn);
    pose?.(0.85, worn);
  };
  // Two rows of four: i = 5 stands at x = 15 - 27 = -12, z = 4. Hand 7 starts the bracelets again
  // at 3201 and wears the glove as well.
  const hand = (
    <Hand
      position={{ x: (i % 4) * 15 - 27, z: i < 4 ? -10 : 4 }}
      eulerAngles={{ y: i < 4 ? 150 : 0 }}
      nails={new Material({ mainTexture: polishes[i % 5] })}
      bracelet={wear(bracelets[3201 + (i % 7)])}
      ring={wear(rings[3301 + (i % 5)])}
      glove={wear(i === 7 ? catGlove : undefined)}
    />
  );
  pose?.(0.85, hand);
  return hand;
}

export default withLook(
  { sheets: [] },
  {
    async 'table-decorations'() {
      // `map` also passes an index, which `tileSkin` ignores; a second parameter there would
      // receive it.
      const skins = await Promise.all([4202, 4203, 4204, 4205].map(tileSkin));
      const backdrop = scenes.node?.find('TeaHouse');
      if (backdrop) backdrop.active = false;
      scenes.node?.addChild(
        <Node3D name="table">
          <TableCamera fov={30} />
          <Evening />
          <TableBody />
          {Array.from({ length: 8 }, (_, i) => dressedHand(i))}
          {skins.map((mainTexture, i) => (
            <Mesh
              mesh={tileForm(11)}
              material={new Material({ roughness: 0.24, mainTexture })}
              position={{ x: 34, y: 2, z: i * 8 - 18 }}
              eulerAngles={{ z: 180 }}
              scale={1.6}
            />
          ))}
        </Node3D>,
      );
    },
  },
);
