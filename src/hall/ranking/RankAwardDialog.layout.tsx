/*
 * Builds the window of season awards: headings that stay in place over a scrolling list with one
 * row for each tier. The dialog starts the list through awardList, and the list makes its rows
 * from the prefab given here.
 */
import { colours, Dialog, Surface, type } from '../../core/ui/kit';
import { Label, Layout, link, on, prefab, ScrollView, Sprite } from '../../engine';
import { Beans, EMBLEM, headings, ROW, ROW_FACE } from './columns.layout';
import { RankAwardDialog } from './RankAwardDialog';
import { RankAwardItem } from './RankAwardItem';
import { RankAwardList } from './RankAwardList';

/**
 * The x of each column, shared by the headings and the row's cells so that both stay aligned.
 */
const columns = { 图标: -320, 达到段位: -20, 奖励: 300 };

const row = prefab(RankAwardItem, (item) => (
  <Surface name="RankAwardItem" look="row" {...ROW_FACE}>
    <Sprite x={columns.图标} {...EMBLEM} ref={link(item, 'rankIcon')} />
    <Layout x={columns.达到段位} spacing={10}>
      <Label {...type.body} color={colours.inkSoft} string="达到" />
      <Label {...type.head} fontSize={32} color={colours.redDeep} ref={link(item, 'rankName')} />
      <Label {...type.body} color={colours.inkSoft} string="段位" />
    </Layout>
    <Beans x={columns.奖励} nodeRef={link(item, 'awardNode')} labelRef={link(item, 'awardLabel')} />
  </Surface>
));

export const rankAwardDialog = prefab(RankAwardDialog, (dialog) => {
  // One instance serves three places: the dialog calls show on it, the scroll view carries it as a
  // component, and the layout inside becomes its contentParent.
  const list = new RankAwardList();
  list.itemPrefab = row;
  dialog.awardList = list;
  return (
    <Dialog
      name="RankAwardDialog"
      title="赛季奖励"
      y={-16}
      width={1000}
      height={650}
      onClose={on(dialog, 'clickClose')}
    >
      {headings(236, columns)}
      <Surface look="inset" y={-24} width={ROW.width + 12} height={460} />
      <ScrollView y={-24} width={ROW.width} height={448} use={[list]}>
        <Layout direction="column" spacing={6} padding={3} nodeRef={link(list, 'contentParent')} />
      </ScrollView>
      <Label {...type.note} y={-278} string="赛季结束时按最终段位发放，未领取的段位奖励一并补发" />
    </Dialog>
  );
});
