import { attach, frame, Label, Layout, link, prefab, Sprite, Widget } from '../../../engine';
import { type } from '../kit';
import { wholeScreen } from '../wholeScreen';
import { ExplainTip } from './ExplainTip';

const WIDTH = 320;
const lines = { width: WIDTH - 30, fit: 'wrap', align: 'left' } as const;

/**
 * The bubble hangs from its upper edge, as its height follows the texts. Its picture reaches beyond it on all sides,
 * and down to the touched point.
 */
export const explainTip = prefab(ExplainTip, (tip) => (
  <node name="ExplainTip" use={[wholeScreen()]}>
    <node
      name="Background"
      width={WIDTH}
      height={0}
      anchorY={1}
      active={false}
      nodeRef={link(tip, 'background')}
    >
      <Sprite
        frame={frame('panel/bubble')}
        use={[attach(Widget, { top: -6, bottom: -22, left: -10, right: -10 })]}
      />
      <Layout direction="column" y={-10} anchorY={1}>
        <Label {...type.head} {...lines} fontSize={25} string="名称" ref={link(tip, 'nameLabel')} />
        <Label {...type.note} {...lines} string="这是描述..." ref={link(tip, 'desLabel')} />
      </Layout>
    </node>
  </node>
));
