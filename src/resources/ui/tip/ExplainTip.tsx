/*
 * Lays out a bubble with a name above a description, and links both labels and the background to
 * `ExplainTip`. The background starts inactive, so nothing shows until it is switched on.
 */
import { colours } from '../../../core/ui/kit/colours';
import { ExplainTip } from '../../../core/ui/tip/ExplainTip';
import { attach, frame, Label, Layout, link, prefab, Sprite, Widget } from '../../../engine';

const WIDTH = 320;
/**
 * Leaves 48 of the bubble's width free: 320 - 48 = 272. `as const` keeps `wrap` and `left` as
 * literal types when the object is spread into a label.
 */
const TEXT = { width: WIDTH - 48, fit: 'wrap', align: 'left' } as const;

/** The bubble hangs from its upper edge, as its height follows the texts. */
export const explainTip = prefab(ExplainTip, (tip) => (
  <node name="ExplainTip" use={[attach(Widget, { top: 0, bottom: 0, left: 0, right: 0 })]}>
    <Sprite
      name="Background"
      frame={frame('panel/bubble')}
      width={WIDTH}
      anchorY={1}
      active={false}
      nodeRef={link(tip, 'background')}
    >
      <Layout direction="column" y={-12} anchorY={1}>
        <Label {...TEXT} string="名称" fontSize={26} color={colours.ink} ref={link(tip, 'nameLabel')} />
        <Label
          {...TEXT}
          string="这是描述..."
          fontSize={22}
          color={colours.inkSoft}
          ref={link(tip, 'desLabel')}
        />
      </Layout>
    </Sprite>
  </node>
));
