import { CloseButton, MainButton, Panel, PopIn, Rays, Ribbon, Shade, Surface, type } from '../../core/ui/kit';
import { Label, Layout, link, on, prefab } from '../../engine';
import { isEarnedAtOnce } from '../earn/earnSigns';
import { Beans, RuleButton } from '../welfare/pieces.layout';
import { HallLuckyTurntableDialog } from './HallLuckyTurntableDialog';
import { wheel } from './wheel.layout';

/** The wheel stands before the left end of the panel. */
export const turntableDialog = prefab(HallLuckyTurntableDialog, (view) => (
  <node name="HallLuckyTurntableDialog">
    <Shade />
    <node name="Content" use={[new PopIn()]}>
      <Rays x={-250} y={16} scale={1.9} />
      <Panel x={190} width={720} height={500} />
      {wheel(view, { x: -250, y: 16 })}
      <node x={290}>
        <Ribbon text="幸运转盘" y={246} />
        <Label {...type.head} string="转一转，金豆钻石必得一样" y={160} />
        <Beans size={7} y={54} />
        <Surface look="inset" y={-56} width={320} height={60}>
          <Layout spacing={12}>
            <Label {...type.body} string="今日剩余次数" />
            <Label {...type.sum} string="99" ref={link(view, 'leftCountLabel')} />
          </Layout>
        </Surface>
        <MainButton
          name="Spin"
          {...(isEarnedAtOnce() ? { text: '抽奖' } : { text: '看视频', icon: 'mark/video' })}
          x={-36}
          y={-154}
          width={300}
          height={104}
          onPress={on(view, 'clickFree')}
        />
        <RuleButton x={166} y={-152} onPress={on(view, 'clickRule')} />
        <CloseButton name="CloseButton" x={250} y={240} onPress={on(view, 'clickClose')} />
      </node>
    </node>
  </node>
));
