/*
 * Builds the column with the two gifts of the chosen level and the buttons below them. Each gift
 * is a section of two cells, with a notice that takes their place when the level has no such gift.
 * The sections belong to `VipGiftShow`, which the dialog calls whenever another level is chosen;
 * it fills the cells and picks the button.
 */
import { GreyButton, MainButton, Surface, type } from '../../core/ui/kit';
import { frame, Label, Layout, link, type Node, on, part, Sprite } from '../../engine';
import type { VipDialog } from './VipDialog';
import { VipGiftAward } from './VipGiftAward';
import { type VipGiftSection, VipGiftShow } from './VipGiftShow';

/**
 * All three buttons share this place and start hidden. `VipGiftShow` shows one at most, and none
 * for a level below the player's own with nothing left to take.
 */
const BUTTON = { y: -250, width: 290, height: 88, active: false };

/** The column at the right: the two gifts of the shown level, and what can be done about them. */
export const gifts = (view: VipDialog): Node =>
  part(VipGiftShow, (show) => {
    view.giftShow = show;
    return (
      <node name="Gifts" x={372}>
        {section(show.privilegeGift, 56)}
        {section(show.dailyGift, -116)}
        <MainButton
          name="Receive"
          text="一键领取"
          {...BUTTON}
          onPress={on(view, 'clickReceived')}
          nodeRef={link(show, 'receiveButton')}
        />
        <GreyButton text="明日再来" {...BUTTON} nodeRef={link(show, 'tomorrowButton')} />
        <GreyButton text="等级不足" {...BUTTON} nodeRef={link(show, 'notReachedButton')} />
      </node>
    );
  });

const section = (gift: VipGiftSection, y: number): Node => (
  <Surface look="chosen" y={y} width={330} height={168}>
    <Label {...type.head} fontSize={26} y={58} ref={link(gift, 'title')} />
    <Layout y={-18} spacing={10} nodeRef={link(gift, 'content')}>
      {[cell(gift), cell(gift)]}
    </Layout>
    <Label
      {...type.note}
      fontSize={24}
      y={-16}
      string="暂无特权！"
      active={false}
      nodeRef={link(gift, 'empty')}
    />
  </Surface>
);

const cell = (gift: VipGiftSection): Node =>
  part(VipGiftAward, (award) => {
    // The order counts: `VipGiftSection` takes the first cell for the beans and the second for
    // everything else, and needs both.
    gift.cells.push(award);
    award.jinDouSpriteFrame = frame('jd');
    award.propsGiftSpriteFrame = frame('vip/parcel');
    // The two sprites lie on top of each other, since the cell uses one or the other. The received
    // mark comes last and stays outside the scaled node, so it keeps its own size.
    return (
      <node width={140} height={110}>
        <node y={14} scale={0.62}>
          <Sprite ref={link(award, 'awardSprite')} />
          <Sprite width={160} height={160} scale={0.8} ref={link(award, 'propSprite')} />
        </node>
        <Label {...type.sum} fontSize={25} y={-40} width={136} fit="shrink" ref={link(award, 'awardLabel')} />
        <Sprite
          frame={frame('mark/received')}
          y={10}
          scale={0.8}
          active={false}
          nodeRef={link(award, 'receivedNode')}
        />
      </node>
    );
  });
