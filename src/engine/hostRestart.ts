/** For a host on which a file can be lost for the rest of the run. */
export interface Restart {
  /** Whether there are files that only a new start can bring, and the server for that start answers. */
  needsRestart(): Promise<boolean>;
  /** Starts the game anew; not while its server does not answer. */
  restart(): Promise<void>;
}
