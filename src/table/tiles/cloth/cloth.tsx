import { attach, link, type Node } from '../../../engine';
import type { Camera } from '../../../engine/3d';
import { TablePicture, tablePictures } from '../../models/backdrop';
import { Mj2DTbaleCloth } from './Mj2DTbaleCloth';

/** The table itself: a picture below everything, in the cloth that the player has chosen. */
export function cloth(camera: Camera): Node {
  const chosen = attach(Mj2DTbaleCloth, { clothTexs: tablePictures });
  return (
    <node name="Cloth" use={[chosen]}>
      <TablePicture camera={camera} frame={tablePictures[0]} ref={link(chosen, 'cloth')} />
    </node>
  );
}
