/*
 * Lays out the dialog for the detailed rules: a column of tabs for the modes, a row of tabs for
 * the topics, and an inset area that holds one page at a time. The tabs pass their presses to the
 * dialog, which takes a page from prefabList and puts it into the linked node. Each set of tabs
 * has its own ToggleGroup, so mode and topic are chosen independently.
 */
import { Dialog, Surface, Tab } from '../../core/ui/kit';
import { Layout, link, on, prefab, ToggleGroup } from '../../engine';
import { ChooseRoomDetailRuleDialog } from './ChooseRoomDetailRuleDialog';
import { PAGE, patternsPage, rulesPage } from './pages.layout';

const MODE = { width: 186, height: 88 };
const TOPIC = { width: 240, height: 72 };
/**
 * Shared by the topic tabs and the page area, which keeps them on one vertical axis.
 */
const PAGE_X = 98;
/** In the order of the rule codes. */
const DRAGONS = [6, 4, 0];

export const detailRuleDialog = prefab(ChooseRoomDetailRuleDialog, (dialog) => {
  // Rules and patterns alternate, and loadPrefab finds a page by that position: index 3 is the
  // patterns page for 4 dragons. A new mode has to go in at the place its code gives it.
  dialog.prefabList = DRAGONS.flatMap((dragons) => [rulesPage(dragons), patternsPage(dragons)]);
  return (
    <Dialog
      name="ChooseRoomDetailRuleDialog"
      title="详细规则"
      size="large"
      height={670}
      onClose={on(dialog, 'clickClose')}
    >
      <Layout direction="column" spacing={12} x={-440} y={200} anchorY={1} use={[new ToggleGroup()]}>
        <Tab
          name="SixDragons"
          text="六红中"
          {...MODE}
          onPress={on(dialog, 'clickLiuHongZhongToggle')}
          ref={link(dialog, 'liuHongZhongToggle')}
        />
        <Tab
          name="FourDragons"
          text="红中血流"
          {...MODE}
          onPress={on(dialog, 'clickSiHongZhongToggle')}
          ref={link(dialog, 'siHongZhongToggle')}
        />
        <Tab
          name="NoDragon"
          text="无红中"
          {...MODE}
          onPress={on(dialog, 'clickHuanSanZhangToggle')}
          ref={link(dialog, 'wuHongZhongToggle')}
        />
      </Layout>
      <Layout spacing={12} x={PAGE_X} y={244} use={[new ToggleGroup()]}>
        <Tab
          name="Rules"
          text="基本规则"
          {...TOPIC}
          onPress={on(dialog, 'clickTopRuleToggle')}
          ref={link(dialog, 'basicRuleToggle')}
        />
        <Tab
          name="Patterns"
          text="基本番型"
          {...TOPIC}
          onPress={on(dialog, 'clickTopFanToggle')}
          ref={link(dialog, 'basicFanToggle')}
        />
      </Layout>
      <Surface look="inset" x={PAGE_X} y={-48} width={PAGE.width + 16} height={PAGE.height + 16}>
        <node name="Page" nodeRef={link(dialog, 'viewNdoe')} />
      </Surface>
    </Dialog>
  );
});
