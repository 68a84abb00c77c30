/*
 * Draws the props that players throw at each other, with three animations for each: the throw, the
 * flight and the hit. A hit is made of several parts; each puts its sprites on the stage once and
 * returns a Move that derives their state from the elapsed time. No frame builds on the one
 * before. thrownProp hands the finished EffectData to the BaseInteractionItem, one for each prop.
 */
import { InterActionEnum } from '../../../core/enums/InterActionEnum';
import { thrown } from '../../../core/util/thrown';
import {
  Effect,
  type EffectAnimation,
  EffectData,
  easings,
  frame,
  link,
  type Node,
  opacityOf,
  prefab,
  Sprite,
} from '../../../engine';
import { bump, type Move, passed, slowing, together } from '../../effects/calls/motion';
import { BaseInteractionItem, FLY, HITS, THROW } from './BaseInteractionItem';

const { BRICK, BEER, SLIPPER, BUCKET, TOMATO } = InterActionEnum;
const HIT_SECONDS = 1.1;
/** Design units a second, each second. */
const GRAVITY = 700;

const put = (stage: Node, picture: string): Node => stage.addChild(<Sprite frame={frame(picture)} />);

/** Seen from one moment on, and fading within a third of a second up to the other. */
function showBetween(node: Node, time: number, from: number, to = HIT_SECONDS): void {
  // Nothing switches the node off again at the end: it stays active and is hidden by its opacity
  // alone. With the default end of 1.1 the fade starts at 0.8.
  node.active = time >= from;
  opacityOf(node).value = 255 * (1 - passed(time, to - 0.3, 0.3));
}

/** Bits that fly apart and fall. */
function scatter(stage: Node, picture: string, from: number, count: number): Move {
  const chance = thrown(count);
  const bits = Array.from({ length: count }, () => {
    const bit = put(stage, picture);
    const speed = { x: (chance() - 0.5) * 340, y: 90 + chance() * 220 };
    bit.scale = 0.5 + chance() * 0.6;
    return (time: number) => {
      // Negative before the start, which does no harm as the bit is inactive until then.
      const age = time - from;
      showBetween(bit, time, from);
      // Rises at its own speed and is pulled back by half the gravity times the age squared. A bit
      // with an upward speed of 200 is at 100 - 87.5 = 12.5 after half a second.
      bit.setPosition(speed.x * age, speed.y * age - (GRAVITY / 2) * age ** 2);
      bit.angle = speed.x * age * 2;
    };
  });
  return together(bits);
}

/** The flash of a blow. */
function flash(stage: Node, from: number): Move {
  const star = put(stage, 'hit/burst');
  return (time) => {
    // The fade takes 0.3 of these 0.35 seconds, so the star is at full strength for only 0.05.
    showBetween(star, time, from, from + 0.35);
    star.scale = 0.5 + 0.7 * slowing(passed(time, from, 0.2));
  };
}

/** Covers the face and runs down a little. */
function stain(stage: Node, picture: string, from: number): Move {
  const blot = put(stage, picture);
  return (time) => {
    showBetween(blot, time, from);
    blot.scale = 0.3 + 0.7 * slowing(passed(time, from, 0.15));
    // For a stain that starts at 0 the run ends at 0.2 + 0.9 = 1.1, together with the hit.
    blot.y = -16 * passed(time, from + 0.2, 0.9);
  };
}

/** One of two mugs, which touch at once and again a little later. */
function toast(stage: Node, side: number): Move {
  const mug = put(stage, `throw/${BEER}`);
  // A negative side mirrors the mug, so one picture serves both hands.
  mug.setScale(side * 0.85, 0.85, 1);
  return (time) => {
    // The second touch falls at 0.36, when the flash and the foam of this hit start. Afterwards
    // apart settles at 0.5, which leaves the mugs at x = 40 on either side, tilted by 3 degrees.
    const apart = bump(passed(time, 0, 0.36)) + 0.5 * slowing(passed(time, 0.36, 0.3));
    showBetween(mug, time, 0);
    mug.x = side * (28 + 24 * apart);
    mug.angle = side * (16 - 26 * apart);
  };
}

/** Left, right, left. */
function slaps(stage: Node): Move {
  const slipper = put(stage, `throw/${SLIPPER}`);
  return (time) => {
    // Crosses the middle at 0, 0.24 and 0.48, the moments of the three flashes in hits. The
    // minimum stops the swing at its outermost point at 0.6, where the slipper stays while it
    // fades until 0.9.
    const swing = Math.sin(Math.min(time, 0.6) * (Math.PI / 0.24));
    showBetween(slipper, time, 0, 0.9);
    slipper.x = swing * 46;
    slipper.angle = -swing * 45;
  };
}

function pouring(stage: Node): Move {
  const bucket = put(stage, `throw/${BUCKET}`);
  return (time) => {
    const tipped = slowing(passed(time, 0, 0.2));
    showBetween(bucket, time, 0);
    bucket.setPosition(26 * tipped, 34 * tipped + 3 * Math.sin(time * 30));
    bucket.angle = 140 * tipped;
  };
}

/**
 * The parts are built in list order, so their sprites join the stage in that order too: the bucket
 * comes after its water.
 */
const hits: Record<InterActionEnum, (stage: Node) => Move[]> = {
  [BRICK]: (stage) => [flash(stage, 0), scatter(stage, 'hit/shard', 0, 11)],
  [BEER]: (stage) => [
    flash(stage, 0.36),
    toast(stage, -1),
    toast(stage, 1),
    scatter(stage, 'hit/foam', 0.36, 12),
  ],
  [SLIPPER]: (stage) => [flash(stage, 0), flash(stage, 0.24), flash(stage, 0.48), slaps(stage)],
  [BUCKET]: (stage) => [
    stain(stage, 'hit/splash', 0.1),
    scatter(stage, 'hit/water', 0.1, 16),
    pouring(stage),
  ],
  [TOMATO]: (stage) => [stain(stage, 'hit/pulp', 0), scatter(stage, 'hit/juice', 0, 9)],
};

function animationsOf(code: InterActionEnum, index: number): EffectData {
  // Hands the move the share of the duration that has passed, from 0 to 1, instead of seconds.
  const alone = (seconds: number, move: (prop: Node, share: number) => void): EffectAnimation => ({
    seconds,
    draw(stage) {
      const prop = put(stage, `throw/${code}`);
      return (time) => move(prop, time / seconds);
    },
  });
  const holdsWater = code === BEER || code === BUCKET;
  return new EffectData({
    [THROW]: alone(0.4, (prop, share) => {
      prop.scale = easings.backOut(share);
    }),
    [FLY]: alone(0.4, (prop, share) => {
      // Vessels rock by 14 degrees to either side, the other props make one full turn. Both end at
      // the angle they began with.
      prop.angle = holdsWater ? 14 * Math.sin(share * Math.PI * 2) : -360 * share;
    }),
    [HITS[index]]: { seconds: HIT_SECONDS, draw: (stage) => together(hits[code](stage)) },
  });
}

export const thrownProp = prefab(BaseInteractionItem, (item) => {
  // The position of a prop in the enum picks its key from HITS, so reordering the enum changes
  // which hit belongs to which prop.
  item.skes = Object.values(InterActionEnum).map(animationsOf);
  return <Effect name="ThrownProp" ref={link(item, 'ske')} />;
});
