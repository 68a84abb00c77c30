import { Finger, MainButton, PopIn, Ribbon, Shade } from '../../core/ui/kit';
import { BaseItemList } from '../../core/ui/list/BaseItemList';
import { attach, Button, Effect, Layout, link, on, prefab, Widget } from '../../engine';
import { AcquireUnreceivedPropsDialog } from './AcquireUnreceivedPropsDialog';
import { burst, shine } from './celebration.layout';
import { EvenRows, FitHeight, springingCell } from './rows';

export const acquireUnreceivedPropsDialog = prefab(AcquireUnreceivedPropsDialog, (view) => {
  const list = new BaseItemList();
  list.itemPrefab = springingCell;
  view.rewardList = list as typeof view.rewardList;
  const whole = { top: 0, bottom: 0, left: 0, right: 0 };
  return (
    <node name="AcquireUnreceivedPropsDialog">
      <Shade />
      <Button
        name="Background"
        use={[attach(Widget, whole)]}
        onPress={on(view, 'onButtonConfirm')}
        ref={link(view, 'button')}
      />
      <Effect data={shine} standard="animation" active={false} ref={link(view, 'popupAni2')} />
      <Layout direction="column" spacing={36} use={[new FitHeight()]}>
        <node width={900} height={96}>
          <node name="Title" use={[new PopIn()]}>
            <Ribbon text="恭喜获得" width={460} scale={1.2} />
          </node>
        </node>
        <node name="Rewards" width={900} height={200} nodeRef={link(view, 'rewardListTran')} use={[list]}>
          <Layout
            direction="grid"
            spacing={10}
            nodeRef={link(list, 'contentParent')}
            use={[new EvenRows()]}
          />
        </node>
        <node name="Receive" width={900} height={100} nodeRef={link(view, 'receiveBtnNode')}>
          <MainButton name="ReceiveButton" text="领取" width={270} onPress={on(view, 'onButtonConfirm')}>
            <Finger x={118} y={-48} />
          </MainButton>
        </node>
      </Layout>
      <Effect data={burst} ref={link(view, 'popupAni1')} />
      <node name="Banner" y={-180} nodeRef={link(view, 'bannerNode')} />
    </node>
  );
});
