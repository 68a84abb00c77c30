/*
 * Builds the two forms of the award dialog and wires them to their classes: `link` fills the
 * fields that `showPrize` writes to later, and `on` leads presses to the click methods. The first
 * form sets two cards side by side, each with an amount and a button. The second has a single
 * button, and a check box below it decides which prize that button claims. Both close through
 * `onClickClose`, which declines the prize.
 */
import {
  CheckBox,
  CloseButton,
  Dialog,
  MainButton,
  PopIn,
  Rays,
  Ribbon,
  SecondButton,
  Shade,
  Surface,
  type,
} from '../../../core/ui/kit';
import { Effect, frame, Label, link, type Node, on, prefab, Sprite } from '../../../engine';
import { vipLine } from '../../../payment/offers/offerPieces';
import { EarnButton } from '../../../payment/offers/poster';
import { burst, shine } from '../../../rewards/claim/celebration.layout';
import { earnSigns } from '../../../rewards/earn/earnSigns';
import { prizeCell } from '../prizeCell';
import { AcqRoundTaskAwardDialog } from './AcqRoundTaskAwardDialog';
import { AcqRoundTaskAwardDialogOld } from './AcqRoundTaskAwardDialogOld';

export const acqRoundTaskAwardDialog = prefab(AcqRoundTaskAwardDialog, (view) => {
  // The signs have to be on the view before a task is bound, since `showPrize` picks from them the
  // one that tells how the larger prize is earned.
  view.videoOrShareSpF = earnSigns();
  return (
    <Dialog name="AcqRoundTaskAwardDialog" title="对局奖励">
      <Surface look="card" x={-200} y={0} width={340} height={410}>
        <Sprite frame={frame('task/prize-0')} y={80} />
        <Label {...type.sum} fontSize={40} y={-42} ref={link(view, 'rewardItemNormal')} />
        <SecondButton
          name="BtnReceive_Normal"
          text="领取"
          y={-134}
          width={250}
          onPress={on(view, 'clickNormal')}
        />
      </Surface>
      <Surface look="chosen" x={182} y={0} width={380} height={410}>
        <Rays y={80} scale={0.5} />
        <Sprite frame={frame('task/prize-2')} y={88} scale={1.1} />
        <Label {...type.sum} fontSize={46} y={-42} ref={link(view, 'rewardItemVideo')} />
        <Surface look="plaque" x={126} y={168} width={104} height={56} angle={-8}>
          <Label {...type.caption} fontSize={32} color="#ffe7a3" ref={link(view, 'multipleLabel')} />
        </Surface>
        <EarnButton
          name="BtnReceive_Video"
          text="多倍领取"
          y={-134}
          height={96}
          onPress={on(view, 'clickLimitVideo')}
          markRef={link(view, 'videoOrShareSp')}
        />
      </Surface>
      {vipLine(view, { y: -230 })}
      <CloseButton name="CloseBtn" x={430} y={270} onPress={on(view, 'onClickClose')} />
    </Dialog>
  );
});

/**
 * The effect behind the content starts inactive and the one after it starts active, which fits
 * their order of play. The builder may call `multiplied`, a constant declared further down,
 * because it runs only after the whole module has loaded.
 */
export const acqRoundTaskAwardDialogOld = prefab(AcqRoundTaskAwardDialogOld, (view) => (
  <node name="AcqRoundTaskAwardDialogOld">
    <Shade color="#120a08e6" />
    <Effect data={shine} standard="animation" y={50} active={false} ref={link(view, 'popupAni2')} />
    <node name="Content" use={[new PopIn()]}>
      <Ribbon text="对局奖励" y={256} width={460} scale={1.2} />
      {prizeCell(link(view, 'rewardItem'), { y: 56, scale: 1.35 })}
      {vipLine(view, { y: -96 })}
      <MainButton
        name="BtnReceive"
        text="领取"
        y={-166}
        width={300}
        height={100}
        onPress={on(view, 'onButtonConfirm')}
      />
      {multiplied(view)}
      <CloseButton name="CloseBtn" x={380} y={262} onPress={on(view, 'onClickClose')} />
    </node>
    <Effect data={burst} y={50} ref={link(view, 'popupAni1')} />
  </node>
));

/**
 * The box starts checked, so the multiplied prize is what the player sees first: 100,000 beans
 * with a multiple of 5 appear as 500,000 until it is unchecked. The caption is put together from
 * three labels, and the middle one takes the bare number because the last one already brings the
 * word for "times".
 */
const multiplied = (view: AcqRoundTaskAwardDialogOld): Node => (
  <CheckBox
    name="FiveFold"
    y={-270}
    x={-90}
    isChecked
    onCheck={on(view, 'clickToggle')}
    ref={link(view, 'fiveFoldToggle')}
  >
    <Label {...type.light} fontSize={28} string="视频" ref={link(view, 'videoOrShareLabel')} />
    <Label {...type.light} fontSize={34} color="#ffe7a3" ref={link(view, 'multipleLabel')} />
    <Label {...type.light} fontSize={28} string="倍领取" />
  </CheckBox>
);
