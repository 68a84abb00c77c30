import { text as phrases } from '../config/interaction.json';

export type Speaker = 'nan' | 'nv';

export interface Spoken {
  words: string;
  speaker: Speaker;
}

const digits = '一二三四五六七八九';

/** What a player calls out when a tile is thrown, by its code. */
const tiles: [code: number, words: string][] = [
  ...[...'万筒条'].flatMap((suit, i) =>
    [...digits].map((digit, n): [number, string] => [(i + 1) * 10 + n + 1, digit + suit]),
  ),
  [41, '红中'],
];

const calls: Record<string, string> = {
  tian_hu: '天胡',
  let_me_think: '让我想一想',
  peng: '碰',
  hu: '胡了',
  zi_mo: '自摸',
  gang: '杠',
  hua: '补花',
};

const speakers: Speaker[] = ['nan', 'nv'];

const both = (pathOf: (speaker: Speaker) => string, words: string) =>
  speakers.map((speaker): [string, Spoken] => [pathOf(speaker), { words, speaker }]);

/** Everything that a man or a woman says in the game, by the path of the sound. */
export const spokenWords: Record<string, Spoken> = Object.fromEntries([
  ...tiles.flatMap(([code, words]) => both((who) => `audio/pai_3/${code}_${who}`, words)),
  ...Object.entries(calls).flatMap(([name, words]) => both((who) => `audio/hu/${name}_${who}_3`, words)),
  ...phrases.flatMap(({ audio, msg }) => both((who) => `${audio}_${who}`, msg)),
]);
