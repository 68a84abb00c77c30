/*
 * Builds the check-in section: a row of seven day cards with their marks and effects, and below it
 * the toggle and the claim buttons. Each part creates its component first and then links nodes
 * into the component's fields while the tree is made, so a field is only usable once its node
 * exists. The builders also push cells into arrays of their parent (awards, items,
 * multipleLabels), and the order of pushing is the order in which the components later fill them.
 * What depends on data starts inactive and is turned on by binding.
 */
import { fonts, MainButton, PictureButton, Surface, type } from '../../../core/ui/kit';
import { ExplainTouchpad } from '../../../core/ui/tip/ExplainTouchpad';
import { Glowing } from '../../../core/ui/widget/Glowing';
import { Effect, frame, Label, link, type Node, on, part, Sprite } from '../../../engine';
import { Floating } from '../../welfare/Floating';
import {
  amountType,
  buttonType,
  Choice,
  EarnButton,
  earnFrames,
  Veil,
  wordsX,
} from '../../welfare/pieces.layout';
import { gain, toTomorrow } from './celebrations.layout';
import { NewComerCheckItem } from './NewComerCheckItem';
import { NewComerCheckList } from './NewComerCheckList';
import { NewComercheckitemAward } from './NewComercheckitemAward';
import { NewcomersLimitLuxuryCheckIn } from './NewcomersLimitLuxuryCheckIn';

/**
 * Gives both the dayNo of the cards and the numbers of the bean pictures, so card 1 goes with
 * beans-1 and card 7 with beans-7.
 */
const WEEK = [1, 2, 3, 4, 5, 6, 7];
const CARD = { width: 162, height: 200 };
/**
 * Distance between the centres of two cards: the width of 162 and a gap of 1. The hop to tomorrow
 * uses it too, so it lands on the next card.
 */
const STEP = 163;
/**
 * Place and size of the second reward on its card. At 0.52 the cell of 120 by 110 takes up about
 * 62 by 57.
 */
const PINNED = { x: 47, y: 78, scale: 0.52, angle: -7 };

/** The first reward of a day fills its card; a second one is pinned to its corner. */
const awardCell = (day: NewComerCheckItem, isPinned: boolean): Node =>
  part(NewComercheckitemAward, (cell) => {
    // The large cell is made before the pinned one, so awards[0] is the large one and awards[1]
    // the one in the corner.
    day.awards.push(cell);
    cell.explain = new ExplainTouchpad();
    // Indexed by dayNo - 1 when the cell is bound, so the frames must stay in the order of the
    // days.
    cell.beanFrames = WEEK.map((size) => frame(`welfare/beans-${size}`));
    cell.diamondFrame = frame('welfare/gems');
    cell.timeFrames = [frame('mark/limited'), frame('mark/permanent')];
    // The pinned cell is scaled as a whole, which is why its label asks for size 41: at 0.52 that
    // comes to about 21, against 30 on the large one.
    return (
      <node {...(isPinned && PINNED)} width={120} height={110} use={[cell.explain]}>
        {isPinned && <Surface look="chosen" y={-16} width={148} height={168} />}
        <Sprite
          frame={frame('welfare/halo')}
          scale={1.3}
          use={[new Glowing()]}
          nodeRef={link(cell, 'effect')}
        />
        <Sprite width={126} height={105} ref={link(cell, 'icon')} />
        <Label
          {...amountType}
          fontSize={isPinned ? 41 : 30}
          y={-68}
          width={isPinned ? 128 : 140}
          ref={link(cell, 'label')}
        />
        <Sprite y={46} ref={link(cell, 'timeBadge')}>
          <Label fontFamily={fonts.title} fontSize={22} color="#ffffff" ref={link(cell, 'timeLabel')} />
        </Sprite>
      </node>
    );
  });

