/*
 * Builds the groups at both sides of the table: cards and talk at the right, recharge offer, round
 * tasks and piggy bank at the left. Each function creates a component with `part` and links nodes
 * and labels into its fields, so the layout decides what the component can reach. Some nodes are
 * also linked into the panel, which can then switch them. The three at the left stand 86 apart, at
 * 96, 10 and -76, for buttons scaled to 0.8.
 */
import { IconButton, PictureButton, RedDot, type } from '../../../core/ui/kit';
import { ClearOfMenu } from '../../../core/ui/widget/ClearOfMenu';
import { GiftCheckSwticher } from '../../../core/ui/widget/GiftCheckSwticher';
import { NewIconSwitcher } from '../../../core/ui/widget/NewIconSwitcher';
import {
  attach,
  Effect,
  frame,
  type Handler,
  host,
  Label,
  Layout,
  link,
  type Node,
  on,
  opacityOf,
  part,
  Sprite,
  sizeOf,
} from '../../../engine';
import { atEdge } from '../panel/edge';
import type { GamePanel } from '../panel/GamePanel';
import { ripple } from '../panel/ripple.layout';
import { firstRechargeButton } from './firstRecharge.layout';
import { RoomLeftButtons } from './RoomLeftButtons';
import { RoomPiggyBankButton } from './RoomPiggyBankButton';
import { RoundTaskButton } from './RoundTaskButton';
import { UserPropsDisplay } from './UserPropsDisplay';

/** At the upper right: the cards that act during a round. Below a host's menu they have less room. */
export function cards(): Node {
  return part(UserPropsDisplay, (display) => {
    // The key names the field that receives the label. All four must be linked, since the display
    // writes to each of them without a check, even where it hides two.
    const line = (key: 'critLabel' | 'sheidleLabel' | 'reviveLabel' | 'jiaBeiLabel') => (
      <Label {...type.small} letterSpacing={-1.5} lineHeight={22} ref={link(display, key)} />
    );
    return (
      <node
        name="Cards"
        scale={host.menu ? 0.97 : 1}
        use={[...atEdge({ top: 8, right: 6 }), attach(ClearOfMenu, { way: 'down' })]}
      >
        <Sprite
          frame={frame('panel/glass')}
          anchorX={1}
          anchorY={1}
          width={172}
          height={102}
          active={false}
          nodeRef={(node) => {
            // Both fields come from the same glass node: `content` switches it with all its lines,
            // `bgTran` changes its height. It begins hidden until the display knows the play mode.
            display.content = node;
            display.bgTran = sizeOf(node);
          }}
          use={[attach(Layout, { direction: 'column', align: 'center', across: 'start', padding: 13 })]}
        >
          {line('critLabel')}
          {line('sheidleLabel')}
          {line('reviveLabel')}
          {line('jiaBeiLabel')}
        </Sprite>
      </node>
    );
  });
}

/** At the right edge, well above the offers: what was played, and a word to the others. */
export function talk(): Node {
  return part(RoomLeftButtons, (buttons) => {
    // Both buttons share the round picture and differ in the emblem, the name and the press.
    const button = (name: string, emblem: string, onPress: Handler) => (
      <PictureButton name={name} picture="button/round" width={62} height={62} onPress={onPress}>
        <Sprite frame={frame(emblem)} width={38} height={38} />
      </PictureButton>
    );
    // Made before the row, because the same node is kept in `buttons.chat` and placed as a child
    // below.
    buttons.chat = button('Chat', 'status/chat', on(buttons, 'clickChatNode'));
    return (
      <Layout name="Talk" spacing={14} y={21} height={62} use={atEdge({ right: 8 })}>
        {button('Record', 'status/record', on(buttons, 'clickRoundRecord'))}
        {buttons.chat}
      </Layout>
    );
  });
}

/** At the left edge: rounds played earn awards. */
export function roundTask(panel: GamePanel): Node {
  // Inactive at first, and reached through the panel's `roundTask`. No hint nodes are linked,
  // which fits the default PROGRESS: only the text and the red dot are drawn.
  return part(RoundTaskButton, (task) => (
    <node
      name="RoundTask"
      y={10}
      width={84}
      active={false}
      nodeRef={link(panel, 'roundTask')}
      use={atEdge({ left: 26 })}
    >
      <IconButton
        name="TaskButton"
        icon="hall/round-task"
        text=""
        fontSize={28}
        scale={0.8}
        onPress={on(task, 'clickTask')}
        labelRef={link(task, 'progress')}
      >
        <RedDot x={32} y={32} active={false} nodeRef={link(task, 'avaliableNode')} />
      </IconButton>
    </node>
  ));
}

/** Below the round tasks: what wins put aside. */
export function piggyBank(panel: GamePanel): Node {
  // The place at the edge belongs to the outer node and the component to the button inside. `save`
  // reads the position of its parent as the end of the flight, so without this wrapper the beans
  // would head for some other node's position.
  return (
    <node name="PiggyBank" y={-76} width={84} use={atEdge({ left: 26 })}>
      {part(RoomPiggyBankButton, (bank) => (
        <IconButton
          name="PiggyBankButton"
          icon="hall/piggy-bank"
          text=""
          fontSize={28}
          scale={0.8}
          onPress={on(bank, 'clickPiggyBank')}
          nodeRef={link(panel, 'piggyBank')}
        >
          <Effect data={ripple} active={false} ref={link(bank, 'flashSke')} />
          <Label
            {...type.sum}
            fontSize={28}
            active={false}
            ref={(label) => {
              // An award moves and scales the label's node but fades through the separate opacity,
              // so both fields have to be set here. Label and flash begin inactive and are
              // switched on by the component.
              bank.winMoneyLabel = label;
              bank.winMoneyOpacity = opacityOf(label.node);
            }}
          />
        </IconButton>
      ))}
    </node>
  );
}

/** Above the round tasks: the offer for a first recharge. */
export const firstRecharge = (): Node => (
  <node
    name="ForSale"
    y={96}
    width={84}
    use={[...atEdge({ left: 26 }), new GiftCheckSwticher(), new NewIconSwitcher()]}
  >
    {firstRechargeButton({ scale: 0.8 })}
  </node>
);
