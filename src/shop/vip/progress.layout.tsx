/*
 * Builds the band with the player's level on a crest, the progress to the next level and a button
 * for the rules. The progress exists in two variants, with and without a button for a video. Both
 * are built at once and handed to the view, which shows the fitting one when the record arrives.
 */
import { MainButton, PictureButton, ProgressBar, SecondButton, type } from '../../core/ui/kit';
import { frame, Label, link, type Node, on, part, RichText, Sprite } from '../../engine';
import { onLacquer } from '../../payment/offers/offerPieces';
import { isEarnedAtOnce } from '../../rewards/earn/earnSigns';
import type { VipDialog } from './VipDialog';
import { VipTopLogic } from './VipTopLogic';

/** The band across the top: the player's crest, and the way to the next level. */
export function progressBand(view: VipDialog): Node {
  return (
    <Sprite frame={frame('ware/red')} y={208} width={1070} height={124}>
      <Sprite frame={frame('vip/crest')} x={-446} y={14} scale={0.9}>
        <Label {...onLacquer} fontSize={48} y={-24} ref={link(view, 'curLevelLabel')} />
      </Sprite>
      {progress(view, true)}
      {progress(view, false)}
      <PictureButton
        name="Rule"
        picture="button/round"
        x={484}
        width={76}
        height={76}
        onPress={on(view, 'clickRule')}
      >
        <Label {...type.caption} y={2} string="规则" />
      </PictureButton>
    </Sprite>
  );
}

function progress(view: VipDialog, hasVideo: boolean): Node {
  // The bar is shorter where the video button needs room: from -346 it reaches 34, and the button
  // begins at 144 - 95 = 49. Without the button it runs on to 214.
  const width = hasVideo ? 380 : 560;
  // The texts are anchored at this edge, while the bar and its label are placed by their middle,
  // hence `left + width / 2` for them.
  const left = -346;
  return part(VipTopLogic, (top) => {
    view[hasVideo ? 'topWithVideo' : 'topWithoutVideo'] = top;
    // Hidden until `displayProgress` has chosen a variant. In the one without a video `videoLabel`
    // stays null, which `VipTopLogic` checks before writing to it.
    return (
      <node active={false}>
        <RichText fontSize={25} x={left} y={34} anchorX={0} ref={link(top, 'richText')} />
        <ProgressBar
          x={left + width / 2}
          y={-4}
          width={width}
          height={34}
          fillRef={link(top, 'progressSprite')}
        />
        <Label {...type.caption} x={left + width / 2} y={-4} ref={link(top, 'progressLabel')} />
        <Label {...type.light} fontSize={22} x={left} y={-38} anchorX={0} ref={link(top, 'rateLabel')} />
        {hasVideo && (
          <SecondButton
            name="Video"
            icon={isEarnedAtOnce() ? undefined : 'mark/video'}
            x={144}
            width={190}
            height={84}
            fontSize={30}
            onPress={on(view, 'clickViewVideo')}
            labelRef={link(top, 'videoLabel')}
          />
        )}
        <MainButton
          name="Upgrade"
          text="立即升级"
          x={340}
          width={196}
          height={84}
          onPress={on(view, 'clickLevel')}
        />
      </node>
    );
  });
}
