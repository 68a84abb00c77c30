/*
 * Pairs the backpack panel's layout with the three sheets named beside it.
 */
import { viewBundle } from '../../core/ui/viewBundle';
import { backpackPanel } from './BackpackPanel.layout';

export default viewBundle({ BackpackPanel: backpackPanel }, { sheets: ['cabinet', 'wares', 'decorations'] });
