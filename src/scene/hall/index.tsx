import { loadFirstLook } from '../../core/ui/kit';
import type { Node } from '../../engine';
import { teaHouse } from '../teaHouse';
import { PetalFall } from './PetalFall';

/** The hall's views come at once. */
export const fetchAssets = loadFirstLook;

/** Only what lies behind the hall's views: those belong to the root, which outlives the scene. */
export default function hall(): Node[] {
  return [teaHouse(), <node name="Petals" use={[new PetalFall()]} />];
}
