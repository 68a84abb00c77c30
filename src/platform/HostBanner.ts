/** The host's screen pixels, from the top left. */
export interface BannerStyle {
  left: number;
  top: number;
  width: number;
}

/** A banner ad that the host draws. It begins to load when it is made, and moves when its style is written to. */
export interface HostBanner {
  readonly style: BannerStyle;
  onLoad(run: () => void): void;
  onError(run: (error: unknown) => void): void;
  onResize(run: () => void): void;
  show(): Promise<unknown>;
  hide(): Promise<unknown> | undefined;
  destroy(): void;
}
