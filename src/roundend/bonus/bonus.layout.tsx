import { CloseButton } from '../../core/ui/kit';
import { Animation, link, type Node, on } from '../../engine';
import { BESIDE, EarnButton } from '../../payment/offers/poster';
import { earnSigns } from '../../rewards/earn/earnSigns';
import type { RoundBonusDialog } from './RoundBonusDialog';

export function receiveButton(view: RoundBonusDialog, text: string): Node {
  view.buttonSpriteFrame = earnSigns();
  return (
    <EarnButton
      name="ReceivedButton"
      text={text}
      onPress={on(view, 'clickReceive')}
      markRef={link(view, 'receiveButton')}
    />
  );
}

/** At the corner of a panel of medium size. */
export const closeButton = (view: RoundBonusDialog): Node => (
  <CloseButton name="CloseBtn" x={430} y={270} onPress={on(view, 'clickClose')} />
);

/** The sum and the button, with their clips: the one swells in, and then the other beckons. */
export function sumAndButton(
  view: RoundBonusDialog & { animation: Animation },
  sum: Node,
  button: Node,
): Node {
  const swell = (time: number) => {
    sum.scale = 1 + 0.3 * Math.sin((time / 0.6) * Math.PI) ** 2;
  };
  const beckon = (time: number) => {
    holder.scale = 1 + 0.05 * Math.sin((time / 0.8) * Math.PI) ** 2;
  };
  // The button has its own scale, for presses.
  const holder = (
    <node x={BESIDE} y={-178}>
      {button}
    </node>
  );
  const clips = { animation: { seconds: 0.6, pose: swell }, buttonAnimation: { seconds: 0.8, pose: beckon } };
  return (
    <Animation clips={clips} ref={link(view, 'animation')}>
      {sum}
      {holder}
    </Animation>
  );
}
