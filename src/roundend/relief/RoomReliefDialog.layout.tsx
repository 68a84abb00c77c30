/*
 * Builds the node tree of the relief dialog and ties it to its view. Press handlers are bound by
 * method name, and the linked nodes are the ones that bindData and showTime write to later.
 */
import { Dialog, Digits, Rays, type } from '../../core/ui/kit';
import { frame, Label, Layout, link, on, prefab, Sprite } from '../../engine';
import { EarnButton } from '../../payment/offers/poster';
import { earnSigns } from '../../rewards/earn/earnSigns';
import { RoomReliefDialog } from './RoomReliefDialog';

export const roomReliefDialog = prefab(RoomReliefDialog, (view) => {
  // bindData picks from this array by index, 0 for a video and 1 for a share, so the order of the
  // frames matters.
  view.buttonSpriteFrame = earnSigns();
  return (
    <Dialog name="RoomReliefDialog" title="救济金" onClose={on(view, 'clickClose')}>
      <Rays x={-215} y={50} scale={0.62} />
      <Sprite frame={frame('revive/chest')} x={-215} y={52} />
      <Label {...type.head} x={175} y={150} string="别灰心，再来一把！" />
      <Layout x={175} y={55} spacing={4}>
        <Sprite frame={frame('jd')} width={92} height={92} />
        <Digits font="win" size={92} ref={link(view, 'jinDouLabel')} />
      </Layout>
      <Label {...type.note} x={175} y={-24} string="领取金豆，马上回到牌局" />
      <EarnButton
        name="ReceiveButton"
        text="免费领取"
        y={-150}
        onPress={on(view, 'clickReceive')}
        markRef={link(view, 'receiveButton')}
      />
      <Label {...type.note} y={-226} string="剩余时间：30s" ref={link(view, 'countDownLabel')} />
    </Dialog>
  );
});
