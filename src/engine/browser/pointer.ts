import { input } from '../2d/input';

/** Every finger plays, and so does the mouse. */
export function listenToPointer(canvas: HTMLCanvasElement): void {
  canvas.style.touchAction = 'none';
  // Offsets count along the canvas, however it is turned.
  const fromBottomLeft = (event: MouseEvent): [number, number] => [
    event.offsetX,
    canvas.clientHeight - event.offsetY,
  ];
  canvas.addEventListener('pointerdown', (event) => {
    if (event.button !== 0) return;
    // It is the only one of its kind: of any other, the page was not told that it was lifted.
    if (event.isPrimary) input.touchCancel();
    canvas.setPointerCapture(event.pointerId);
    input.touchStart(...fromBottomLeft(event), event.timeStamp, event.pointerId);
  });
  canvas.addEventListener('pointermove', (event) =>
    input.touchMove(...fromBottomLeft(event), event.pointerId),
  );
  canvas.addEventListener('pointerup', (event) =>
    input.touchEnd(...fromBottomLeft(event), event.timeStamp, event.pointerId),
  );
  const cancel = ({ pointerId }: PointerEvent) => input.touchCancel(pointerId);
  canvas.addEventListener('pointercancel', cancel);
  canvas.addEventListener('lostpointercapture', cancel);
  canvas.addEventListener('contextmenu', (event) => event.preventDefault());
  canvas.addEventListener('wheel', (event) => {
    // With this key, or two fingers on a touchpad, the player zooms the page, and then moves about in it.
    if (event.ctrlKey || (visualViewport?.scale ?? 1) > 1) return;
    event.preventDefault();
    input.wheel(...fromBottomLeft(event), event.deltaX, event.deltaY);
  });
}
