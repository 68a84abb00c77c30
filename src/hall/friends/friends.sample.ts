/*
 * Opens the number pad for the gallery, once untouched and once with digits typed.
 */
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import type { Samples } from '../../gallery/samples';

export default {
  JoinFriendRoomDialog: () => open(UIEnum.JOIN_FRIEND_ROOM_DIALOG),
  'JoinFriendRoomDialog-typing': () =>
    appContext.uiMgr.showUI(UIEnum.JOIN_FRIEND_ROOM_DIALOG, (pad) =>
      pad.scheduleOnce(() => {
        // Four digits stay short of the six that start a search for a room.
        for (const digit of '2685') pad.onClickNum(null, digit);
      }, 0.2),
    ),
} satisfies Samples;
