import { director } from './director';

/** A longer pause than this is a return from another tab, not a frame. */
const LONGEST_FRAME = 0.25;

let frameRate = 60;

export function limitFrameRate(rate: number): void {
  frameRate = rate;
}

interface Display {
  /** Calls back before the next picture, with the time in milliseconds. */
  requestFrame(run: (time: number) => void): void;
  isHidden(): boolean;
}

/** Steps the game with the pictures of a display. */
export function runFrames(display: Display): void {
  let last: number | undefined;
  const frame = (time: number) => {
    display.requestFrame(frame);
    last ??= time;
    // Nobody looks, so the game waits where it is.
    if (display.isHidden()) return;
    // Half a display frame of tolerance keeps a limit of 30 from becoming 20.
    if (time - last < 1000 / frameRate - 8) return;
    const dt = Math.min((time - last) / 1000, LONGEST_FRAME);
    last = time;
    director.step(dt);
  };
  display.requestFrame(frame);
}
