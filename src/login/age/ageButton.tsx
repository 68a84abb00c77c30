/*
 * Builds the age mark as a part of its own: a card with two labels, whose press goes to
 * clickButton of the AgeAppropriateButton that is made with it. The attached Widget holds it 30
 * from the left and 26 from the top, so a caller gives no position.
 */
import { colours } from '../../core/ui/kit/colours';
import { type } from '../../core/ui/kit/type';
import { attach, Button, frame, Label, type Node, on, part, Sprite, Widget } from '../../engine';
import { AgeAppropriateButton } from './AgeAppropriateButton';

/** The "16+" in the upper left corner, before the player has logged in. */
export function ageButton(): Node {
  return part(AgeAppropriateButton, (button) => (
    <Button
      name="Age"
      width={116}
      height={96}
      onPress={on(button, 'clickButton')}
      use={[attach(Widget, { left: 30, top: 26 })]}
    >
      <Sprite frame={frame('panel/card-jade')} width={116} height={96} />
      <Label {...type.head} y={13} fontSize={29} color={colours.jadeDeep} string="16+" />
      <Label y={-25} fontSize={22} color={colours.jadeDeep} string="适龄提示" />
    </Button>
  ));
}
