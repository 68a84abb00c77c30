/** What a hook, timer, tween or touch handler threw, and where. */
export interface ContainedError {
  where: string;
  error: unknown;
}

type ErrorSink = (contained: ContainedError) => void;

let sink: ErrorSink = ({ where, error }) => console.error(`${where}:`, error);

/** Decides who hears of contained errors: the game's logger, or the list a test looks at. */
export function onContainedError(next: ErrorSink): void {
  sink = next;
}

export function reportError(where: string, error: unknown): void {
  sink({ where, error });
}

/** Runs outside code so that its failure never stops the caller. */
export function contain(where: string, run: () => void): void {
  try {
    run();
  } catch (error) {
    reportError(where, error);
  }
}

/** Hands the outcome of a load to a callback; a mistake inside the callback is not a failed load. */
export function settle<T>(
  where: string,
  outcome: Promise<T>,
  done: (error: unknown, value: T | null) => void,
): void {
  outcome.then(
    (value) => contain(`after loading ${where}`, () => done(null, value)),
    (error) => contain(`after failing to load ${where}`, () => done(error, null)),
  );
}

/** The machine cannot draw the game. */
export class NoWebGL2Error extends Error {
  constructor() {
    super('there is no WebGL 2');
  }
}
