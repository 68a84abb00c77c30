/*
 * Puts real page elements over the game's picture: a text input, an iframe and a restart button.
 * Input and iframe share one helper, which fixes them to the window and returns a handle; the
 * caller places them through it, in CSS pixels, and closes them. The button has no handle, and
 * nothing here takes it away again.
 */
import type { Overlay, Overlays, TextEditor, TextField } from '../hostOverlays';
import { pageRestart } from './restart';

/** Lays an element of the page over the game's picture. */
function layOver(element: HTMLElement): Overlay {
  element.style.position = 'fixed';
  document.body.append(element);
  return {
    place(box) {
      for (const side of ['left', 'top', 'width', 'height'] as const) element.style[side] = `${box[side]}px`;
    },
    close: () => element.remove(),
  };
}

function editText({ text, maxLength, color, onChange, onEnd, ...letters }: TextField): TextEditor {
  const element = document.createElement('input');
  element.value = text;
  // Zero or less means no limit: a negative length would throw, and zero would let nobody type.
  if (maxLength > 0) element.maxLength = maxLength;
  Object.assign(element.style, {
    top: '0',
    boxSizing: 'border-box',
    fontFamily: letters.fontFamily,
    border: 'none',
    outline: 'none',
    background: 'transparent',
    color: `rgb(${color.r} ${color.g} ${color.b})`,
  });
  element.addEventListener('input', () => onChange(element.value));
  element.addEventListener('keydown', ({ key }) => {
    if (key === 'Enter') element.blur();
  });
  element.addEventListener('blur', onEnd);
  const overlay = layOver(element);
  element.focus();
  return {
    ...overlay,
    fillsBox: true,
    // Stands after the spread to replace the plain `place`. Letters scale with the box: a
    // `fontSize` of 0.5 in a box 40 high gives 20px.
    place(box) {
      overlay.place(box);
      element.style.fontSize = `${letters.fontSize * box.height}px`;
      element.style.padding = `0 ${letters.indent * box.height}px`;
    },
    setText(next) {
      if (element.value !== next) element.value = next;
    },
  };
}

const showPage: Overlays['showPage'] = (url, { onLoaded, onError }) => {
  const frame = document.createElement('iframe');
  frame.style.border = 'none';
  // Nothing loads before `layOver` appends the frame, so both listeners are there in time.
  frame.addEventListener('load', onLoaded);
  frame.addEventListener('error', onError);
  frame.src = url;
  return layOver(frame);
};

/** Loads the whole page again: after an update the old page names files that no longer exist. */
function offerRestart(text: string): void {
  // The id marks the button, so a second call leaves the first one and its text.
  if (document.getElementById('launch-failure')) return;
  const button = document.createElement('button');
  button.id = 'launch-failure';
  button.textContent = text;
  button.onclick = pageRestart.restart;
  document.body.append(button);
}

export const pageOverlays: Overlays = { editText, showPage, offerRestart };
