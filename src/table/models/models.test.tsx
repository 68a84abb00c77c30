/*
 * Builds tables, a hand and tile forms, and checks what can be counted or measured on them without
 * drawing a picture. The tests share the engine's root, so the scenes are reset before each one.
 * Time moves only where a test steps the director itself.
 */
import { Scene } from 'three';
import { beforeEach, expect, test } from 'vitest';
import { tableStamps } from '../../../tools/tableStamps';
import { Animation, director, Node, resetScenes, root } from '../../engine';
import { Mesh } from '../../engine/3d';
import { Batches } from '../../engine/3d/batches';
import { Hand } from './hand';
import drawnFrom from './pictures/sources.json';
import { sampleTable } from './sample-table';
import { tileForm, tileForms } from './tile';
import { faceCodes } from './tile-atlas';

beforeEach(resetScenes);

test('the pictures of the empty table are as new as what they show', () => {
  expect(tableStamps(), 'take them anew: npx tsx tools/table-pictures.ts').toEqual(drawnFrom);
});

// The first table fills the scene with its batches. Once it is destroyed and a second one built,
// the number of children must be the same, so a new round may not leave further batches behind.
test('a full table takes few draw calls, and the next one no others', () => {
  const table = root.addChild(sampleTable());
  const scene = new Scene();
  const batches = new Batches(scene, () => 0);
  batches.update();
  expect(table.getComponentsInChildren(Mesh).length).toBeGreaterThan(160);
  const { length } = scene.children;
  expect(length).toBeLessThan(30);
  table.destroy();
  root.addChild(sampleTable());
  batches.update();
  expect(scene.children).toHaveLength(length);
});

// The shifts are compared as text so that equal values count once. Code 20 lies between two suits
// and has no form.
test('every tile shows a face of its own on the same body', () => {
  const [first] = tileForms;
  expect(new Set(tileForms.map(({ shift }) => String(shift))).size).toBe(faceCodes.length);
  expect(tileForm(41)).toMatchObject({ name: '41', geometry: first.geometry });
  expect(tileForm(20)).toBeUndefined();
});

test('a throw brings the tile to its place, lets go there, and leaves', () => {
  const heights: number[] = [];
  let held = new Node();
  const hand = root.addChild(
    <Hand
      position={{ x: 5, z: 14 }}
      finger={(node) => {
        held = node;
      }}
      place={() => {
        const { x, y, z } = held.worldPosition;
        heights.push(y);
        expect([x, z]).toEqual([expect.closeTo(5), expect.closeTo(14)]);
      }}
    />,
  );
  const arm = hand.find('arm') as Node;
  expect(arm.active).toBe(false);
  const animation = hand.getComponent(Animation) as Animation;
  animation.setSpeed('play', 1.5);
  animation.play('play');
  expect(arm.active).toBe(true);
  // Sixty steps of 1/30 s are 2 s, or 3 s of the clip at speed 1.5. The single entry in heights
  // shows that place ran exactly once.
  for (let i = 0; i < 60; i++) director.step(1 / 30);
  expect(heights).toEqual([expect.closeTo(0.15, 0)]);
  expect(arm.active).toBe(false);
});
