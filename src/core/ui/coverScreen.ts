/**
 * Covers the screen with the mask of `uiMgr.showLoading`, and gives what ends this wait alone. For what may end twice,
 * or after the mask's own time: a `hideLoading` would then take the mask of another wait away.
 */
export function coverScreen(seconds?: number): () => void {
  const { uiMgr } = appContext;
  uiMgr.showLoading(seconds);
  const covering = uiMgr.waitingCircle?.resets;
  let isOver = false;
  return () => {
    if (!isOver && uiMgr.waitingCircle?.resets === covering) uiMgr.hideLoading();
    isOver = true;
  };
}
