/*
 * Builds the content of a reward dialog and links its parts to the view that drives it. The order
 * of the nodes is the order of drawing: the shine lies behind the goods, the burst goes over them.
 * The shine starts inactive, because `celebrate` switches it on when the burst has ended.
 */
import { Finger, MainButton, PopIn, Ribbon } from '../../core/ui/kit';
import { BaseItemList } from '../../core/ui/list/BaseItemList';
import { Effect, Layout, link, type Node, on } from '../../engine';
import { burst, shine } from './celebration.layout';
import type { GrantDialog } from './GrantDialog';
import { EvenRows, FitHeight, springingCell } from './rows';

/** What stands before the shade of a reward: light, title, cells and button. `reason` goes below the title. */
export function grantContent(view: GrantDialog, reason?: Node): Node[] {
  // Made before the nodes because three places need the same list: the view keeps it, the
  // `Rewards` node carries it, and the grid inside becomes its `contentParent`.
  const list = new BaseItemList();
  list.itemPrefab = springingCell;
  view.rewardList = list as typeof view.rewardList;
  return [
    <Effect data={shine} standard="animation" active={false} ref={link(view, 'popupAni2')} />,
    <Layout direction="column" spacing={36} use={[new FitHeight()]}>
      <node width={900} height={96}>
        <node name="Title" use={[new PopIn()]}>
          <Ribbon text="恭喜获得" width={460} scale={1.2} />
        </node>
      </node>
      {reason}
      <node name="Rewards" width={900} height={200} nodeRef={link(view, 'rewardListTran')} use={[list]}>
        <Layout direction="grid" spacing={10} nodeRef={link(list, 'contentParent')} use={[new EvenRows()]} />
      </node>
      <node name="Receive" width={900} height={100} nodeRef={link(view, 'receiveBtnNode')}>
        <MainButton name="ReceiveButton" text="领取" width={270} onPress={on(view, 'onButtonConfirm')}>
          <Finger x={118} y={-48} />
        </MainButton>
      </node>
    </Layout>,
    <Effect data={burst} ref={link(view, 'popupAni1')} />,
    <node name="Banner" y={-180} nodeRef={link(view, 'bannerNode')} />,
  ];
}