const dayCard = (list: NewComerCheckList, dayNo: number): Node =>
  part(NewComerCheckItem, (day) => {
    // The list pairs items[i] with the i-th day after sorting, so the cards have to be made in
    // order of dayNo.
    list.items.push(day);
    day.resignFrames = earnFrames('main');
    // Day 4 stands at 0, day 1 at -3 * 163 = -489 and day 7 at 489. The veil comes after the
    // rewards so that it covers them, and tick and button come after the veil so that they stay
    // clear of it.
    return (
      <Surface name={`NewDay${dayNo}`} x={(dayNo - 4) * STEP} {...CARD}>
        <Label {...type.head} fontSize={24} string={`第${dayNo}天`} x={-62} anchorX={0} y={72} />
        {awardCell(day, false)}
        {awardCell(day, true)}
        <Veil {...CARD} active={false} nodeRef={link(day, 'notToday')} />
        <Sprite
          name="Received"
          frame={frame('welfare/tick')}
          active={false}
          nodeRef={link(day, 'received')}
        />
        <PictureButton
          name={`Resign${dayNo}`}
          picture={earnFrames('main')[0]}
          width={200}
          height={92}
          scale={0.76}
          active={false}
          onPress={on(day, 'clickResign')}
          nodeRef={link(day, 'resignButton')}
          spriteRef={link(day, 'resignSprite')}
        >
          <Label {...buttonType('main')} string="补签" x={wordsX()} y={4} />
        </PictureButton>
      </Surface>
    );
  });

const dayRow = (section: NewcomersLimitLuxuryCheckIn): Node =>
  part(NewComerCheckList, (list) => {
    section.checkList = list;
    // Half of the card's 200 and 12 more, so 112. The resting sign and the hopping one share this
    // height, and the first takes over where the second ends.
    const above = CARD.height / 2 + 12;
    // Light, sign and effects are siblings of the cards because the list copies a card's x
    // straight onto them. The light is 22 larger than a card each way, so 11 show on every side.
    return (
      <node name="Days" y={154}>
        {WEEK.map((dayNo) => dayCard(list, dayNo))}
        <Sprite
          name="Light"
          frame={frame('glow/box')}
          width={CARD.width + 22}
          height={CARD.height + 22}
          active={false}
          use={[new Glowing()]}
          nodeRef={link(list, 'light')}
        />
        <Sprite
          name="TomorrowSign"
          frame={frame('welfare/tomorrow')}
          y={above}
          active={false}
          use={[new Floating()]}
          nodeRef={link(list, 'tomorrowNode')}
        />
        <Effect data={gain} active={false} ref={link(list, 'gainAnim')} />
        <Effect data={toTomorrow(STEP)} y={above} active={false} ref={link(list, 'tomorrowAnim')} />
      </node>
    );
  });

/** The seven days and, below them, what claims today. `color` is that of words on the dialog's ground. */
export const checkInSection = (color: string, ref: (section: NewcomersLimitLuxuryCheckIn) => void): Node =>
  part(NewcomersLimitLuxuryCheckIn, (section) => {
    // Hands the section over before its children are made, so the receiver may keep it but not yet
    // use its linked nodes.
    ref(section);
    section.limitFrames = earnFrames('main');
    // Collects the label beside the toggle and the one on the earning button, so that bindData
    // writes the same multiple to both.
    const multiple = (label: Label) => section.multipleLabels.push(label);
    // Both claim buttons are left at the same place, since the toggle decides which one of them is
    // active.
    return (
      <node name="CheckInSection">
        {dayRow(section)}
        {/* The buttons lie over it while there is something to claim. */}
        <Label {...type.head} color={color} string="今天已经签到" />
        <node x={220} active={false} nodeRef={link(section, 'multipleNode')}>
          <Choice width={200} onCheck={on(section, 'clickToggle')} ref={link(section, 'toggleButton')}>
            <Label {...type.body} color={color} ref={multiple} />
            <Label {...type.body} color={color} string="倍奖励" />
          </Choice>
        </node>
        <EarnButton
          name="NewCheckInVideo"
          text="倍领取"
          active={false}
          onPress={on(section, 'clickLimitVideo')}
          nodeRef={link(section, 'limitButton')}
          spriteRef={link(section, 'limitSprite')}
        >
          <Label {...buttonType('main')} ref={multiple} />
        </EarnButton>
        <MainButton
          name="NewCheckInNormal"
          text="领取"
          width={320}
          height={92}
          active={false}
          onPress={on(section, 'clickNormal')}
          nodeRef={link(section, 'normalButton')}
        />
      </node>
    );
  });
