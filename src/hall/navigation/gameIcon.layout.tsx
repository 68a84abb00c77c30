/*
 * Builds the button that NavigateToMiniGameIcon drives, giving the component its placement, its
 * sprite and its touches. All measures follow from one size.
 */
import type { Placement } from '../../core/config/remote/NavigateConfigContainer';
import { LoadStatics } from '../../core/LoadStatics';
import { PictureButton, Surface, type } from '../../core/ui/kit';
import { Label, link, type Node, type NodeProps, on, part, Sprite } from '../../engine';
import { NavigateToMiniGameIcon } from './NavigateToMiniGameIcon';

/** A way to other games. Nothing on a host that cannot open any, or while nobody has said which. */
export function gameIcon(pos: Placement, { width: size = 80, ...place }: NodeProps = {}): Node | null {
  // Asks only for the `hall` entry, as the component's onLoad does; whether this placement has any
  // games is settled there.
  if (!LoadStatics.isWechat || !appContext.configHelper.getNavigateData()?.hall) return null;
  return part(NavigateToMiniGameIcon, (icon) => {
    icon.pos = pos;
    // With the default size of 80 the surface is 92 wide and the picture 72. `place` is spread
    // last, so a caller's values win over the ones set before it.
    return (
      <PictureButton
        name={`Game_${pos}`}
        picture={null}
        width={size}
        height={size}
        onPress={on(icon, 'click')}
        {...place}
      >
        <Surface look="chosen" width={size + 12} height={size + 12} />
        <Sprite
          width={size - 8}
          height={size - 8}
          radius={size / 7}
          ref={link(icon, 'currentSpriteConfig')}
        />
        <Label {...type.caption} string="试玩" y={-size / 2} />
      </PictureButton>
    );
  });
}
