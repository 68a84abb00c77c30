import { Component, type JsonAsset, type Prefab } from '../../engine';

/** What is listed here comes with the start scene, and needs no network afterwards. */
export class StartScenePacketRes extends Component {
  prefabs: Prefab[] = [];
  jsonAssets: JsonAsset[] = [];
}
