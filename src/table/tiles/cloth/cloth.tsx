import { fonts, type } from '../../../core/ui/kit';
import { attach, Label, Layout, link, type Node, part } from '../../../engine';
import type { Camera } from '../../../engine/3d';
import { TablePicture, tablePictures } from '../../models/backdrop';
import { TableInfo } from '../../ui/status/TableInfo';
import { Mj2DTbaleCloth } from './Mj2DTbaleCloth';

/** The table itself: a picture below everything, in the cloth that the player has chosen. */
export function cloth(camera: Camera): Node {
  const chosen = attach(Mj2DTbaleCloth, { clothTexs: tablePictures });
  return (
    <node name="Cloth" use={[chosen]}>
      <TablePicture camera={camera} frame={tablePictures[0]} ref={link(chosen, 'cloth')}>
        {print()}
      </TablePicture>
    </node>
  );
}

const ink = { ...type.small, letterSpacing: -2, fontFamily: fonts.title, color: '#ffe7a370' };

/** The room's name and stakes, printed on the cloth where no tile comes to lie. */
function print(): Node {
  return part(TableInfo, (info) => (
    <Layout name="Print" x={616} y={-196} anchorX={1} spacing={8}>
      <Label {...ink} ref={link(info, 'mode')} />
      <Label {...ink} ref={link(info, 'bottomPoint')} />
    </Layout>
  ));
}
