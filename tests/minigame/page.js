// The phone around the stand-in: a screen, fingers, and a decoder for sounds.
const canvas = document.querySelector('canvas');
// A worker made of a blob keeps the page's content security policy, which forbids `eval`.
const worker = new Worker(URL.createObjectURL(new Blob([`importScripts('${location.origin}/worker.js')`])));
const screen = canvas.transferControlToOffscreen();
const [windowWidth, windowHeight] = [innerWidth, innerHeight];
Object.assign(canvas.style, { position: 'fixed', inset: 0, width: '100%', height: '100%' });
const device = {
  windowWidth,
  windowHeight,
  screenWidth: windowWidth,
  screenHeight: windowHeight,
  pixelRatio: devicePixelRatio,
};
worker.postMessage({ screen, device }, [screen]);

for (const type of ['pointerdown', 'pointermove', 'pointerup']) {
  canvas.addEventListener(type, ({ clientX, clientY }) =>
    worker.postMessage({ type, touch: { identifier: 0, clientX, clientY } }),
  );
}

worker.onmessage = async ({ data: { id, file } }) => {
  const sound = await new OfflineAudioContext(1, 1, 8000).decodeAudioData(file);
  worker.postMessage({ id, samples: sound.getChannelData(0) });
};
