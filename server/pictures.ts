import { createRequire } from 'node:module';
import { getIconData, iconToSVG } from '@iconify/utils';
import { createCanvas } from '@napi-rs/canvas';
import { Resvg } from '@resvg/resvg-js';

const SIZE = 132;

/** One face for each avatar, in the order of their numbers. */
const FACES = `
  panda fox rabbit-face tiger-face cat-face dog-face bear koala hamster lion
  frog monkey-face pig-face cow-face horse-face mouse-face dragon-face wolf raccoon polar-bear
  unicorn chicken penguin owl hedgehog otter sloth chipmunk beaver duck
  swan flamingo peacock parrot hatching-chick octopus turtle blowfish crab whale
  butterfly honeybee lady-beetle giraffe elephant llama deer kangaroo badger snail
  old-man-light old-woman-light man-beard-light woman-curly-hair-light person-with-skullcap-light
  woman-light man-light girl-light boy-light ninja-light princess-light prince-light
  woman-cook-light man-cook-light woman-farmer-light man-farmer-light
  woman-artist-light man-artist-light woman-singer-light man-singer-light
  cherry-blossom hibiscus sunflower lotus peach snowman`
  .trim()
  .split(/\s+/);

/** Centre and edge of the discs behind the faces: jade, amber, plum, sky, tea, rose. */
const GROUNDS = [
  ['#7cc4a4', '#2f7a5f'],
  ['#f6cf7d', '#c98a2b'],
  ['#c3a6d8', '#74508f'],
  ['#a3d3e6', '#42809c'],
  ['#d9b998', '#8d6242'],
  ['#f0b3ab', '#b45d57'],
];

type Icons = Parameters<typeof getIconData>[0];

/** The players' pictures, JPEG, the first one being number 1. */
export function drawAvatars() {
  return FACES.map((face, index) => {
    const picture = onGround(face, GROUNDS[index % GROUNDS.length], SIZE, SIZE);
    const canvas = createCanvas(SIZE, SIZE);
    const context = canvas.getContext('2d');
    const pixels = context.createImageData(SIZE, SIZE);
    pixels.data.set(picture.pixels);
    context.putImageData(pixels, 0, 0);
    return canvas.toBuffer('image/jpeg', 88);
  });
}

/** The picture of a shared card, PNG. */
export function drawSharePicture() {
  return onGround('mahjong-red-dragon', GROUNDS[0], 500, 400).asPng();
}

function onGround(name: string, [centre, edge]: string[], width: number, height: number) {
  const icons: Icons = createRequire(import.meta.url)('@iconify-json/fluent-emoji/icons.json');
  const icon = getIconData(icons, name);
  if (!icon) throw new Error(`There is no icon named ${name}`);
  const { attributes, body } = iconToSVG(icon);
  const side = height * 0.74;
  return new Resvg(`
    <svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">
      <radialGradient id="ground" cy=".35" r=".75">
        <stop stop-color="${centre}"/><stop offset="1" stop-color="${edge}"/>
      </radialGradient>
      <rect width="100%" height="100%" fill="url(#ground)"/>
      <svg x="${(width - side) / 2}" y="${(height - side) / 2}" width="${side}" height="${side}"
        viewBox="${attributes.viewBox}">${body}</svg>
    </svg>`).render();
}
