/*
 * Builds the button of the first recharge offer and joins two components on it: the gift takes the
 * press and the node to show or hide, the time limit takes the label for its minutes.
 */
import { IconButton } from '../../../core/ui/kit';
import { TimeLimit } from '../../../core/ui/widget/TimeLimit';
import { link, type Node, type NodeProps, on, part } from '../../../engine';
import { RoomFirstRechargeGiftButton } from './RoomFirstRechargeGiftButton';

/** The way to the offer for a first recharge, with the minutes that it still lasts. */
export const firstRechargeButton = (place: NodeProps): Node =>
  part(RoomFirstRechargeGiftButton, (gift) => {
    // Made ahead of the markup because the gift, the label link and `use` must all hold the same
    // instance.
    const time = new TimeLimit();
    gift.timeLimit = time;
    return (
      <node name="FirstRecharge" {...place}>
        <IconButton
          name="FirstRechargeButton"
          icon="hall/first-recharge"
          text=""
          fontSize={28}
          onPress={on(gift, 'clickGift')}
          nodeRef={link(gift, 'content')}
          labelRef={link(time, 'timeLabelM')}
          use={[time]}
        />
      </node>
    );
  });
