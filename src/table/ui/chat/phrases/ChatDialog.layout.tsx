/*
 * Builds the phrase dialog as a two-column grid, filled by a BaseItemList from one button prefab.
 * ChatDialog hands the phrases to the list, and a pressed button calls clickText on its own
 * MsgItem. The close button and the area behind the panel both lead to clickClose.
 */
import type { InteractionConfigText } from '../../../../core/config/InteractionConfig';
import { Panel, PictureButton, PopIn, Surface, type } from '../../../../core/ui/kit';
import { BaseItemList } from '../../../../core/ui/list/BaseItemList';
import { wholeScreen } from '../../../../core/ui/wholeScreen';
import { Label, Layout, link, on, prefab, TouchArea } from '../../../../engine';
import { atEdge } from '../../panel/edge';
import { ChatDialog } from './ChatDialog';
import { MsgItem } from './MsgItem';

const CELL = { width: 350, height: 84 };
/**
 * Two cells and their gap take 2 * 350 + 6 = 706 of the 790 units. Wider cells need a wider panel.
 */
const PANEL = { width: 790, height: 450 };

const phrase = prefab(MsgItem, (item) => (
  <PictureButton name="MsgItem" picture={null} {...CELL} onPress={on(item, 'clickText')}>
    <Surface look="row" {...CELL} />
    <Label {...type.body} width={CELL.width - 30} fit="shrink" ref={link(item, 'label')} />
  </PictureButton>
));

/** Beside its button and above the own tiles. The table isn't dimmed: the round goes on. */
export const chatDialog = prefab(ChatDialog, (dialog) => {
  // One list object serves twice: the dialog refreshes it through msgList, and the node below
  // carries it as a component. Both must get the same instance.
  const list = new BaseItemList<InteractionConfigText>();
  list.itemPrefab = phrase;
  dialog.msgList = list;
  return (
    <node name="ChatDialog">
      <TouchArea onEnd={on(dialog, 'clickClose')} use={[wholeScreen()]} />
      <node y={70} width={PANEL.width} use={atEdge({ right: 110 })}>
        <Panel
          {...PANEL}
          title="聊天"
          onClose={on(dialog, 'clickClose')}
          use={[new TouchArea(), new PopIn()]}
        >
          <node y={-10} use={[list]}>
            <Layout
              direction="grid"
              columns={2}
              spacing={6}
              rowSpacing={2}
              nodeRef={link(list, 'contentParent')}
            />
          </node>
        </Panel>
      </node>
    </node>
  );
});
