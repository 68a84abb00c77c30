/** Small pictures of the panel over the table: what is left in the wall, who plays by themselves, what a seat decides. */
import * as emblems from './emblems';
import { emoji } from './emoji';
import { edged } from './metal';
import { type Drawings, drawing } from './sheet';
import { group, linear, path, place, rect, shadow, word } from './svg';

/** A tile that lies on another, seen from the front. */
function pile(): string {
  const tile = (y: number) =>
    rect(5, y, 38, 17, 4, { fill: linear('#fffdf4', '#e4d8ba') }) +
    path(`M5 ${y + 8} V${y + 4} A4 4 0 0 1 9 ${y} H39 A4 4 0 0 1 43 ${y + 4} V${y + 8}Z`, {
      fill: linear('#4cc79b', '#1b8a66'),
    });
  return group(tile(24) + tile(6), { filter: shadow(1.5, 1.2, '#000000', 0.5) });
}

/** A word on a small plate. */
function answer(text: string, top: string, bottom: string) {
  const width = 28 + text.length * 21;
  const plate = edged(3, 3, width - 6, 32, 10, linear(top, bottom), '#ffe7a3', 1.8);
  return drawing(width, 40, plate + word(text, width / 2, 19, 20, 'title', { fill: '#fffaf0' }));
}

const no = (text: string) => answer(text, '#8f8577', '#5d554a');
const yes = (text: string) => answer(text, '#f9a83a', '#cf5f0d');
const more = (text: string) => answer(text, '#ee5f44', '#a81c18');

export const status: Drawings = {
  'left/tiles': drawing(48, 48, pile()),
  'left/flowers': drawing(48, 48, emoji('cherry-blossom', 24, 24, 42)),
  'answer/swapping': yes('换牌中'),
  'answer/voiding': yes('定缺中'),
  'answer/voided': no('已定缺'),
  'answer/jia-bei-1': no('不加倍'),
  'answer/jia-bei-2': yes('加倍'),
  'answer/jia-bei-4': more('超级加倍'),
  'answer/fan-bei-1': no('不翻倍'),
  'answer/fan-bei-2': yes('翻倍'),
  'answer/fan-bei-4': more('超级翻倍'),
  'status/double': more('比下胡'),
  'status/chat': drawing(64, 64, place(emblems.talk, 32, 31, 0.56)),
  'status/record': drawing(64, 64, place(emblems.scroll('账'), 32, 32, 0.54)),
  'status/robot': drawing(72, 72, emoji('robot', 36, 36, 66)),
};
