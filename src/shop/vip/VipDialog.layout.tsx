/*
 * Builds the VIP dialog: a column of level tabs at the left, the privileges of the chosen level in
 * the middle, its gifts at the right and the progress band on top. While the parts are built they
 * register themselves with the view, which later fills them from the server's record. The two
 * notices in the middle start hidden, and `refreshConfigList` switches between them and the list
 * of privileges.
 */
import { colours, Dialog, Surface, Tab, type } from '../../core/ui/kit';
import {
  frame,
  Label,
  Layout,
  link,
  type Node,
  on,
  part,
  prefab,
  RichText,
  ScrollView,
  Sprite,
  ToggleGroup,
} from '../../engine';
import { gifts } from './gifts.layout';
import { progressBand } from './progress.layout';
import { VipAward } from './VipAward';
import { VipAwardCodeEnum } from './VipAwardCodeEnum';
import { VipAwardList } from './VipAwardList';
import { VipDialog } from './VipDialog';
import { VipToggle } from './VipToggle';

/**
 * Tabs for levels 0 to 10 are built before any record arrives. A record with more levels than this
 * shows no tab for the surplus ones.
 */
const LEVELS = 11;

export const vipDialog = prefab(VipDialog, (view) => (
  <Dialog name="VipDialog" size="large" title="VIP特权" onClose={on(view, 'clickClose')}>
    <ScrollView x={-454} y={-78} width={164} height={432} ref={link(view, 'scrollView')}>
      <Layout direction="column" spacing={4} use={[new ToggleGroup()]}>
        {Array.from({ length: LEVELS }, (_, level) => tab(view, level))}
      </Layout>
    </ScrollView>
    <Surface look="inset" x={-82} y={-78} width={556} height={432}>
      <Label {...type.head} y={186} string="特权" />
      {privileges(view)}
      <node active={false} nodeRef={link(view, 'vipZeroNode')}>
        <Sprite frame={frame('vip/crown')} y={26} scale={1.2} />
        <Label {...type.head} y={-120} string="暂无特权！ 快快充值吧~" />
      </node>
      <Label {...type.head} string="暂无特权！" active={false} nodeRef={link(view, 'noPrivilegeNode')} />
    </Surface>
    {gifts(view)}
    {progressBand(view)}
  </Dialog>
));

const tab = (view: VipDialog, level: number): Node =>
  part(VipToggle, (tab) => {
    // The order of pushing matters, because the dialog pairs tabs and configs by index.
    view.toggleList.push(tab);
    return (
      <Tab
        name={`Level${level}`}
        text={`VIP${level}`}
        width={160}
        height={80}
        onCheck={on(tab, 'clickToggle')}
        ref={link(tab, 'toggle')}
      />
    );
  });

const privileges = (view: VipDialog): Node =>
  part(VipAwardList, (list) => {
    view.awardList = list;
    list.itemPrefab = privilege;
    // Decorations have no entry here: their rows start with a null picture, and `VipAward` loads
    // the decoration's own.
    list.pictures = {
      [VipAwardCodeEnum.CHECK_AWARD]: frame('privilege/check-in'),
      [VipAwardCodeEnum.RELIEF]: frame('privilege/relief'),
      [VipAwardCodeEnum.DAILY_GIFT]: frame('privilege/daily-gift'),
      [VipAwardCodeEnum.TE_QUAN_GIFT]: frame('privilege/level-gift'),
      [VipAwardCodeEnum.HU_ADD]: frame('privilege/win-bonus'),
    };
    return (
      <ScrollView y={-26} width={544} height={372}>
        <Layout direction="grid" columns={3} spacing={6} padding={5} nodeRef={link(list, 'contentParent')} />
      </ScrollView>
    );
  });

const privilege = prefab(VipAward, (award) => (
  <Surface name="VipAward" look="card" width={174} height={178}>
    <node y={28}>
      <Sprite width={118} height={118} ref={link(award, 'awardSprite')} />
    </node>
    <RichText fontSize={22} lineHeight={26} color={colours.ink} y={-52} ref={link(award, 'awardText')} />
  </Surface>
));
