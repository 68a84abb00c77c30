/*
 * Shows the dragon dialog in the gallery over a table scene, with a record made here in place of
 * the server's answer.
 */
import { DataEnum } from '../../core/enums/DataEnum';
import { MagicCardStatusEnum } from '../../core/enums/MagicCardStatusEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import { host } from '../../engine';
import type { Samples } from '../../gallery/samples';
import { showTableScene } from '../../gallery/showTableScene';
import { RoomCmd } from '../../net/messages';
import { store } from '../../net/store';

export default {
  GoodStartHongZhongDialog: async () => {
    await showTableScene();
    // Stored before the dialog opens, which reads this record for its badge and sign: 20 seconds
    // left and a magic card that runs out in twelve days.
    store(
      DataEnum.GET_START_WITH_LAI_ZI_INFO_RESULT,
      RoomCmd.GetStartWithLaiZiInfoResult.create({
        leftTime: 20,
        magicCardInfo: { status: MagicCardStatusEnum.BUY_LIMIT, expireTime: host.now() + 12 * 86_400_000 },
      }),
    );
    open(UIEnum.GOOD_START_HONG_ZHONG_DIALOG);
  },
} satisfies Samples;
