/** What a call is put together from. Each piece adds its nodes below `parent` and gives the function that moves them. */

import { thrown } from '../../../core/util/thrown';
import { frame, type Node, Opacity, Sprite } from '../../../engine';
import { bump, type Move, passed, slowing } from './motion';

interface Picture {
  name: string;
  tint?: string;
  width?: number;
  height?: number;
}

/** A picture that can fade. */
function show(parent: Node, { name, tint = '#ffffff', ...size }: Picture) {
  const opacity = new Opacity();
  let sprite = new Sprite();
  const ref = (it: Sprite) => {
    sprite = it;
  };
  const node = parent.addChild(
    <Sprite frame={frame(name)} color={tint} {...size} ref={ref} use={[opacity]} />,
  );
  return { node, sprite, opacity };
}

/** The characters hit the table one after the other, the first at `from`. */
export function letters(parent: Node, text: string, size: number, from: number, gap = 0.07): Move {
  const next = thrown(text.length);
  const signs = [...text].map((sign, i) => {
    const shown = show(parent, { name: `font/call/${sign}`, width: size, height: size });
    shown.node.position = { x: (i - (text.length - 1) / 2) * size * 0.8, y: (next() - 0.5) * size * 0.09 };
    shown.node.angle = (next() - 0.5) * 9;
    return { ...shown, hit: from + i * gap };
  });
  return (time) => {
    for (const { node, opacity, hit } of signs) {
      const fall = passed(time, hit - 0.12, 0.12);
      const recoil = bump(passed(time, hit, 0.14));
      node.setScale(1 + 1.7 * (1 - fall * fall) - 0.13 * recoil + 0.04 * passed(time, hit, 2));
      opacity.value = 255 * Math.min(1, fall * 1.5);
    }
  };
}

/** A medal that spins in under the writing. */
export function medal(parent: Node, kind: string, size: number): Move {
  const { node, opacity } = show(parent, { name: `medal/${kind}`, width: size, height: size });
  return (time) => {
    const share = slowing(passed(time, 0, 0.18));
    node.setScale(0.3 + 0.7 * share + 0.08 * bump(passed(time, 0.1, 0.2)));
    node.angle = 70 * (1 - share) - 10 * time;
    opacity.value = 255 * share;
  };
}

/** A ring of light that spreads from the hit. Less high than wide, it lies on the table. */
export function wave(parent: Node, width: number, at: number, height = width): Move {
  const { node, opacity } = show(parent, { name: 'dust/ring', tint: '#ffdf7e', width, height });
  return (time) => {
    const share = passed(time, at, 0.5);
    node.setScale(0.2 + 0.8 * slowing(share));
    opacity.value = share > 0 ? 255 * (1 - share) : 0;
  };
}

/** A pillar of light that stands on the place, and thins out. */
export function beam(parent: Node, width: number, height: number, tint: string): Move {
  const { node, opacity } = show(parent, { name: 'dust/flash', tint, width, height });
  node.y = height * 0.3;
  return (time) => {
    const share = passed(time, 0.1, 0.9);
    node.scale = { x: slowing(passed(time, 0, 0.1)) * (1 - 0.8 * share) };
    opacity.value = 255 * (1 - share ** 2);
  };
}

/** Ink under the writing: a stroke from left to right. */
export function stroke(parent: Node, tint: string, width: number, height: number, name = 'ink/stroke'): Move {
  const { node, sprite, opacity } = show(parent, { name, tint, width, height });
  node.angle = 1.5;
  return (time) => {
    sprite.fill = slowing(passed(time, 0, 0.2));
    opacity.value = 235;
    node.x = 10 * passed(time, 0.2, 2);
  };
}

/** Drops that fly apart from the hit. */
export function splash(parent: Node, tint: string, size: number, at: number): Move {
  const { node, opacity } = show(parent, { name: 'ink/splash', tint, width: size, height: size });
  return (time) => {
    const share = passed(time, at, 0.4);
    node.setScale(0.45 + 0.75 * slowing(share));
    opacity.value = share > 0 ? 255 * (1 - share ** 2) : 0;
  };
}

