/*
 * Assembles the start scene: a root that also carries the log writer and the preloaded assets,
 * then the tea house, and the loading panel in front of it.
 */
import { commonTip } from '../../core/ui/tip/CommonTip.layout';
import { toast } from '../../core/ui/tip/Toast.layout';
import { attach, JsonAsset, type Node } from '../../engine';
import { NativeLogWriter } from '../../platform/log/NativeLogWriter';
import { resources } from '../../resources';
import { teaHouse } from '../teaHouse';
import { loadPanel } from './loadPanel';
import { persistentRoot } from './root';
import { StartScenePacketRes } from './StartScenePacketRes';

/** The first scene of every run. Its root comes first and stays when the rest goes. */
export default function start(): Node[] {
  const root = persistentRoot();
  root.addComponent(NativeLogWriter);
  // Other kinds of asset in the table are left out, since `jsonAssets` holds `JsonAsset` objects
  // alone.
  const jsonAssets = Object.values(resources.assets).filter((asset) => asset instanceof JsonAsset);
  root.addComponent(attach(StartScenePacketRes, { prefabs: [commonTip, toast], jsonAssets }));
  return [root, teaHouse(), loadPanel()];
}
