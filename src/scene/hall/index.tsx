import type { Node } from '../../engine';
import { teaHouse } from '../teaHouse';
import { PetalFall } from './PetalFall';

/** Only what lies behind the hall's views: those belong to the root, which outlives the scene. */
export default function hall(): Node[] {
  return [teaHouse(), <node name="Petals" use={[new PetalFall()]} />];
}
