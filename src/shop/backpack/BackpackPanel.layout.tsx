/*
 * Lays out the backpack window and ties its nodes to the components that drive them. `link` fills
 * a component's field with a node or part, and `on` names the method that a press calls. The panel
 * holds the content, which holds three lists and one detail stand. The lists share the cell
 * prefab, and `BackpackContent.bindData` later decides which of them is visible.
 */
import { GoodsEnum } from '../../core/enums/GoodsEnum';
import { fonts, IconButton, MainButton, Surface, type } from '../../core/ui/kit';
import { GiftCheckSwticher } from '../../core/ui/widget/GiftCheckSwticher';
import { frame, Label, link, type Node, on, part, prefab, Sprite } from '../../engine';
import { Burst, onBurst, onLacquer } from '../../payment/offers/offerPieces';
import { Cabinet } from '../cabinet/cabinet.layout';
import { Cell, cellGrid, kindTabs, ornamentKinds, Stand, tableKinds } from '../decorations/display.layout';
import { BackpackContent } from './BackpackContent';
import { BackpackItem } from './BackpackItem';
import { BackpackPanel } from './BackpackPanel';
import { BackpackTypeEnum } from './BackpackTypeEnum';
import { type BackpackList, HeadFrameItemList, OrnamentsItemList, TableItemList } from './lists';
import { PropDetail } from './PropDetail';

/**
 * The callback must not run while this module is still loading: `content`, `cell` and `detail` are
 * constants declared further down and can't be read before that.
 */
export const backpackPanel = prefab(BackpackPanel, (panel) => {
  // Main tabs and kind tabs all end in `checkToggle`, which therefore gets values of both
  // `BackpackTypeEnum` and `GoodsEnum`, always as text.
  const choose = (shown: string | number) => on(panel, 'checkToggle', String(shown));
  return (
    <Cabinet
      panel={panel}
      name="BackpackPanel"
      title="背包"
      valance="jade"
      onReturn={on(panel, 'clickReturn')}
      tabs={[
        ['饰品', 'prop/3301', choose(BackpackTypeEnum.SHI_PIN)],
        ['牌桌', 'prop/4202', choose(BackpackTypeEnum.PAI_ZHUO)],
        ['头像框', 'prop/5101', choose(GoodsEnum.AVATAR_FRAME)],
      ]}
      tabsRef={link(panel, 'backPackToggleContainer')}
      ways={
        <IconButton
          name="Shop"
          icon="hall/store"
          text="商城"
          onPress={on(panel, 'clickShop')}
          use={[new GiftCheckSwticher()]}
        />
      }
    >
      {content(panel)}
      {kindTabs(ornamentKinds, choose, link(panel, 'shiPinToggleContainer'))}
      {kindTabs(tableKinds, choose, link(panel, 'paiZhuoToggleContainer'))}
    </Cabinet>
  );
});

const content = (panel: BackpackPanel): Node =>
  part(BackpackContent, (content) => {
    panel.backpackContent = content;
    // The notice for an empty list starts hidden, and `bindData` shows it once a reply has no
    // items.
    return (
      <node name="Owned">
        <Surface look="glass" x={358} y={3} width={388} height={618}>
          <Sprite frame={frame('cabinet/stand')} y={-76} color="#ffffff70" />
        </Surface>
        {list(OrnamentsItemList, true, link(content, 'ornamentsItemList'))}
        {list(TableItemList, true, link(content, 'tableItemList'))}
        {list(HeadFrameItemList, false, link(content, 'headFrameItemList'))}
        {detail(content)}
        <node name="Empty" x={-200} y={-20} active={false} nodeRef={link(content, 'emptyNode')}>
          <Sprite frame={frame('hall/backpack')} y={60} scale={1.3} />
          <Label {...onLacquer} y={-40} string="还没有这类装扮" />
        </node>
      </node>
    );
  });

/**
 * Each list starts inactive until `bindData` picks it. `hasTabs` is false only for the head
 * frames, which have no row of kinds. The node takes its name from the class, so renaming the
 * class renames the node.
 */
function list<T extends BackpackList>(List: new () => T, hasTabs: boolean, ref: (list: T) => void): Node {
  return part(List, (list) => {
    ref(list);
    list.itemPrefab = cell;
    return (
      <node name={List.name} active={false}>
        {cellGrid(list, hasTabs)}
      </node>
    );
  });
}

/**
 * The two badges don't show together: `BackpackItem.bindData` marks an item as new only if it
 * isn't in use.
 */
const cell = prefab(BackpackItem, (item) => (
  <Cell name="BackpackItem" item={item} nameRef={link(item, 'propName')}>
    <Label {...type.note} y={-88} ref={link(item, 'propTime')} />
    <Sprite
      frame={frame('button/second')}
      x={-52}
      y={92}
      width={190}
      scale={0.54}
      nodeRef={link(item, 'isUseNode')}
    >
      <Label fontFamily={fonts.title} fontSize={42} y={5} string="使用中" />
    </Sprite>
    <Burst x={78} y={88} scale={0.5} nodeRef={link(item, 'newTagNode')}>
      <Label {...onBurst} fontSize={46} string="新" />
    </Burst>
  </Cell>
));

const detail = (content: BackpackContent): Node =>
  part(PropDetail, (detail) => {
    // Needed before the first `bindData`, which passes this one stand to whichever list it fills.
    content.propDetails = detail;
    // The order counts for whoever picks by index: 0 is the picture for use, 1 the one for taking
    // off.
    detail.buttonSpFs = [frame('cabinet/use'), frame('cabinet/take-off')];
    return (
      <Stand
        lightRef={link(detail, 'backSp')}
        pictureRef={link(detail, 'propSp')}
        nameRef={link(detail, 'propName')}
        descriptionRef={link(detail, 'propDes')}
      >
        <MainButton
          name="UseButton"
          width={280}
          height={96}
          onPress={on(detail, 'clickUseOrTakeOff')}
          nodeRef={link(detail, 'buttonNode')}
        >
          <Sprite y={4} ref={link(detail, 'buttonSp')} />
        </MainButton>
      </Stand>
    );
  });
