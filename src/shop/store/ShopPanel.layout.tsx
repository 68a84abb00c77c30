/*
 * Builds the shop panel: a cabinet with five tabs, two side buttons, the shelves and a line of
 * advice on paying. While the nodes are built, the content, the toggles and the picture holders
 * are handed to the panel, which relies on them from `onLoad` onwards. Presses go back to the
 * panel's click methods.
 */
import { IconButton, type } from '../../core/ui/kit';
import { attach, frame, Label, link, type Node, on, part, prefab } from '../../engine';
import { Cabinet } from '../cabinet/cabinet.layout';
import { ornamentKinds, tableKinds } from '../decorations/display.layout';
import { AvatarFrameStoreList, DecorationItemList, TableClothItemList } from '../decorations/lists';
import { decorationShelf } from '../decorations/shelves.layout';
import { beanShelf, diamondShelf } from '../packs/shelves.layout';
import { RechargeTip } from './RechargeTip';
import { ShopContent } from './ShopContent';
import { ShopPanel } from './ShopPanel';
import { SpriteFramesContainer } from './SpriteFramesContainer';

/**
 * The last argument of a tab's handler reaches `clickMainMenu` as its text and must be a key of
 * the `tabs` table in `ShopPanel`. The order counts too: `bindData` picks the toggle at `tab - 1`,
 * so the tabs have to follow the values of `ShopTypeEnum`.
 */
export const shopPanel = prefab(ShopPanel, (panel) => (
  <Cabinet
    panel={panel}
    name="ShopPanel"
    title="商城"
    valance="red"
    onReturn={on(panel, 'clickReturn')}
    tabs={[
      ['钻石', 'zs', on(panel, 'clickMainMenu', 'diamond')],
      ['金豆', 'jd', on(panel, 'clickMainMenu', 'jin_dou')],
      ['饰品', 'prop/3301', on(panel, 'clickMainMenu', 'decoration')],
      ['牌桌', 'prop/4202', on(panel, 'clickMainMenu', 'table_cloth')],
      ['头像框', 'prop/5101', on(panel, 'clickMainMenu', 'avatar_frame')],
    ]}
    tabsRef={link(panel, 'toggleContainer')}
    ways={[
      <IconButton name="Backpack" icon="hall/backpack" text="背包" onPress={on(panel, 'clickBackpack')} />,
      <IconButton
        name="Orders"
        icon="cabinet/orders"
        text="查订单"
        onPress={on(panel, 'clickGetUnreceiveProps')}
      />,
    ]}
  >
    {pictures(panel)}
    {shelves(panel)}
    <Label {...type.light} fontSize={18} y={-312} width={1080} fit="shrink" use={[new RechargeTip()]} />
  </Cabinet>
));

/**
 * A `const` cannot be used before its line has run, so the prefab's builder must not be called
 * while this module is still loading.
 */
const shelves = (panel: ShopPanel): Node =>
  part(ShopContent, (content) => {
    // Set here because `showStoreType` passes the tab straight to this content.
    panel.storeContent = content;
    return (
      <node name="Shelves">
        {diamondShelf(link(content, 'rechargeItemList'))}
        {beanShelf(link(content, 'exchangeItemList'))}
        {decorationShelf(DecorationItemList, link(content, 'decorationList'), ornamentKinds)}
        {decorationShelf(TableClothItemList, link(content, 'tableClothList'), tableKinds)}
        {decorationShelf(AvatarFrameStoreList, link(content, 'avatarFrameList'))}
      </node>
    );
  });

function pictures(panel: ShopPanel): Node {
  // Joins prefix and number into frame names, so `jd` with 0 to 5 gives `jd0` to `jd5`, in that
  // order.
  const holder = (prefix: string, numbers: number[]) =>
    attach(SpriteFramesContainer, { spriteFrames: numbers.map((number) => frame(`${prefix}${number}`)) });
  const beans = holder('jd', [0, 1, 2, 3, 4, 5]);
  const diamonds = holder('zs', [0, 1, 2, 3, 4, 5, 6]);
  // These numbers are prices in yuan, not positions: `fr30` is at index 2.
  const tags = holder('fr', [6, 18, 30, 68, 128, 328, 648]);
  // The panel passes the three holders on to `shopModule` in `onLoad`, so they must be assigned
  // during the build.
  panel.goldEggSpriteFramesContainer = beans;
  panel.yinPiaoSpriteFramesContianer = diamonds;
  panel.firstRechargeTagSpriteFramesContainer = tags;
  return <node name="Pictures" use={[beans, diamonds, tags]} />;
}
