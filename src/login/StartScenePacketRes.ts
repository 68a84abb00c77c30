import { Component, type JsonAsset, type Prefab } from '../engine';

/** Assets that have to come with the start scene: without the tip a lost connection could not be reported. */
export class StartScenePacketRes extends Component {
  prefabs: Prefab[] = [];
  jsonAssets: JsonAsset[] = [];
}
