import { director } from '../director';
import { type ContainedError, onContainedError } from '../errors';
import { setHost } from '../host';
import { input, type Node, scenes, sizeOf } from '../index';
import { screen } from '../screen';
import { HeadlessHost } from './host';

export { HeadlessHost };

/**
 * Drives the game without a screen: `step` moves clock, timers and one frame; `run` does so for a while and
 * lets loads finish between the frames.
 */
export class HeadlessApp {
  /** What hooks, timers and handlers threw. A test fails if any is left. */
  readonly errors: Array<ContainedError & { at?: string }> = [];
  /** Others that live on the same clock, such as a game server in the same process. */
  readonly companions: Array<{ pass(milliseconds: number): void }> = [];

  constructor(readonly host = new HeadlessHost()) {
    setHost(host);
    onContainedError((contained) => this.errors.push({ ...contained, at: placeOf(contained.error) }));
    screen.resize(host.windowSize.width, host.windowSize.height, host.notch, host.menu);
  }

  step(dt = 1 / 30): void {
    this.host.pass(dt * 1000);
    for (const companion of this.companions) companion.pass(dt * 1000);
    director.step(dt);
    director.drawnFrame = director.frame;
  }

  /** Steps for so many seconds of game time, or until the condition holds. */
  async run(seconds: number, until?: () => boolean, dt = 1 / 30): Promise<boolean> {
    for (let time = 0; time < seconds; time += dt) {
      await settled();
      if (until?.()) return true;
      this.step(dt);
    }
    await settled();
    return until?.() ?? true;
  }

  /** Touches the middle of a node, as a finger does: what lies under something else cannot be pressed. */
  press(node: Node): void {
    putFingerOn(node)();
  }

  async loadScene(name: string): Promise<void> {
    await new Promise<void>((resolve, reject) =>
      scenes.load(name, (error) => (error ? reject(error) : resolve())),
    );
  }
}

/** The first line of the stack: a test that finds the error prints nothing else of it. */
const placeOf = (error: unknown) => (error as Error | undefined)?.stack?.match(/^ +at .*/m)?.[0].trim();

/**
 * Touches the middle of a node and stays there, as a player who has had a look at the last change. Gives back how to lift
 * the finger.
 */
export function putFingerOn(node: Node): () => void {
  if (input.quietUntil < Infinity) input.quietUntil = 0;
  input.quietSpot.until = 0;
  const size = sizeOf(node);
  const centre = size.toWorld({ x: (size.left + size.right) / 2, y: (size.top + size.bottom) / 2 });
  const { x, y } = screen.toPixels(centre);
  input.touchStart(x, y);
  return () => input.touchEnd(x, y);
}

/** Lets everything that waits for a finished load go on. */
export const settled = (): Promise<void> => new Promise((resolve) => setImmediate(resolve));
