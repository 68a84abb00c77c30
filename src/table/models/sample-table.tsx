/*
 * Lays out one fixed round from constant data, so each build holds the same tiles. Round makes a
 * node for each seat, turned by that seat's angle, and the pieces inside are placed in coordinates
 * that are the same for all seats. The player's own hand stays outside these nodes, on a layer of
 * its own. The same round then goes either on the modelled table or on a picture of it with
 * shadows.
 */
import { type Node, screen } from '../../engine';
import { type Camera, Mesh, Node3D } from '../../engine/3d';
import { meldPlace } from '../tiles/melds/melds';
import { pondPlace } from '../tiles/ponds/ponds';
import { sides } from '../tiles/seats';
import { WALL_SCALE, WALL_Y } from '../tiles/wall/wall';
import { TablePicture, TableShadows, tablePictures } from './backdrop';
import { OwnHandCamera, TableCamera } from './cameras';
import { CompassBody, CompassLight, CountdownDigits } from './compass';
import { Hand, sleeves, throwClip } from './hand';
import { Evening } from './light';
import { TableBody } from './table';
import { normalTile, tileForm } from './tile';
import { HandTray } from './tray';

const suits = [11, 12, 13, 14, 15, 16, 17, 18, 19].flatMap((code) => [code, code + 10, code + 20]);
/**
 * The 27 codes run 11, 21, 31, 12 and so on. Since 7 and 27 share no factor, a seat's first 27
 * draws all differ. Seat 1 with i = 12 gives 95 % 27 = 14, which is code 35.
 */
const draw = (seat: number, i: number) => suits[(seat * 11 + i * 7) % suits.length];

interface TileProps {
  code?: number;
  x?: number;
  y?: number;
  z?: number;
  turn?: [x: number, y: number, z: number];
  material?: typeof normalTile;
}

function Tile({ code = 11, x = 0, y = 0, z = 0, turn = [0, 0, 0], material = normalTile }: TileProps): Node {
  const [ax, ay, az] = turn;
  return (
    <Mesh
      mesh={tileForm(code)}
      material={material}
      position={{ x, y, z }}
      eulerAngles={{ x: ax, y: ay, z: az }}
    />
  );
}

const list = <T,>(count: number, make: (i: number) => T) => Array.from({ length: count }, (_, i) => make(i));

/** Fourteen stacks of two, face down. */
function Wall({ left }: { left: number }): Node {
  // Tiles go from the end at x = 18.2, and the upper one of a stack (even i) before the lower.
  // With 11 left, i starts at 17, so the first stack still there is a lone lower tile at x = −4.2.
  return (
    <Node3D name="wall" position={{ y: WALL_Y, z: 23 }} scale={WALL_SCALE}>
      {list(28, (i) => i).map((i) =>
        i < 28 - left ? null : (
          <Tile x={18.2 - 2.8 * Math.floor(i / 2)} y={i % 2 === 0 ? 1.8 : 0} turn={[180, 180, 0]} />
        ),
      )}
    </Node3D>
  );
}

function Pond({ seat, count }: { seat: number; count: number }): Node {
  // Rows hold nine tiles. The added 1.4 and 1.8 are half the spacing, which puts the pond's origin
  // at its corner and not in the middle of a tile. Throw repeats this formula and has to change
  // with it.
  return (
    <Node3D name="pond" {...pondPlace}>
      {list(count, (i) => (
        <Tile code={draw(seat, i)} x={2.8 * (i % 9) + 1.4} z={3.6 * Math.floor(i / 9) + 1.8} />
      ))}
    </Node3D>
  );
}

function Melds({ seat, codes }: { seat: number; codes: number[] }): Node {
  // Only the second meld gets a fourth tile, lying on its middle one. In this round that is seat
  // 1's meld of 33.
  return (
    <Node3D name="melds" {...meldPlace(sides[seat])}>
      {codes.map((code, i) => (
        <Node3D x={8.5 * i} scale={0.85}>
          {[-2.8, 0, 2.8].map((x) => (
            <Tile code={code} x={x} />
          ))}
          {i === 1 && <Tile code={code} y={1.5} />}
        </Node3D>
      ))}
    </Node3D>
  );
}

function Flowers({ codes }: { codes: number[] }): Node {
  return (
    <Node3D name="flowers" position={{ x: -18, z: 28.4 }}>
      {codes.map((code, i) => (
        <Tile code={code} x={2.8 * i} />
      ))}
    </Node3D>
  );
}

