/*
 * Builds the nodes for the questions before a round: void suit, three-tile swap, swap direction
 * and two kinds of doubling. sichuanDisplays creates the displays, stores them on the panel and
 * passes them to the builders, which link nodes and presses to their fields. The void suit display
 * alone is created by part, so the panel gets it through a callback. Everything starts hidden, and
 * the displays do the showing.
 */
import { BreathAnim } from '../../../core/ui/effect/BreathAnim';
import { TweenRotation } from '../../../core/ui/effect/TweenRotation';
import {
  Digits,
  GreyButton,
  MainButton,
  PictureButton,
  PopIn,
  Rays,
  SecondButton,
  Surface,
  type,
} from '../../../core/ui/kit';
import { attach, frame, Label, link, type Node, on, part, RichText, Sprite } from '../../../engine';
import { ABOVE_HAND } from '../panel/edge';
import type { GamePanel } from '../panel/GamePanel';
import { DingQueDisplay, VOID_SUIT_HINT } from './DingQueDisplay';
import type { DoublingOffer } from './DoublingOffer';
import { FanBeiDisplay } from './FanBeiDisplay';
import { HuanSanZhangDisplay } from './HuanSanZhangDisplay';
import { JiaBeiDisplay } from './JiaBeiDisplay';
import { JiaoHuanPaiDisplay } from './JiaoHuanPaiDisplay';
import type { SwapChoice } from './SwapChoice';
import { shownSuits } from './suits';

/** The questions that a round may begin with. Each stands above the hand and is hidden until it is asked. */
export function sichuanDisplays(panel: GamePanel): Node {
  // The same instance goes to the panel and into the tree, so what the panel updates is what is on
  // screen.
  const swap = new HuanSanZhangDisplay();
  swap.buttonFrames = [frame('button/main'), frame('button/grey')];
  panel.huanSanZhang = swap;
  panel.jiaoHuanPai = new JiaoHuanPaiDisplay();
  panel.jiaBeiDisplay = new JiaBeiDisplay();
  panel.fanBeiDisplay = new FanBeiDisplay();
  return (
    <node name="Sichuan">
      {voidSuitChoice(link(panel, 'dingQueDisplay'))}
      {swapChoice(swap, { hintRef: link(swap, 'selectHint'), spriteRef: link(swap, 'buttonSprite') })}
      {swapDirection(panel.jiaoHuanPai)}
      {doubling(panel.jiaBeiDisplay, '加倍')}
      {doubling(panel.fanBeiDisplay, '翻倍')}
    </node>
  );
}

/**
 * The direction text and the doubling buttons sit 20 lower than this.
 */
const HEIGHT = ABOVE_HAND + 84;

export function voidSuitChoice(ref?: (display: DingQueDisplay) => void): Node {
  return part(DingQueDisplay, (display) => {
    ref?.(display);
    // Must keep the order of shownSuits (Wan, Tiao, Tong), because one index picks both the
    // picture and the handler.
    const presses = [on(display, 'clickWan'), on(display, 'clickTiao'), on(display, 'clicktong')];
    // The buttons stand at x -150, 0 and 150. Each light is pushed as its button is built, which
    // gives suitAnims the order that animOf relies on.
    return (
      <Surface name="DingQue" look="glass" y={HEIGHT} width={520} height={190} active={false}>
        {shownSuits.map((suit, i) => (
          <node x={150 * (i - 1)} y={22}>
            <Rays scale={0.42} nodeRef={(light) => display.suitAnims.push(light)} />
            <PictureButton name={`Suit${suit}`} picture={`void/${suit}`} onPress={presses[i]} />
          </node>
        ))}
        <Label {...type.light} y={-64} string={VOID_SUIT_HINT} ref={link(display, 'hintLabel')} />
      </Surface>
    );
  });
}

/**
 * Both can be left out by a caller whose display has no field for them.
 */
interface SwapParts {
  hintRef?: (hint: RichText) => void;
  spriteRef?: (button: Sprite) => void;
}

export function swapChoice(display: SwapChoice, { hintRef, spriteRef }: SwapParts = {}): Node {
  display.fonts = ['count', 'count-off'];
  // The display sits on the outer node, which starts active; what is hidden at first is its
  // content.
  return (
    <node name="HuanSanZhang" y={HEIGHT} use={[display]}>
      <Surface look="glass" width={440} height={170} active={false} nodeRef={link(display, 'content')}>
        <RichText
          y={50}
          fontSize={28}
          string="<color=#ffffff>选择以下3张</color><color=#ffffff>手牌</color>"
          ref={hintRef}
        />
        <MainButton
          name="ConfirmSwap"
          text="换三张"
          x={-40}
          y={-26}
          ref={link(display, 'confirmButton')}
          spriteRef={spriteRef}
          onPress={on(display, 'clickHuanSanZhang')}
        />
        <Digits font="count" text="15" x={120} y={-24} ref={link(display, 'countdownLabel')} />
      </Surface>
    </node>
  );
}

/** Around the compass. */
export function swapDirection(display: JiaoHuanPaiDisplay): Node {
  // The key is both the node's name and the display's field that receives the node.
  const way = (key: 'clockwise' | 'antiClockwise' | 'opposite', text: string, arrows: Node) => (
    <node name={key} active={false} nodeRef={link(display, key)}>
      <node y={104} scale={{ x: 1.2, y: 0.94 }}>
        {arrows}
      </node>
      <Surface look="glass" y={HEIGHT - 20} width={280} height={70} use={[new PopIn()]}>
        <Label {...type.caption} fontSize={34} string={text} />
      </Surface>
    </node>
  );
  // A function, since each direction needs a sprite and a tween of its own.
  const circling = () => (
    <Sprite frame={frame('swap/round')} use={[attach(TweenRotation, { animTime: 3 })]} />
  );
  // The arrows are used as they are for anticlockwise; for clockwise a scale of -1 on a parent
  // mirrors them, along with their turning.
  return (
    <node name="JiaoHuanPai" active={false} use={[display]}>
      {way('clockwise', '顺时针换牌', <node scale={{ x: -1, y: 1 }}>{circling()}</node>)}
      {way('antiClockwise', '逆时针换牌', circling())}
      {way('opposite', '对家换牌', <Sprite frame={frame('swap/across')} use={[new BreathAnim()]} />)}
    </node>
  );
}

/**
 * The word is built into the three answers: 加倍 gives 不加倍, 加倍 and 超级加倍. Both kinds of doubling
 * share the handler names of DoublingOffer.
 */
const doubling = (display: DoublingOffer, word: string): Node => (
  <node name="Doubling" y={HEIGHT - 20} use={[display]}>
    <node active={false} nodeRef={link(display, 'content')}>
      <GreyButton text={`不${word}`} x={-240} onPress={on(display, 'clickBuJiaBei')} />
      <SecondButton text={word} onPress={on(display, 'clickJiaBei')} />
      <MainButton text={`超级${word}`} x={240} onPress={on(display, 'clickSuperJiaBei')} />
    </node>
  </node>
);
