/**
 * Says that the game cannot start, and offers to try again. It comes before there is anything to draw a dialog
 * with, so it is a plain element of the page.
 *
 * Trying again loads the whole page: after an update the old page names files that no longer exist.
 */
export function reportLaunchFailure(): void {
  const page = globalThis.document;
  if (!page || page.getElementById('launch-failure')) return;
  const button = page.createElement('button');
  button.id = 'launch-failure';
  button.textContent = '加载资源失败,点击确认重试';
  Object.assign(button.style, {
    position: 'fixed',
    inset: '0',
    margin: 'auto',
    width: 'max-content',
    height: 'max-content',
    padding: '1em 2em',
    border: 'none',
    borderRadius: '2em',
    background: '#e8912d',
    color: '#fff',
    font: '20px GameText, sans-serif',
  });
  button.onclick = () => globalThis.location.reload();
  page.body.append(button);
}