function HiddenHand({ count }: { count: number }): Node {
  // The row is filled from its right end: slot 12 always lies at x = 15, and fewer tiles leave the
  // left side empty. With a count of 7, slots 6 to 12 remain, from x = −1.8 to 15.
  return (
    <Node3D name="hand" position={{ y: 0.9, z: 35 }}>
      {list(14, (i) => i)
        .filter((i) => i >= 13 - count && i < 13)
        .map((i) => (
          <Tile x={15 - 2.8 * (12 - i)} turn={[90, 0, 0]} />
        ))}
    </Node3D>
  );
}

function OwnHand({ codes }: { codes: number[] }): Node {
  // The last slot stands 4 units from its neighbour instead of 2.75, setting the last tile apart.
  // Codes are aligned to that end: eleven of them take slots 3 to 13, from x = −10.25 to 18.5.
  // More than 14 codes would give a negative index and no position.
  const slots = [...list(13, (i) => i).map((i) => 14.5 - 2.75 * (12 - i)), 18.5];
  return (
    <Node3D name="own hand" layer="MineHandCard" position={{ y: -7.9, z: -3 }} scale={0.85}>
      {codes.map((code, i) => (
        <Tile code={code} x={slots[i + 14 - codes.length]} y={i === 4 ? 1 : 0} turn={[111, 0, 0]} />
      ))}
    </Node3D>
  );
}

/** A hand that has just put down a discard. */
function Throw({ seat, index }: { seat: number; index: number }): Node {
  const held: Node[] = [];
  const { position, scale } = pondPlace;
  // The hand hangs in the seat's node and not in the pond, so the pond's scale and position are
  // applied here. Index 12 lies at 9.8, 5.4 within the pond; it is the next free place after seat
  // 1's twelve discards.
  const place = {
    x: position.x + scale * (2.8 * (index % 9) + 1.4),
    z: position.z + scale * (3.6 * Math.floor(index / 9) + 1.8),
  };
  const hand = <Hand sleeve={sleeves[seat]} position={place} finger={(node) => held.push(node)} />;
  // This relies on finger having been called while the hand was built; otherwise held would still
  // be empty.
  held[0].addChild(<Tile code={draw(seat, index)} />);
  // The pose is applied once by hand and no clip is played, so the throw stays frozen at this
  // moment.
  throwClip(() => {}).pose?.(0.85, hand);
  return hand;
}

/** All that lies on the table in the middle of a round, and the own hand in front of it. */
function Round(): Node {
  // The literal lists are indexed by seat. Each hidden hand has 13 tiles less three for each of
  // its seat's melds: seat 1 has two melds and holds 7.
  return (
    <Node3D name="round">
      <CompassBody />
      <CompassLight wind={0} />
      <CountdownDigits />
      {sides.map(({ turn }, seat) => (
        <Node3D eulerAngles={{ y: turn }}>
          <Wall left={[28, 20, 0, 11][seat]} />
          <Pond seat={seat} count={[14, 12, 17, 9][seat]} />
          <Melds seat={seat} codes={[[15], [24, 33], [12], []][seat]} />
          <Flowers codes={[[61, 53], [65, 67, 62], [51], [52, 66, 68, 64]][seat]} />
          {seat === 1 && <Throw seat={seat} index={12} />}
          {seat > 0 && <HandTray x={-1.4} z={35} />}
          {seat > 0 && <HiddenHand count={[10, 7, 10, 13][seat]} />}
        </Node3D>
      ))}
      <OwnHand codes={[41, 12, 13, 14, 21, 22, 23, 31, 32, 38, 39]} />
    </Node3D>
  );
}

/** Tablets are higher, and see more. */
const view = () =>
  screen.visible.height > 900 ? { fov: 40, orthoHeight: 13 } : { fov: 30, orthoHeight: 10 };

/** The modelled table in the middle of a round. */
export function sampleTable(): Node {
  // The view is read from the screen while building, so a later change of its size does not reach
  // these cameras.
  return (
    <Node3D name="table">
      <TableCamera fov={view().fov} />
      <OwnHandCamera orthoHeight={view().orthoHeight} />
      <Evening />
      <TableBody />
      <Round />
    </Node3D>
  );
}

/** The same round on the picture of the table. */
export async function sampleTableOnPicture(): Promise<Node> {
  await tablePictures[0].fetch?.();
  let camera: Camera | undefined;
  // The camera's node is made before the tree below because its ref fills in the camera that
  // TablePicture takes as a prop. Written inline after TablePicture, it would come too late.
  const eye = (
    <TableCamera
      fov={view().fov}
      ref={(it) => {
        camera = it;
      }}
    />
  );
  return (
    <node name="table">
      <TablePicture camera={camera as Camera} frame={tablePictures[0]} />
      <Node3D>
        {eye}
        <OwnHandCamera orthoHeight={view().orthoHeight} />
        <Evening />
        <TableShadows />
        <Round />
      </Node3D>
    </node>
  );
}
