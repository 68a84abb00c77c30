/** What the host says when a video has loaded: how its incentive strategy wants the reward to be earned. */
export interface LoadedVideo {
  shareValue?: unknown;
  rewardValue?: unknown;
}

/** What the player did with an incentive, for the host's strategy. */
export type IncentiveReport = Record<string, unknown>;

/** The host's own object behind one ad unit. It begins to load when it is made. */
export interface RewardedVideoAd {
  onLoad(run: (video?: LoadedVideo) => void): void;
  onError(run: (error: unknown) => void): void;
  /** Older hosts don't say whether the video was watched to its end. */
  onClose(run: (result?: { isEnded?: boolean }) => void): void;
  load(): Promise<unknown>;
  show(): Promise<unknown>;
  destroy?(): void;
  reportShareBehavior?(report: IncentiveReport): { success?: boolean } | undefined;
}
