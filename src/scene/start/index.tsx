import type { Node } from '../../engine';
import { NativeLogWriter } from '../../platform/log/NativeLogWriter';
import { teaHouse } from '../teaHouse';
import { loadPanel } from './loadPanel';
import { persistentRoot } from './root';

/** The first scene of every run. Its root comes first and stays when the rest goes. */
export default function start(): Node[] {
  const root = persistentRoot();
  root.addComponent(NativeLogWriter);
  return [root, teaHouse(), loadPanel()];
}
