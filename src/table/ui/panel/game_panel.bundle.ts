/*
 * Bundles the plain and the ranked table panel with their picture sheets; the ranked one adds
 * three.
 */
import { viewBundle } from '../../../core/ui/viewBundle';
import { gamePanel, rankGamePanel } from './GamePanel.layout';

export default viewBundle(
  { GamePanel: gamePanel, RankGamePanel: [rankGamePanel, { sheets: ['ranks', 'swap', 'numbers-more'] }] },
  { sheets: ['table', 'tiles', 'glow', 'throws'], brush: true },
);
