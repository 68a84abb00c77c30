import { RED_DRAGON } from './redDragon';

/** A hand written as suits and values: `m123 p55 s9 z` is characters, dots, bamboo and one red dragon. */
export function readTiles(text: string): number[] {
  return text.split(' ').flatMap((part) => {
    if (part[0] === 'z') return [...part].map(() => RED_DRAGON);
    const suit = 10 * (1 + 'mps'.indexOf(part[0]));
    return [...part.slice(1)].map((value) => suit + Number(value));
  });
}
