/*
 * Builds the small settlement dialog in a plain and a ranked form from one function.
 * `smallSettlement` takes the flag and returns the builder that `prefab` is given, and the helpers
 * below it add the player, the hand, the buttons and the task. Their nodes link themselves to the
 * component that works with them, which is the dialog for the player's panel and a part of its own
 * for each of the others.
 */
import {
  Avatar,
  Digits,
  IconButton,
  PictureButton,
  PopIn,
  SecondButton,
  Shade,
  Surface,
  type,
} from '../../core/ui/kit';
import { ClearOfMenu } from '../../core/ui/widget/ClearOfMenu';
import {
  attach,
  frame,
  Label,
  Layout,
  link,
  type Node,
  on,
  Prefab,
  part,
  prefab,
  Sprite,
} from '../../engine';
import { gameIcon } from '../../hall/navigation/gameIcon.layout';
import { EarnButton } from '../../payment/offers/poster';
import type { Card2D } from '../../table/cards/Card2D';
import { RoundTaskButton, RoundTaskHintType } from '../../table/ui/menu/RoundTaskButton';
import { TileFace } from '../../table/ui/TileFace';
import { cardBadge, dragonSigns, magicCardButton } from '../dragonStart/dragonStart.layout';
import { SmallSettlementPopUi } from '../popUps/SmallSettlementPopUi';
import { FitWidth } from '../revive/giveUp/FitWidth';
import { RiseIn } from '../settlement/RiseIn';
import { SettlementPengGang } from '../settlement/SettlementPengGang';
import { tier } from '../settlement/tier.layout';
import { VEIL } from '../settlement/veil';
import { SmallSettlementDialog } from './SmallSettlementDialog';
import { SmallSettlementHuCard } from './SmallSettlementHuCard';
import { SmallSettlementMagicCard } from './SmallSettlementMagicCard';

const TILE = 64;
/**
 * The row of tiles is given 1120 - 80 = 1040. Thirteen tiles with gaps of 1 take 13 * 64 + 12 =
 * 844, so a hand without melds fits at full size.
 */
const TRAY = 1120;

const tile = new Prefab<Card2D>(() => <TileFace width={TILE} />);

/**
 * The faces join `cards` from left to right, and the raised one is kept apart as `upCard`. No
 * `sourceLabel` is linked here, unlike in the meld of the large settlement, so SettlementPengGang
 * cannot count on having one.
 */
const meld = prefab(SettlementPengGang, (group) => (
  <node name="Meld" width={TILE * 3} height={84}>
    {[-1, 0, 1].map((i) => (
      <TileFace x={i * TILE} width={TILE} cardRef={(card) => group.cards.push(card)} />
    ))}
    <TileFace y={18} width={TILE} cardRef={link(group, 'upCard')} />
  </node>
));

/**
 * Later children lie over earlier ones, so the Shade has to stay first. When the game is not
 * ranked, the entry for the tier is just false and adds nothing.
 */
const smallSettlement = (isRanked: boolean) => (dialog: SmallSettlementDialog) => (
  <node
    name={isRanked ? 'RankSmallSettlementDialog' : 'SmallSettlementDialog'}
    use={[attach(SmallSettlementPopUi, { configName: 'smallSettlement' })]}
  >
    <Shade color={VEIL} />
    <Sprite name="Result" frame={frame('result/given-up')} y={286} use={[new PopIn()]} />
    {player(dialog)}
    {hand(dialog)}
    {buttons(dialog)}
    {isRanked && tier({ x: -430, y: 296 })}
    {nextTask()}
    {gameIcon('room', { x: -590, y: 120 })}
  </node>
);

/**
 * The row with the beans is given 290 around x 150, so it runs from 5 to 295 and stays inside the
 * panel, whose edge is at 310. The font is the one for losses, whatever the sum.
 */
function player(dialog: SmallSettlementDialog): Node {
  return (
    <Surface
      name="Player"
      look="card"
      y={130}
      width={620}
      height={140}
      use={[attach(RiseIn, { delay: 0.1 })]}
    >
      <Avatar x={-230} size={104} spriteRef={link(dialog, 'avatar')} />
      <Label {...type.head} x={-80} y={24} ref={link(dialog, 'nickname')} />
      <Label {...type.note} x={-80} y={-24} string="本局输赢" />
      <Layout x={150} spacing={2} use={[attach(FitWidth, { width: 290 })]}>
        <Sprite frame={frame('bean')} width={56} height={56} />
        <Digits font="lose" size={68} ref={link(dialog, 'jinDouLabel')} />
      </Layout>
    </Surface>
  );
}

