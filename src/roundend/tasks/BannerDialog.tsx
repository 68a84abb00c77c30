/*
 * Builds the common frame of a shade, a panel and an empty node for the banner. Linking Content
 * and Banner to the view gives makeRoomForBanner both; other props go to the panel.
 */
import { Panel, PopIn, Shade } from '../../core/ui/kit';
import { link, type Node } from '../../engine';
import type { AboveBanner } from '../../rewards/ads/makeRoomForBanner';

/** A dialog whose panel can move up for a banner. */
export function BannerDialog({
  view,
  name,
  ...panel
}: Parameters<typeof Panel>[0] & { view: AboveBanner }): Node {
  return (
    <node name={name}>
      <Shade />
      <node name="Content" nodeRef={link(view, 'content')}>
        <Panel {...panel} use={[new PopIn()]} />
      </node>
      <node name="Banner" y={-200} nodeRef={link(view, 'bannerNode')} />
    </node>
  );
}