/** The light of the hit. */
export function flash(parent: Node, size: number, at: number, tint = '#fff0b8'): Move {
  const { node, opacity } = show(parent, { name: 'dust/flash', tint, width: size, height: size });
  return (time) => {
    const share = passed(time, at - 0.03, 0.3);
    node.setScale(0.5 + 0.7 * slowing(share));
    opacity.value = share > 0 ? 255 * (1 - share) ** 1.5 : 0;
  };
}

/** Light that turns behind something won. */
export function rays(parent: Node, size: number, from: number): Move {
  const { node, opacity } = show(parent, { name: 'glow/rays', width: size, height: size });
  return (time) => {
    const share = slowing(passed(time, from, 0.25));
    node.setScale(0.4 + 0.6 * share);
    node.angle = -40 * time;
    opacity.value = 200 * share;
  };
}

interface Cloud {
  count: number;
  /** Where it rises: this wide, around the middle. */
  width: number;
  /** How far it flies. */
  reach: number;
  at: number;
}

/** Gold dust that the hit throws up, and that glitters as it falls. */
export function dust(parent: Node, { count, width, reach, at }: Cloud): Move {
  const next = thrown(count);
  const grains = Array.from({ length: count }, () => {
    const tint = ['#fff6d0', '#ffdf7e', '#ffb93a'][Math.floor(next() * 3)];
    const size = 7 + 17 * next() ** 2;
    const x = (next() - 0.5) * width;
    return {
      ...show(parent, { name: 'dust/grain', tint, width: size, height: size }),
      x,
      flightX: x * 0.35 + (next() - 0.5) * reach,
      flightY: (next() - 0.3) * reach,
      start: at + next() * 0.12,
      life: 0.55 + next() * 0.6,
      pace: 14 + next() * 16,
    };
  });
  return (time) => {
    for (const { node, opacity, x, flightX, flightY, start, life, pace } of grains) {
      const share = passed(time, start, life);
      const far = slowing(share);
      node.setPosition(x + flightX * far, flightY * far - 70 * share * share);
      const glitter = 0.65 + 0.35 * Math.sin(time * pace);
      opacity.value = share > 0 ? 255 * (1 - share) * glitter : 0;
    }
  };
}

/** Petals that a flower lets fly. */
export function petals(parent: Node, count: number, reach: number): Move {
  const next = thrown(count + 3);
  const flying = Array.from({ length: count }, (_, i) => {
    const angle = ((i + next() * 0.7) / count) * Math.PI * 2;
    return {
      ...show(parent, { name: `petal/${1 + (i % 3)}`, width: 26, height: 26 }),
      x: Math.cos(angle) * reach * (0.6 + next() * 0.5),
      y: Math.sin(angle) * reach * (0.4 + next() * 0.4),
      turn: (next() - 0.5) * 500,
    };
  });
  return (time) => {
    const share = passed(time, 0.08, 0.9);
    const far = slowing(share);
    for (const { node, opacity, x, y, turn } of flying) {
      node.setPosition(x * far, y * far - 60 * share * share);
      node.angle = turn * share;
      opacity.value = 255 * Math.min(1, far * 4) * (1 - share ** 3);
    }
  };
}

/** Everything trembles from the hit. */
export function shake(node: Node, at: number, strength: number): Move {
  return (time) => {
    const left = 1 - passed(time, at, 0.22);
    const swing = left < 1 ? left * left * strength : 0;
    node.setPosition(swing * Math.sin(time * 110), swing * Math.cos(time * 90));
  };
}

/** The end of the call: the writing dissolves towards the player. */
export function leave(node: Node, seconds: number): Move {
  const opacity = node.addComponent(Opacity);
  const length = Math.min(0.25, seconds * 0.25);
  return (time) => {
    const share = passed(time, seconds - length, length);
    opacity.value = 255 * (1 - share);
    node.setScale(1 + 0.12 * share * share);
  };
}
