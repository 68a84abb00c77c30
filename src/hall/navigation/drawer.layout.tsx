/*
 * Builds the drawer of further games and its button, and wires both to a HallPanelBtn. The node of
 * the play modes is passed in because the component moves it too. The component's fields are
 * filled while the tree is built; they must be in place before its onLoad, which fills the list
 * and reads the panel's position.
 */
import { LoadStatics } from '../../core/LoadStatics';
import { Panel, PictureButton, Surface, type } from '../../core/ui/kit';
import { BaseItemList } from '../../core/ui/list/BaseItemList';
import {
  attach,
  frame,
  Label,
  Layout,
  link,
  type Node,
  on,
  part,
  prefab,
  ScrollView,
  Sprite,
  sizeOf,
  Widget,
} from '../../engine';
import { HallPanelBtn } from './HallPanelBtn';
import { MoreGameItem } from './MoreGameItem';

/**
 * The button has no picture of its own. The game's picture is 104 wide on a surface of 120, which
 * leaves a rim of 8 on each side; bindData fills it through jumpImg.
 */
const tile = prefab(MoreGameItem, (item) => (
  <PictureButton name="Game" picture={null} width={120} height={120} onPress={on(item, 'onClick')}>
    <Surface width={120} height={120} />
    <Sprite width={104} height={104} radius={14} ref={link(item, 'jumpImg')} />
  </PictureButton>
));

/** More games, and the button that swaps them for the play modes. Nothing where none can be opened. */
export function drawer(modes: Node): Node | null {
  // Checked once, while the tree is built: games that arrive later do not make a drawer appear.
  if (!LoadStatics.isWechat || !appContext.configHelper.getNavigateData()?.gameDatas?.length) return null;
  return part(HallPanelBtn, (more) => {
    more.modelNode = modes;
    // The order matters, as HallPanelBtn takes index 0 for closed and 1 for open.
    more.imgSpriteFrameList = ['hall/more-games', 'hall/own-games'].map(frame);
    more.gameList = attach(BaseItemList, { itemPrefab: tile }) as HallPanelBtn['gameList'];
    // The place given here is the closed one: HallPanelBtn reads it from the node and returns the
    // panel to it.
    const games = (
      <Panel
        title="更多游戏"
        x={400}
        y={20}
        width={440}
        height={400}
        nodeRef={link(more, 'moreNode')}
        use={[more.gameList]}
      >
        <ScrollView y={-14} width={380} height={310}>
          <Layout direction="grid" columns={3} spacing={8} nodeRef={link(more.gameList, 'contentParent')} />
        </ScrollView>
      </Panel>
    );
    // The open position is worked out from this width. With 440 and a visible width of 1600 it is
    // -1600 + 1.5 * 440 = -940.
    more.qiPaiHeJi = sizeOf(games);
    // The arrow starts with a scale x of -1, which onClickMoreGame takes for closed, so the first
    // touch opens the drawer.
    return (
      <node name="MoreGames">
        <node use={[attach(Widget, { right: 0 })]}>{games}</node>
        <PictureButton
          name="MoreGamesButton"
          picture={null}
          width={84}
          height={84}
          x={262}
          onPress={on(more, 'onClickMoreGame')}
          use={[attach(Widget, { bottom: 54 })]}
        >
          <Sprite
            frame={more.imgSpriteFrameList[0]}
            width={84}
            height={84}
            ref={link(more, 'buttonSprite')}
          />
          <Label {...type.caption} string="更多游戏" y={-42} />
          <Sprite
            frame={frame('button/back')}
            x={30}
            y={28}
            width={36}
            height={36}
            scale={{ x: -1, y: 1 }}
            nodeRef={link(more, 'arrow')}
          />
        </PictureButton>
      </node>
    );
  });
}
