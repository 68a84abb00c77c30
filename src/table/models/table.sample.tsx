/*
 * Offers the gallery the sample round on its picture, the same round fully modelled, and one bare
 * table for each cloth. Each entry builds its table only when called, and passes it through alone.
 */
import { type Node, scenes } from '../../engine';
import { Node3D, type Texture } from '../../engine/3d';
import { withLook } from '../../gallery/withLook';
import { pictureFov } from './backdrop';
import { TableCamera } from './cameras';
import { Evening } from './light';
import { sampleTable, sampleTableOnPicture } from './sample-table';
import { clothMaterial, clothTextures, TableBody } from './table';

/** The gallery's own backdrop would lie over the 3D picture. */
function alone(table: Node): Node {
  const backdrop = scenes.node?.find('TeaHouse');
  if (backdrop) backdrop.active = false;
  return table;
}

/** The bare table, for the tool that takes the pictures of it. */
function emptyTable(cloth: Texture): Node {
  // The material is shared by all tables, so the chosen cloth stays set until something assigns
  // another.
  clothMaterial.mainTexture = cloth;
  return alone(
    <Node3D name="table">
      <TableCamera fov={pictureFov} />
      <Evening />
      <TableBody />
    </Node3D>,
  );
}

export default withLook(
  { sheets: ['table', 'tiles'] },
  {
    // This entry has to wait for the picture, so it adds the table to the scene itself, while the
    // others return theirs.
    table: async () => {
      scenes.node?.addChild(alone(await sampleTableOnPicture()));
    },
    'table-modelled': () => alone(sampleTable()),
    ...Object.fromEntries(
      clothTextures.map((cloth) => [`table-empty-${cloth.name}`, () => emptyTable(cloth)]),
    ),
  },
);
