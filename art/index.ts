/** Which drawings go into which sheet. */
import { buttons } from './buttons';
import { panels } from './panels';
import type { Drawings } from './sheet';
import { treasure } from './treasure';
import { glows, widgets } from './widgets';

export interface Sheet {
  /** Pixels for each design unit. */
  scale: number;
  /** Of the WebP picture, 0 to 100. */
  quality: number;
  drawings: Drawings;
}

export const sheets: Record<string, Sheet> = {
  kit: { scale: 2, quality: 90, drawings: { ...panels, ...buttons, ...widgets, ...treasure } },
  glow: { scale: 0.75, quality: 88, drawings: glows },
};
