/*
 * Lays out the log viewer: a round button and a panel, hidden at first, with a scrolling list
 * above a row of filter buttons. `link` puts the created nodes into the fields of the controller
 * and the row, while the list gets its content, row prefab and measures directly.
 */
import { Panel, SecondButton, type } from '../../../core/ui/kit';
import { frame, Label, link, type Node, on, part, prefab, ScrollView, Sprite, sizeOf } from '../../../engine';
import { LogItem } from './LogItem';
import { LogList } from './LogList';
import { NativeLogController } from './NativeLogController';

const WINDOW = { width: 1060, height: 450 };
/**
 * Two text lines of 21 fit into it. The window of 450 shows a little over nine rows.
 */
const ROW = 48;

/**
 * The label hangs down from its top left corner, because the list places a row's node at the row's
 * upper edge.
 */
const logItem = prefab(LogItem, (item) => (
  <node name="LogItem">
    <Label
      anchorX={0}
      anchorY={1}
      width={WINDOW.width}
      fontSize={17}
      lineHeight={21}
      fit="wrap"
      align="left"
      ref={link(item, 'logLabel')}
    />
  </node>
));

/**
 * Each second entry must be the name of a `LogList` method, spelled as it is there. The five
 * buttons stand 200 apart from -400 to 400; another number of entries would need a new middle
 * index.
 */
const filters = [
  ['全部', 'clickAll'],
  ['信息', 'clickInfo'],
  ['警告', 'clickWran'],
  ['错误', 'clickError'],
  ['清空', 'clickClear'],
] as const;

const logPanel = (controller: NativeLogController): Node =>
  part(LogList, (list) => {
    // Created ahead of the panel, since the list moves and measures the same node that the scroll
    // view shows.
    const content: Node = <node name="Lines" />;
    list.contentNode = content;
    list.contentUI = sizeOf(content);
    list.itemPrefab = logItem;
    list.itemH = ROW;
    // Must match the scroll view's height: the list uses it to tell when a row has left the
    // window.
    list.viewHeight = WINDOW.height;
    return (
      <Panel name="LogPanel" size="large" title="日志" active={false} nodeRef={link(controller, 'logUI')}>
        <ScrollView y={18} {...WINDOW}>
          {content}
        </ScrollView>
        {filters.map(([text, handler], i) => (
          <SecondButton
            name={handler}
            text={text}
            x={(i - 2) * 200}
            y={-255}
            width={170}
            height={72}
            onPress={on(list, handler)}
          />
        ))}
      </Panel>
    );
  });

/** For developers: nothing in the game opens it, but it works wherever a script puts it. */
export const logController = prefab(NativeLogController, (controller) => (
  <node name="LogController">
    {logPanel(controller)}
    <Sprite
      name="LogButton"
      frame={frame('button/round')}
      x={-615}
      width={84}
      height={84}
      nodeRef={link(controller, 'logBtn')}
    >
      <Label {...type.caption} y={2} string="日志" />
    </Sprite>
  </node>
));
