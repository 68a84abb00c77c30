// The phone around the stand-in: a screen, the host's menu, fingers, and a decoder for sounds.
const canvas = document.querySelector('canvas');
// A worker made of a blob keeps the page's content security policy, which forbids `eval`.
const worker = new Worker(URL.createObjectURL(new Blob([`importScripts('${location.origin}/worker.js')`])));
const screen = canvas.transferControlToOffscreen();
Object.assign(canvas.style, { position: 'fixed', inset: 0, width: '100%', height: '100%' });
const notch = Number(new URLSearchParams(location.search).get('notch'));
const display = { width: innerWidth, height: innerHeight, notch };
worker.postMessage({ screen, display, pixelRatio: devicePixelRatio }, [screen]);

for (const type of ['pointerdown', 'pointermove', 'pointerup']) {
  canvas.addEventListener(type, ({ clientX, clientY, timeStamp }) =>
    worker.postMessage({ type, event: { timeStamp, changedTouches: [{ identifier: 0, clientX, clientY }] } }),
  );
}

/** It keeps the touches that land on it. */
function showMenu({ left, top, width, height }) {
  document.body.appendChild(document.createElement('div')).style.cssText =
    `position: fixed; left: ${left}px; top: ${top}px; width: ${width}px; height: ${height}px;` +
    'border-radius: 16px; background: #fffa';
}

worker.onmessage = async ({ data: { menu, id, file } }) => {
  if (menu) return showMenu(menu);
  const sound = await new OfflineAudioContext(1, 1, 8000).decodeAudioData(file);
  worker.postMessage({ id, samples: sound.getChannelData(0) });
};
