/*
 * Lays out the notices with a column of tabs on the left and one scrolling text on the right that
 * the tabs share. Each tab is linked to a toggle of the dialog, which hides it when its text is
 * empty, and calls a click method that swaps the text.
 */
import { Dialog, Surface, Tab } from '../../core/ui/kit';
import { ScrollingText } from '../../core/ui/widget/LongText';
import { frame, Layout, link, on, prefab, Sprite, ToggleGroup } from '../../engine';
import { NoticeDialog } from './NoticeDialog';

const TAB = { width: 270, height: 84 };

/**
 * The column hangs from its top edge, so its start stays in place however many tabs show.
 */
export const noticeDialog = prefab(NoticeDialog, (dialog) => (
  <Dialog name="NoticeDialog" title="公告" size="large" height={600} onClose={on(dialog, 'closeDialog')}>
    <Sprite frame={frame('notice/gong')} x={-388} y={-160} />
    <Layout direction="column" spacing={10} x={-388} y={232} anchorY={1} use={[new ToggleGroup()]}>
      <Tab
        name="GreenGame"
        text="绿色游戏"
        {...TAB}
        onPress={on(dialog, 'clickGreenGameToggle')}
        ref={link(dialog, 'greenGameToggle')}
      />
      <Tab
        name="LoseWin"
        text="每日输赢 上限公告"
        {...TAB}
        onPress={on(dialog, 'clickLoseWinToggle')}
        ref={link(dialog, 'loseWinToggle')}
      />
      <Tab
        name="ObeyRule"
        text="违规触发 公告"
        {...TAB}
        onPress={on(dialog, 'clickObeyRuleToggle')}
        ref={link(dialog, 'obeyRuleToggle')}
      />
    </Layout>
    <Surface x={144} y={-10} width={760} height={490}>
      <ScrollingText width={680} height={430} ref={link(dialog, 'contentLabel')} />
    </Surface>
  </Dialog>
));