const hand = (dialog: SmallSettlementDialog): Node =>
  part(SmallSettlementHuCard, (view) => {
    // The view needs both prefabs before it can make melds or tiles, so they are set ahead of the
    // nodes.
    dialog.huCard = view;
    view.pengGangPrefab = meld;
    view.handPrefab = tile;
    return (
      <Sprite
        name="Hand"
        frame={frame('settle/tray')}
        y={-44}
        width={TRAY}
        height={176}
        use={[attach(RiseIn, { delay: 0.2 })]}
      >
        <Layout spacing={16} use={[attach(FitWidth, { width: TRAY - 80 })]}>
          <Layout
            name="Melds"
            spacing={10}
            ref={link(view, 'pengGangLayout')}
            nodeRef={link(view, 'pengGangParent')}
          />
          <Layout
            name="Tiles"
            spacing={1}
            ref={link(view, 'handLayout')}
            nodeRef={link(view, 'handParent')}
          />
        </Layout>
      </Sprite>
    );
  });

const buttons = (dialog: SmallSettlementDialog): Node =>
  part(SmallSettlementMagicCard, (next) => {
    // Only the way back to the hall is handled by the dialog. The other presses go to `next`,
    // which also has links to the start button's mark, its badge and the magic card.
    next.confirmBtnFrame = dragonSigns();
    return (
      <Layout name="Buttons" y={-236} height={104} spacing={30} use={[attach(RiseIn, { delay: 0.35 })]}>
        <SecondButton
          name="ReturnHallButton"
          text="返回大厅"
          width={230}
          onPress={on(dialog, 'clickReturnHall')}
        />
        <SecondButton
          name="OneMoreRoundButton"
          text="再来一局"
          width={260}
          onPress={on(next, 'clickOneMoreRound')}
        />
        <EarnButton
          name="HongZhongStartBtn"
          text="红中开局"
          width={350}
          onPress={on(next, 'clickHongZhongStart')}
          markRef={link(next, 'confirmBtn')}
          nodeRef={link(next, 'hongZhongNode')}
        >
          <Label {...type.light} fontSize={22} y={-76} string="免费使用红中或好牌开局" />
          {cardBadge(link(next, 'godCardLeftDays'), {
            x: 110,
            y: 50,
            nodeRef: link(next, 'godCardLeftDaysNode'),
          })}
        </EarnButton>
        {magicCardButton({
          name: 'GodCardBtn',
          onPress: on(next, 'clickMagicCard'),
          nodeRef: link(next, 'magicCardNode'),
        })}
      </Layout>
    );
  });

/** The way to the round tasks, with the rounds that the next prize takes. */
const nextTask = (): Node =>
  part(RoundTaskButton, (task) => {
    // Set before the nodes are built. The hint panel starts hidden, and a press on it does the
    // same as one on the icon.
    task.hint = RoundTaskHintType.BUTTON;
    return (
      <IconButton
        name="RoundTask"
        icon="hall/round-task"
        text="对局任务"
        x={530}
        y={296}
        onPress={on(task, 'clickTask')}
        use={[attach(ClearOfMenu, { way: 'down' })]}
      >
        <PictureButton
          picture="panel/glass"
          x={-150}
          y={-6}
          width={196}
          height={76}
          active={false}
          onPress={on(task, 'clickTask')}
          nodeRef={link(task, 'roundTaskHint')}
        >
          <Label {...type.light} fontSize={22} y={15} ref={link(task, 'roundTaskHintRound')} />
          <Label
            {...type.light}
            fontSize={22}
            color="#ffe7a3"
            y={-15}
            ref={link(task, 'roundTaskHintAward')}
          />
        </PictureButton>
      </IconButton>
    );
  });

export const smallSettlementDialog = prefab(SmallSettlementDialog, smallSettlement(false));
/**
 * The same component serves both forms and is not told here which one it is in; the node's name
 * and the tier are what differ.
 */
export const rankSmallSettlementDialog = prefab(SmallSettlementDialog, smallSettlement(true));
