import { Label } from '../../src/engine';
import { seen } from './finger';

/** The first amount that can be read on a card or in a dialog: "20000", "x10万" or "22.5万金豆". */
export function beansOn(name: string): number {
  for (const node of seen(name)?.walk() ?? []) {
    const text = node.activeInHierarchy ? String(node.getComponent(Label)?.string) : '';
    const [, figure, unit] = /^x?(\d{3,}|[\d.]+(?=万))(万)?(?:金?豆)?$/.exec(text) ?? [];
    if (figure) return Math.round(Number(figure) * (unit ? 10_000 : 1));
  }
  throw new Error(`${name} shows no amount`);
}
