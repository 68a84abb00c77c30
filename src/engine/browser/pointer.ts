import { input } from '../2d/input';

/** The first finger, or the mouse, plays. */
export function listenToPointer(canvas: HTMLCanvasElement): void {
  canvas.style.touchAction = 'none';
  // Offsets count along the canvas, however it is turned.
  const fromBottomLeft = (event: MouseEvent): [number, number] => [
    event.offsetX,
    canvas.clientHeight - event.offsetY,
  ];
  let finger: number | null = null;
  canvas.addEventListener('pointerdown', (event) => {
    if (event.button !== 0 || (finger !== null && !input.pressKey())) return;
    finger = event.pointerId;
    canvas.setPointerCapture(finger);
    input.touchStart(...fromBottomLeft(event), event.timeStamp);
  });
  canvas.addEventListener('pointermove', (event) => {
    if (event.pointerId === finger) input.touchMove(...fromBottomLeft(event));
  });
  const lift = (event: PointerEvent) => {
    if (event.pointerId !== finger) return;
    finger = null;
    if (event.type === 'pointerup') input.touchEnd(...fromBottomLeft(event));
    else input.touchCancel();
  };
  canvas.addEventListener('pointerup', lift);
  canvas.addEventListener('pointercancel', lift);
  canvas.addEventListener('lostpointercapture', lift);
  canvas.addEventListener('contextmenu', (event) => event.preventDefault());
  canvas.addEventListener('wheel', (event) => {
    // With this key the player zooms the page.
    if (event.ctrlKey) return;
    event.preventDefault();
    input.wheel(...fromBottomLeft(event), event.deltaX, event.deltaY);
  });
}
