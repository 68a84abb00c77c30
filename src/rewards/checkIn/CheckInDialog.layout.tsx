/*
 * Builds the check-in dialog: seven day cards above a row with the toggle, three buttons and the
 * VIP line. While it builds, it links nodes and labels into the fields of `CheckInDialog` and
 * `CheckItem`, which later fill them and switch them on or off. The cards are collected by one
 * `CheckList`, which sits on the node around them and is also the view's `rewardList`.
 */
import { Dialog, MainButton, Surface, type } from '../../core/ui/kit';
import { Glowing } from '../../core/ui/widget/Glowing';
import { attach, frame, Label, link, type Node, on, part, prefab, Sprite } from '../../engine';
import { vipLine } from '../../payment/offers/offerPieces';
import { Floating } from '../welfare/Floating';
import { amountType, Beans, Choice, EarnButton, earnFrames, Veil } from '../welfare/pieces.layout';
import { CheckInDialog } from './CheckInDialog';
import { CheckItem } from './CheckItem';
import { CheckList } from './CheckList';

/** Six days in two rows, and the seventh as high as both. */
function placeOf(day: number) {
  // The centre at 52 and the height of 408 make it span -152 to 256, the same edges as the two
  // rows beside it.
  if (day === 7) return { x: 356, y: 52, width: 320, height: 408, scale: 1.5 };
  // Day 5 is in column (5 - 1) % 3 = 1 of the lower row, so x is -402 + 238 = -164 and y is -53.
  return { x: -402 + ((day - 1) % 3) * 238, y: day <= 3 ? 157 : -53, width: 230, height: 198, scale: 0.68 };
}

function dayCard(list: CheckList, day: number): Node {
  // `size` keeps just width and height, so that it can be spread onto the surfaces; `scale` is for
  // the beans alone.
  const { x, y, scale, ...size } = placeOf(day);
  const top = size.height / 2;
  return part(CheckItem, (item) => {
    // The position in this list stands for the day: `CheckList` pairs item 0 with the first award
    // and the first day's state. Cards must therefore be built in the order of the days.
    list.rewardItemList.push(item);
    return (
      <Surface name={`Day${day}`} x={x} y={y} {...size}>
        <Surface name="Claimable" look="chosen" {...size} active={false} nodeRef={link(item, 'keLingQu')}>
          <Sprite
            frame={frame('glow/box')}
            width={size.width + 24}
            height={size.height + 24}
            use={[new Glowing()]}
          />
          <Sprite
            frame={frame('welfare/today')}
            x={size.width / 2 - 60}
            y={top - 12}
            use={[attach(Floating)]}
          />
        </Surface>
        <Label
          {...type.head}
          fontSize={26}
          string={`第${day}天`}
          x={-size.width / 2 + 22}
          anchorX={0}
          y={top - 30}
        />
        <Beans size={day} y={4} scale={scale} />
        <Label
          {...amountType}
          string="10万金豆"
          y={36 - top}
          width={size.width - 30}
          ref={link(item, 'propName')}
        />
        <Veil name="Claimed" {...size} active={false} nodeRef={link(item, 'yiLingQu')}>
          <Sprite frame={frame('welfare/tick')} scale={1.2} />
        </Veil>
      </Surface>
    );
  });
}

export const checkInDialog = prefab(CheckInDialog, (view) => {
  // Must exist before the markup below is built, because each card adds itself to this list.
  view.rewardList = new CheckList();
  view.buttonSpriteFrame = earnFrames('main');
  // Shared by the plain and the quick-start button, which lie in the same place. Both start
  // hidden, and the dialog shows one of them at most.
  const button = { width: 320, height: 92 };
  return (
    <Dialog name="CheckInDialog" size="large" title="每日签到" onClose={on(view, 'clickClose')}>
      <node name="Days" use={[view.rewardList]}>
        {[1, 2, 3, 4, 5, 6, 7].map((day) => dayCard(view.rewardList, day))}
      </node>
      <node y={-226}>
        <Choice x={-420} onCheck={on(view, 'clickToggle')} ref={link(view, 'toggleButton')}>
          <Label {...type.body} string="视频2倍领取" ref={link(view, 'multiple')} />
        </Choice>
        <EarnButton
          name="CheckInVideo"
          text="加倍签到"
          onPress={on(view, 'clickLimitVideo')}
          nodeRef={link(view, 'checkButtonNode')}
          spriteRef={link(view, 'checkButton')}
        />
        <MainButton
          name="CheckInNormal"
          text="签到"
          {...button}
          active={false}
          onPress={on(view, 'clickNormal')}
          nodeRef={link(view, 'normalButton')}
        />
        <MainButton
          name="CheckInPlay"
          text="快速开始"
          {...button}
          active={false}
          onPress={on(view, 'onClickQuickStartGame')}
          nodeRef={link(view, 'quickStartButton')}
        />
        {vipLine(view, { x: 260 })}
      </node>
    </Dialog>
  );
});
