/*
 * Builds what surrounds the settlement's result and connects it. The round task node goes to the
 * dialog, while the piggy bank is a part of its own that takes its presses itself. The two offers
 * share the node ForSale, which puts them under one GiftCheckSwticher and keeps the task button
 * out of its subtree.
 */
import { IconButton, PictureButton, type } from '../../core/ui/kit';
import { GiftCheckSwticher } from '../../core/ui/widget/GiftCheckSwticher';
import { NewIconSwitcher } from '../../core/ui/widget/NewIconSwitcher';
import { Label, link, type Node, type NodeProps, on, part } from '../../engine';
import { firstRechargeButton } from '../../table/ui/menu/firstRecharge.layout';
import { taskButton } from '../tasks/taskButton.layout';
import type { SettlementDialog } from './SettlementDialog';
import { SettlementPiggyBank } from './SettlementPiggyBank';
import { SettlementPreloadUI } from './SettlementPreloadUI';

/** What stands around the result: the round tasks, the piggy bank and the offer for a first recharge. */
export function sides(dialog: SettlementDialog, bottom: number): Node {
  return (
    <node name="Sides" use={[new SettlementPreloadUI(), new NewIconSwitcher()]}>
      {taskButton({ x: 530, y: 300, nodeRef: link(dialog, 'roundTask') })}
      <node name="ForSale" use={[new GiftCheckSwticher()]}>
        {piggyBank({ x: -530, y: bottom })}
        {firstRechargeButton({ x: 420, y: 300 })}
      </node>
    </node>
  );
}

/**
 * The icon and the tip beside it call the same handler. The tip starts hidden and needs its node,
 * linked as `tomorrowTipNode`, to be made active.
 */
const piggyBank = (place: NodeProps): Node =>
  part(SettlementPiggyBank, (bank) => (
    <IconButton
      name="PiggyBank"
      icon="hall/piggy-bank"
      text="存钱罐"
      {...place}
      onPress={on(bank, 'clickPiggyBank')}
    >
      <PictureButton
        picture="panel/glass"
        x={132}
        y={-8}
        width={170}
        height={46}
        active={false}
        onPress={on(bank, 'clickPiggyBank')}
        nodeRef={link(bank, 'tomorrowTipNode')}
      >
        <Label {...type.light} fontSize={22} width={152} fit="shrink" ref={link(bank, 'tommorrowLabel')} />
      </PictureButton>
    </IconButton>
  ));
