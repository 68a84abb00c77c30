/*
 * Resizes one running app through several windows and checks which side of the design `FitPad`
 * keeps after a frame.
 */
import { expect, test } from 'vitest';
import { Node, root, screen } from '../../../engine';
import { HeadlessApp } from '../../../engine/headless';
import { FitPad } from './FitPad';

test('the whole design stays in sight while the window changes', () => {
  const app = new HeadlessApp();
  root.addChild(new Node()).addComponent(FitPad);
  const seenIn = (width: number, height: number, notch = 0) => {
    screen.resize(width, height, notch);
    app.step();
    return [screen.safeWidth, screen.visible.height].map(Math.round);
  };
  expect(seenIn(2048, 1536)).toEqual([1334, 1001]);
  expect(seenIn(2340, 1080)).toEqual([1625, 750]);
  expect(seenIn(1280, 752)).toEqual([1334, 784]);
  expect(seenIn(1334, 750)).toEqual([1334, 750]);
  // The notch counts on both sides: 780 - 94 leaves 686, and 390 / 686 exceeds 750 / 1334, so the
  // width is kept.
  expect(seenIn(780, 390, 47)).toEqual([1334, 758]);
});
