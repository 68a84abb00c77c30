/*
 * Arranges the reminder: prize on the left, text and progress on the right, two buttons below. The
 * links fill the view's fields, into which bindData later writes, and the presses call its click
 * methods.
 */
import { MainButton, ProgressBar, Rays, SecondButton, type } from '../../core/ui/kit';
import { Label, Layout, link, on, prefab } from '../../engine';
import { BannerDialog } from './BannerDialog';
import { prizeCell } from './prizeCell';
import { RoundTaskClearDialog } from './RoundTaskClearDialog';

/**
 * Rays and prize share x -230, while the texts and the bar share x 140; move each group as a
 * whole. The label sits on the bar's centre, so a count such as 2/3 is read on the bar itself.
 */
export const roundTaskClearDialog = prefab(RoundTaskClearDialog, (view) => (
  <BannerDialog view={view} name="RoundTaskClearDialog" title="对局任务" height={500}>
    <Rays x={-230} y={50} scale={0.6} />
    {prizeCell(link(view, 'award'), { x: -230, y: 44, scale: 1.2 })}
    <Label {...type.head} fontSize={34} x={140} y={128} string="再加把劲，奖励就到手了！" />
    <ProgressBar x={140} y={48} width={440} height={44} fillRef={link(view, 'progress')} />
    <Label {...type.caption} fontSize={26} x={140} y={49} ref={link(view, 'progressLabel')} />
    <Label {...type.note} fontSize={23} x={140} y={-16} string="现在离开，本阶段的进度将会清空" />
    <Layout y={-152} spacing={40}>
      <SecondButton name="LeaveButton" text="离开" width={230} onPress={on(view, 'clickLeave')} />
      <MainButton
        name="ContinueButton"
        text="继续游戏"
        width={300}
        height={100}
        onPress={on(view, 'clickContinue')}
      />
    </Layout>
  </BannerDialog>
));
