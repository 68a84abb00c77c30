import { attach, link, type Node } from '../../../engine';
import { Node3D } from '../../../engine/3d';
import { clothMaterial, clothTextures, TableBody } from '../../models/table';
import { MjTableAnimation } from './MjTableAnimation';
import { MjTableCloth } from './MjTableCloth';

/** The table as a model, for scenes without its picture: at the start of a round the wall rises out of it. */
export function modelledTable(): Node {
  const opening = new MjTableAnimation();
  const chosen = attach(MjTableCloth, { cloth: clothMaterial, clothTexs: clothTextures });
  return (
    <Node3D name="Cloth" use={[chosen, opening]}>
      <TableBody animation={link(opening, 'tableAnimation')} />
    </Node3D>
  );
}
