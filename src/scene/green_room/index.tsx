import { AudioEnum } from '../../core/enums/AudioEnum';
import { loadFirstLook } from '../../core/ui/kit';
import { AudioClip, type Node, resources } from '../../engine';
import { LocalServer } from '../../localserver/LocalServer';
import { sounds } from '../../resources/sounds';
import { floorTexture } from '../../table/models/room';
import { clothTextures, rimTexture } from '../../table/models/table';
import { decodeTableThings, fetchTableThings, tableScene } from '../../table/scene/GameScenePrefab';
import { modelledTable } from '../../table/tiles/cloth/modelledTable';
import { chosenCloth } from '../../table/tiles/cloth/TableCloth';

/** Once the table stands, the server may go. */
export const fetchAssets = () =>
  Promise.all([
    loadFirstLook(),
    fetchTableThings(),
    chosenCloth(clothTextures).load(),
    rimTexture.load(),
    floorTexture.load(),
  ]);

export { decodeTableThings as getReady };

/** The table, offline: a model that the wall rises out of, with the server that plays its rounds. */
export default function greenRoom(): Node[] {
  fetchSounds();
  return [tableScene(modelledTable()), <node name="LocalServer" use={[new LocalServer()]} />];
}

/** All that a round may sound, while there is still a network. One that fails is asked for again when it is due. */
function fetchSounds(): void {
  const { GAME_START_BGM, DICE, DEAL, CLICK, PENG_EFFECT } = AudioEnum;
  const voices = Object.keys(sounds).filter((path) => /^audio\/(pai_3|hu)\//.test(path));
  resources.loadMany([GAME_START_BGM, DICE, DEAL, CLICK, PENG_EFFECT, ...voices], AudioClip, null, () => {});
}
