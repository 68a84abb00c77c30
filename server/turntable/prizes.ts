import type { Random } from '../random';
import { beans, diamonds, type Goods } from '../rewards/goods';

/** In the order of the wheel. No two are alike: the client finds the field by the prize. */
export const PRIZES: readonly { props: Goods; percent: number }[] = [
  { props: beans(200_000), percent: 28.12 },
  { props: beans(300_000), percent: 18.34 },
  { props: beans(600_000), percent: 18.34 },
  { props: beans(1_200_000), percent: 7.33 },
  { props: beans(2_000_000), percent: 4.89 },
  { props: diamonds(10), percent: 12.22 },
  { props: diamonds(20), percent: 7.09 },
  { props: diamonds(30), percent: 3.67 },
];

export function drawPrize(random: Pick<Random, 'next'>): Goods {
  let left = random.next() * 100;
  for (const { props, percent } of PRIZES) {
    left -= percent;
    if (left < 0) return props;
  }
  return PRIZES[0].props;
}
