/** Icons of the fluent-emoji set, as drawings that can be combined with others. */
import { createRequire } from 'node:module';

interface IconSet {
  icons: Record<string, { body: string }>;
}

const set = createRequire(import.meta.url)('@iconify-json/fluent-emoji/icons.json') as IconSet;

/** An icon of the set with its middle at (x, y), `size` wide and high. */
export function emoji(name: string, x: number, y: number, size: number): string {
  const icon = set.icons[name];
  if (!icon) throw new Error(`There is no icon "${name}"`);
  return `<g transform="translate(${x - size / 2} ${y - size / 2}) scale(${size / 32})">${icon.body}</g>`;
}
