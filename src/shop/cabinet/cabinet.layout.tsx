import { BackButton, PopIn, Shade, Tab } from '../../core/ui/kit';
import { ClearOfMenu } from '../../core/ui/widget/ClearOfMenu';
import { atRight } from '../../core/ui/widget/rightEdge';
import {
  attach,
  type Children,
  frame,
  type Handlers,
  Label,
  Layout,
  type Node,
  Sprite,
  ToggleGroup,
  Widget,
} from '../../engine';
import { onLacquer } from '../../payment/offers/offerPieces';
import { playerAssetsBar } from '../purse/playerAssetsBar';
import type { CabinetPanel } from './CabinetPanel';
import { FitsParent } from './FitsParent';

/** The room of the shelves, right of the column and below the valance. */
export const SHELVES = { width: 1110, height: 640 };

const COLUMN = 270;
/** From the middle of the column to that of what is seen of it. */
const BESIDE_NOTCH = 21;
/** Enough for the widest screen. */
const FLAPS = 24;

interface CabinetProps {
  panel: CabinetPanel;
  name: string;
  title: string;
  valance: 'red' | 'jade';
  onReturn: Handlers;
  tabs: Array<[text: string, icon: string, onCheck: Handlers]>;
  tabsRef: (group: ToggleGroup) => void;
  /** Ways elsewhere, at the foot of the column. */
  ways: Children;
  /** In a box of the size `SHELVES`. */
  children?: Children;
}

/** A full screen under a valance: tabs in a column at the left, the purse above, shelves in all the rest. */
export function Cabinet({
  panel,
  name,
  title,
  valance,
  onReturn,
  tabs,
  tabsRef,
  ways,
  children,
}: CabinetProps): Node {
  panel.bgWidget = attach(Widget, { left: 0, top: 0, bottom: 0 });
  panel.leftButtonWidget = attach(Widget, { left: 0, top: 0, bottom: 0 });
  panel.contentWidget = attach(Widget, { left: 205, right: 0, top: 104, bottom: 6 });
  return (
    <node name={name}>
      <Shade />
      <node name="Content" use={[panel.contentWidget]}>
        <node use={[attach(Widget, { left: 68, right: 4, top: 0, bottom: 0 })]}>
          <node {...SHELVES} use={[attach(FitsParent, { most: 1.15 })]}>
            <node use={[new PopIn()]}>{children}</node>
          </node>
        </node>
      </node>
      <Sprite frame={frame('cabinet/column')} width={COLUMN} use={[panel.bgWidget]} />
      <Layout name="Valance" use={[attach(Widget, { top: 0 })]}>
        {Array.from({ length: FLAPS }, () => (
          <Sprite frame={frame(`cabinet/flap-${valance}`)} />
        ))}
      </Layout>
      <node name="Column" width={COLUMN} use={[panel.leftButtonWidget]}>
        <Layout x={BESIDE_NOTCH + 6} spacing={10} use={[attach(Widget, { top: 8 })]}>
          <BackButton name="Return" width={78} height={78} onPress={onReturn} />
          <Label {...onLacquer} fontSize={48} string={title} />
        </Layout>
        <Layout
          x={BESIDE_NOTCH}
          direction="column"
          spacing={12}
          use={[attach(Widget, { top: 122 })]}
          nodeRef={(node) => tabsRef(node.addComponent(ToggleGroup))}
        >
          {tabs.map(([text, icon, onCheck]) => (
            <Tab name={`Tab${text}`} text={text} icon={icon} width={188} height={84} onCheck={onCheck} />
          ))}
        </Layout>
        <Layout x={BESIDE_NOTCH} spacing={10} use={[attach(Widget, { bottom: 36 })]}>
          {ways}
        </Layout>
      </node>
      {playerAssetsBar({ use: [...atRight({ top: 18, right: 28 }), new ClearOfMenu()] })}
    </node>
  );
}
