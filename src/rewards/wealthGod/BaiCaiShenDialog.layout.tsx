/*
 * Lays out the dialog of the god of wealth: the shrine on the left, and on the right the level,
 * two rewards, the countdown and the buttons. Each helper returns one piece of the tree and links
 * its labels, sprites and nodes to the view while building it. The view later fills in the texts
 * and switches which pieces show, so the helpers set only fixed looks and a first state.
 */
import { Dialog, MainButton, ProgressBar, Surface, type } from '../../core/ui/kit';
import { TimeLimit } from '../../core/ui/widget/TimeLimit';
import { attach, Button, Label, Layout, link, type Node, on, part, prefab, Sprite } from '../../engine';
import { vipLine } from '../../payment/offers/offerPieces';
import { earnSigns } from '../earn/earnSigns';
import { amountType, Beans, Choice, earnFrames, GreyEarnButton, RuleButton } from '../welfare/pieces.layout';
import { BaiCaiShenDialog } from './BaiCaiShenDialog';
import { BaiCaiShenReward } from './BaiCaiShenReward';
import { shrine } from './god.layout';

function level(view: BaiCaiShenDialog): Node {
  return (
    <node name="Level" y={206}>
      <Layout x={-250} anchorX={0} spacing={10}>
        <Label {...type.head} string="信仰等级" />
        <Label {...type.sum} fontSize={44} ref={link(view, 'levelLabel')} />
      </Layout>
      <ProgressBar x={100} width={300} height={36} fillRef={link(view, 'progressSprite')} />
      <Label {...type.caption} x={100} ref={link(view, 'progressLabel')} />
    </node>
  );
}

function reward(view: BaiCaiShenDialog, title: string, isNext: boolean): Node {
  return part(BaiCaiShenReward, (entry) => {
    // The view takes the first entry for the present level and the second for the next, so the two
    // calls must keep that order.
    view.rewardList.push(entry);
    // The present level gets the wider card: 262 around -124 ends at 7, and 226 around 142 begins
    // at 29, which leaves a gap of 22.
    return (
      <Surface
        look={isNext ? 'card' : 'chosen'}
        x={isNext ? 142 : -124}
        y={44}
        width={isNext ? 226 : 262}
        height={250}
      >
        <Label {...type.head} fontSize={26} string={title} y={92} />
        <Beans size={isNext ? 6 : 4} y={18} scale={0.76} />
        <Label {...amountType} fontSize={28} y={-58} width={200} ref={link(entry, 'propOneLabel')} />
        <Layout y={-92} spacing={4}>
          <Label {...type.note} ref={link(entry, 'multipleLabel')} />
          <Label {...type.note} string="倍可得" />
          <Label {...type.note} ref={link(entry, 'multipleAwards')} />
        </Layout>
      </Surface>
    );
  });
}

/** The toggle chooses one of two buttons. The grey one lies over both, and a press on it says why. */
function buttons(view: BaiCaiShenDialog): Node {
  const button = { text: '拜一拜', width: 320, height: 92 };
  // Reversed because the view reads index 0 for sharing and index 1 otherwise. The grey frames
  // must be turned round in the same way.
  view.gainBtnFrames = earnSigns().reverse();
  view.grayBtnFrames = earnFrames('grey').reverse();
  // Both claim buttons stand on the same spot under one node, so the view can hide the pair at
  // once while the toggle swaps them. The grey button is outside that node and starts hidden. Its
  // press goes to clickSingle, where #mayBow refuses with a toast.
  return (
    <node name="Buttons" y={-204}>
      <node x={100} nodeRef={link(view, 'drawButton')}>
        <MainButton
          name="BowDouble"
          {...button}
          onPress={on(view, 'clickDouble')}
          nodeRef={link(view, 'doubleButton')}
        >
          <Sprite frame={earnSigns()[0]} x={-108} y={5} scale={0.88} ref={link(view, 'videoOrShareSign')} />
        </MainButton>
        <MainButton
          name="BowSingle"
          {...button}
          onPress={on(view, 'clickSingle')}
          nodeRef={link(view, 'singleButton')}
        />
      </node>
      <GreyEarnButton
        name="BowGrey"
        text="拜一拜"
        x={100}
        active={false}
        use={[attach(Button, { onPress: on(view, 'clickSingle') })]}
        spriteRef={link(view, 'greyButton')}
      />
      <Choice x={-226} width={190} onCheck={on(view, 'clickToggle')} ref={link(view, 'toggleButton')}>
        <Label {...type.body} string="2倍奖励" ref={link(view, 'multipleLabel')} />
      </Choice>
    </node>
  );
}

function countdown(view: BaiCaiShenDialog): Node {
  // Created ahead of the tree, since the two labels link to it and the view hands it the time at
  // which the rest ends.
  const clock = new TimeLimit();
  view.timeLimit = clock;
  const digits = { ...type.sum, fontSize: 28 };
  return (
    <Layout name="NextGain" y={-122} spacing={10} active={false} nodeRef={link(view, 'nextGainNode')}>
      <Label {...type.body} fontSize={24} string="财神小憩中，距下次领取" />
      <Layout width={86} use={[clock]}>
        <Label {...digits} ref={link(clock, 'timeLabelM')} />
        <Label {...digits} string=":" />
        <Label {...digits} ref={link(clock, 'timeLabelS')} />
      </Layout>
    </Layout>
  );
}

export const baiCaiShenDialog = prefab(BaiCaiShenDialog, (view) => {
  // Must be built before the dialog below: buttons links view.greyButton, and the shrine reads its
  // node.
  const offer = (
    <node x={236}>
      {level(view)}
      {reward(view, '本级奖励', false)}
      {reward(view, '下级奖励', true)}
      {countdown(view)}
      <Label
        {...type.body}
        fontSize={24}
        color="#c2560c"
        string="已达到今天领取次数上限"
        y={-122}
        active={false}
        nodeRef={link(view, 'shangXianNode')}
      />
      {buttons(view)}
      {vipLine(view, { x: 100, y: -266 })}
    </node>
  );
  // The god dozes by the state of the grey button's node, so he needs no call from the view.
  return (
    <Dialog name="BaiCaiShenDialog" size="large" width={1100} title="拜财神" onClose={on(view, 'clickClose')}>
      {shrine(view.greyButton.node, { x: -282, y: -14 })}
      {offer}
      <RuleButton x={-540} y={315} onPress={on(view, 'clickRule')} />
    </Dialog>
  );
});
