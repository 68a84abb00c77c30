/*
 * Builds the bracelets that players can wear, one prefab for each prop code. Most are a band from
 * `bangle` with small charms put together from beads; one is a plain ring of beads without a band.
 * Charms are modelled around their own origin with y pointing away from the band, and `bangle`
 * moves them into place.
 */
import { type Node, type Prefab, plainPrefab } from '../../engine';
import { type Material, Mesh, Node3D } from '../../engine/3d';
import {
  around,
  Bead,
  black,
  Flower,
  gold,
  hoop,
  pair,
  pink,
  red,
  roseGold,
  silver,
  tinted,
  white,
} from './jewellery';

/** Wide enough to be seen over a glove. */
const RADIUS = 2.15;

/**
 * The bands are made once and shared by the bracelets that use them.
 */
const slim = hoop(RADIUS, 0.26, 0.34);
const round = hoop(RADIUS + 0.1, 0.5, 0.6);
const strap = hoop(RADIUS, 0.24, 0.8);

const jade = tinted('#35c08c');
const orange = tinted('#ff6a2a');

/** Charms side by side on the upper half of a band. */
function bangle(material: Material, charms: Node[], form = slim): Node {
  // Charms stand 48 degrees apart around the top: one sits at 0, two at -24 and 24, three at -48,
  // 0 and 48. The outer node turns and the inner one lifts, so a charm moves along the band and
  // tilts with it.
  return (
    <Mesh name="bracelet" mesh={form} material={material}>
      {charms.map((charm, i) => (
        <Node3D eulerAngles={{ z: (i - (charms.length - 1) / 2) * 48 }}>
          <Node3D y={RADIUS + 0.36}>{charm}</Node3D>
        </Node3D>
      ))}
    </Mesh>
  );
}

/**
 * Each layer lies higher than the one below, or the black face would hide the marks and hands.
 */
const dial = () => (
  <Node3D>
    <Bead of={gold} size={[1.45, 0.36, 1.45]} />
    <Bead of={black} size={[1.15, 0.3, 1.15]} y={0.18} />
    {around('y', 12, () => (
      <Bead of={gold} size={0.09} y={0.38} z={0.88} />
    ))}
    <Bead of={white} size={[0.08, 0.08, 0.42]} y={0.5} z={-0.34} />
    <Bead of={white} size={[0.32, 0.08, 0.08]} y={0.5} x={0.26} />
  </Node3D>
);

/**
 * The head points to -z, so turns of 0 and 180 make two fish face opposite ways.
 */
const fish = (turn: number) => (
  <Node3D eulerAngles={{ y: turn }}>
    <Bead of={orange} size={[0.5, 0.3, 0.9]} z={-0.25} />
    <Bead of={white} size={[0.3, 0.2, 0.3]} y={0.16} z={-0.2} />
    {pair((side) => (
      <Bead of={orange} size={[0.2, 0.1, 0.5]} x={side * 0.26} z={0.9} turn={side * 35} />
    ))}
    {pair((side) => (
      <Bead of={black} size={0.08} x={side * 0.2} y={0.18} z={-0.82} />
    ))}
  </Node3D>
);

/**
 * Each wing has its own node, so the white part and the black tip tilt together.
 */
const crane = () => (
  <Node3D y={0.1}>
    <Bead of={white} size={[0.36, 0.28, 0.75]} />
    <Bead of={black} size={[0.12, 0.12, 0.6]} y={0.12} z={-1} />
    <Bead of={red} size={0.22} y={0.16} z={-1.55} />
    {pair((side) => (
      <Node3D eulerAngles={{ y: side * -14, z: side * 10 }}>
        <Bead of={white} size={[0.9, 0.12, 0.46]} x={side * 0.9} />
        <Bead of={black} size={[0.5, 0.09, 0.3]} x={side * 1.55} z={0.12} />
      </Node3D>
    ))}
  </Node3D>
);

/**
 * Makes a new flower for each entry, even when a colour repeats.
 */
const flowers = (...colours: Material[]) => colours.map((colour) => <Flower of={colour} />);

/** By the code of the prop. */
export const bracelets: Record<number, Prefab> = {
  3201: plainPrefab(() => bangle(jade, [], round)),
  3202: plainPrefab(() => bangle(black, [dial()], strap)),
  3203: plainPrefab(() => bangle(gold, flowers(white, red, white))),
  3204: plainPrefab(() => bangle(roseGold, [fish(0), fish(180)])),
  3205: plainPrefab(() => bangle(silver, flowers(pink, pink, pink))),
  3206: plainPrefab(() => bangle(silver, [crane()])),
  3207: plainPrefab(() => (
    <Node3D name="bracelet">
      {around('z', 14, () => (
        <Bead of={gold} size={0.52} y={RADIUS + 0.1} />
      ))}
    </Node3D>
  )),
};
