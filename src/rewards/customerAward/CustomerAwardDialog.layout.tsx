/*
 * Lays out the dialog in which the support gives beans: the sum above, the three steps in the
 * middle, one button below. `CustomerAwardDialog` writes the sum into `bean` when it is shown, so
 * the text given here only holds the place. It also chooses the button.
 */
import { Dialog, Finger, GreyButton, MainButton, Surface, type } from '../../core/ui/kit';
import { frame, Label, Layout, link, on, prefab, Sprite } from '../../engine';
import { Floating } from '../welfare/Floating';
import { Beans } from '../welfare/pieces.layout';
import { CustomerAwardDialog } from './CustomerAwardDialog';

/**
 * Each entry becomes one line. The third step is what `clickGain` waits for: coming back through
 * the card.
 */
const STEPS = ['1  点击下方按钮，进入客服会话', '2  发送右下角的小程序卡片', '3  点击卡片回到游戏，金豆到手'];

export const customerAwardDialog = prefab(CustomerAwardDialog, (view) => {
  // Both buttons lie on the same spot, so only one may be active; the grey one starts hidden until
  // `#showButton` decides.
  const button = { y: -186, width: 320, height: 96 };
  return (
    <Dialog name="CustomerAwardDialog" title="客服领豆" onClose={on(view, 'clickClose')}>
      <Sprite frame={frame('hub/support')} x={-250} y={52} scale={1.4} use={[new Floating()]} />
      <Beans size={4} x={-20} y={150} scale={0.7} />
      <Layout x={56} y={150} anchorX={0} spacing={6}>
        <Label {...type.sum} fontSize={54} string="90.99万亿" ref={link(view, 'bean')} />
        <Label {...type.head} string="金豆" />
      </Layout>
      <Surface look="inset" x={144} y={-14} width={470} height={180}>
        <Layout direction="column" across="start" spacing={16}>
          {STEPS.map((step) => (
            <Label {...type.body} string={step} />
          ))}
        </Layout>
      </Surface>
      <MainButton
        name="Gain"
        text="立即领取"
        {...button}
        onPress={on(view, 'clickGain')}
        nodeRef={link(view, 'gainBtn')}
      >
        <Finger x={140} y={-44} />
      </MainButton>
      <GreyButton
        name="Tomorrow"
        text="明日再来"
        {...button}
        active={false}
        onPress={on(view, 'clickTomorrow')}
        nodeRef={link(view, 'tomorrowBtn')}
      />
    </Dialog>
  );
});
