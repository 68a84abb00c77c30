import { MainButton, PopIn, Rays, SecondButton, Shade, type } from '../../core/ui/kit';
import {
  attach,
  frame,
  Label,
  Layout,
  link,
  type Node,
  on,
  part,
  prefab,
  Sprite,
  TouchArea,
} from '../../engine';
import { gameIcon } from '../../hall/navigation/gameIcon.layout';
import { SettlementMagicCard } from '../nextround/SettlementMagicCard';
import { PopUI } from '../popUps/PopUI';
import { hand } from './hand.layout';
import { players } from './players.layout';
import { RiseIn } from './RiseIn';
import { SettlementChangeCoin } from './SettlementChangeCoin';
import { SettlementDialog } from './SettlementDialog';
import { SettlementInputHandler } from './SettlementInputHandler';
import { sides } from './sides.layout';
import { tier } from './tier.layout';
import { VEIL } from './veil';

const BUTTONS_Y = -276;

const settlement = (isRanked: boolean) => (dialog: SettlementDialog) => {
  const coins = new SettlementChangeCoin();
  dialog.changeCoin = coins;
  coins.winOrLoserImg = ['result/win', 'result/lose', 'result/draw'].map(frame);
  coins.fontList = ['win', 'lose'];
  const look = new SettlementInputHandler();
  const overTable = (node: Node) => look.items.push(node);
  return (
    // The coins stay awake while the table is looked at: they forget the winners when they wake.
    <node name={isRanked ? 'RankSettlementDialog' : 'SettlementDialog'} use={[coins]}>
      <Shade color={VEIL} nodeRef={overTable} />
      <node name="Content" nodeRef={overTable} use={[attach(PopUI, { configName: 'settlement' })]}>
        {result(coins)}
        {hand(dialog, { y: 118 })}
        {players(dialog, { y: -114 })}
        {buttons(dialog)}
        {gameIcon('room', { x: -600, y: 300 })}
        {!isRanked && gameIcon('settle', { x: -490, y: 300 })}
        {isRanked && tier({ x: -430, y: 306 })}
        {sides(dialog, BUTTONS_Y + 10)}
      </node>
      {lookButton(look)}
    </node>
  );
};

const result = (coins: SettlementChangeCoin): Node => (
  <node name="Result" y={296}>
    <Rays scale={1.1} active={false} nodeRef={link(coins, 'winLight')} />
    <Sprite ref={link(coins, 'winOrLoserSprite')} use={[new PopIn()]} />
  </node>
);

function buttons(dialog: SettlementDialog): Node {
  return part(SettlementMagicCard, (next) => (
    <Layout name="Buttons" y={BUTTONS_Y} height={100} spacing={36} use={[attach(RiseIn, { delay: 0.5 })]}>
      <SecondButton name="ReturnHall" text="返回大厅" width={240} onPress={on(dialog, 'clickReturnHall')} />
      <MainButton name="NextRound" text="再来一局" width={320} height={100} onPress={on(next, 'clickNext')} />
    </Layout>
  ));
}

/** To be held: the settlement is gone for as long. */
export const lookButton = (look: SettlementInputHandler): Node => (
  <Sprite
    name="LookAtTable"
    frame={frame('button/round')}
    x={530}
    y={BUTTONS_Y + 10}
    width={84}
    height={84}
    use={[attach(TouchArea), look]}
  >
    <Sprite frame={frame('settle/eye')} y={1} />
    <Label {...type.caption} string="按住看牌" y={-54} />
  </Sprite>
);

export const settlementDialog = prefab(SettlementDialog, settlement(false));
export const rankSettlementDialog = prefab(SettlementDialog, settlement(true));
