import { NickNameDataMing, NickNameDataXing } from '../../src/core/enums/NickNameData';
import type { Random } from '../random';

const short = (words: readonly string[]) => words.filter((word) => word.length === 2);
const QUALITIES = short(NickNameDataXing);
const THINGS = short(NickNameDataMing);

/** Bots are called things like "快乐苹果": four characters, which is what a seat's plate holds. */
export function botName(random: Random): string {
  return random.pick(QUALITIES) + random.pick(THINGS);
}
