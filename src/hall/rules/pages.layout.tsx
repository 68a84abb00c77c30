/*
 * Turns chapters and patterns into scrolling pages of cards, one prefab for each page. The
 * exported functions choose the content, page wraps it in a scroll view, and card puts a
 * background around each entry.
 */
import { colours, Paragraph, Surface, type } from '../../core/ui/kit';
import {
  attach,
  type Children,
  Label,
  Layout,
  type Node,
  type Prefab,
  plainPrefab,
  ScrollView,
} from '../../engine';
import { fanOf } from '../../roundend/settlement/fanLine';
import { HuTypeEnum } from '../../rules/enums/HuTypeEnum';
import { type Chapter, chaptersFor } from './chapters';
import { type Pattern, patterns } from './patterns';
import { Tiles } from './tiles.layout';

/**
 * The dialog sizes its inset area from this as well.
 */
export const PAGE = { width: 850, height: 480 };
const CARD_WIDTH = PAGE.width - 12;
const PADDING = 18;

/**
 * The cards are passed as a function, so they are built inside the prefab's maker.
 */
export const rulesPage = (dragons: number): Prefab => page(() => chaptersFor(dragons).map(chapter));

/**
 * Without dragons the patterns marked needsDragon are left out, which concerns HUN_YI_SE alone.
 */
export const patternsPage = (dragons: number): Prefab =>
  page(() => patterns.filter(({ needsDragon }) => dragons > 0 || !needsDragon).map(pattern));

const page = (cards: () => Node[]): Prefab =>
  plainPrefab(() => (
    <ScrollView {...PAGE}>
      <Layout direction="column" spacing={6} padding={4}>
        {cards()}
      </Layout>
    </ScrollView>
  ));

/** As high as what stands on it. */
const card = (children: Children): Node => (
  <Surface
    width={CARD_WIDTH}
    use={[attach(Layout, { direction: 'column', across: 'start', spacing: 8, padding: PADDING })]}
  >
    {children}
  </Surface>
);

const heading = (text: string): Node => <Label {...type.head} color={colours.jadeDeep} string={text} />;

/**
 * Lines wrap at 838 - 36 = 802, which keeps them inside the padding on both sides.
 */
const chapter = ({ title, lines, tiles }: Chapter): Node =>
  card([
    heading(title),
    lines.map((line) => <Paragraph text={line} width={CARD_WIDTH - PADDING * 2} />),
    tiles && <Tiles groups={tiles} size={50} />,
  ]);

function pattern({ code, holdsWhen, example }: Pattern): Node {
  const row = fanOf(code);
  // This pattern doubles the total instead of adding to it, so the count of its row is not shown.
  const worth = code === HuTypeEnum.DA_GANG_KAI_HUA ? 'x2' : `+${row?.count}花`;
  return card([
    <Layout spacing={18}>
      {heading(row?.name ?? '')}
      <Label {...type.sum} fontSize={30} string={worth} />
      <Label {...type.body} fontSize={24} string={holdsWhen} />
    </Layout>,
    example && <Tiles groups={example.groups} size={47} />,
  ]);
}
