/** Sends a claim again until it is answered. */
export class RewardCmdHelper {
  update(_dt: number): void {}
}
