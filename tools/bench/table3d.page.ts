/** Runs in the browser beside the sample table: times whole frames with a busy interface above it. */
import { director, Node, root, Sprite, whiteFrame } from '../../src/engine';
import { drawn } from '../../src/engine/3d';

declare global {
  var table3d: { calls: number; movingCalls: number; idle: number; moving: number } | undefined;
}

const interfaceNodes = 300;
const frames = 60;

const crowd = new Node('crowd');
for (let i = 0; i < interfaceNodes; i++) {
  const node = new Node();
  const sprite = node.addComponent(Sprite);
  sprite.frame = whiteFrame;
  node.setPosition((i % 30) * 20 - 300, Math.floor(i / 30) * 20);
  crowd.addChild(node);
}
root.addChild(crowd);
// Until all its pictures have come, a frame draws nothing.
const { frame } = director;
while (director.drawnFrame <= frame) await new Promise(requestAnimationFrame);

const canvas = document.querySelector('canvas') as HTMLCanvasElement;
const gl = canvas.getContext('webgl2') as WebGL2RenderingContext;

/** Of the quicker frames, so that what else the machine does falls out. The picture is waited for, not counted. */
function time(change: (frame: number) => void): number {
  const times: number[] = [];
  for (let i = 0; i < frames; i++) {
    change(i);
    const start = performance.now();
    director.step(1 / 60);
    times.push(performance.now() - start);
    gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
  }
  return times.sort((a, b) => a - b)[frames / 10];
}

const tiles = [...root.walk()].filter(({ parent }) => parent?.name === 'pond');

time(() => {});
const idle = time(() => {});
const { calls } = drawn;
const moving = time((frame) => {
  for (const tile of tiles) tile.y = 0.2 * (frame % 2);
});
globalThis.table3d = { calls, movingCalls: drawn.calls, idle, moving };
