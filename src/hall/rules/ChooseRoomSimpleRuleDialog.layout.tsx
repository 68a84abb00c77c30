/*
 * Lays out the introduction as pages to turn, with an arrow on either side, a row of dots and a
 * button to the detailed rules. The pages are built first, because the same list fills the page
 * view and sets the number of dots. The dots enter the dialog's dotList as they are built, and the
 * dialog takes the number of pages from there.
 */
import { Dialog, PictureButton, SecondButton } from '../../core/ui/kit';
import { frame, Layout, link, type Node, on, PageView, part, prefab, Sprite } from '../../engine';
import { ChooseRoomSimpleRuleDialog } from './ChooseRoomSimpleRuleDialog';
import { ChooseRoomSimpleRuleDotItem } from './ChooseRoomSimpleRuleDotItem';
import { lessons } from './lessons.layout';

/**
 * Both arrows use this picture; the node around the right one mirrors it with a scale of -1.
 */
const ARROW = { picture: 'button/arrow', y: 74, width: 84, height: 84 };

export const simpleRuleDialog = prefab(ChooseRoomSimpleRuleDialog, (dialog) => {
  const pages = lessons();
  return (
    <Dialog
      name="ChooseRoomSimpleRuleDialog"
      title="玩法介绍"
      size="large"
      onClose={on(dialog, 'clickClose')}
    >
      <PageView
        y={30}
        width={1000}
        height={480}
        onTurn={on(dialog, 'clickPage')}
        ref={link(dialog, 'pageView')}
      >
        <node>{pages}</node>
      </PageView>
      <node x={-540} nodeRef={link(dialog, 'leftArrow')}>
        <PictureButton name="Left" {...ARROW} onPress={on(dialog, 'clickLeftArrow')} />
      </node>
      <node x={540} scale={{ x: -1 }} nodeRef={link(dialog, 'rightArrow')}>
        <PictureButton name="Right" {...ARROW} onPress={on(dialog, 'clickRightArrow')} />
      </node>
      <Layout y={-244} spacing={14}>
        {pages.map(() => dot(dialog))}
      </Layout>
      <SecondButton name="More" text="详细规则" x={392} y={-238} onPress={on(dialog, 'clickMore')} />
    </Dialog>
  );
});

const dot = (dialog: ChooseRoomSimpleRuleDialog): Node =>
  part(ChooseRoomSimpleRuleDotItem, (item) => {
    // Has to happen in page order, as setDotActive compares a dot's place in the list with the
    // page index.
    dialog.dotList.push(item);
    return (
      <Sprite frame={frame('mark/dot-off')}>
        <Sprite frame={frame('mark/dot-on')} nodeRef={link(item, 'yellowDot')} />
      </Sprite>
    );
  });
